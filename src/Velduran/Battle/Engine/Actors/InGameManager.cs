using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What everyone in a battle shares: its pace, its hero, and the numbers of its attacks.</summary>
sealed class InGameManager : IRunField
{
    const float SlowMotion = 0.15f, DoubleSpeed = 2;

    readonly Dictionary<int, Collider[]> colliderArrays = [];
    int m_DamInstanceID;
    DelayedCall countdown;

    readonly List<ZombieTargetAttack> m_ListForcedIllusion = [];

    public InGameManager() => GameDataManager.getInstance().Field = this;

    public static InGameManager getInstance() => GameSession.Current.Get<InGameManager>();

    public bool IS_PAUSE { get; private set; }

    /// <summary>A trial or daily event is being played, and not yet decided.</summary>
    public bool IS_ON_GAME { get; set; }

    public bool IS_SHOWING_POPUP_PERK { get; set; }

    /// <summary>After the end of a boss raid or gold rush nobody walks or strikes any more.</summary>
    public bool STAND_STILL { get; set; }

    public HeroController? m_Hero { get; set; }

    IRunHero? IRunField.Hero => m_Hero;

    float? IRunField.SecondsWithBoss => InGameBase.instance?.SecondsWithBoss;

    /// <summary>That of the running scene; none where nobody fights.</summary>
    public GameCameraController? m_Cam
    {
        get => field.Exists() ? field : null;
        set;
    }

    /// <summary>The pace that double speed and slow motion start from.</summary>
    public float GAME_SPEED
    {
        get;
        set => Clock.SetSpeed("game speed", field = value);
    } = 1;

    public bool IS_X2_SPEED
    {
        get;
        set => Clock.SetSpeed("double speed", (field = value) ? DoubleSpeed : 1);
    }

    /// <summary>Real seconds until a pause ends, counted down one by one; 0 while nobody counts.</summary>
    public float m_TimerResume { get; private set; }

    static Clock Clock => GameSession.Current.Stage.Clock;

    static Timers Timers => GameSession.Current.Stage.Timers;

    static IDevice? WhatMayVibrate => GameSetting.getInstance().VIBRATION ? SingletonObject<ApplicationManager>.Existing?.Device : null;

    /// <summary>Everything that lives in game time waits, also when a countdown was about to end the last pause.</summary>
    public void PauseGame() => SetPause(true);

    /// <summary>Goes on at the pace that was chosen before.</summary>
    /// <param name="timeWait">Real seconds that are counted down first.</param>
    public void ResumeGame(float timeWait = 0)
    {
        SetPause(IS_PAUSE && timeWait > 0);
        if (!IS_PAUSE) return;
        m_TimerResume = timeWait;
        countdown = Timers.AfterReal(1, () => ResumeGame(timeWait - 1));
    }

    /// <summary>The pace of the battle when nothing holds it up.</summary>
    public float GetGameTimeScale() => GAME_SPEED * (IS_X2_SPEED ? DoubleSpeed : 1);

    public void DoSlowMotionStart() => Clock.SetSpeed("slow motion", SlowMotion);

    public void DoSlowMotionEnd() => Clock.SetSpeed("slow motion", 1);

    /// <summary>A number for one attack, see <see cref="DamModel.m_InstanceID"/>.</summary>
    public int GenDamInstanceID() => ++m_DamInstanceID;

    /// <summary>Counts from the beginning again: only while no fighter remembers a number.</summary>
    public void ResetInstance() => m_DamInstanceID = 0;

    /// <summary>A buffer for a search around a point; whoever asks for the same size next gets the same one.</summary>
    public Collider[] GetColliderArray(int capacity)
    {
        if (!colliderArrays.TryGetValue(capacity, out Collider[]? array)) colliderArrays.Add(capacity, array = new Collider[capacity]);
        return array;
    }

    /// <summary>Lets go of what was found in an earlier scene.</summary>
    public void ResetColliderArrayCache() => colliderArrays.Clear();

    /// <inheritdoc cref="CameraControl.Shake"/>
    public void ShakeCam(float intensity, int shakes, float speed) => m_Cam?.m_CamShake.Shake(intensity, shakes, speed);

    public void ShakeCamSmall() => ShakeCam(0.2f, 4, 5);

    /// <summary>For explosions, and for the fall of a boss.</summary>
    public void ShakeCamBig() => ShakeCam(0.35f, 8, 9);

    public static void VibrateDevice() => WhatMayVibrate?.Vibrate();

    public static void VibrateDevice_Weak() => WhatMayVibrate?.VibrateWeak();

    /// <summary>Nothing is seen without a camera.</summary>
    /// <param name="disOffset">By so much the view counts as narrower and lower.</param>
    public bool CheckPointInsideCamera(Vector2 position, float disOffset = 0) => m_Cam?.CheckPointInsideCamera(position, disOffset) ?? false;

    /// <summary>Anywhere in the view.</summary>
    public Vector2 GetPointInsideCamera() => m_Cam?.GetPosInsideCamera() ?? Vector2.Zero;

    /// <summary>An illusion has come or gone.</summary>
    public event Action? m_OnNotifyChangeTarget;

    /// <summary>It aims at the hero, if there is one.</summary>
    public void ChangeTargetAttack(EnemyController enemy)
    {
        if (m_Hero != null) enemy.m_TargetAttack = m_Hero.m_ZombieTargetAttack;
    }

    /// <summary>The nearest illusion, of equally near ones the latest; none when there is none.</summary>
    public ZombieTargetAttack? FindTargetAttack(EnemyController enemy)
    {
        ZombieTargetAttack? nearest = null;
        float least = float.PositiveInfinity;
        foreach (ZombieTargetAttack illusion in m_ListForcedIllusion)
        {
            float distance = Vector2.DistanceSquared(illusion.m_BoxCollider.Node.ScenePosition, enemy.Node.ScenePosition);
            if (distance <= least) (nearest, least) = (illusion, distance);
        }
        return nearest;
    }

    public void AddHeroForcedIllusion(ZombieTargetAttack illusion)
    {
        if (!m_ListForcedIllusion.Contains(illusion)) m_ListForcedIllusion.Add(illusion);
    }

    public void RemoveHeroForcedIllusion(ZombieTargetAttack illusion) => m_ListForcedIllusion.Remove(illusion);

    public void NotifyChangeEnemiesTarget() => m_OnNotifyChangeTarget?.Invoke();

    void SetPause(bool on)
    {
        Timers.Cancel(countdown);
        (IS_PAUSE, m_TimerResume) = (on, 0);
        Clock.SetSpeed("pause", on ? 0 : 1);
    }
}
