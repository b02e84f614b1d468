using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.EnemyNameCode;

namespace Velduran;

/// <summary>What lies along the road of the <see cref="SceneCampaign"/>: a lesson in walking, two tips, and three rooms behind signposts.</summary>
sealed class CampaignLevel : Node
{
    /// <summary>The middle of the zone at whose edge the run-in ends.</summary>
    public const float StartLine = 2;

    /// <summary>World units from a signpost to its monsters: they come from beyond the picture.</summary>
    const float RoomDepth = 10;

    const InGameTutorialController.TutCode Lesson = InGameTutorialController.TutCode.Move;

    readonly PosTriggerManager markers = new();
    readonly HeroController hero;

    /// <summary>The monsters that he has not passed yet.</summary>
    readonly List<EnemyController> ahead = [];

    /// <param name="hero">The monsters are as strong as he is, so that anybody has a fight.</param>
    public CampaignLevel(HeroController hero) : base("level")
    {
        this.hero = hero;
        Add(new MapBgController(ArtStore.Shared.Maps[0], pack: 0).Node);
        Put(StartLine, new TutTrigger(Lesson, TutTrigger.TriggerPhase.StartTut) { CAN_LOOP = false, m_IsLockControl = true, m_DelayTime = 0.4f });
        Put(6, new TutTrigger(Lesson, TutTrigger.TriggerPhase.EndTut) { CAN_LOOP = false });
        PutRoom(14, EnemyRank.Mob, slime1, slime1, slime1);
        Put(27, new TipTrigger(nameof(LevelText.tip_skills)));
        PutRoom(32, EnemyRank.Mob, goblin1, orc1, goblin1, flower1);
        Put(45, new TipTrigger(nameof(LevelText.tip_boss)) { FORCE_SHOW = true, m_TimeShow = 3 });
        PutRoom(52, EnemyRank.Boss, troll1);
        Add(markers);
    }

    /// <summary>As if it had never been played on this device.</summary>
    public static void Forget()
    {
        GamePlayerPrefs.DeleteKey(TutTrigger.KeyOf(Lesson));
        GamePlayerPrefs.DeleteKey(nameof(LevelText.tip_skills));
    }

    /// <summary>Whom he has run past turns round, or it would walk on down the road for ever.</summary>
    protected override void EveryFrame()
    {
        for (int i = ahead.Count - 1; i >= 0; i--)
        {
            EnemyController monster = ahead[i];
            if (monster.IS_ALIVE && monster.Node.Position.X >= hero.Node.Position.X) continue;
            if (monster.IS_ALIVE) monster.Hunt(hero);
            ahead.RemoveAt(i);
        }
    }

    void Put(float x, Node thing)
    {
        thing.Position = new(x, thing.Position.Y);
        Add(thing);
    }

    void PutRoom(float x, EnemyRank rank, params EnemyNameCode[] monsters)
    {
        var door = new ColliderZoneController();
        door.m_OnHeroJoinZone = () =>
        {
            door.m_Collider.IsOn = false;
            if (InGameTutorialController.Existing is { FINISH_TUT: true } lesson) lesson.Hide();
            foreach ((int place, EnemyNameCode kind) in monsters.Index()) Send(kind, rank, new(x + RoomDepth + place, 0));
        };
        Put(x, door);
        var signpost = new Node("signpost") { new Sprite("maps/1/props/sign") { Layer = BattleLayer.Shadows } };
        signpost.Position = new(0, 0.4f);
        Put(x, signpost);
        markers.Add(new PosTrigger { Position = new(x, 0) });
    }

    void Send(EnemyNameCode kind, EnemyRank rank, Vector2 place)
    {
        (int shots, double blowsToFall) = rank == EnemyRank.Boss ? (25, 4) : (2, 30);
        EnemyModel stats = GameDataManager.GetEnemyData($"{kind}")!;
        (stats.m_EnemyRank, stats.m_HP, stats.m_ATK) = (rank, hero.m_HeroData.m_Dmg * shots, hero.m_HeroData.m_MaxHP / blowsToFall);
        ahead.Add(GamePrefabManager.getInstance().SpawnEnemy(stats, place));
    }
}
