/*
 * Tests what worn relics do to blows, monsters and skills in a running battle, each put on through
 * Wear.
 */
namespace Velduran.Tests;

public sealed class WornRelicsTests : Battlefield
{
    /// <summary>
    /// Starts from a fresh InitData, writes the relic and its place, and posts the reload event
    /// last, when there is something to read.
    /// </summary>
    void Wear(string relic)
    {
        OfflineMgr.InitData("");
        DBUserProperty player = DBHelper.GetGameData()!.data!;
        player.list_owned_relic[relic] = 1;
        player.SetEquippedRelic(0, relic);
        NotificationCenter.PostNotification(null, GameEvent.EVENT_RELOAD_RELIC);
    }

    [Fact]
    public void The_shield_necklace_halves_blows()
    {
        Wear("shield_necklace");
        Strike(100);
        Assert.Equal((950, 50), (Hero.m_HeroDataCurrent.m_HP, Hero.m_InRoomHPLoss));
        Wear("crimson_necklace");
        Strike(100);
        // The second relic takes the same place, so the necklace no longer halves: 950 - 100.
        Assert.Equal(850, Hero.m_HeroDataCurrent.m_HP);
    }

    [Fact]
    public void The_priests_mask_slows_also_monsters_that_are_on_their_way()
    {
        EnemyController enemy = Send(50, speed: 1);
        Play(2);
        Wear("priest_mask");
        Play(2);
        // Two seconds at speed 1 and two at 0.95.
        Assert.Equal(50 - 2 - 1.9f, enemy.Node.Position.X, 0.01f);
    }

    [Fact]
    public void The_dragon_ring_makes_skills_ready_once_a_battle_when_he_is_nearly_lost()
    {
        Wear("dragon_ring");
        var skills = new SkillController();
        Stage.Scene.Add(skills);
        skills.LoadAllEquippedSkill(new Dictionary<int, string> { [0] = "axe" });
        bool IsReadyAfter(double dam)
        {
            if (!skills.IsUsingSkill(0)) skills.m_ListSkill[0].StartSkill(Hero);
            Strike(dam);
            return !skills.IsUsingSkill(0);
        }
        // Of 1000 health 151 is still too much, 150 sets off the ring, and at 149 it is spent
        // until ResetHero.
        Assert.Equal([false, true, false], [IsReadyAfter(849), IsReadyAfter(1), IsReadyAfter(1)]);
        Hero.ResetHero();
        Assert.True(IsReadyAfter(900));
    }
}
