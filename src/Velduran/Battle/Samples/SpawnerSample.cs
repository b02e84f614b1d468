/*
 * Runs a field seen from above on which the player steers the hero, a spawner keeps slimes coming,
 * and a sack of each support type is laid out. The constructor joins hero, field and spawner; the
 * first frame sets the camera and the steering and starts the spawner. Deaths are counted there,
 * and every tenth raises the stage. The tally is written anew in each frame from the spawner's own
 * numbers.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero is steered over an open field, on which slimes come from all sides and sacks lie about. Each page is a kind of field.</summary>
sealed class SpawnerSample : BattleSample
{
    const int KillsAStage = 10;

    readonly HandControls controls = new();
    readonly EnemySpawner spawner;
    readonly Label tally = new("", Theme.ButtonSmall) { Anchor = At.Middle };

    SpawnerSample(MapControllerGenerate field) : base(Fighter(attacksASecond: 2), field)
    {
        EnemyModel slime = Monster(EnemyNameCode.slime1, hp: 150);
        slime.m_ATK = 3;
        Add(spawner = new(slime, field) { Player = Hero, limit = 12, spawnRadius = 10 });
        Add(controls);
        Overlay.Add(new Panel("ui/panel_dark") { Anchor = At.Top, Position = new(0, 30), Size = new(460, 60), Content = [tally] });
    }

    /// <summary>
    /// A page that names no kind of field gets the square one.
    /// </summary>
    public static readonly Sample Sample = new("spawner", () => Enum.GetNames<MapExpandType>(),
        page => new SpawnerSample(new(Word.Of<MapExpandType>(page) ?? MapExpandType.Square)));

    public static readonly BackRoom Room = new(Wing.Battle, "Ring spawner and support items", Sample);

    protected override void FirstFrame()
    {
        Camera.LookDownOn(Hero.Node);
        Camera.SetCameraSize(14, speedZoom: 0);
        controls.Steer(Hero);
        Hero.m_OnDie += () => StartAfter(2, Hero.ResetHero);
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, CountKill);
        spawner.Initialize();
        // Each type is turned a further quarter about the origin, 5 away from it: value 0 lies at
        // (4, 3), value 1 at (-3, 4).
        foreach (ItemSupportType type in Enum.GetValues<ItemSupportType>()) Lay(type, Vector2.Rotate(new(4, 3), (int)type * MathHelper.PiOver2));
    }

    protected override void EveryFrame()
    {
        tally.Write($"Stage {spawner.stage}  ·  {spawner.killCount} defeated  ·  {spawner.GetListCount()} about");
        // He also walks up and down here, so his depth has to follow his height on the field.
        Hero.Looks.Depth = Hero.Node.Position.Y;
    }

    void CountKill(EnemyController fallen)
    {
        spawner.IncreaseKillCount();
        // The count already holds this death, so the stage rises at 10, 20 and so on.
        if (spawner.killCount % KillsAStage == 0) spawner.IncreaseStage();
    }

    void Lay(ItemSupportType type, Vector2 place)
    {
        var sack = new Sack(new() { m_Data = new ItemSupportModel { m_Type = type, m_Pos = place }.ToJSON() });
        // Set before the sack appears, so that a touch finds what to do at its end.
        sack.m_OnFinish = sack.DoDisappear;
        sack.ApplyData();
        Add(sack);
        sack.DoAppear();
    }

    /// <summary>Says what it is when it is touched; the hidden kind stays hidden.</summary>
    sealed class Sack(ItemSupportModel data) : ItemSupportBase(data)
    {
        public override bool CheckCanShow() => m_ItemData.m_Type != ItemSupportType.HiddenChest;

        public override void OnHeroTrigger(HeroController hero)
        {
            base.OnHeroTrigger(hero);
            hero.ShowTextBubble($"{m_ItemData.m_Type}!", 2);
            Prefabs.m_PrefUpgrade.Play(Position);
            SoundConfig.getInstance().PlaySoundPowerUp();
            OnFinish();
        }
    }
}
