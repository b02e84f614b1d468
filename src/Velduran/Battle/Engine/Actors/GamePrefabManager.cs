using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Everything that a battle needs again and again, made once and then taken from pools, so that nothing is made or
/// destroyed for a hit. It belongs to the scene and goes with it.
/// </summary>
sealed class GamePrefabManager
{
    const int EnemiesMadeBefore = 8, BulletsMadeBefore = 20, EffectsMadeBefore = 20, NumbersMadeBefore = 100, AilmentsMadeBefore = 5, RowLength = 4;
    const string UsualEnemy = "orc1", UsualEnemyBullet = "flower1", UsualHeroBullet = "Knight";

    readonly Node home = new("pools");
    readonly Dictionary<string, Pool> bins = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<Spray[], BurstPool> bursts = [];
    readonly Keeper keeper = GameSession.Current.Get<Keeper>();
    int spawned;

    GamePrefabManager(Node scene)
    {
        scene.Add(home);
        home.Add(Crowd);
        m_PrefTextDMGNew = CreateRecyleBin("number", NumbersMadeBefore, () => new Node("number") { new TextDMGEffect() });
        m_PrefBlood = new(home, EffectsMadeBefore, Sprays.Blood);
        m_PrefHit = new(home, EffectsMadeBefore, Sprays.Hit);
        m_PrefUpgrade = new(home, 1, Sprays.Upgrade);
        m_EnemyDieFX = new(home, EffectsMadeBefore, Sprays.EnemyDie);
        m_BossDieFX = new(home, 1, Sprays.BossDie);
        m_EnemyCoinFX = new(home, EffectsMadeBefore, Sprays.EnemyCoins);
        m_BossCoinFX = new(home, 1, Sprays.BossCoins);
    }

    /// <summary>All enemies that can be seen.</summary>
    public Crowd Crowd { get; } = new();

    public Pool m_PrefTextDMGNew { get; }
    public BurstPool m_PrefBlood { get; }
    public BurstPool m_PrefHit { get; }
    public BurstPool m_PrefUpgrade { get; }
    public BurstPool m_EnemyDieFX { get; }
    public BurstPool m_BossDieFX { get; }

    /// <summary>Along with its fall, where it pays.</summary>
    public BurstPool m_EnemyCoinFX { get; }

    /// <inheritdoc cref="m_EnemyCoinFX"/>
    public BurstPool m_BossCoinFX { get; }

    /// <summary>That of the running scene.</summary>
    public static GamePrefabManager getInstance()
    {
        var keeper = GameSession.Current.Get<Keeper>();
        if (keeper.Manager is { home.IsGone: false } manager) return manager;
        return keeper.Manager = new(GameSession.Current.Stage.Scene);
    }

    /// <summary>The pool of this name; whoever asks first decides what is in it.</summary>
    public Pool CreateRecyleBin(string template, int amount, Func<Node> make) => Find(template) ?? Keep(bins, template, amount, new(home, make));

    /// <summary>The same for what has to be seen across a change of scene.</summary>
    public Pool CreateRecyleBinPersist(string template, int amount, Func<Node> make) =>
        Find(template) ?? Keep(keeper.LastingBins, template, amount, new(home.Stage.Root, make));

    /// <summary>The same for what is left out when there is too much of it, see <see cref="Pool.TryTake"/>.</summary>
    public Pool CreateRecyleBinWithHardLimit(string template, int amount, int hardLimit, Func<Node> make) =>
        Find(template) ?? Keep(bins, template, amount, new(home, make) { Limit = hardLimit });

    /// <summary>Snores that rise from where they are put, until they are returned.</summary>
    public Pool LoadFXSleep() => CreateRecyleBin("sleep", AilmentsMadeBefore, () => new Node("sleep") { new Stream(Sprays.Sleep) { Layer = BattleLayer.Effects } });

    /// <summary>Darkness around a head, likewise.</summary>
    public Pool LoadFXBlind() => CreateRecyleBin("blind", AilmentsMadeBefore, () => new Node("blind") { new Stream(Sprays.Blind) { Layer = BattleLayer.Effects } });

    /// <summary>Something flies apart there.</summary>
    /// <param name="direction">Degrees; the whole burst is turned there.</param>
    public void Burst(Spray[] sprays, Vector2 position, float direction = 0, float size = 1)
    {
        if (!bursts.TryGetValue(sprays, out BurstPool? pool)) bursts.Add(sprays, pool = new(home, 1, sprays));
        pool.Play(position, direction, size);
    }

    /// <summary>Enemies of this kind; asking for it before a battle keeps the battle from stuttering.</summary>
    public Pool GetPrefabEnemy(EnemyNameCode code)
    {
        string name = code == EnemyNameCode.None ? UsualEnemy : code.ToString();
        if (ArtStore.Shared.FindFigure("characters/" + name) == null) name = UsualEnemy;
        if (code == EnemyNameCode.tyrant_dragon) return CreateRecyleBin(name, 1, () => new TyrantDragonController(name, this).Node);
        return CreateRecyleBin(name, EnemiesMadeBefore, () => new EnemyController(name, this).Node);
    }

    /// <summary>Sends one into the battle.</summary>
    /// <param name="stats">With all scales; bosses are larger.</param>
    /// <param name="delay">Seconds until it can be seen and hit.</param>
    public EnemyController SpawnEnemy(EnemyModel stats, Vector2 position, float delay = 0) =>
        Spawn(GetPrefabEnemy(stats.m_EnemyNameCode), stats, position, delay);

    /// <summary>Sends an <see cref="ItemChest"/> with the health and pace of these stats.</summary>
    public EnemyController SpawnChest(EnemyModel stats, Vector2 position) =>
        Spawn(CreateRecyleBin(ItemChest.Drawing, 1, () => new ItemChest(this).Node), stats, position, delay: 0);

    public Pool GetFallenEnemy(string enemy) =>
        CreateRecyleBin("fallen " + enemy, 2, () => new FallenEnemy(enemy, this).Node);

    /// <summary>Its own shot, that of a relative, or the usual one.</summary>
    public Pool GetPrefabEnemyBullet(string enemy) => EnemyBullets(DrawingOfShot(enemy));

    /// <inheritdoc cref="GetPrefabEnemyBullet(string)"/>
    public static string DrawingOfShot(string enemy)
    {
        string family = enemy.TrimEnd("0123456789".ToCharArray());
        return FindShot([enemy, .. Enumerable.Range(1, 9).Select(number => family + number), UsualEnemyBullet])!;
    }

    /// <summary>The shot that it names, or the one of its own name; nothing when neither is drawn.</summary>
    public Pool? GetPrefabEnemyBullet(EnemyGunModel gun) => FindShot([gun.m_BulletPrefab, gun.m_NameCode]) is { } drawing ? EnemyBullets(drawing) : null;

    /// <summary>No shot of an enemy is on its way any more.</summary>
    public void ClearEnemyBullets()
    {
        foreach (Pool bin in bins.Values)
            foreach (Node shot in bin.InUse.Where(node => node.Get<E_BulletController>() != null).ToList()) bin.Return(shot);
    }

    public Pool GetHeroBullet(string hero)
    {
        string drawing = $"effects/bullet_{hero}";
        if (ArtStore.Shared.Find(drawing) == null) drawing = $"effects/bullet_{UsualHeroBullet}";
        return CreateRecyleBin(drawing, BulletsMadeBefore,
            () => Bullet(new HeroBulletController { m_Speed = 12 }, drawing, GameLayer.Fighters));
    }

    EnemyController Spawn(Pool kind, EnemyModel stats, Vector2 position, float delay)
    {
        var enemy = kind.Take(position).Get<EnemyController>()!;
        enemy.ResetData(stats, placeInRow: spawned++ % RowLength);
        enemy.DoAppear(delay);
        return enemy;
    }

    Pool? Find(string template) => bins.GetValueOrDefault(template) ?? keeper.LastingBins.GetValueOrDefault(template);

    static Pool Keep(Dictionary<string, Pool> shelf, string template, int amount, Pool bin)
    {
        shelf.Add(template, bin);
        bin.Prepare(amount);
        return bin;
    }

    /// <summary>Of the first of these that is drawn.</summary>
    static string? FindShot(string[] names) =>
        names.Select(name => $"characters/shots/e_bullet_{name}").FirstOrDefault(name => ArtStore.Shared.Find(name) != null);

    Pool EnemyBullets(string drawing) => CreateRecyleBin(drawing, BulletsMadeBefore, () => Bullet(new E_BulletController(), drawing, GameLayer.HeroHitBox));

    static Node Bullet(BulletController bullet, string drawing, ContactLayers meets) => new("bullet")
    {
        bullet, bullet.m_Rigidbody,
        new CircleCollider(0.15f) { Layer = GameLayer.Bullet, Meets = meets },
        new Sprite(drawing) { Layer = BattleLayer.Effects },
    };

    sealed class Keeper
    {
        public readonly Dictionary<string, Pool> LastingBins = new(StringComparer.OrdinalIgnoreCase);
        public GamePrefabManager? Manager;
    }
}
