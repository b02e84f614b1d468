using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What the style sheets of the battle are staged on: a land, a hero, a camera that follows him, and a canvas above.</summary>
abstract class BattleSample : Node
{
    protected readonly InGameManager game = InGameManager.getInstance();

    /// <param name="land">The first of the story if not told.</param>
    protected BattleSample(HeroModel hero, Node? land = null) : base("sample")
    {
        game.STAND_STILL = false; // the room before may have left everybody standing
        game.m_Hero = Hero = new(hero);
        Camera.StartFollow(Hero.Node);
        Add(land ?? new MapBgController(ArtStore.Shared.Maps[0], pack: 1).Node);
        Add(Camera.Node);
        Add(Hero.Node);
        Add(Overlay);
    }

    protected HeroController Hero { get; }

    protected GameCameraController Camera { get; } = new();

    protected Canvas Overlay { get; } = new("overlay");

    protected static GamePrefabManager Prefabs => GamePrefabManager.getInstance();

    /// <summary>Strong enough for the first monsters, and lucky enough to show critical hits.</summary>
    protected static HeroModel Fighter(string name = "Knight", float attacksASecond = 1) => new()
    {
        m_NameCode = name, m_Level = 1, m_MaxHP = 600, m_HealthRegen = 12, m_Dmg = 100, m_ASPD = attacksASecond,
        m_CritChance = 0.2, m_CritDmg = 1, m_DoubleShotChance = 0.2f,
    };

    /// <param name="hp">That of the tables if not told.</param>
    protected static EnemyModel Monster(EnemyNameCode kind, double? hp = null)
    {
        EnemyModel stats = GameDataManager.GetEnemyData(kind.ToString())!;
        stats.m_HP = hp ?? stats.m_HP;
        return stats;
    }

    protected static DamModel Hit(double dam) => new() { m_Dam = dam, m_InstanceID = InGameManager.getInstance().GenDamInstanceID() };

    /// <summary>A button for each along the lower edge; the one of this page is pressed after a second.</summary>
    protected void AddButtons<T>(T sample, (string Title, Action<T> Show)[] shows, string page)
    {
        var buttons = new Grid(columns: 4, gap: Theme.Gap) { Anchor = At.Bottom, Margin = new(Theme.Edge) };
        foreach (var (title, show) in shows)
            buttons.Add(new Button(title, Style.Blue, title) { Size = new(146, 64), Letters = Theme.ButtonSmall, OnClick = () => show(sample) });
        if (page != "" && buttons.Find(page) is Button first) Add(new Sample.Opener(() => buttons.StartAfter(1, first.Click)));
        Overlay.Add(buttons);
    }

    /// <summary>Into the scene, at this place.</summary>
    protected T Put<T>(T thing, Vector2 place) where T : Component
    {
        Put(thing.Node ?? new Node { thing }, place);
        return thing;
    }

    /// <inheritdoc cref="Put{T}"/>
    protected virtual Node Put(Node thing, Vector2 place)
    {
        thing.Position = place;
        Add(thing);
        return thing;
    }
}
