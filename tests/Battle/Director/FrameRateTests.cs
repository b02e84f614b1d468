using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A slow device draws fewer pictures of a fight, and plays the same one.</summary>
public sealed class FrameRateTests
{
    const int Seconds = 12;

    /// <summary>Who plays at this speed pauses and doubles it all the time.</summary>
    const int Restless = 0;

    /// <summary>A hero in a fury with his pet, a blizzard, and a crowd that strikes and shoots back, second by second.</summary>
    [Fact]
    public void Every_frame_rate_plays_the_same_fight_to_the_last_hit()
    {
        List<string> fight = Fight(framesPerSecond: 50, speed: 1);
        Assert.All([(15, 1), (30, 1), (60, 1), (144, 1), (15, 2), (30, 2), (60, 2), (60, Restless)], device => Assert.Equal(fight, Fight(device.Item1, device.Item2)));
        Assert.Equal(Seconds, fight.Distinct().Count());
    }

    static List<string> Fight(int framesPerSecond, int speed)
    {
        using var session = new TemporarySession();
        Dice.Fix(5);
        OfflineMgr.InitData("");
        Stage stage = GameSession.Current.Stage;
        HeroController hero = InGameManager.getInstance().m_Hero = new(new HeroModel { m_NameCode = "Knight", m_MaxHP = 1e9, m_Dmg = 100, m_ASPD = 35, m_CritChance = 0.3f });
        stage.Scene.Add(hero.Node);
        List<EnemyController> enemies = [.. Enumerable.Range(0, 20).Select(static place => GamePrefabManager.getInstance().SpawnEnemy(new()
        {
            m_EnemyNameCode = EnemyNameCode.orc1, m_HP = 1e9, m_ATK = 40, m_CoolDownATK = 0.73f, m_MoveSpeed = 1,
            m_EnemyAtkType = place % 2 == 0 ? EnemyAttackType.Melee : EnemyAttackType.Gunner,
        }, new(3 + place * 0.2f, 0), 0))];
        PetBattleManager.Bring("brown_fish", hero, 0);
        stage.Timers.After(1, () =>
        {
            SkillActiveController storm = SkillUtils.SpawnSkill(DBHelper.GetSkillModelByNamecode("winter_verflow")!, hero, 0)!;
            stage.Timers.After(storm.m_SkillModel.m_Duration, storm.StopSkill);
        });

        List<string> seen = [];
        for (int second = 1; second <= Seconds; second++)
            stage.Timers.After(second, () => seen.Add($"{hero.m_HeroDataCurrent.m_HP} {string.Join(' ', enemies.Select(static enemy => enemy.m_HP))}"));
        for (int frame = 0; seen.Count < Seconds; frame++)
        {
            stage.Clock.SetSpeed("double", speed == Restless ? frame / 7 % 3 : speed);
            stage.Advance(1f / framesPerSecond);
        }
        return seen;
    }
}
