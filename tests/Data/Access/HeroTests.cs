/*
 * Checks how stored hero rows become the list of heroes, the current hero and the stats taken into
 * battle. Rows may be doubled, name heroes that no longer exist or hold impossible numbers, and
 * the look-ups are expected to repair or skip them. The choice of the current hero is kept twice,
 * as a name on the player and as a uid in GamePlayerPrefs, and both must agree after a look-up.
 * Each test replaces or adds rows first and then reads through DBHelper.
 */
namespace Velduran.Tests;

public sealed class HeroTests : IDisposable
{
    readonly TemporarySession session = new();
    /// <summary>
    /// Set up after the session, as initializers run in this order. The new player already owns the
    /// Knight at level 1.
    /// </summary>
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    static DBPlayerHero Row(string uid, string hero, int level) => new() { uid = uid, hero_name_code = hero, level = level };

    [Fact]
    public void A_hero_has_one_row_whatever_was_stored()
    {
        DBHelper.ReplaceItems([Row("a", "Ninja", 5), Row("b", "Witch", 3), Row("c", "Ninja", 12)]);
        // Of the two Ninja rows the one with level 12 is kept, so no progress is lost.
        Assert.Equal(["c", "b"], DBHelper.GetListPlayerHeroes().Select(hero => hero.uid));

        var again = Row("d", "Witch", 4);
        DBHelper.SavePlayerHero(again);
        // Saving takes over the uid of the stored row and writes it into the object passed in, so
        // whatever refers to b stays valid.
        Assert.Equal("b", again.uid);
        Assert.Equal(4, DBHelper.GetDBPlayerHeroByNameCode("Witch")!.level);
        // Names are matched with their case.
        Assert.Null(DBHelper.GetHeroConfigByNameCode("witch"));
    }

    [Fact]
    public void All_heroes_are_listed_once_the_players_first()
    {
        DBHelper.AddNewItem(Row("n", "Ninja", 7));
        // Has a row but no configuration, so it must not appear in the list.
        DBHelper.AddNewItem(Row("x", "Forgotten", 7));
        List<HeroModel> heroes = DBHelper.GetAllPlayersHeroModels();

        // Both sides are sorted, as this check is about completeness and the next one about order.
        Assert.Equal(DBHelper.GetListHeroConfigs().Select(row => row.hero_name_code).Order(), heroes.Select(hero => hero.m_NameCode).Order());
        // Owned heroes come first, then those without a row, which get level 0 and are locked.
        Assert.Equal([("Knight", 1, true), ("Ninja", 7, true), ("Bomber", 0, false)],
            heroes.Take(3).Select(hero => (hero.m_NameCode, hero.m_Level, hero.m_IsUnlock)));
    }

    [Fact]
    public void The_current_hero_is_the_chosen_one_else_the_last_one_else_the_first()
    {
        DBHelper.ReplaceItems([Row("n", "Ninja", 7), Row("w", "Witch", 2)]);
        player.current_hero_name_code = "Witch";
        // The uid points nowhere while the name is valid, so the name decides, and the look-up
        // then sets the uid to that of the Witch.
        GamePlayerPrefs.SaveCurHeroID("gone");
        Assert.Equal("Witch", DBHelper.GetCurrentHero()!.m_NameCode);
        Assert.Equal("w", GamePlayerPrefs.GetCurHeroID());

        GamePlayerPrefs.SaveCurHeroID("gone");
        // Now neither of the two leads to a hero, which leaves the first row, the Ninja.
        player.current_hero_name_code = "gone";
        Assert.Equal("Ninja", DBHelper.GetCurrentHero()!.m_NameCode);
        DBHelper.SaveCurrentEquipHero("");
        Assert.Equal("Ninja", player.current_hero_name_code);

        // Without any rows the look-up creates a Knight of level 1, stores it and remembers its
        // uid, so a player is never without a hero.
        DBHelper.ReplaceItems<DBPlayerHero>([]);
        Assert.Equal(("Knight", 1), (DBHelper.GetCurrentHero()!.m_NameCode, DBHelper.GetCurrentHero()!.m_Level));
        Assert.Equal(GamePlayerPrefs.GetCurHeroID(), Assert.Single(DBHelper.GetListPlayerHeroes()).uid);
    }

    [Fact]
    public void A_hero_goes_into_battle_with_gear_skill_and_the_bonus_of_its_level()
    {
        string armor = DBHelper.GetEquipmentByType("armor")[0].name_code;
        DBHelper.AddNewItem(new DBPlayerEquipmentItem { uid = "plate", e_name_code = armor, rarity = 2 });
        // Worn gear refers to items by uid. There is no item called lost, so the weapon has to be
        // left out without failing.
        DBHelper.AddNewItem(new DBPlayerEquipment { uid = "worn", playerUid = DBHelper.GetPlayerId(), armor = "plate", weapon = "lost" });
        DBHelper.SavePlayerHero(Row("", "Knight", 11));

        HeroModel hero = DBHelper.GetCurrentHero()!.CalcStats();
        Assert.Equal((EquipmentType.armor, ItemRarity.Rare), (Assert.Single(hero.m_ListGear).m_Type, hero.m_Armor!.m_Rarity));
        Assert.Equal(PerkType.DecisiveStrike, Assert.Single(hero.m_HeroSkills).skillName);
        // Level 11 is ten levels above the first, and 0.2 is 0.02 for each of them.
        Assert.Equal(0.2, hero.m_BonusDmgLevelUp, 1e-9);
        // The gear belongs to the current hero; another one that is looked up gets none of it.
        Assert.Empty(DBHelper.GetHeroByNameCode("Ninja")!.CalcStats().m_ListGear);
    }

    [Theory]
    [InlineData("Ninja", 35)]
    [InlineData("Witch", 40)]
    [InlineData("Vampire", 55)]
    public void A_rare_newcomer_hits_no_less_hard_than_a_trained_knight(string hero, int level)
    {
        // The newcomer starts at level 1, so its rarity alone must make up for the Knight's
        // levels.
        DBHelper.ReplaceItems([Row("k", "Knight", level), Row("n", hero, 1)]);
        double[] bonus = [.. new[] { hero, "Knight" }.Select(static name => DBHelper.GetHeroFromPlayerHero(DBHelper.GetDBPlayerHeroByNameCode(name))!.CalcStats().m_BonusDmgLevelUp)];
        Assert.True(bonus[0] >= bonus[1], $"{bonus[0]} < {bonus[1]}");
    }

    [Theory]
    [InlineData(0, 9, 1, 5)]
    [InlineData(30, -2, 30, 0)]
    public void Odd_rows_become_possible_heroes(int level, int promotion, int asLevel, int asPromotion)
    {
        var hero = new HeroModel { m_Level = level, m_Promotion = promotion, m_ListSkins = [new() { m_NameCode = "Default" }] };
        hero.Normalize();
        // The second call shows that repairing twice does no more than once: the default skin is
        // added a single time. Default with a capital is another name and stays.
        hero.Normalize();
        Assert.Equal((asLevel, asPromotion), (hero.m_Level, hero.m_Promotion));
        Assert.Equal(["default", "Default"], hero.m_ListSkins.Select(skin => skin.m_NameCode));
    }

    /// <summary>
    /// A skill bonus counts only for skills and only when positive: 0.1 + 0.5 = 0.6, but -0.5
    /// leaves 0.1. A total below zero, like -0.3, is raised to 0.
    /// </summary>
    [Theory]
    [InlineData(0.1, -0.5, true, 0.1)]
    [InlineData(0.1, 0.5, true, 0.6)]
    [InlineData(0.1, 0.5, false, 0.1)]
    [InlineData(-0.3, 0, false, 0)]
    public void Bonuses_never_take_damage_away(double bonus, double skill, bool isSkill, double ratio) =>
        Assert.Equal(ratio, new HeroModel { m_BonusDmg = bonus, m_SkillDmg = skill }.CalculateDmgBonusRatio(isSkill), 1e-9);
}
