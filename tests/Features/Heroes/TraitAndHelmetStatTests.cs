/*
 * Makes sure that the stats named by traits and helmet bonuses reach the fight and don't just
 * stand in a table. AssertRaises measures a stat, applies the change and measures again; Measure
 * chooses for each stat a number of the hero or a small experiment in the battle. The experiments
 * wait until the battle is in a fitting state, so they move it on and kill enemies as they go.
 */
using static Velduran.HeroMainStat;

namespace Velduran.Tests;

/// <summary>Whatever a trait or a helmet can show is felt in the running battle.</summary>
public sealed class TraitAndHelmetStatTests : DungeonScreenTest
{
    static HeroController Hero => Battle.hero;

    [Fact]
    public void Every_stat_of_a_trait_changes_the_battle()
    {
        foreach (TraitModel trait in DBHelper.GetListDBTrait().Select(TraitUtils.GetTraitModel).Where(trait => trait.rank == ItemRank.SS))
            AssertRaises(trait.type, () =>
            {
                // The trait is written to the record first and then taken into the stats by
                // UpdateTraitStat; measured in between, the change would not have to show.
                Player.SetTrait(0, trait.namecode);
                HeroStats.UpdateTraitStat();
            });
    }

    [Fact]
    public void Every_bonus_of_a_helmet_changes_the_battle_once_its_rarity_is_reached()
    {
        foreach (DBHelmetBonus bonus in DBHelper.GetListDBHelmetBonus())
        {
            HeroMainStat stat = Word.Of<HeroMainStat>(bonus.stat_type)!.Value;
            // The helmet has rarity 5, so a bonus at place 6 is out of reach and one at place 5
            // counts. The first reading is already taken with the helmet on, so its own values
            // can't pass for the bonus.
            Wear(place: 6, bonus);
            AssertRaises(stat, () => Wear(place: 5, bonus));
        }
    }

    void Wear(int place, DBHelmetBonus bonus)
    {
        DBHelper.AddNewItem(new DBPlayerHelmet { uid = "worn", namecode = "sneaky_hood", rarity = 5, level = 120, bonus_stat = new() { [place] = bonus.name_code } });
        OfflineLogic.DoEquipHelmet("worn");
    }

    /// <summary>
    /// The gain must exceed one percent: from 100, a rise to 100.5 fails and one to 102 passes.
    /// </summary>
    void AssertRaises(HeroMainStat stat, Action change)
    {
        double before = Measure(stat);
        change();
        double after = Measure(stat);
        Assert.True(after > before * 1.01, $"{stat} goes from {before} to {after}");
    }

    /// <summary>
    /// A stat without a measurement here throws, so a new kind of trait or bonus fails the test
    /// until someone says where it is felt.
    /// </summary>
    double Measure(HeroMainStat stat) => stat switch
    {
        ATK => Hero.m_HeroDataCurrent.m_Dmg,
        HP => Hero.m_HeroDataCurrent.m_MaxHP,
        CritDmg => Hero.m_HeroDataCurrent.m_CritDmg,
        SkillDmg => Hero.m_HeroDataCurrent.CalculateDmgBonusRatio(isSkill: true),
        PetDmg or SkillCooldown => HeroStats.GetHeroMainStat(stat), // pets and the skill bar read these at every use
        GoldObtain => GoldOfKill(),
        MovementSpeed => Pace(),
        EvasionRate => Misses(),
        _ => throw new NotSupportedException($"Nothing in the battle is known to follow {stat}."),
    };

    /// <summary>
    /// The gold is read after the wait, so whatever came in meanwhile is left out and the
    /// difference belongs to this one kill.
    /// </summary>
    double GoldOfKill()
    {
        Until(() => Battle.listAliveEnemy.Exists(enemy => enemy.IS_ALIVE));
        double before = record.gold;
        Battle.listAliveEnemy.First(enemy => enemy.IS_ALIVE).DoDie();
        return record.gold - before;
    }

    double Pace()
    {
        // The hero's speed is read while he runs on, so the enemies are cleared at each step until
        // he moves. The loop goes over a copy because a death may change the list.
        Until(() =>
        {
            foreach (EnemyController enemy in Battle.listAliveEnemy.ToList()) enemy.DoDie();
            return Hero.m_RigidBody.Velocity.X > 0;
        });
        Wait(0.02f);
        return Hero.m_RigidBody.Velocity.X;
    }

    double Misses()
    {
        Until(() => Battle.listAliveEnemy.Count > 0 && Hero.CanHitted());
        // The same fixed dice before both measurements give the same rolls, so a higher count of
        // misses comes from the stat and not from luck. Each of the 2000 hits has its own damage
        // id.
        Dice.Fix(3);
        return Enumerable.Range(0, 2000).Count(_ => !Hero.DoHitted(new() { m_InstanceID = GameSession.Current.Get<InGameManager>().GenDamInstanceID() }));
    }
}
