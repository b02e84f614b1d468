/*
 * Shows one mastery record as a plate, an icon, a padlock and either a level or the mark of the
 * maximum, with a turning ring while it is chosen. SetMastery binds the record and puts everything
 * at rest; ShowRise reads the same record again and animates the difference. IS_UNLOCK holds what
 * was last drawn, not what is true now, and ShowOpening relies on that gap to find the nodes that
 * have just become free.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A node of a mastery tree: dark while locked, then silver, green on its way and in a laurel when it is full.</summary>
sealed class MasteryItem : Pressable
{
    /// <summary>From its upper edge to the middle of its disc.</summary>
    public const float DiscMiddle = 66;

    /// <summary>A node with so many levels has no end worth naming.</summary>
    const int Endless = 10001;

    const float DegreesASecond = 24;

    readonly Image plate = new("mastery/node_locked");
    readonly Image icon = new("ui/lock") { Size = new(66), Anchor = At.Middle, Position = new(0, -2) };
    readonly Image padlock = new("ui/lock") { Size = new(32, 38), Position = new(90, 12) };
    readonly Stamp maximum = new("ui/max") { Height = 30, Anchor = At.Bottom, Position = new(0, -4) };
    readonly Image chosen = new("mastery/node_chosen") { Size = new(160), Anchor = At.Middle, Position = new(0, -2), Active = false };
    readonly Label level = new("", Theme.Amount) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(6, 0, 6, 2) };
    readonly Panel levelPlate;

    public MasteryItem()
    {
        Size = new(140, 136);
        levelPlate = new("ui/panel_tooltip") { Size = new(76, 32), Anchor = At.Bottom, Position = new(0, -2), Blocks = false, Content = [level] };
        // The ring stays outside Look, so the swelling in ShowRise leaves it alone.
        Compose(chosen, Look = new() { Stretch = Stretch.Both, Content = [plate, icon, levelPlate, maximum, padlock] });
    }

    protected override UiNode Look { get; }

    public DBMastery dbMastery { get; private set; } = new();

    public bool IS_UNLOCK { get; private set; }

    public bool IsSelected { set => chosen.Active = value; }

    protected override bool LightsUp => OnClick != null;

    public void SetMastery(DBMastery node)
    {
        dbMastery = node;
        icon.Show("Images/UI/Mastery/MasteryIcon/mastery_" + node.boost);
        // ShowRise shrinks the plate and ShowOpening leaves the padlock enlarged and transparent,
        // so both are put back before the record is drawn.
        foreach (UiNode part in (ReadOnlySpan<UiNode>)[plate, padlock])
        {
            part.StopMotions();
            (part.Scale, part.Alpha) = (Vector2.One, 1);
        }
        UpdateUI();
        // Set here and not in UpdateUI, because ShowOpening runs UpdateUI while the padlock must
        // still be visible to burst.
        padlock.Active = !IS_UNLOCK;
    }

    /// <summary>It has a level more than it shows.</summary>
    public void ShowRise()
    {
        UpdateUI();
        Look.Swell(1.18f);
        Look.Color = Color.White;
        // UpdateUI has just set this mark, so only a node that is now full goes on to the plate's
        // bounce.
        if (!maximum.Active) return;
        plate.Scale = new(0.7f);
        plate.ScaleTo(1, 0.45f, Ease.OutBack).InRealTime();
        maximum.PopIn(delay: 0.1f);
    }

    /// <summary>Its lock bursts, if the player has just earned that.</summary>
    public void ShowOpening(float delay)
    {
        if (IS_UNLOCK || !MasteryUtils.IsMasteryUnlock(dbMastery)) return;
        // IS_UNLOCK turns true only when the wait is over and ShowRise redraws the node; until
        // then it still looks locked.
        padlock.Begin().Wait(delay).Call(ShowRise).ScaleTo(2.2f, 0.3f).FadeTo(0, 0.3f, Ease.InQuad).InRealTime();
    }

    protected override void EveryFrame()
    {
        // A full turn takes 360 / 24 = 15 seconds. The remainder is taken before the cast to
        // float, which keeps the angle precise however large the clock grows.
        if (chosen.Active) chosen.Rotation = (float)(Clock.RealNow * -DegreesASecond % 360);
    }

    void UpdateUI()
    {
        MasteryLevelUpStatus status = MasteryUtils.GetLevelUpStatus(dbMastery);
        bool isFull = MasteryUtils.IsFull(dbMastery);
        (IS_UNLOCK, maximum.Active, levelPlate.Active, icon.Alpha) = (status.is_unlocked, isFull, !isFull, status.is_unlocked ? 1 : 0.5f);
        // The first match wins. With five levels, an unlocked node is "open" at 0, "growing" at 3
        // and "full" at 5.
        plate.Show("mastery/node_" + (!IS_UNLOCK ? "locked" : isFull ? "full" : status.current_level > 0 ? "growing" : "open"));
        level.Text = dbMastery.max_level < Endless ? $"{status.current_level}/{dbMastery.max_level}" : $"{status.current_level}";
    }
}
