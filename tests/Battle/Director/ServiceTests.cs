/*
 * Checks the services a battle relies on: the bins from which nodes are taken and to which they
 * return, the choice of a gun's shot, and the choice of an enemy's target. The tests ask the
 * prefab manager and the game manager directly, and only one of them begins a real battle.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class ServiceTests : StoryStage
{
    static GamePrefabManager Prefabs => GamePrefabManager.getInstance();

    [Fact]
    public void A_limited_bin_has_nothing_until_something_comes_back()
    {
        Pool bin = Prefabs.CreateRecyleBinWithHardLimit("few", amount: 1, hardLimit: 2, () => new());
        // A name that is already known gives back its bin; the amount and the maker of the second
        // call are not used.
        Assert.Same(bin, Prefabs.CreateRecyleBin("few", 50, () => new()));
        // The bin begins with one node and may grow to two, so the third attempt gets nothing.
        Node?[] taken = [bin.TryTake(Vector2.Zero), bin.TryTake(Vector2.Zero), bin.TryTake(Vector2.Zero)];
        Assert.Equal([true, true, false], taken.Select(node => node != null));
        taken[0]!.Recycle();
        Assert.Same(taken[0], bin.TryTake(Vector2.Zero));
    }

    [Fact]
    public void Only_a_lasting_bin_outlives_its_scene()
    {
        Pool lasting = Prefabs.CreateRecyleBinPersist("lasting", 1, () => new());
        Node stays = lasting.Take(Vector2.Zero), goes = Prefabs.CreateRecyleBin("usual", 1, () => new()).Take(Vector2.Zero);
        Stage.Open(new());
        // Opening a scene puts the node of the usual bin to sleep, while the one from the lasting
        // bin stays awake.
        Assert.Equal((true, false), (stays.IsAwake, goes.IsAwake));
        Assert.Same(lasting, Prefabs.CreateRecyleBin("lasting", 1, () => new()));
    }

    [Theory]
    [InlineData("eyebat1", "flower1", "eyebat1")]
    [InlineData("", "flower1", "flower1")]
    [InlineData("unknown", "flower1", "flower1")]
    [InlineData("unknown", "unheard", null)]
    public void A_gun_fires_the_shot_that_it_names_or_the_one_of_its_own_name(string shot, string gun, string? fired) => Assert.Same(
        fired == null ? null : Prefabs.GetPrefabEnemyBullet(fired), Prefabs.GetPrefabEnemyBullet(new EnemyGunModel { m_BulletPrefab = shot, m_NameCode = gun }));

    [Fact]
    public void No_shot_flies_from_one_battle_into_the_next()
    {
        Begin();
        Node shot = Prefabs.GetPrefabEnemyBullet("flower1").Take(new(1, 0.5f));
        // Setting up the next battle must call back a shot still in flight.
        Run.SetupBattle();
        Assert.False(shot.IsAwake);
    }

    [Fact]
    public void The_nearest_illusion_is_found_and_of_two_as_near_the_later()
    {
        InGameManager game = InGameManager.getInstance();
        EnemyController enemy = Prefabs.SpawnEnemy(new(), new(5, 0));
        Assert.Null(game.FindTargetAttack(enemy));
        ZombieTargetAttack[] illusions = [IllusionAt(3), IllusionAt(7), IllusionAt(9)];
        // The first illusion is added a second time at the end. It must keep its old place in the
        // order, or it would count as the later of the two.
        foreach (ZombieTargetAttack illusion in illusions.Append(illusions[0])) game.AddHeroForcedIllusion(illusion);
        // From 5 the illusions at 3 and 7 are both 2 away and the one at 9 is 4 away, so the tie
        // goes to the one at 7.
        Assert.Same(illusions[1], game.FindTargetAttack(enemy));
        game.RemoveHeroForcedIllusion(illusions[1]);
        Assert.Same(illusions[0], game.FindTargetAttack(enemy));
    }

    static ZombieTargetAttack IllusionAt(int x)
    {
        var box = new CircleCollider(1);
        new Node { box }.Position = new(x, 0);
        return new(box);
    }
}
