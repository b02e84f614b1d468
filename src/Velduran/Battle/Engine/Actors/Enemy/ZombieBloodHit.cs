/*
 * Spawn takes a splash from a named pool and turns it to a side; Animate then fades it and
 * recycles it.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A splash out of a wound, to the side that the blow went.</summary>
sealed class ZombieBloodHit : Node
{
    const float Seconds = 0.25f;

    readonly Sprite splash = new("effects/blood_2") { Layer = BattleLayer.Effects };

    ZombieBloodHit() : base("splash") => Add(splash);

    public static ZombieBloodHit Spawn(Vector2 position, MoveDirect direct)
    {
        var hit = (ZombieBloodHit)GamePrefabManager.getInstance().CreateRecyleBin("splash", 1, static () => new ZombieBloodHit()).Take(position);
        hit.SetDirect(direct);
        // A reused splash has faded out, and would recycle again at its first Animate.
        hit.splash.Alpha = 1;
        return hit;
    }

    public void SetDirect(MoveDirect direct) => Scale = new((int)direct, 1);

    protected override void Animate()
    {
        // A Delta of 0.05 takes off 0.2, so five such calls empty it.
        splash.Alpha -= Clock.Delta / Seconds;
        if (splash.Alpha <= 0) Recycle();
    }
}
