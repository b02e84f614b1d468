/*
 * Checks where and how fast a spawner brings enemies around the hero, what its list holds, and how
 * support items react to who passes. Begin builds the spawner with an optional walled field, fixes
 * the hero in place and initializes it; enemies then arrive as Play runs time. Tests compare the
 * spawner's own list with Enemies, which reads the pool directly. Item makes the abstract question
 * of whether a support item may show answerable from a test.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SpawnerTests : Battlefield
{
    /// <summary>
    /// The largest x and y an enemy may have inside the field, for the side wall and the top wall
    /// alike.
    /// </summary>
    const float Wall = 1.5f * MapControllerGenerate.m_ExpandDistance;

    /// <summary>
    /// Builds a new list at each call, so enemies can be killed while looping over it.
    /// </summary>
    static List<EnemyController> Enemies =>
        [.. GamePrefabManager.getInstance().GetPrefabEnemy(EnemyNameCode.slime1).InUse.Select(node => node.Get<EnemyController>()!)];

    EnemySpawner Begin(MapExpandType? field, float radius = 14, int limit = 40, float pace = 0)
    {
        MapControllerGenerate? map = field is { } type ? new(type) : null;
        // Health of 1e9 outlasts the hero's shots, and pace 0 leaves enemies where they appeared,
        // so their places can be measured later.
        var slime = new EnemyModel { m_EnemyNameCode = EnemyNameCode.slime1, m_HP = 1e9, m_ATK = 1, m_MoveSpeed = pace, m_EnemyAtkType = EnemyAttackType.Melee };
        var spawner = new EnemySpawner(slime, map) { Player = Hero, spawnRadius = radius, limit = limit };
        if (map != null) Stage.Scene.Add(map);
        Stage.Scene.Add(spawner);
        Hero.m_CanMove = false;
        spawner.Initialize();
        return spawner;
    }

    [Theory]
    [InlineData(MapExpandType.Square, true, true)]
    [InlineData(MapExpandType.OnlyVertical, true, false)]
    [InlineData(null, false, false)]
    internal void Enemies_appear_on_the_ring_and_inside_the_walls(MapExpandType? field, bool hasSides, bool hasTop)
    {
        // Off centre towards one corner, so that part of the ring, 13 to 15 units from him, lies
        // beyond the walls.
        Hero.Node.Jump(new(12, 12));
        EnemySpawner spawner = Begin(field, limit: 100);
        Play(14);
        Assert.Equal(100, spawner.GetListCount());
        Vector2[] places = [.. Enemies.Select(enemy => enemy.Seen.ScenePosition)];
        Assert.All(places, place => Assert.InRange(Vector2.Distance(place, Hero.Node.Position), 12.999f, 15.001f));
        // False means that at least one of the 100 stands beyond the limit, so a missing wall is
        // proved as well as a present one.
        Assert.Equal((hasSides, hasTop), (places.All(place => place.X < Wall), places.All(place => place.Y < Wall)));
        Assert.Equal(places.MinBy(place => Vector2.Distance(place, Hero.Node.Position)), spawner.GetNearestEnemyPosition());
    }

    [Fact]
    public void A_field_too_small_for_the_ring_stays_empty()
    {
        EnemySpawner spawner = Begin(MapExpandType.Square, radius: 40);
        Play(1);
        // With no valid place on the ring nothing is sent, and both position queries answer null
        // instead of failing.
        Assert.Equal((0, null, null), (spawner.GetListCount(), spawner.GetNearestEnemyPosition(), spawner.GetRandomEnemyPosition()));
    }

    [Fact]
    public void The_dead_leave_the_list_and_one_that_is_back_at_once_counts_once()
    {
        EnemySpawner spawner = Begin(MapExpandType.Square);
        Play(0.6f);
        foreach (EnemyController enemy in Enemies) enemy.DoDie();
        Play(0.5f);
        Assert.InRange(spawner.GetListCount(), 1, 5);
        // A reused enemy is the same object as the dead one, so an entry left behind would make
        // the list longer than the pool's count.
        Assert.Equal(Enemies.Count, spawner.GetListCount());
    }

    [Fact]
    public void They_reach_the_hero_from_every_side()
    {
        Begin(MapExpandType.Square, radius: 6, limit: 20, pace: 2);
        // At most 7 units at 2 a second take 3.5 seconds, which leaves time for the last of the 20
        // to arrive.
        Play(8);
        Assert.All(Enemies, enemy => Assert.True(enemy.IS_ATTACKING));
    }

    [Fact]
    public void Only_the_third_and_the_fourth_stage_are_quicker()
    {
        EnemySpawner spawner = Begin(field: null);
        // The first step leaves 0.1, the next two multiply it by 0.8 (0.08, then 0.064), and the
        // fourth changes nothing.
        foreach (float delay in (float[])[0.1f, 0.08f, 0.064f, 0.064f])
        {
            spawner.IncreaseStage();
            Assert.Equal(delay, spawner.spawnDelay, 0.0001f);
        }
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_support_item_that_shows_reacts_to_the_hero_and_to_no_enemy(bool mayShow)
    {
        var item = new Item(new() { m_Data = """{"x": 6, "y": 0, "type": 2}""" }, mayShow);
        Stage.Scene.Add(item);
        item.ApplyData();
        item.DoAppear();
        // An item that may not show is finished at once, without waiting for the hero.
        Assert.Equal((mayShow, !mayShow), (item.Active, item.IS_FINISH));

        EnemyController passer = Send(6);
        Play(0.1f);
        Assert.Null(item.m_Hero);
        // Removes the enemy that would hold the hero up; he then walks 9 units in 3 seconds, past
        // the item at 6.
        passer.DoDie();
        Play(3);
        Assert.Equal(mayShow ? Hero : null, item.m_Hero);

        item.m_ItemData.m_Data = """{"x": 9}""";
        item.ApplyData();
        // Data without y and type is ignored as a whole, so x stays 6 instead of becoming 9.
        Assert.Equal("6 0 2", string.Join(' ', item.UpdateData().PropertyValues().Select(value => (float)value)));
    }

    sealed class Item(ItemSupportModel data, bool mayShow) : ItemSupportBase(data)
    {
        public override bool CheckCanShow() => mayShow;
    }
}
