/*
 * Draws one relic: picture, name and level on a lit stage, and below it two plates with the effect
 * when worn and the effect of owning it. The constructor fixes the layout and takes extra controls
 * for the stage, such as the arrows of PopupRelicDetail or the class label of PopupRelicSummon.
 * Show fills in a relic and, if given, its next level; Reveal and Bump only animate what is there.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One relic in full: large in the light, what it does while it is worn, and what owning it is worth.</summary>
sealed class RelicCard : Column
{
    readonly Showcase stage;
    readonly Image imgRelic = new("ui/lock") { Size = new(176), Anchor = At.Middle, Position = new(0, 2) };
    readonly Image imgLock = new("ui/lock") { Size = new(64), Anchor = At.Middle };
    readonly FXShine glint = new() { Anchor = At.Middle, Position = new(52, -50) };
    readonly Label txtName = new("", Theme.Title.Sized(28)) { Stretch = Stretch.Width, Height = 42, Margin = new(24, 12, 24, 0), Anchor = At.Top, Align = At.Middle };
    readonly LevelPlate txtLevel = new(112, 40, 20) { Anchor = At.Bottom, Position = new(0, -14) };
    readonly Label txtDesc = new("", Theme.Body.Sized(20)) { Stretch = Stretch.Both, Lines = 2, Align = At.Left };
    readonly Label txtOwnedEffect = new("", Theme.RowTitle.Sized(22)), txtNextEffect = new("", Theme.Gain.Sized(22));
    readonly Image becomes = new("ui/triangle") { Size = new(18), Color = Theme.Green };

    /// <param name="onStage">Lies on the dark stage too.</param>
    public RelicCard(params UiNode[] onStage) : base(gap: 6)
    {
        Stretch = Stretch.Width;
        stage = new() { Stretch = Stretch.Width, Height = 300, Content = [imgRelic, imgLock, glint, txtName, txtLevel, .. onStage] };
        // This column stretches, which leaves the effect, the arrow and the next effect at the
        // right end of the row.
        var owned = new Column { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [new Label("Common/owned_effect", Theme.Note), new Label("Relic/owned_stats", Theme.RowTitle)] };
        Compose(
            stage,
            NewPlate(112, new Column { Stretch = Stretch.Both, Align = At.UpperLeft, Content = [new Label("Relic/when_worn", Theme.Note), txtDesc] }),
            NewPlate(84, new Row(gap: 8) { Stretch = Stretch.Both, Content = [owned, txtOwnedEffect, becomes, txtNextEffect] }));
    }

    /// <param name="next">The same relic a level higher, if the player can bring it there.</param>
    public void Show(RelicModel relic, RelicModel? next = null)
    {
        // The class number serves as a rarity number here, so renumbering RelicClass would change
        // the colours of the rays.
        stage.RaysColor = Rarity.Color((int)relic.relic_class);
        imgRelic.Show(relic.Picture);
        // An unowned relic is still shown, but tinted, with the lock over it and without level or
        // glint.
        imgRelic.Color = relic.IsOwned ? Color.White : Theme.Locked;
        (imgLock.Active, txtLevel.Active) = (!relic.IsOwned, relic.IsOwned);
        glint.Alpha = relic.IsOwned ? 1 : 0;
        txtName.Text = relic.Name;
        txtLevel.Show(relic.level);
        txtDesc.Text = RelicUtils.GetRelicDesc(relic);
        // Arrow and second figure come and go together. Without a next level the single share
        // stands alone; with one, WriteShareStep words both figures from the two ATK values.
        becomes.Active = txtNextEffect.Active = next != null;
        (txtOwnedEffect.Text, txtNextEffect.Text) = next == null ? (ItemEffect.WriteShare(relic.ATK), "") : ItemEffect.WriteShareStep(relic.ATK, next.ATK);
    }

    /// <summary>
    /// For a relic making its entrance; Bump is for a card already in view.
    /// </summary>
    public void Reveal() => imgRelic.PopIn(delay: 0.1f);

    /// <summary>It has risen, or another has taken its place.</summary>
    public void Bump()
    {
        imgRelic.Swell(1.14f);
        // An unowned relic has its level plate hidden, so there only the picture is seen to swell.
        txtLevel.Swell(1.14f);
    }

    static Panel NewPlate(float height, UiNode content) => new("ui/panel_row") { Stretch = Stretch.Width, Height = height, Padding = new(24, 10, 22, 14), Content = [content] };
}
