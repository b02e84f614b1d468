using Velduran.Engine;

namespace Velduran;

/// <summary>The dragon who breathes fire for as long as the hero stands before him, and has a new bar for each that is emptied.</summary>
sealed class TyrantDragonController : EnemyController
{
    const int Breathing = 2, BehindTheHero = -100;
    const float spawn_bullet_delta_time = 0.5f, FireComesEarlier = 2, FireReach = 6;

    readonly Stream flames = new(Sprays.DragonFire) { Layer = BattleLayer.Fighters, Order = BehindTheHero };
    TyrantDragonBattle? race;
    Routine? breath;

    public TyrantDragonController(string name, GamePrefabManager prefabs) : base(name, prefabs) => Looks.Add(new Node("mouth") { flames });

    public override void ResetData(EnemyModel stats, int placeInRow)
    {
        base.ResetData(stats, placeInRow);
        (m_ZombieDamBox.Reach, flames.Flows) = (FireReach, false);
        race = InGameBase.instance?.m_BattleController.Mode as TyrantDragonBattle;
        if (race != null) m_BloodBar.SetShowHp(false); // there bars count, not what is in them
    }

    protected override void DoAttack()
    {
        if (breath is not { IsRunning: true }) breath = Start(BreatheFire());
    }

    /// <summary>Outside his dungeon he has one bar like everyone; once its clock has run out nothing counts any more.</summary>
    protected override void LoseHealth(double dam)
    {
        if (race is { Battle.END_GAME: true }) return;
        base.LoseHealth(dam);
        if (race == null) return;
        race.total_dmg_boss += dam;
        if (m_HP <= 0) CalcLevel(race, overkill: -m_HP);
    }

    /// <summary>The last bar fills again, and only a blow that empties it once more kills.</summary>
    void CalcLevel(TyrantDragonBattle race, double overkill)
    {
        if (DBHelper.GetTyrantDragonModelByLevel(race.Level) is not { } bar) return;
        while (DBHelper.GetTyrantDragonModelByLevel(bar.level + 1) is { } next)
        {
            bar = next;
            if (overkill < bar.hp) break;
            overkill -= bar.hp;
        }
        (m_EnemyData.m_HP, m_EnemyData.m_ATK, m_HP) = (bar.hp, bar.atk, bar.hp - overkill);
        race.Reach(bar.level);
    }

    IEnumerator<Wait> BreatheFire()
    {
        yield return Wait.Seconds(DBHelper.GetConfigFloat("tyrant_dragon_fire_time_delay", 8) - FireComesEarlier);
        Skeleton body = Looks.Skeleton;
        body.Play(Breathing, "attack_start", then: "attack_loop");
        yield return Wait.Seconds(body.Anatomy.DurationOf("attack_start"));
        while (IS_ATTACKING && !game.STAND_STILL && game.m_Hero is not { IS_ALIVE: false })
        {
            (flames.Node.Position, flames.Flows) = (body.PointOf("fire"), true);
            SpawnBullet();
            SoundConfig.getInstance().PlaySoundDragonFire();
            yield return Wait.Seconds(spawn_bullet_delta_time);
        }
        flames.Flows = false;
        body.Stop(Breathing);
    }
}
