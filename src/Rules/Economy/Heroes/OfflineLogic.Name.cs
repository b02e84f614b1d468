/*
 * Prices, checks and carries out a change of the player's name. CheckName tests the rubies, the
 * player and the text in that order, and writes only when all have passed.
 */
namespace Velduran;

static partial class OfflineLogic
{
    const int ShortestName = 4, LongestName = 12;

    public static int NamePrice => Record.name_change_count < 1 ? 0 : GameConfigManager.CF_CHANGE_NAME_RUBY;

    /// <summary>The first change of the name is free.</summary>
    public static ChangeNameResponse CheckName(string name)
    {
        // Read once, before the count goes up: NamePrice depends on name_change_count, so reading
        // it again after the increment would charge for the free change.
        int price = NamePrice;
        if (RefuseWithoutRuby<ChangeNameResponse>(price, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;
        DBPlayer player = DBHelper.GetPlayer() ?? throw new InvalidOperationException("There is no player to name.");
        if (ValidateName(name, player.username) is (false, var code)) return new() { error_code = code };

        player.username = name;
        DBHelper.SavePlayer(player);
        Record.name_change_count++;
        if (price > 0) DBHelper.DecreaseRuby(Record, price, "change_name", new() { ["name_change_count"] = Record.name_change_count.ToString() });
        TaskCreator.AddTaskUpdatePlayerData(new() { ["username"] = name });
        Keep();
        return new() { success = 1, data = new() { game_data = Record, player = player } };
    }

    /// <summary>
    /// The first rule that fails gives the code, so null is caught before Length is read. Letters
    /// of any script pass, spaces do not: "Anna7" is fine, "Al" is too short, and "Anna B" has a
    /// special character.
    /// </summary>
    public static (bool ok, int code) ValidateName(string? newName, string currentName) =>
        string.IsNullOrEmpty(newName) ? (false, ErrorCode.NAME_EMPTY)
        : newName.Length < ShortestName ? (false, ErrorCode.NAME_TOO_SHORT)
        : newName.Length > LongestName ? (false, ErrorCode.NAME_TOO_LONG)
        : !newName.All(char.IsLetterOrDigit) ? (false, ErrorCode.NAME_SPECIAL_CHARACTER)
        : newName == currentName ? (false, ErrorCode.NAME_UNCHANGED)
        : (true, 0);
}

sealed class ChangeNameResponse : Response<ChangeNameData>;

sealed class ChangeNameData
{
    public DBPlayer? player;
    public DBGameData? game_data;
}
