/*
 * Plays the raising, promoting and calling of heroes through taps, in the equipment scene and in
 * the roster popup over the home scene. OpenPanel stores the Knight at a wanted level, opens the
 * equipment scene and its level panel; the tests then set the material, touch the buttons and
 * compare the stored hero and what was spent. The popups that open or stay away tell whether an
 * action was refused.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Heroes are raised, promoted and called in the equipment scene and in its roster.</summary>
public sealed class RosterTests : CastleScreenTest
{
    /// <summary>
    /// Looked up anew on each use, so a check after a touch sees the hero as the record has him
    /// then.
    /// </summary>
    static DBPlayerHero Knight => DBHelper.GetDBPlayerHeroByNameCode("Knight")!;

    public RosterTests() => SamplePlayer.At(1, 3, 5, GameFeature.HeroLevelup);

    /// <summary>
    /// The level is saved before the scene is created, so that the panel opens on it.
    /// </summary>
    void OpenPanel(int level)
    {
        DBPlayerHero knight = Knight;
        knight.level = level;
        DBHelper.SavePlayerHero(knight);
        stage.Open(new SceneEquipment());
        Wait(1.5f);
        Touch("btnLevelUpInfo");
    }

    [Fact]
    public void A_double_click_opens_the_panel_and_does_not_close_it_again()
    {
        stage.Open(new SceneEquipment());
        Wait(1.5f);
        var open = (UiNode)stage.Scene.Find("btnLevelUpInfo")!;
        // Two taps 0.15 s apart at one point, worked out while the button is still there. The
        // button is inactive as long as the panel is open, so an active one at the end would mean
        // that the second tap had closed it.
        KeepTapping(open.PointIn(open.Canvas!, At.Middle), 0.3f, every: 0.15f);
        Assert.False(open.Active);
    }

    [Fact]
    public void Material_becomes_experience_and_a_whole_level_is_celebrated()
    {
        Player.hero_material = 1;
        OpenPanel(level: 50);
        Touch("btnUpgrade");
        // One material gives 30 experience, too little for level 51, so there must be no
        // celebration yet.
        Assert.Equal((50, 30, 0), (Knight.level, Knight.exp, Player.hero_material));
        Assert.Null(PopupUpgradeHeroResult.Existing);
        Touch("btnUpgrade");
        Assert.True(PopupNotEnoughResource2.Existing!.IsShown);

        PopupNotEnoughResource2.Existing.Hide();
        Wait(0.5f);
        Player.hero_material = 10_000;
        // Counted before the touch, since the touch changes the level it is counted for. Of the
        // 10,000 only this amount may go, which means one touch stops at the next level.
        int needed = HeroUtils.CountMaterialForLevel(OfflineLogic.CheckLevelUpStatus(DBHelper.GetCurrentHero()!));
        Touch("btnUpgrade");
        Assert.Equal((51, 10_000 - needed), (Knight.level, Player.hero_material));
        Touch("PopupUpgradeHeroResult/page");
        Assert.False(PopupUpgradeHeroResult.Existing!.IsShown);
        Assert.NotNull(SingletonObject<PopupPowerUp>.Existing);
    }

    /// <summary>
    /// Each of the first three rows lacks one thing: a level, a crest, or the gold. Only the last
    /// one has all of them.
    /// </summary>
    [Theory]
    [InlineData(99, 10, 1e12, 0, "at level 100")]
    [InlineData(100, 9, 1e12, 0, "")]
    [InlineData(100, 10, 5, 0, "gold")]
    [InlineData(100, 10, 1e12, 1, "")]
    public void A_promotion_takes_the_highest_level_and_crests_and_gold(int level, int crests, double gold, int promotion, string told)
    {
        (Player.hero_upgrade, Record.gold) = (crests, gold);
        OpenPanel(level);
        Touch("TabHeroUpgrade_1");
        Touch("btnEvolve");
        // A refused promotion counts as 0, so all crests must still be there; the successful one
        // takes ten, 10 - 10 = 0.
        Assert.Equal((promotion, crests - 10 * promotion), (Knight.promotion, Player.hero_upgrade));
        Assert.Contains(told, Remark);
        Assert.Equal((promotion > 0, crests < 10), (PopupUnlockHero2.Existing is { IsShown: true }, PopupNotEnoughResource2.Existing is { IsShown: true }));
    }

    [Fact]
    public void Whoever_lacks_shards_far_from_home_is_led_to_the_crates()
    {
        OpenPanel(level: 1);
        Touch("ItemHeroNinja");
        Touch("btnUnlock");
        Assert.True(PopupNotEnoughResource.Existing!.IsShown);
        Touch("btnGoShop");
        // The shop belongs to the home scene, so the button has to leave the equipment scene
        // first, and the test waits until the new scene exists.
        Answers.PlayUntil(static () => SceneHome.instance != null);
        Wait(0.5f);
        Assert.Equal((HomeSubScreen.Shop, 2), (SceneHome.instance!.m_CurHomeSubScreen, SceneHome.instance.Below<UIShop>()!.Below<TabController>()!.current_tab));
    }

    [Fact]
    public void A_hero_in_the_roster_is_only_shown_until_its_shards_call_it()
    {
        // One shard short of the 80 that the Ninja costs: the refusal must also leave the Knight
        // as the current hero. With 80 the same button calls the Ninja into the battle and uses up
        // the shards.
        DBHelper.SetHeroShard("Ninja", 79);
        OpenHome();
        PopupHeroes.getInstance().Show();
        Wait(1.5f);
        Touch("PopupHeroes/ItemHeroNinja");
        Touch("btnUnlock");
        Assert.True(PopupNotEnoughResource.Existing!.IsShown);
        Assert.Equal("Knight", DBHelper.GetCurrentHero()!.m_NameCode);

        PopupNotEnoughResource.Existing.Hide();
        DBHelper.SetHeroShard("Ninja", 80);
        Wait(0.5f);
        Touch("btnUnlock");
        Assert.Equal(("Ninja", 0), (InGameBase.instance!.m_Hero!.m_HeroData.m_NameCode, DBHelper.GetHeroShard("Ninja")));
    }
}
