namespace Velduran;

sealed class LoginResponse : Response<LoginReplyData>;

sealed class LoginReplyData
{
    /// <summary>The server has newer progress than this device.</summary>
    public bool need_reload;
    public string token = "";
    public DBPlayer? player;
    public DBGameData? game_data;
}

/// <summary>A new guest as the server learns of it.</summary>
sealed class CreatePlayerData
{
    public string uid = "";
    public string name = "";
    public string email = "";
    public string auth_id = "";
    public string avatar = "";
    public string country_code = "";
    public string config_set_name = "";
    public string os_type = "";
    public int last_config;
    public int first_config;
    public int client_version;
}

sealed class V2_CreatePlayerResponse : Response<CreatePlayerResponseData>;

sealed class CreatePlayerResponseData
{
    public string device_id = "";
    public string player_uid = "";
    public string token = "";
    public DBPlayer? player;
    public bool is_new_user;
}

sealed class LoadAllGearsResponse : Response<GearsData>;

/// <summary>Everything that the server keeps for a player. A list that is missing says nothing about the rows.</summary>
sealed class GearsData
{
    public DBPlayer? player;
    public DBGameData? game_data;
    public List<DBPlayerHero>? player_heros;
    public List<DBPlayerEquipmentItem>? equipment_items;
    public DBPlayerEquipment? player_equipment;
    public List<DBPlayerUpgrade>? player_upgrades;
    public List<DBPlayerStamina>? player_staminas;
    public List<DBPlayerGloves>? player_gloves;
    public List<DBPlayerHelmet>? player_helmets;
    public List<DBPlayerShopItem>? player_shop_items;
    public List<DBPlayerGiftCode>? player_gift_codes;
}

sealed class UpdatePlayerDataResponse : Response<PlayerData>;

sealed class PlayerData
{
    public DBPlayer? player;
}

sealed class V2_CheckNameResponse : Response<CheckNameData>;

sealed class CheckNameData
{
    public string name = "";
}

/// <summary>Who vouches for an account. Stored and sent as its number.</summary>
enum LoginProvider { None, Facebook, IOS, PlayGameService, Google, Practice = 100 }

/// <summary>A sign-in through another service, as the game server gets it.</summary>
sealed class LoginData
{
    public const int KeepDevice = 1, TakeServer = 2;

    /// <summary>Proves the sign-in. Never logged.</summary>
    public string? ftoken;

    /// <summary>0 signs in; 1 links and keeps this device's progress, 2 links and takes the server's.</summary>
    public int update_type;
    public string? username;
    public string? avatar_url;
    public string? email;
    public string? f_user_id;
    public int login_provider;

    public LoginData WithoutToken()
    {
        var copy = (LoginData)MemberwiseClone();
        copy.ftoken = "";
        return copy;
    }

    /// <summary>An account without a name goes by the beginning of its address.</summary>
    public void Normalize()
    {
        if (string.IsNullOrEmpty(username) && email?.IndexOf('@') is >= 0 and int end) username = email[..end];
    }
}

sealed class FBLoginResponse : Response<FBLoginData>;

sealed class FBLoginData
{
    public bool need_reload;
    public string device_id = "";
    public string player_id = "";
    public string token = "";
    public DBPlayer? player;
    public int update_type;
    public DBGameData? game_data;
}
