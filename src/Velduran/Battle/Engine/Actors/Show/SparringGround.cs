/*
 * Builds a small scene with a map, a camera and one hero, and sends waves of enemies at him in an
 * endless cycle. Open turns the page name into a list of waves and perhaps a canvas on top, and
 * Build puts the nodes together. Once created, the component starts the first wave by timer; each
 * enemy's death lowers a shared count, and when that reaches zero the next wave is scheduled.
 * Without waves only the hero is registered and nothing is sent.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A place to look at fighters: the hero walks on, and monsters come again and again. <c>--open actors</c>, or
/// <c>--open actors/troll1</c> for one kind. <see cref="FighterMoments"/> and <see cref="HandControlShow"/> play here too.
/// </summary>
sealed class SparringGround : Component
{
    const float EnemiesAhead = 10, RestSeconds = 1;

    static readonly EnemyNameCode[][] usualWaves =
    [
        [EnemyNameCode.slime1, EnemyNameCode.slime1, EnemyNameCode.slime1],
        [EnemyNameCode.orc1, EnemyNameCode.goblin1, EnemyNameCode.flower1],
        [EnemyNameCode.bug1, EnemyNameCode.bug1, EnemyNameCode.eyebat1, EnemyNameCode.skeleton3],
        [EnemyNameCode.troll1],
    ];

    static readonly Dictionary<string, HeroControlEventHandler.InputType> inputs = new()
    {
        ["hand"] = HeroControlEventHandler.InputType.MobileTouch,
        ["keys"] = HeroControlEventHandler.InputType.PC_Keyboard,
        ["pad"] = HeroControlEventHandler.InputType.PS4_GamePad,
    };

    readonly HeroController hero = new(new HeroModel
    {
        m_NameCode = "Knight", m_MaxHP = 600, m_HealthRegen = 12, m_Dmg = 90, m_CritChance = 0.2, m_CritDmg = 1, m_DoubleShotChance = 0.2f,
    });

    readonly EnemyNameCode[][] waves;
    /// <summary>
    /// The first only grows and is wrapped when it is used; the second is how many of the current
    /// wave have yet to die.
    /// </summary>
    int wave, alive;

    SparringGround(EnemyNameCode[][] waves) => this.waves = waves;

    public static Node Open(string page)
    {
        // The special pages are tested first, because whatever is left is parsed as an enemy's
        // name, and Enum.Parse throws on one that it does not know.
        if (page == "moments" || FighterMoments.Has(page)) return Build([], hero => new FighterMoments(hero, page));
        if (inputs.TryGetValue(page, out var input)) return Build(usualWaves, hero => new HandControlShow(hero, input));
        if (page == "") return Build(usualWaves);
        var monster = Enum.Parse<EnemyNameCode>(page);
        // Three of a kind alternate with a single one, which SendWave turns into a boss.
        return Build([[monster, monster, monster], [monster]]);
    }

    static Node Build(EnemyNameCode[][] waves, Func<HeroController, Canvas>? buttons = null)
    {
        var ground = new SparringGround(waves);
        var camera = new GameCameraController();
        camera.StartFollow(ground.hero.Node);
        var scene = new Node("sparring ground")
        {
            new MapBgController(ArtStore.Shared.Maps[0], pack: 1).Node, camera.Node, ground, ground.hero.Node,
        };
        if (buttons != null) scene.Add(buttons(ground.hero));
        return scene;
    }

    protected override void Created()
    {
        // Set before any wave is sent, because ChangeTargetAttack aims enemies at this hero.
        InGameManager.getInstance().m_Hero = hero;
        // Leaving here also keeps SendWave from taking a remainder by zero.
        if (waves.Length == 0) return;
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, OnEnemyDie);
        // The hero gets up after two seconds while the wave goes on: neither the enemies nor their
        // count are touched.
        NotificationCenter.AddObserver(this, NotificationKey.OnHeroDie, () => Stage.Timers.After(2, hero.ResetHero));
        Stage.Timers.After(RestSeconds, SendWave);
    }

    void SendWave()
    {
        Say(hero, "character_bubble_chat_1");
        // With four waves the fifth call has index 4 % 4 = 0 and begins again with the first.
        EnemyNameCode[] codes = waves[wave++ % waves.Length];
        // Set to the full number before anything is spawned, so the checks for 1 in the loop
        // recognise a wave of one.
        alive = codes.Length;
        for (int i = 0; i < codes.Length; i++)
        {
            EnemyModel stats = DBHelper.GetZombieModelByNameCode(codes[i].ToString())!;
            if (alive == 1) (stats.m_EnemyRank, stats.m_HP) = (EnemyRank.Boss, stats.m_HP * 2);
            float y = alive == 1 ? 0 : Anywhere.Between(-0.2f, 0.2f);
            // They come in a staggered row: the third starts 10 + 1.2 = 11.2 units ahead of where
            // the hero is now, with a delay of 0.8.
            Vector2 place = hero.Node.Position + new Vector2(EnemiesAhead + 0.6f * i, y);
            EnemyController enemy = GamePrefabManager.getInstance().SpawnEnemy(stats, place, delay: 0.4f * i);
            // Only the first of a wave speaks, four seconds after it was spawned.
            if (i == 0) Stage.Timers.After(4, () => Say(enemy, "enemy_bubble_chat_0"));
        }
    }

    static void Say(CharacterBase who, string line) =>
        who.ShowTextBubble(LanguageUtils.GetLocalizeShort(line, LanguageCategory.BattleConversation), 3);

    void OnEnemyDie(EnemyController enemy)
    {
        if (--alive == 0) Stage.Timers.After(RestSeconds, SendWave);
    }
}
