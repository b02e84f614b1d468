/*
 * Refills a running battle every frame, so that its load stays even while something else measures
 * it. Fallen monsters leave the list and are replaced, shots are taken from the hero's pool until
 * enough are in use, and numbers appear at a fixed rate. It needs a battle with a hero, around
 * whom everything is placed. The dice have a fixed seed, so runs can be compared.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>Keeps a battle fuller than it ever gets: 40 monsters, 60 shots and 200 numbers.</summary>
sealed class Crowd : Component
{
    const int Monsters = 40, Shots = 60, NumbersASecond = 280;

    static readonly EnemyNameCode[] kinds =
        [EnemyNameCode.slime1, EnemyNameCode.orc1, EnemyNameCode.goblin1, EnemyNameCode.bug1, EnemyNameCode.eyebat1, EnemyNameCode.flower1];

    readonly List<EnemyController> monsters = [];
    readonly Random dice = new(1);
    double numbersDue;

    protected override void EveryFrame()
    {
        var templates = GamePrefabManager.getInstance();
        Vector2 hero = InGameManager.getInstance().m_Hero!.Node.ScenePosition;
        InGameManager.getInstance().m_Hero!.m_HeroDataCurrent.m_HP = 1e9;
        // Only monsters from this list count towards the 40; those that the battle sends itself
        // come on top.
        monsters.RemoveAll(static monster => !monster.IS_ALIVE);
        while (monsters.Count < Monsters)
        {
            // The kind follows from how many there are: with 38 alive the next is 38 % 6 = 2, a
            // goblin.
            EnemyModel stats = DBHelper.GetZombieModelByNameCode(kinds[monsters.Count % kinds.Length].ToString())!;
            stats.m_HP = 1e12;
            monsters.Add(templates.SpawnEnemy(stats, hero + new Vector2(1 + dice.NextSingle() * 6, dice.NextSingle() * 0.4f)));
        }

        Pool shots = templates.GetHeroBullet("Ninja");
        while (shots.InUse.Count < Shots)
        {
            var shot = shots.Take(hero + new Vector2(dice.NextSingle() * 4, 1 + dice.NextSingle() * 5)).Get<HeroBulletController>()!;
            shot.m_Hero = InGameManager.getInstance().m_Hero!;
            shot.StartMove(hero + new Vector2(20, 3), Vector2.UnitX, BulletFlyType.Forward);
        }

        // The fraction is carried over, so the rate holds at any frame length: a frame of 1/60
        // second adds 4.67, which gives 4 numbers and leaves 0.67, and the next frame gives 5.
        for (numbersDue += Clock.Delta * NumbersASecond; numbersDue >= 1; numbersDue--)
            TextDMGEffect.Spawn(hero + new Vector2(dice.NextSingle() * 7, 1 + dice.NextSingle() * 3), dice.Next(100000), dice.Next(5) == 0, false, false);
    }
}
