/*
 * Tests that skills, relics, helmets and pets work for the side that owns them, by setting equal
 * heroes against each other in an ArenaController opened without SceneArena. Begin gives both
 * sides the same stats and lets a test change skills and pets before the controller is built.
 * Since all else is equal, a difference between Mine and Rival comes from what was changed.
 * Whatever the player wears has to be put on before Begin.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The same hero on both sides of the arena: what one casts or wears is his alone.</summary>
public sealed class CasterTests : ScreenTest
{
    readonly DBUserProperty player;
    ArenaController arena = null!;

    public CasterTests() => player = SamplePlayer.At(1, 10, 10).data!;

    static HeroMainStatModel Stats => GameDataManager.getInstance().m_HeroMainStat;

    HeroController Mine => arena.m_Player1.m_ListHero[0];

    HeroController Rival => arena.m_Player2.m_ListHero[0];

    /// <summary>Until the signal is given. Nobody can fall.</summary>
    void Begin(string mine, string rival, Action<ArenaPlayerData, ArenaPlayerData>? equip = null)
    {
        Dice.Fix(1);
        GameDataManager.getInstance().LoadHeroMainStat();
        ArenaPlayerData[] sides = [DuelSample.Side("", 1, mine), DuelSample.Side("", 1, rival)];
        foreach (ArenaPlayerData side in sides) side.hero_main_stat = new() { [HeroMainStat.ATK] = 100, [HeroMainStat.HP] = 1e9, [HeroMainStat.ASPD] = 1 };
        equip?.Invoke(sides[0], sides[1]);
        stage.Open(arena = new(sides[0], sides[1]));
        Wait(3.1f);
    }

    static double Lost(HeroController hero) => hero.m_HeroDataCurrent.m_MaxHP - hero.m_HeroDataCurrent.m_HP;

    /// <summary>
    /// Posts no reload event, so it serves an arena that is yet to be built.
    /// </summary>
    void Wear(string relic, int place = 0)
    {
        player.SetRelicLevel(relic, 1);
        player.SetEquippedRelic(place, relic);
    }

    /// <summary>
    /// The Vampire has haste of his own and needs no skill, while the Knight gets it from fury.
    /// </summary>
    [Theory]
    [InlineData("Vampire", "")]
    [InlineData("Knight", "fury")]
    public void Haste_is_the_casters_and_ends(string hero, string skill)
    {
        Begin("Knight", hero, (_, rival) => rival.m_ListSkill[0] = skill);
        Wait(0.5f);
        Assert.True(Rival.m_HeroDataCurrent.m_ASPD > 1);
        // The haste may not pass through the shared stats either, or it would reach both sides.
        Assert.Equal((1, 0, 0), (Mine.m_HeroDataCurrent.m_ASPD, Stats.ASPD_skill_fury.value, Stats.ASPD_dracula_fury.value));
        Wait(12);
        Assert.Equal(1, Rival.m_HeroDataCurrent.m_ASPD);
    }

    [Theory]
    [InlineData("Knight")]
    [InlineData("Ninja")]
    [InlineData("Bomber")]
    [InlineData("Witch")]
    [InlineData("Engineer")]
    [InlineData("Snowy")]
    [InlineData("Pirate")]
    public void A_heros_own_skill_strikes_to_the_left_as_to_the_right(string hero)
    {
        Begin(hero, hero);
        Wait(4);
        // Without this bound two heroes who never hit would pass as equal. The tolerance below is
        // the value of one ATK.
        Assert.True(Mine.m_OriginDamReceive > 800, "more than four shots");
        Assert.Equal(Rival.m_OriginDamReceive, Mine.m_OriginDamReceive, tolerance: 100);
    }

    [Fact]
    public void Every_skill_of_the_bar_that_hurts_a_hero_does_so_from_either_side() => Assert.All(SkillUtils.All, skill =>
    {
        Begin("Vampire", "Vampire", (mine, rival) => mine.m_ListSkill[0] = rival.m_ListSkill[0] = $"{skill}");
        Wait(7);
        // The bounds are roughly each other's inverse, so neither side is favoured. If a side took
        // no damage, the quotient would be 0, infinite or no number, and fail.
        Assert.InRange(Mine.m_OriginDamReceive / Rival.m_OriginDamReceive, 0.7, 1.4);
    });

    [Theory]
    [InlineData("sage_book", "emperor_eyes")]
    [InlineData("magic_box", "axe")]
    [InlineData("helmet", "")]
    public void What_the_player_wears_strikes_only_for_the_players_side(string worn, string skill)
    {
        (double dealt, double taken) = Fight();
        // The uid is written to the item and to the player at once, since the helmet is worn by
        // its uid.
        if (worn == "helmet") DBHelper.AddNewItem(new DBPlayerHelmet { uid = player.equipped_helmet_uid = "worn", namecode = "squeaky_visor", rarity = 5, level = 1 });
        else Wear(worn);
        (double dealtWith, double takenWith) = Fight();
        Assert.True(dealtWith > dealt);
        // Both sides have the same skill and pet, so a worn thing that helped the rival too would
        // show here as more damage taken.
        Assert.Equal(taken, takenWith);

        (double, double) Fight()
        {
            Begin("Knight", "Knight", (mine, rival) =>
                (mine.m_ListSkill[0], rival.m_ListSkill[0], mine.m_ListPet[0], rival.m_ListPet[0]) = (skill, skill, "red_cat", "red_cat"));
            Wait(6);
            return (Rival.m_OriginDamReceive, Mine.m_OriginDamReceive);
        }
    }

    [Fact]
    public void Only_the_players_skills_last_longer_and_only_the_players_heroes_are_shielded()
    {
        Wear("warrior_mask");
        Wear("shield_necklace", place: 1);
        Begin("Witch", "Witch", (mine, rival) => mine.m_ListSkill[0] = rival.m_ListSkill[0] = "axe");
        Assert.True(arena.m_Player1.skillController.m_ListSkill[0].SecondsLeft > arena.m_Player2.skillController.m_ListSkill[0].SecondsLeft);

        // The signal has only just been given, so the losses below are exactly those of this one
        // blow: halved by the necklace, and whole for the rival.
        foreach (HeroController hero in (HeroController[])[Mine, Rival]) hero.DoHittedByEnemies(new() { m_Dam = 1000, m_InstanceID = InGameManager.getInstance().GenDamInstanceID() });
        Assert.Equal((500, 1000), (Lost(Mine), Lost(Rival)));
    }

    [Fact]
    public void The_opponents_casts_wake_no_cat_of_the_players()
    {
        Wear("magic_box");
        Begin("Jester", "Vampire", (mine, rival) => (mine.m_ListPet[0], rival.m_ListSkill[0]) = ("red_cat", "axe"));
        // Makes sure the rival did cast. Otherwise the missing cat would prove nothing.
        Assert.Equal(SkillState.Using, arena.m_Player2.skillController.m_ListSkill[0].m_CurrentSkillState);
        Assert.DoesNotContain(KitTests.All<Node>(stage.Scene), node => node.Get<PetBulletController>() is { IS_ACTIVE: true });
    }
}
