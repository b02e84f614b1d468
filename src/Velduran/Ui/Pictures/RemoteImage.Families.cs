/*
 * Turns codes and shop items into picture names, one method for each family of pictures. Nearly
 * all go through Load, which builds a packaged name and a server path and hands both to
 * LoadImageOrUrl; that shows the packaged picture if there is one and asks the server only
 * otherwise.
 */
namespace Velduran;

// What can be newer than the game: under which name it would be packaged, and where the picture server has it.
sealed partial class RemoteImage
{
    const string UsualOffer = "ic_offer_default";

    public void LoadShopItemBg(DBShopItem item) => Load("Shop/", "shop/", item.name_code);
    /// <summary>
    /// A null or empty menu_icon falls back to the usual offer.
    /// </summary>
    public void LoadShopOfferIcon(DBShopItem item) => Load("Shop/Offer/Icon/", "Shop/", item.data.menu_icon is { Length: > 0 } icon ? icon : UsualOffer);
    public void LoadShopOfferItemBG(DBShopItem item) => Load("Shop/Offer/ItemBG/", item.name_code == "" ? UsualOffer : "bg_" + item.data.bg_img);
    public void LoadHomeOfferIcon(string nameCode) => Load("Shop/Offer/Icon/", "ic_" + nameCode);

    public void LoadHomeOfferItemBG(string nameCode)
    {
        // An empty name leaves the present picture standing and cancels no download under way.
        if (nameCode != "") Load("Shop/Offer/ItemBG/", "bg_" + nameCode);
    }

    public void LoadWeaponImage(string code) => Load("Weapons/", code);
    public void LoadCharacterImage(string code) => Load("Tutorial/Character/", "Character/", code);
    /// <summary>
    /// The callback runs at once for a packaged picture, else after the download, and not at all if
    /// another picture was asked for meanwhile.
    /// </summary>
    public void LoadWeaponDemoImage(string code, Action<bool>? callback = null) => Load("Weapon_Demo/", "Weapon_Demo/", "demo_weapon_" + code, callback);

    public void LoadSurvivalImage(string picture) => Load("Survival/", picture);
    public void LoadStrikeImage(string picture) => Load("Strike/", picture);
    public void LoadChallengePackImage(int pack) => Load("Challenge/", "Challenge2/", $"challenge_pack_{pack}");
    public void LoadChallengeMissionImage(int pack, int num) => Load("Challenge/", "Challenge2/", $"challenge_mission_{pack}_{num}");

    public void LoadEventImage(string code) => Load("Event/", "bg_event_" + code);
    public void LoadEventShopImage(string code) => Load("Event/", "event_store_icon_" + code);
    /// <summary>
    /// Goes round Load because the two names differ: the bare code when packaged, a prefix and
    /// "_small" on the server.
    /// </summary>
    public void LoadIconSpecial(string code) => LoadImageOrUrl("Images/Event/" + code, $"/images/Event/event_store_icon_{Uri.EscapeDataString(code)}_small.png");
    public void LoadToken(string tokenName) => Load("Event/", "Token/", DBHelper.GetConfigString("token_" + tokenName, "token_" + tokenName));
    public void LoadHomeNoticeIcon(string imgName) => Load("Event/", "home_notice/", imgName);

    void Load(string folder, string picture) => Load(folder, folder, picture);

    /// <summary>
    /// Pack 2, mission 5 gives "Images/Challenge/challenge_mission_2_5" and
    /// "/images/Challenge2/challenge_mission_2_5.png". Only the picture name is escaped, so the
    /// slashes of the folder survive, while one inside the name becomes %2F.
    /// </summary>
    void Load(string packaged, string onServer, string picture, Action<bool>? callback = null) =>
        LoadImageOrUrl($"Images/{packaged}{picture}", $"/images/{onServer}{Uri.EscapeDataString(picture)}.png", callback);
}
