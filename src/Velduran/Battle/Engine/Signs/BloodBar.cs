using System.Globalization;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Health over a fighter's head. What a hit took stays bright for a moment, so that one sees how much it was.</summary>
class BloodBar(PlayTeam team) : Sign(order: 0)
{
    const float TrailSeconds = 0.2f, HideAfter = 0.1f, LargestLetters = 16;

    static readonly Vector2 edge = new(2), numberBox = new(160, 24);

    readonly Picture back = ArtStore.Shared.Get("ui/bar_hp_back"), changed = ArtStore.Shared.Get("ui/bar_fill_yellow");
    Picture left = PictureOf(team);
    TextBlock? txtHp;
    float trailSpeed, emptySince;

    /// <summary>In points.</summary>
    public Vector2 Size { get; init; } = new(72, 12);

    /// <summary>Its number is written out, however large it is.</summary>
    public bool WritesInFull { get; init; }

    public bool IsShown { get; private set; }

    /// <summary>The part that is left, from 0 to 1.</summary>
    public float m_Value { get; private set; } = 1;

    /// <summary>What it showed a moment ago.</summary>
    public float Trail { get; private set; } = 1;

    public bool m_HideWhenNoValue { get; init; } = true;

    /// <summary>Losses are seen for a moment; without it, gains are.</summary>
    public bool m_IsDecrease { get; init; } = true;

    public bool m_ShowHp { get; private set; }

    /// <summary>More than all counts as all.</summary>
    /// <param name="trails">Lets the change be seen for a moment.</param>
    public void SetValue(double part, bool trails)
    {
        m_Value = (float)Math.Clamp(part, 0, 1);
        if (!trails || m_Value == 0 || m_Value > Trail == m_IsDecrease) Trail = m_Value;
        trailSpeed = Math.Abs(Trail - m_Value) / TrailSeconds;
        emptySince = 0;
    }

    public void SetColor(PlayTeam team) => left = PictureOf(team);

    /// <summary>Whether the number of <see cref="SetHpValue"/> stands on it.</summary>
    public void SetShowHp(bool isShow) => m_ShowHp = isShow;

    public void SetHpValue(double value)
    {
        txtHp ??= new(Theme.Amount.Sized(Math.Min(Size.Y + 2, LargestLetters)));
        Span<char> digits = stackalloc char[16];
        if (WritesInFull && value.TryFormat(digits, out int length, "N0", CultureInfo.InvariantCulture)) txtHp.Set(digits[..length]);
        else txtHp.Set(Readable.Short(value));
    }

    public void Show() => IsShown = true;

    public void Hide() => IsShown = false;

    protected override void Animate()
    {
        float step = trailSpeed * Clock.Delta;
        Trail = Math.Clamp(m_Value, Trail - step, Trail + step);
        if (m_Value == 0 && m_HideWhenNoValue && IsShown && (emptySince += Clock.Delta) > HideAfter) Hide();
    }

    protected override void Paint(Painter painter)
    {
        if (!IsShown) return;
        painter.Draw(back, Size / -2, Size, Color.White);
        if (Trail != m_Value) Fill(painter, changed, Math.Max(Trail, m_Value));
        if (m_Value > 0) Fill(painter, left, Math.Min(Trail, m_Value));
        if (m_ShowHp) txtHp?.Draw(painter, numberBox / -2, numberBox, At.Middle);
    }

    static Picture PictureOf(PlayTeam team) => ArtStore.Shared.Get(team == PlayTeam.Team_A ? "ui/bar_hp_hero" : "ui/bar_hp_enemy");

    /// <summary>Never narrower than it is high, so that the last bit of life is seen too.</summary>
    void Fill(Painter painter, Picture picture, float part)
    {
        Vector2 room = Size - 2 * edge;
        painter.Draw(picture, room / -2, room with { X = Math.Max(room.Y, room.X * part) }, Color.White);
    }
}

/// <summary>How far something in the battle has charged. It is seen from the start, also when empty.</summary>
sealed class CooldownBar : BloodBar
{
    public CooldownBar() : base(PlayTeam.Team_A)
    {
        m_HideWhenNoValue = false;
        Show();
    }

    public void SetValue(double part) => SetValue(part, trails: false);
}
