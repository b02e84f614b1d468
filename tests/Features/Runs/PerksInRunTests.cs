/*
 * Plays real runs to check what perks change while a run lasts and what they must leave alone.
 * Each test enters a run through Begin, which returns once the battle is in run mode, and then
 * reads the live state through Battle and Run. Perks come straight from TestPerk or by taps in its
 * popup. Their effect is measured as a difference against values taken beforehand, so those have
 * to be read first.
 */
namespace Velduran.Tests;

public sealed class PerksInRunTests : RunScreenTest
{
    [Fact]
    public void The_purse_raises_the_gold_of_kills_by_its_level_and_gold_perks_pay_as_much_as_their_monsters()
    {
        Begin(RunSample.Trial);
        Until(() => Battle.listAliveEnemy.Count > 0);
        EnemyController monster = Battle.listAliveEnemy[0];
        // The same monster falls every time, so its own worth cancels out of the ratio and only
        // the purse is left: level 3 must give 1.3 times the plain coins.
        float plain = CoinsOf(() => Battle.Mode.EnemyFalls(monster));
        for (int level = 1; level <= PerkModel.MostLevels; level++)
        {
            TestPerk.Grant(nameof(PerkType.LuckyPurse), level);
            Assert.Equal(1 + 0.1 * level, CoinsOf(() => Battle.Mode.EnemyFalls(monster)) / plain, 0.001);
        }
        // The purse is still at its highest level here, yet the ratios to a plain kill must be 10
        // and 100: gold perks pay without the purse's raise.
        Assert.Equal(10, CoinsOf(() => TestPerk.Grant(nameof(PerkType.Gold100))) / plain, 0.01);
        Assert.Equal(100, CoinsOf(() => TestPerk.Grant(nameof(PerkType.Gold1000))) / plain, 0.01);
    }

    [Fact]
    public void Twelve_perks_reach_neither_the_players_power_nor_the_story()
    {
        OpenHome();
        var before = Strength();
        Begin(RunSample.Trial);
        Assert.Equal(Run.m_SelectedWeaponPerk, Battle.hero.Perks.Skills.Single().perkName);
        TestPerk.GrantTwelve();
        Wait(1);
        Assert.Equal((before.Power, 6), (Strength().Power, Strength().Skills));
        // Guards the last comparison: had the perks changed nothing, being equal again after Quit
        // would prove nothing.
        Assert.NotEqual(before, Strength());

        PerkRun.Current!.Quit();
        Wait(1);
        Assert.Equal(before, Strength());

        static (double Power, int Skills, double Attack, double Health, float Reach) Strength() => (Run.m_HeroMainStat.CalcPower(),
            Battle.hero.Perks.Skills.Count(), Battle.hero.m_HeroDataCurrent.m_Dmg, Battle.hero.m_HeroDataCurrent.m_MaxHP, Battle.hero.Reach);
    }

    [Fact]
    public void The_developers_choice_has_the_weapons_that_no_hero_carries_and_can_fill_every_place()
    {
        Begin(RunSample.Trial);
        PopupTestPerk popup = PopupTestPerk.getInstance();
        Assert.True(popup.Show(onHide: null));
        Wait(1.5f);
        Assert.True(Tap(popup, nameof(PerkType.SwordOfLight)));
        Wait(0.5f);
        Assert.Contains(Battle.hero.Perks.Skills, skill => skill.perkName == PerkType.SwordOfLight);
        Assert.True(stage.Clock.Scale > 0);

        Assert.True(popup.Show(onHide: null));
        TapWhenCalm(popup, "btnClaimAll");
        Wait(0.5f);
        Assert.Equal((6, 6, 1f), (Run.m_ListPerks.Count, Run.m_ListPassivePerks.Count, stage.Clock.Scale));
    }

    static float CoinsOf(Action gain)
    {
        float before = Run.m_CoinCollected;
        gain();
        return Run.m_CoinCollected - before;
    }
}
