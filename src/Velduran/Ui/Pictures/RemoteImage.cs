using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A picture from the web, such as the banner of an event. Until it is there, and when it never comes, the picture that was
/// given at first is shown; so a row that is used again never shows what belongs to another.
/// </summary>
sealed class RemoteImage(string name) : Image(name)
{
    const string UsualOffer = "ic_offer_default";

    readonly string name = name;
    string? m_URL;

    /// <param name="url">Only https, since pictures can carry messages to the player.</param>
    /// <param name="minSize">Pixels that one side must have at least.</param>
    /// <param name="callback">Hears whether the picture is shown, unless another was asked for meanwhile.</param>
    public void LoadImageFromURL(string? url, int minSize = 0, Action<bool>? callback = null) => Download(url, minSize, callback).Forget();

    /// <summary>Shows it if it was downloaded before; else nothing changes.</summary>
    public async Task LoadImageFromCache(string url)
    {
        string? before = m_URL;
        ImageFile? image = await Task.Run(() => ImageCacheLoader.Kept(url));
        if (image != null && m_URL == before && !IsGone) (m_URL, Picture) = (url, ArtStore.Shared.Take(image));
    }

    /// <summary>The packaged picture of this name, else the one at the path of the picture server.</summary>
    public void LoadImageOrUrl(string packaged, string path, Action<bool>? callback = null)
    {
        if (ArtStore.Shared.Find(packaged) is not { } picture)
        {
            LoadImageFromURL(ServerAddress.ASSETS_ENDPOINT is { Length: > 0 } server ? server + path : null, callback: callback);
            return;
        }
        m_URL = null;
        Picture = picture;
        callback?.Invoke(true);
    }

    public void LoadShopItemBg(DBShopItem item) => Load("Shop/", "shop/", item.name_code);
    public void LoadShopOfferIcon(DBShopItem item) => Load("Shop/Offer/Icon/", "Shop/", item.data.menu_icon is { Length: > 0 } icon ? icon : UsualOffer);
    public void LoadShopOfferItemBG(DBShopItem item) => Load("Shop/Offer/ItemBG/", item.name_code == "" ? UsualOffer : "bg_" + item.data.bg_img);
    public void LoadHomeOfferIcon(string nameCode) => Load("Shop/Offer/Icon/", "ic_" + nameCode);

    public void LoadHomeOfferItemBG(string nameCode)
    {
        if (nameCode != "") Load("Shop/Offer/ItemBG/", "bg_" + nameCode);
    }

    public void LoadWeaponImage(string code) => Load("Weapons/", code);
    public void LoadCharacterImage(string code) => Load("Tutorial/Character/", "Character/", code);
    public void LoadWeaponDemoImage(string code, Action<bool>? callback = null) => Load("Weapon_Demo/", "Weapon_Demo/", "demo_weapon_" + code, callback);

    public void LoadSurvivalImage(string picture) => Load("Survival/", picture);
    public void LoadStrikeImage(string picture) => Load("Strike/", picture);
    public void LoadChallengePackImage(int pack) => Load("Challenge/", "Challenge2/", $"challenge_pack_{pack}");
    public void LoadChallengeMissionImage(int pack, int num) => Load("Challenge/", "Challenge2/", $"challenge_mission_{pack}_{num}");

    public void LoadEventImage(string code) => Load("Event/", "bg_event_" + code);
    public void LoadEventShopImage(string code) => Load("Event/", "event_store_icon_" + code);
    public void LoadIconSpecial(string code) => LoadImageOrUrl("Images/Event/" + code, $"/images/Event/event_store_icon_{Uri.EscapeDataString(code)}_small.png");
    public void LoadToken(string tokenName) => Load("Event/", "Token/", DBHelper.GetConfigString("token_" + tokenName, "token_" + tokenName));
    public void LoadHomeNoticeIcon(string imgName) => Load("Event/", "home_notice/", imgName);

    async Task Download(string? url, int minSize, Action<bool>? callback)
    {
        Show(name);
        m_URL = url;
        ImageFile? image = string.IsNullOrEmpty(url) ? null : (await ImageCacheLoader.Current.CheckCacheOrDownload(url, minSize)).Image;
        if (m_URL != url || IsGone) return;
        if (image != null) Picture = ArtStore.Shared.Take(image);
        callback?.Invoke(image != null);
    }

    void Load(string folder, string picture) => Load(folder, folder, picture);

    void Load(string packaged, string onServer, string picture, Action<bool>? callback = null) =>
        LoadImageOrUrl($"Images/{packaged}{picture}", $"/images/{onServer}{Uri.EscapeDataString(picture)}.png", callback);
}
