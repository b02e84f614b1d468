using Velduran.Engine;

namespace Velduran;

/// <summary>What everyone in a battle shares: its pace, its hero, and the numbers of its attacks.</summary>
sealed class InGameManager
{
    const float SlowMotion = 0.15f, DoubleSpeed = 2;

    readonly Dictionary<int, Collider[]> colliderArrays = [];
    int lastDamInstanceID;

    public static InGameManager getInstance() => GameSession.Current.Get<InGameManager>();

    public bool IS_PAUSE { get; private set; }

    /// <summary>After the end of a boss raid or gold rush nobody walks or strikes any more.</summary>
    public bool STAND_STILL { get; set; }

    public HeroController? m_Hero { get; set; }

    /// <summary>The camera of the battle, as far as it can be shaken: how far, how often and how fast.</summary>
    public Action<float, int, float>? m_OnShakeCam { get; set; }

    static Clock Clock => GameSession.Current.Stage.Clock;

    /// <summary>Everything that lives in game time waits.</summary>
    public void PauseGame() => SetPause(true);

    /// <summary>Goes on at the pace that was chosen before.</summary>
    public void ResumeGame() => SetPause(false);

    public void SetDoubleSpeed(bool on) => Clock.SetSpeed("double speed", on ? DoubleSpeed : 1);

    public void DoSlowMotionStart() => Clock.SetSpeed("slow motion", SlowMotion);

    public void DoSlowMotionEnd() => Clock.SetSpeed("slow motion", 1);

    /// <summary>A number for one attack, see <see cref="DamModel.m_InstanceID"/>.</summary>
    public int GenDamInstanceID() => ++lastDamInstanceID;

    /// <summary>A buffer for a search around a point; whoever asks for the same size next gets the same one.</summary>
    public Collider[] GetColliderArray(int capacity)
    {
        if (!colliderArrays.TryGetValue(capacity, out Collider[]? array)) colliderArrays.Add(capacity, array = new Collider[capacity]);
        return array;
    }

    public void ShakeCam(float intensity, int shakes, float speed)
    {
        if (GameSetting.getInstance().VIBRATION) m_OnShakeCam?.Invoke(intensity, shakes, speed);
    }

    public void ShakeCamSmall() => ShakeCam(0.2f, 4, 5);

    void SetPause(bool on)
    {
        IS_PAUSE = on;
        Clock.SetSpeed("pause", on ? 0 : 1);
    }
}
