/*
 * Deals rows of identical cards from a pretended stock, to watch how a large summon moves.
 * SummonBtn is the one place that deals: Show calls it with 0, the button with 35, and the
 * automatic mode again and again until summonLeft is 0. Two routines run side by side, one that
 * adds the cards and one that repeats the summons, and each is stopped before its successor
 * starts.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Tries the motion of a large summon, with cards that are worth nothing.</summary>
sealed class PopupAutoSummon : SingletonPopup<PopupAutoSummon>
{
    /// <summary>
    /// The stock is no multiple of a summon: the first deals 35 and leaves 5, the second deals just
    /// those 5 and leaves 0.
    /// </summary>
    const int Stock = 40, LargeSummon = 35;
    const float CardAfterCard = 0.02f, SummonAfterSummon = 2;

    readonly Grid summonContent = new(columns: 6, gap: 6) { Name = "summonContent", Anchor = At.Top, Align = At.UpperLeft, Position = new(0, 18) };
    readonly Label left = new("", Theme.RowTitle.Sized(25).In(Theme.Tan));
    Routine? dealing, repeating;

    public int summonLeft { get; private set; }

    public override void Show()
    {
        base.Show();
        summonLeft = Stock;
        // Deals nothing, but clears the cards of the last visit and writes the full stock on the
        // label.
        SummonBtn(0);
    }

    public void SummonBtn(int count)
    {
        // Stopped before the grid is emptied, or the old routine would go on adding its cards
        // among the new ones.
        dealing?.Stop();
        summonContent.DestroyChildren();
        // The number to deal has to be taken before summonLeft is lowered in the next statement.
        dealing = Start(Deal(Math.Min(count, summonLeft)));
        summonLeft = Math.Max(0, summonLeft - count);
        left.Text = $"{summonLeft} left";
    }

    protected override UiNode Build() => new PopupFrame("Summon test")
    {
        new Showcase { Stretch = Stretch.Width, Height = 536, Content = [summonContent] },
        left,
        new Row(gap: 12)
        {
            new Button("btnSummon", Style.Yellow, $"Summon {LargeSummon}") { Size = new(250, 76), OnClick = () => SummonBtn(LargeSummon) },
            new Button("btnAutoSummon", Style.Blue, "Auto") { Size = new(250, 76), OnClick = AutoSummonBtn },
        },
    };

    void AutoSummonBtn()
    {
        // A second tap restarts the rhythm; two loops at once would both draw on the same stock.
        repeating?.Stop();
        repeating = Start(Repeat());

        IEnumerator<Wait> Repeat()
        {
            while (summonLeft > 0)
            {
                SummonBtn(LargeSummon);
                // Leaves time to finish: 35 cards at 0.02 seconds apart take about 0.7 of the 2
                // seconds before the next summon clears the grid.
                yield return Wait.RealSeconds(SummonAfterSummon);
            }
        }
    }

    IEnumerator<Wait> Deal(int count)
    {
        for (int i = 0; i < count; i++)
        {
            var mask = new Cutout((Picture?)null) { Name = "WhiteMask", Stretch = Stretch.Both, Radius = 14 };
            var card = new Image("ui/itembox_blue")
            {
                Size = new(78), Scale = new(0),
                Content = [new Image("icons/gear/weapon_2_a") { Size = new(58), Anchor = At.Middle }, mask],
            };
            summonContent.Add(card);
            card.ScaleTo(1, 0.2f, Ease.InOutBack).InRealTime();
            // The white cover waits the 0.2 seconds in which the card grows, then swells, shrinks
            // and fades away, and is switched off at the end.
            mask.Begin().Wait(0.2f).Then.ScaleTo(1.25f, 0.1f).Then.ScaleTo(0, 0.1f).FadeTo(0, 0.1f).Then.Call(() => mask.Active = false).InRealTime();
            yield return Wait.RealSeconds(CardAfterCard);
        }
    }
}
