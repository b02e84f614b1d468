namespace Velduran;

/// <summary>The tab of the hero's gear and skills.</summary>
static class LoadoutHome
{
    public static readonly HomeFeature Tab = new(HomePlace.LoadoutTab)
    {
        Page = () => new UILoadout(), Notice = () => Badges.NoticeIf(EquipmentUtils.ShouldShowNotiLoadout()), GoOn = GoOn,
    };

    static void GoOn(GameFeature feature)
    {
        if (feature == GameFeature.HeroLevelup) PopupChangeHero.getInstance().Show();
        else SceneHome.instance?.panelBottom.Below<UILoadout>()?.ShowTab(feature);
        if (feature == GameFeature.Gloves && GameFeaturesUtils.IsUnlockedFeature(feature)) PopupGloves.getInstance().Show();
        if (feature == GameFeature.Helmet && GameFeaturesUtils.IsUnlockedFeature(feature)) PopupHelmet.getInstance().Show();
    }
}
