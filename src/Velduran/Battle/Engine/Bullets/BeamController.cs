using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A beam from its place to the side, up to the first thing in its way. An enemy there is hurt a little in every step.</summary>
sealed class BeamController : Ray
{
    const float Dam = 5, Width = 0.2f;

    /// <summary>Knots of light run along it: so far apart, and so many a second.</summary>
    const float textureLengthScale = 3, textureScrollSpeed = 8, KnotLength = 0.7f;

    readonly InGameManager game = InGameManager.getInstance();
    readonly Node beamStart = Flare(), beamEnd = Flare();

    public BeamController()
    {
        Color = new(255, 90, 130);
        _ = new Node("beam") { this, beamStart, beamEnd };
        EndShoot();
    }

    public bool isShooting { get; private set; }
    public MoveDirect direct { get; private set; } = MoveDirect.Right;
    public float maxLenght { get; init; } = 15;

    /// <summary>It points where he looks.</summary>
    public HeroController? mHero { get; init; }

    /// <summary>Another beam that does whatever this one does.</summary>
    public BeamController? subBeam { get; init; }

    public void StartShoot() => Switch(true);

    public void EndShoot() => Switch(false);

    public void SetDirect(MoveDirect side)
    {
        direct = side;
        subBeam?.SetDirect(side);
    }

    public override void Draw(Painter painter)
    {
        if (!isShooting) return;
        Vector2 start = beamStart.DrawnPlace.Apply(Vector2.Zero), end = beamEnd.DrawnPlace.Apply(Vector2.Zero), way = (end - start).ToUnit();
        DrawThrough(painter, [start, end], Width);
        float length = Vector2.Distance(start, end);
        for (float at = (float)(Clock.Now * textureScrollSpeed % 1) * textureLengthScale; at < length; at += textureLengthScale)
            painter.Stroke(start + way * at, start + way * Math.Min(at + KnotLength, length), Width, Color.Transparent, Color.White);
    }

    protected override void PhysicsStep()
    {
        if (mHero != null) SetDirect(mHero.m_TowardDirect);
        if (isShooting) ShootBeamInDir(Node.ScenePosition, new((int)direct, 0));
    }

    void ShootBeamInDir(Vector2 start, Vector2 dir)
    {
        (Collider? met, beamEnd.ScenePosition) = Stage.Physics.Cast(start, dir, maxLenght, GameLayer.Enemy | GameLayer.ShootableObject);
        met?.Node.Get<EnemyController>()?.DoHitted(new() { m_Dam = Dam, m_InstanceID = game.GenDamInstanceID(), m_ImpactDirect = dir });
    }

    void Switch(bool isOn)
    {
        isShooting = beamStart.Active = beamEnd.Active = isOn;
        subBeam?.Switch(isOn);
    }

    static Node Flare()
    {
        var flare = new Node("flare") { new Sprite("effects/strike") { Layer = BattleLayer.Effects, Order = 1 }, new Spin(700) };
        flare.Scale = new(0.5f);
        return flare;
    }
}
