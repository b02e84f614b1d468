using Velduran.Engine;
using static Velduran.GameFeature;

namespace Velduran;

// Where each feature is found.
sealed partial class SceneHome
{
    /// <summary>Opens the place of a feature, or the page that it is on.</summary>
    public void GoToFeature(GameFeature feature)
    {
        if (buttons.FirstOrDefault(button => button.Feature == feature) is { } button) button.Click();
        else if (SummonUtils.KindOf(feature) is { } summon) UIShop.Open(summon);
        else if (feature == Summon) UIShop.Open(ShopCategory.Summon);
        else panelBottom.OnClickTab(PlaceOf(feature));

        if (feature is Loadout or Skill) panelBottom.Below<UILoadout>()?.ShowTab(feature);
        else if (feature == HeroLevelup && m_CurHomeSubScreen == HomeSubScreen.Loadout) PopupChangeHero.getInstance().Show();
    }

    /// <summary>What the player taps on to get there; none when it is not seen from here.</summary>
    public UiNode? ButtonOf(GameFeature feature)
    {
        if (buttons.FirstOrDefault(button => button.Feature == feature && button.IsOpen) is { } round) return (UiNode?)roundButtons.Find(round.Name);
        return PlaceOf(feature) is not HomeSubScreen.None and var place ? panelBottom.listBtn[(int)place].Icon : null;
    }

    static HomeSubScreen PlaceOf(GameFeature feature) => feature switch
    {
        Loadout or Skill or HeroLevelup => HomeSubScreen.Loadout,
        Pet => HomeSubScreen.Pet,
        Dungeon or GoldRush or BossRaid or FallenWarrior or TyrantDragon => HomeSubScreen.Dungeon,
        Castle or Graveyard or Research or Alchemy => HomeSubScreen.Castle,
        Shop or Summon or SummonGear or SummonSkill or SummonPet or SummonHelmet => HomeSubScreen.Shop,
        _ => HomeSubScreen.None,
    };
}
