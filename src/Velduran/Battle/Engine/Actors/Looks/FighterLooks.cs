using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>How a fighter is seen: a figure with its shadow that walks, strikes, flinches and falls.</summary>
sealed class FighterLooks : Node
{
    const int Moving = 0, Flinching = 1, Striking = 2;
    const float FlashSeconds = 0.14f, Recoil = 0.1f;

    /// <summary>World units. Whoever is taller fills so much of the view that a hail of hits in full light would make people ill.</summary>
    const float TallestInFullLight = 2;

    readonly Figure figure;
    readonly Shadow shadow;
    readonly float blowTakes;
    readonly Vector2 firePoint;
    bool blowIsComing;
    float landsIn, lungeTime = 1, lungeSpeed;

    public FighterLooks(string name) : base("looks")
    {
        figure = new(name) { Layer = BattleLayer.Fighters };
        Height = Skeleton.PointOf("bar").Y;
        Picture drawing = ArtStore.Shared.Get("characters/" + name);
        Width = drawing.Size.X / drawing.PointsPerUnit;
        WeaponReach = Skeleton.PointOf("fire").X;
        blowTakes = Skeleton.Anatomy.SecondsTo("attack", clip: "attack");
        firePoint = Skeleton.Anatomy.PointIn("attack", blowTakes - Clock.StepLength, "fire"); // when it has landed, some weapons lie on the ground
        Add(figure);
        Add(shadow = new(Height / 2));
    }

    public Skeleton Skeleton => figure.Skeleton;

    /// <summary>From the ground to just above the head, in world units.</summary>
    public float Height { get; }

    /// <summary>From behind to the tip of its weapon.</summary>
    public float Width { get; }

    /// <summary>From its middle to where its blows and shots leave.</summary>
    public float WeaponReach { get; }

    /// <summary>Where shots leave, in the scene: that of the drawn blow, whatever the figure does just now.</summary>
    public Vector2 FirePoint => Parent!.Place.Apply(firePoint * Scale);

    /// <summary>The blow of <see cref="Strike"/> lands.</summary>
    public Action? Landed { get; set; }

    public MoveDirect Facing { set => Scale = new((float)value, 1); }

    /// <summary>Who stands lower on the screen stands in front.</summary>
    public float Depth { set => figure.Order = BattleLayer.OrderAt(value); }

    /// <summary>World units that it jumps forward with each blow.</summary>
    public float Lunge { get; set; }

    /// <summary>Flaps its wings also where it stays.</summary>
    public bool Hovers { get; set; }

    /// <summary>Too grand to run: it keeps its pose wherever it goes.</summary>
    public bool Glides { get; set; }

    public bool HasShadow { set => shadow.Active = value; }

    /// <summary>As if just drawn, for the next life of a pooled fighter.</summary>
    public void Reset()
    {
        Skeleton.Reset();
        (blowIsComing, lungeTime, Position) = (false, 1, Vector2.Zero);
    }

    /// <param name="pace">World units a second; 0 stands.</param>
    public void Move(float pace)
    {
        if (Glides || pace == 0 && !Hovers) Skeleton.Play(Moving, "idle", loops: true);
        else
        {
            float drawnFor = Skeleton.Anatomy.SpeedOf("run") * Place.D;
            Skeleton.Play(Moving, "run", loops: true, speed: pace > 0 && drawnFor > 0 ? pace / drawnFor : 1);
        }
    }

    /// <summary>One blow, quicker than drawn when it has to be over earlier. One that is still on its way lands first.</summary>
    public void Strike(float mostSeconds)
    {
        Land();
        float speed = Math.Max(1, Skeleton.Anatomy.DurationOf("attack") / mostSeconds);
        Swing(speed);
        (blowIsComing, landsIn) = (true, blowTakes / speed);
        if (landsIn == 0) Land();
    }

    /// <summary>The same movement for a blow that has landed already.</summary>
    public void Swing(float speed = 2)
    {
        Skeleton.Play(Striking, "attack", speed: speed);
        (lungeTime, lungeSpeed) = (0, speed / Skeleton.Anatomy.DurationOf("attack"));
    }

    /// <param name="flash">How white it becomes for a moment, up to 1. On a giant the same light is spread over more of him.</param>
    public void Flinch(float flash)
    {
        Skeleton.Play(Flinching, "hitted");
        float spread = Math.Max(1, Height * Place.D / TallestInFullLight);
        Skeleton.Flash = flash / (spread * spread);
    }

    /// <summary>Shows itself to be looked at.</summary>
    /// <param name="enters">With its entrance first.</param>
    public void Pose(bool enters)
    {
        Reset();
        if (enters) Skeleton.Play(Moving, "appear");
        Skeleton.Queue(Moving, "idle", loops: true);
    }

    public void Fall()
    {
        blowIsComing = false;
        Skeleton.StopAll();
        Skeleton.Play(Moving, "die");
    }

    void Land()
    {
        if (!blowIsComing) return;
        blowIsComing = false;
        Landed?.Invoke();
    }

    /// <summary>When the drawn blow lands, but in steps: so every frame rate deals as many.</summary>
    protected override void PhysicsStep()
    {
        if (blowIsComing && (landsIn -= Clock.StepLength * Skeleton.Speed) <= 0) Land();
    }

    protected override void Animate()
    {
        if (Skeleton.Flash == 0 && lungeTime == 1) return;
        Skeleton.Flash = Math.Max(0, Skeleton.Flash - Clock.Delta / FlashSeconds);
        lungeTime = Math.Min(1, lungeTime + lungeSpeed * Clock.Delta);
        Position = new(Scale.X * (Lunge * MathF.Sin(lungeTime * MathF.PI) - Recoil * Skeleton.Flash), 0);
    }
}
