namespace Velduran;

/// <summary>The hero and his gear at the beginning of a run, in the texts that the readers of the reports rely on.</summary>
static class PlaythroughReport
{
    public static IEnumerable<(string, object)> Of(GameDataManager run, HeroModel hero, DBGameData record)
    {
        List<(string, object)> report =
        [
            ("game_mode", $"{run.m_GameMode}"), ("chapter_id", $"{run.m_CurWorld}"), ("run_id", run.m_RunID), ("hero", hero.m_NameCode),
            ("level", "0"), ("account_level", $"{record.level}"), ("hero_level", $"{hero.m_Level}"),
            ("hp", Thrice(hero.m_MaxHP)), ("dmg", Thrice(hero.m_Dmg)), ("crit_rate", Thrice(hero.m_CritChance)),
            ("crit_dmg", Thrice(hero.m_CritDmg)), ("move_speed", Thrice(hero.m_MoveSpeed)),
        ];
        if (record.data?.GetGamePlayCount(run.m_GameMode, run.m_CurWorld) is { } count)
            report.Add(("game_play_count", $"{count.m_PlayCount} | {count.m_WinCount} | {count.m_LoseCount}"));

        EquipmentModel?[] worn = [hero.m_Weapon, hero.m_Armor, hero.m_Helmet, hero.m_Gloves, hero.m_Belt, hero.m_Boots];
        foreach ((int place, EquipmentModel? item) in worn.Index())
        {
            // The rarity of the weapon is read as a number, the others by name.
            if (item != null) report.Add(($"equip{place + 1}", $"{item.m_NameCode} | {item.m_Level} | {item.m_Rarity.ToString(place == 0 ? "D" : "G")}"));
        }
        return report;
    }

    static string Thrice(object value) => $"{value} | {value} | {value}";
}
