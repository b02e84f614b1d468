using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Health over a fighter's head. What a hit took stays bright for a moment, so that one sees how much it was.</summary>
sealed class BloodBar(PlayTeam team) : Sign(order: 0)
{
    const float TrailSeconds = 0.2f, HideAfter = 0.1f;

    static readonly Vector2 size = new(72, 12), edge = new(2);

    readonly Picture back = ArtStore.Shared.Get("ui/bar_hp_back");
    readonly Picture left = ArtStore.Shared.Get(team == PlayTeam.Team_A ? "ui/bar_hp_hero" : "ui/bar_hp_enemy");
    readonly Picture lost = ArtStore.Shared.Get("ui/bar_fill_yellow");
    float value = 1, trail = 1, trailSpeed, emptySince;

    public bool IsShown { get; private set; }

    /// <summary>The part that is left; more than all counts as all.</summary>
    /// <param name="trails">Lets the loss be seen for a moment.</param>
    public void SetValue(double part, bool trails)
    {
        value = (float)Math.Clamp(part, 0, 1);
        if (!trails || value == 0 || value > trail) trail = value;
        trailSpeed = (trail - value) / TrailSeconds;
        emptySince = 0;
    }

    public void Show() => IsShown = true;

    public void Hide() => IsShown = false;

    protected override void Animate()
    {
        trail = Math.Max(value, trail - trailSpeed * Clock.Delta);
        if (value == 0 && IsShown && (emptySince += Clock.Delta) > HideAfter) Hide();
    }

    protected override void Paint(Painter painter)
    {
        if (!IsShown) return;
        painter.Draw(back, size / -2, size, Color.White);
        if (trail > value) Fill(painter, lost, trail);
        if (value > 0) Fill(painter, left, value);
    }

    /// <summary>Never narrower than it is high, so that the last bit of life is seen too.</summary>
    static void Fill(Painter painter, Picture picture, float part)
    {
        Vector2 room = size - 2 * edge;
        painter.Draw(picture, room / -2, room with { X = Math.Max(room.Y, room.X * part) }, Color.White);
    }
}
