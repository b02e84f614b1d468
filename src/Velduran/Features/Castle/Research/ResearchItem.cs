/*
 * Draws one research as a node with plate, icon, padlock, level bar and clock. SetResearch puts it
 * into the state of the record at once, while ShowRise and ShowOpening animate from the state
 * still shown to the new one. They must therefore be called after the record has changed but
 * before SetResearch is called again. The face holds only plate and icon, so it can turn over
 * while the level bar stays readable.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A node of the research tree: wood before its first level, blue on the way, gold when complete.</summary>
sealed class ResearchItem : Pressable
{
    public const float Side = 128;

    const float FillSeconds = 0.75f, TurnSeconds = 0.15f;

    readonly Image plate = new("research/node_empty") { Stretch = Stretch.Both };
    readonly Image icon = new("ui/lock") { Size = new(82), Anchor = At.Middle };
    readonly Image padlock = new("ui/lock") { Size = new(32, 38), Anchor = At.LowerRight, Position = new(-6, -16) };
    readonly Image clock = new("ui/clock") { Size = new(40, 44), Anchor = At.UpperRight, Position = new(4, -2), Active = false };
    readonly Image chosen = new("research/node_chosen") { Size = new(160), Anchor = At.Middle, Position = new(0, 8), Active = false };
    readonly FillBar levels = new(Style.Green) { Size = new(96, 28), Anchor = At.Bottom, Position = new(0, 16), Letters = Theme.Amount.Sized(17) };
    readonly UiNode face;
    /// <summary>
    /// What the node shows, not what the record says; ShowOpening works from the difference.
    /// </summary>
    bool isUnlocked;

    public ResearchItem()
    {
        Size = new(Side);
        face = new() { Stretch = Stretch.Both, Content = [plate, icon] };
        // The mark of choice lies beneath Look and outside it, so its pulse and the motions of
        // Look do not disturb each other.
        Compose(chosen, Look = new() { Stretch = Stretch.Both, Content = [face, padlock, levels, clock] });
    }

    protected override UiNode Look { get; }

    public ResearchType researchType { get; private set; }

    public bool IsSelected { set => chosen.Active = value; }

    public bool IsRunning { set => clock.Active = value; }

    /// <summary>Too small to be read where it is only a sign.</summary>
    public bool ShowsLevels { init => levels.Active = value; }

    protected override bool LightsUp => OnClick != null;

    public void SetResearch(ResearchType type)
    {
        researchType = type;
        // Ends motions from an earlier state; a padlock that has popped off would otherwise stay
        // at scale 0. The mark and the clock are left out, because their endless swings begin only
        // once, in Created.
        foreach (UiNode part in (ReadOnlySpan<UiNode>)[Look, face, padlock, levels])
        {
            part.StopMotions();
            (part.Scale, part.Color) = (Vector2.One, Color.White);
        }
        isUnlocked = CastleResearchUtils.IsResearchUnlock(type);
        icon.Show(CastleResearchUtils.GetResearchIcon(type));
        (padlock.Active, face.Color) = (!isUnlocked, isUnlocked ? Color.White : Theme.Locked);
        levels.SetValue(CastleResearchUtils.LevelOf(type), CastleResearchUtils.LevelsOf(type).Count);
        ShowPlate();
    }

    /// <summary>It has a level more than it shows. The first and the last turn its plate over.</summary>
    public void ShowRise()
    {
        float from = levels.Part;
        levels.SetValue(CastleResearchUtils.LevelOf(researchType), CastleResearchUtils.LevelsOf(researchType).Count);
        (float to, levels.Part) = (levels.Part, from);
        levels.StopMotions();
        levels.GlideTo(to, FillSeconds);
        Look.ScaleTo(1.2f, 0.15f).Then.ScaleTo(1, 0.3f, Ease.OutBack).InRealTime();
        // With three levels, going from 1 to 2 stops here, as the plate stays the same. From 0 to
        // 1 or from 2 to 3 it turns.
        if (from > 0 && to < 1) return;
        // The plate is changed while its width is 0, so the swap itself is not seen.
        face.Begin().Wait(FillSeconds / 2).ScaleTo(new Vector2(0, 1), TurnSeconds, Ease.InQuad).Then.Call(ShowPlate)
            .ScaleTo(1, TurnSeconds * 2, Ease.OutBack).InRealTime();
    }

    /// <summary>Its lock pops off, if the player has just earned that.</summary>
    public void ShowOpening(float delay)
    {
        // Does nothing if the node already shows itself open or the research is still locked.
        if (isUnlocked || !CastleResearchUtils.IsResearchUnlock(researchType)) return;
        // Set before the motions run, so a second call cannot start them again.
        isUnlocked = true;
        padlock.Begin().Wait(delay).ScaleTo(1.7f, 0.15f).Then.ScaleTo(0, 0.15f, Ease.InQuad).InRealTime();
        face.Begin().Wait(delay).TintTo(Color.White, 0.3f).ScaleTo(1.12f, 0.15f).Then.ScaleTo(1, 0.2f).InRealTime();
    }

    protected override void Created()
    {
        chosen.ScaleTo(1.06f, 0.7f, Ease.InOutSine).InRealTime().Repeat(swings: true);
        // Gives the swing its other end: the clock rocks between -10 and 10.
        clock.Rotation = -10;
        clock.TurnTo(10, 0.5f, Ease.InOutSine).InRealTime().Repeat(swings: true);
    }

    void ShowPlate()
    {
        // Complete is tested first, because a complete research also has a level above 0.
        bool isComplete = CastleResearchUtils.IsComplete(researchType);
        plate.Show(isComplete ? "research/node_max" : CastleResearchUtils.LevelOf(researchType) > 0 ? "research/node_begun" : "research/node_empty");
        levels.Fill = isComplete ? Style.Yellow : Style.Green;
    }
}
