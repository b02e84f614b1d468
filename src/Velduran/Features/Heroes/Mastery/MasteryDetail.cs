/*
 * Lays out the chosen node beside its present and next bonus, above the reset button and either
 * the enhance button or a line on why there is none. Show reads everything afresh from the record
 * and tree it is handed and keeps neither, so the owner must call it again after a change of
 * levels, points or ruby. Clicks leave through the two callbacks given to the constructor.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The chosen node: what it gives now and next, and the buttons that raise it or clear its tree.</summary>
sealed class MasteryDetail : Column
{
    const float ButtonHeight = 88;

    readonly MasteryItem node = new() { IsTouchable = false, Scale = new(0.78f), Anchor = At.Left, Position = new(-6, -4) };
    readonly Label now = NewBonus(Theme.RowTitle), next = NewBonus(Theme.Gain);
    readonly Image arrow = new("ui/arrow_right") { Height = 36 };
    readonly CostButton reset = new("Mastery_BtnReset", "Mastery/Reset") { Size = new(230, ButtonHeight), Style = Style.Purple };
    readonly CostButton enhance = new("Mastery_BtnEnhance", "Mastery/Enhance") { Stretch = Stretch.Both };
    readonly IconText obstacle = new("ui/lock", "", Theme.Note.Sized(19), iconSize: 44) { Anchor = At.Middle };

    public MasteryDetail(Action onEnhance, Action onReset) : base(gap: 6)
    {
        // A refused click runs the same callback as an accepted one, so that a button that is off
        // still leads to the handler, which finds the reason and tells the player.
        Stretch = Stretch.Width;
        (enhance.OnClick, enhance.OnRefused, reset.OnClick, reset.OnRefused) = (onEnhance, onEnhance, onReset, onReset);
        (obstacle.Label.Width, obstacle.Label.Lines) = (230, 2);
        Compose(
            new Panel("ui/panel_row")
            {
                Stretch = Stretch.Width, Height = 110,
                Content = [node, new Row(gap: 8) { Stretch = Stretch.Both, Padding = new(120, 0, 14, 6), Content = [now, arrow, next] }],
            },
            new Row(gap: 10)
            {
                Stretch = Stretch.Width, Height = ButtonHeight,
                Content = [reset, new UiNode { Stretch = Stretch.Both, Content = [obstacle, enhance] }],
            });
    }

    public void Show(DBMastery chosen, MasteryType tree)
    {
        MasteryLevelUpStatus status = MasteryUtils.GetLevelUpStatus(chosen);
        bool isFull = MasteryUtils.IsFull(chosen);
        node.SetMastery(chosen);
        (now.Text, next.Text) = (WriteBonus(chosen, status.current_value), WriteBonus(chosen, status.next_value));
        // A full node has nothing further to gain, so only its present bonus stays.
        arrow.Active = next.Active = !isFull;
        // The button and the obstacle share one place and exclude each other: a locked node shows
        // the lock, a full one the star, and any other the button, even when points are lacking.
        enhance.Active = status.is_unlocked && !isFull;
        enhance.ShowCost(UILoadoutMastery.IconOf(tree), Readable.Number(chosen.cost), status.can_levelup);
        enhance.ShowNotice(status.can_levelup);
        (obstacle.Active, obstacle.Icon, obstacle.Text) = (!enhance.Active, isFull ? "ui/star_on" : "ui/lock", isFull ? "ErrorCode/2001" : "Mastery/needs_those_above");
        reset.ShowCost("icons/currency/ruby", Readable.Number(MasteryUtils.ResetPrice), DBHelper.GetGameData()?.ruby >= MasteryUtils.ResetPrice);
        // Or-ing leaves in force whatever already turned the button off, and adds the case of a
        // tree without spent points.
        reset.IsOff |= MasteryUtils.SpentOn(tree) == 0;
    }

    public void ShowRise() => now.PopIn(delay: 0);

    static Label NewBonus(TextStyle letters) => new("", letters.Sized(24)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };

    static string WriteBonus(DBMastery node, float share) =>
        string.Format(LanguageUtils.GetLocalizeShort($"mastery_{node.boost}_desc", LanguageCategory.Mastery), Readable.Percent(share));
}
