namespace Velduran;

/// <summary>The tab of the hero's gear and skills.</summary>
static class LoadoutHome
{
    public static readonly HomeFeature Tab = new(HomePlace.LoadoutTab)
    {
        Page = () => new UILoadout(), Notice = ShowLoadoutNoti, GoOn = GoOn,
    };

    /// <summary>Single items never call the player, for the tab does not lead to them. Whoever holds some sees in the sign what waits.</summary>
    public static NoticeType? ShowLoadoutNoti() =>
        !EquipmentUtils.ShouldShowNotiLoadout() ? null
        : DBHelper.GetList<DBPlayerEquipmentItem>().Count == 0 ? NoticeType.Notice
        : EquipmentUtils.CanEquipSome() ? NoticeType.Equip
        : EquipmentUtils.CanUpgradeEquipment(EquipmentType.weapon) ? NoticeType.Upgrade : NoticeType.Notice;

    static void GoOn(GameFeature feature)
    {
        if (feature == GameFeature.HeroLevelup) PopupChangeHero.getInstance().Show();
        else SceneHome.instance?.panelBottom.Below<UILoadout>()?.ShowTab(feature);
        if (feature == GameFeature.Gloves && GameFeaturesUtils.IsUnlockedFeature(feature)) PopupGloves.getInstance().Show();
        if (feature == GameFeature.Helmet && GameFeaturesUtils.IsUnlockedFeature(feature)) PopupHelmet.getInstance().Show();
    }
}
