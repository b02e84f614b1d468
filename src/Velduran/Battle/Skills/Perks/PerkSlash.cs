using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A weapon that appears before the hero's target and swings by itself. The row's pierce count is how many it can hit.</summary>
/// <param name="weapon">A drawing that points to the upper right.</param>
sealed class PerkSlash(string weapon, Action<SoundConfig> sound) : PerkVolley(gap: SwingSeconds)
{
    const float SwingSeconds = 0.2f, FadeSeconds = 0.2f, RaisedDegrees = 75, LoweredDegrees = -75;

    /// <summary>World units at size 1.</summary>
    const float Width = 1.8f, Height = 2.4f, WeaponSize = 1.3f, GripBefore = 0.9f, BeforeTarget = 0.3f;

    /// <summary>The part of its size by which it also grows to the eye: a blade as high as it reaches far would hide the fight.</summary>
    const float SeenGrowth = 0.45f;

    readonly Sprite blade = new(weapon) { Layer = BattleLayer.Effects, Order = 1, Alpha = 0 };
    readonly Node grip = new("grip");
    MeleeDamBox box = null!;
    float sinceSwing = float.PositiveInfinity;
    bool isUpward;

    /// <summary>What is seen where it lands.</summary>
    public Spray[]? Impact { get; init; }

    public bool Shakes { get; init; }

    public override void StopSkill()
    {
        base.StopSkill();
        box.DisableDmgBox();
        sinceSwing = float.PositiveInfinity;
    }

    protected override void LoadPrefabs()
    {
        box = new(m_Hero, Stat, new(Width, Height)) { m_IsSkill = true };
        var held = new Node("weapon") { blade };
        held.Position = new(0.35f);
        grip.Add(held);
        Node.Add(box.Node);
        Node.Add(grip);
    }

    protected override void Strike(int number)
    {
        if (!HasTarget) return;
        Vector2 aim = AimOr(0), seen = new(1 + (Size - 1) * SeenGrowth);
        (isUpward, sinceSwing) = (number % 2 == 1, 0);
        grip.Jump(aim - HeroPosition - Ahead(GripBefore * seen.X, 0));
        grip.Scale = seen * WeaponSize;
        box.Node.Jump(aim - HeroPosition);
        box.Node.Scale = seen;
        box.m_Collider.Size = new(Width * Size / seen.X, Height);
        box.m_Collider.Offset = new(box.m_Collider.Size.X / 2 - BeforeTarget, 0);
        box.Damage(game.GenDamInstanceID(), SlashAnim.Cut, isFlipY: isUpward);

        sound(sounds);
        if (Impact != null) prefabs.Burst(Impact, TargetOr(0));
        if (Shakes) Shake();
        if (number == 0 && Stat.hpRatio > 0) m_Hero.HealByPart(Stat.hpRatio);
    }

    protected override void Animate()
    {
        sinceSwing += Clock.Delta;
        float part = Math.Min(sinceSwing / SwingSeconds, 1), swung = 1 - (1 - part) * (1 - part);
        grip.Rotation = MathHelper.Lerp(RaisedDegrees, LoweredDegrees, isUpward ? 1 - swung : swung);
        blade.Alpha = Math.Clamp(1 - (sinceSwing - SwingSeconds) / FadeSeconds, 0, 1);
    }
}
