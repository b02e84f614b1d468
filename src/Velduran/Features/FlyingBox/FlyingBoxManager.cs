using Velduran.Engine;

namespace Velduran;

/// <summary>What goes on in every scene: the time of the quicker skills, and the search for a first box of the visit.</summary>
sealed class FlyingBoxManager : Node
{
    const float FirstTryAfter = 0.5f, TriesEvery = 120;

    /// <summary>With every home screen, and when a kind of box opens there.</summary>
    public static void UpdateBehavior() => SingletonObject<FlyingBoxManager>.getInstance();

    protected override void Created()
    {
        Start(LookForFirstBox());
        StartEvery(1, static () => FlyingBoxUtils.CountDownCooldownBuff(TimeSpan.FromSeconds(1)));
    }

    static IEnumerator<Wait> LookForFirstBox()
    {
        yield return Wait.RealSeconds(FirstTryAfter);
        while (SceneHome.instance?.flyingBox.TryGoldOrRuby() != true) yield return Wait.RealSeconds(TriesEvery);
    }
}
