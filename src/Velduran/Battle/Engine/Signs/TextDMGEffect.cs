/*
 * Shows damage and gains as numbers from a pool. Each Spawn picks a style and takes a node, and
 * Show measures the text, finds a free row and drops whatever it still covers. All numbers of a
 * session share the list inSight: one enters it in TakeRoom and leaves it in Disabled. Animate
 * then drives the motion by its age and recycles the node once it has faded.
 */
using System.Globalization;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A number or word that pops out of a fighter, rises a little and fades, also while the game is paused.
/// Damage is negative; what is gained is green. One that would lie on another stands above it, whoever was hit.
/// </summary>
sealed class TextDMGEffect() : Sign(order: 1)
{
    const float m_MoveDistance = 0.25f, RiseSeconds = 0.3f, FadeSeconds = 0.5f;
    const float PopSeconds = 0.12f, PopScale = 0.5f;
    const double FirstShortNumber = 10_000;
    const float RowHeight = 0.2f, BadgeByLetter = 1.1f;
    const int Rows = 9;

    static readonly TextStyle damage = Style(21, Color.White), crit = Style(32, new(255, 224, 74)), skill = Style(52, new(255, 160, 74)),
        hero = Style(21, new(255, 122, 107)), buff = Style(21, new(0, 255, 0));

    static readonly Vector2 box = new(400, 80);

    readonly Picture m_CritImg = ArtStore.Shared.Get("effects/crit_badge");
    readonly TextBlock m_LbDam = new(damage);
    readonly List<TextDMGEffect> inSight = GameSession.Current.Get<InSight>();
    bool isCrit;
    Vector2 start, size;
    float age, scale;

    /// <param name="scale">Less than 1 where the camera is nearer than in the battle.</param>
    public static void Spawn(Vector2 pos, double dam, bool isCrit, bool is_hero, bool isSkill, float scale = 1)
    {
        double amount = Math.Abs(dam);
        // The first match wins, so a critical hit by a skill gets the skill's style; its badge
        // still appears, because isCrit travels separately. Zero gets a style too, but passes
        // neither test below and shows nothing.
        TextStyle style = dam > 0 ? buff : isSkill ? skill : is_hero ? hero : isCrit ? crit : damage;
        Span<char> text = stackalloc char[16];
        if (amount >= FirstShortNumber) Spawn(pos, NumberHelper.WriteWithUnit(Math.Round(amount), text), style, isCrit, scale);
        else if (amount > 0)
        {
            amount.TryFormat(text, out int length, "F0", CultureInfo.InvariantCulture);
            Spawn(pos, text[..length], style, isCrit, scale);
        }
    }

    /// <summary>A short word such as "Stunned!".</summary>
    public static void Spawn(Vector2 pos, string msg, bool isCrit, bool is_hero, bool isSkill) =>
        Spawn(pos, msg, isSkill ? skill : is_hero ? hero : isCrit ? crit : damage, isCrit, scale: 1);

    static void Spawn(Vector2 pos, ReadOnlySpan<char> text, TextStyle style, bool isCrit, float scale)
    {
        if (text.IsEmpty || !GameSetting.getInstance().SHOW_TEXT_DAM) return;
        GamePrefabManager.getInstance().m_PrefTextDMGNew.Take(pos).Get<TextDMGEffect>()!.Show(text, style, isCrit, scale);
    }

    static TextStyle Style(float size, Color color) => Theme.Amount.Sized(size).In(color);

    void Show(ReadOnlySpan<char> text, TextStyle style, bool isCrit, float scale)
    {
        m_LbDam.Style = style;
        m_LbDam.Set(text);
        (this.isCrit, this.scale) = (isCrit, scale);
        // The badge stands only on the left, but its width counts twice because the text is
        // centred on the node: at size 32 it is 35.2 points wide and adds 70.4. FindRoom and
        // TakeRoom need this size, so it is set first.
        size = new Vector2(m_LbDam.NaturalSize.X + (isCrit ? 2 * BadgeByLetter * style.Size : 0), style.Size) * GameCameraController.UnitsPerPoint * scale;
        (start, age) = (FindRoom(Node.Position), 0);
        TakeRoom();
        Node.Jump(start);
        Order = isCrit ? 2 : 1;
        // Sets scale and alpha for the first drawing, since a reused one may still carry those of
        // its last life.
        Animate();
    }

    /// <summary>The lowest place that is free, or else the one whose numbers have been read for the longest.</summary>
    Vector2 FindRoom(Vector2 wanted)
    {
        (Vector2 Place, float ReadFor) best = (wanted, -1);
        // A free row scores float.MaxValue and ends the search. The start value of -1 lets row 0
        // win over nothing, as no age is negative.
        for (int row = 0; row < Rows && best.ReadFor < float.MaxValue; row++)
        {
            Vector2 place = CharacterBubbleChat.KeepClear(wanted + new Vector2(0, row * RowHeight * scale));
            // The youngest number covered decides: a row over ages 0.2 and 0.7 scores 0.2 and
            // loses to one over 0.5.
            float readFor = float.MaxValue;
            foreach (TextDMGEffect other in inSight)
                if (WouldCover(other, place)) readFor = Math.Min(readFor, other.age);
            if (readFor > best.ReadFor) best = (place, readFor);
        }
        return best.Place;
    }

    void TakeRoom()
    {
        // Runs backwards because a recycled number takes itself out of this list in Disabled.
        for (int index = inSight.Count - 1; index >= 0; index--)
            if (WouldCover(inSight[index], start)) inSight[index].Node.Recycle();
        inSight.Add(this);
    }

    /// <summary>
    /// Compares centres at the starting places, not where the numbers have risen to; boxes that
    /// merely touch do not cover.
    /// </summary>
    bool WouldCover(TextDMGEffect other, Vector2 place) =>
        Math.Abs(other.start.X - place.X) < (size.X + other.size.X) / 2 && Math.Abs(other.start.Y - place.Y) < (size.Y + other.size.Y) / 2;

    protected override void Disabled() => inSight.Remove(this);

    protected override void Animate()
    {
        age += Clock.RealDelta;
        float risen = Math.Min(1, age / RiseSeconds);
        // Slows towards the top: halfway through the rise it has made 0.75 of the way.
        Node.Position = start + new Vector2(0, m_MoveDistance * risen * (2 - risen));
        Node.Scale = new(scale * (1 + PopScale * Math.Max(0, 1 - age / PopSeconds)));
        // Stays at 1 for the 0.3 seconds of the rise, is 0.5 at age 0.55 and 0 from about 0.8.
        Alpha = Math.Clamp(1 - (age - RiseSeconds) / FadeSeconds, 0, 1);
        if (Alpha == 0) Node.Recycle();
    }

    protected override void Paint(Painter painter)
    {
        m_LbDam.Draw(painter, box / -2, box, At.Middle);
        if (!isCrit) return;
        Vector2 badge = new(m_LbDam.Style.Size * BadgeByLetter);
        painter.Draw(m_CritImg, new(-m_LbDam.NaturalSize.X / 2 - badge.X, -badge.Y / 2), badge, Color.White);
    }

    sealed class InSight : List<TextDMGEffect>;
}
