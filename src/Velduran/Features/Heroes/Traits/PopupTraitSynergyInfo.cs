/*
 * Shows a row for each step of trait synergy, with the bonuses of that step and whether the player
 * has reached it. Show reads the current synergy and fills the column anew every time, so the rows
 * follow what has changed since the last showing. A row lights its gem and colours its bonuses by
 * the isReached it is given.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What each further trait of the highest rank adds. They are the numbers that the hero gets.</summary>
sealed class PopupTraitSynergyInfo : SingletonPopup<PopupTraitSynergyInfo>
{
    readonly Column steps = new(gap: 6) { Stretch = Stretch.Width };

    public override void Show()
    {
        base.Show();
        int reached = TraitUtils.Synergy;
        // Number counts from 0, while the row shows a count from 1. With a synergy of 2, steps 0
        // and 1 are reached and appear as ×1 and ×2, and step 2, shown as ×3, is not.
        steps.Fill(TraitUtils.GetTraitSynergyData().Index(),
            (TraitSnergyInfoItem row, (int Number, Dictionary<HeroMainStat, double> Bonuses) step) => row.Show(step.Number + 1, step.Bonuses, step.Number < reached));
    }

    protected override UiNode Build() => new PopupFrame("Trait/synergy")
    {
        new Label("Trait/synergy_desc", Theme.RowTitle) { Stretch = Stretch.Width, Height = 64, Lines = 2, Align = At.Middle }, steps,
    };

    sealed class TraitSnergyInfoItem : Panel
    {
        readonly Image gem = new("traits/synergy_off") { Size = new(80) };
        readonly Label txtCount = new("", Theme.RowTitle.Sized(24)) { Width = 44 };
        readonly Column lines = new(gap: 2) { Stretch = Stretch.Width };

        public TraitSnergyInfoItem() : base("ui/panel_row")
        {
            (Stretch, Height) = (Stretch.Width, 108);
            Compose(new Row(gap: 6) { Stretch = Stretch.Both, Padding = new(12, 2, 22, 8), Content = [gem, new Image("ranks/SSS") { Size = new(70, 50) }, txtCount, lines] });
        }

        public void Show(int count, Dictionary<HeroMainStat, double> bonuses, bool isReached)
        {
            gem.Show(isReached ? "traits/synergy_on" : "traits/synergy_off");
            txtCount.Write($"×{count}");
            // The lines of an earlier call are removed first, or a row that is used again would
            // list its bonuses twice.
            lines.DestroyChildren();
            // A step can raise several stats, one line for each; an empty dictionary leaves the
            // row without lines.
            foreach ((HeroMainStat stat, double share) in bonuses)
                lines.Add(new Row(gap: 6)
                {
                    Stretch = Stretch.Width,
                    Content =
                    [
                        new Image($"Images/UI/MainStat/icon_stat_{stat}") { Size = new(34) }, new Label($"Stats/{stat}", Theme.Body) { Stretch = Stretch.Width },
                        new Label(ItemEffect.WriteShare(share), Theme.Gain.Sized(21).In(isReached ? Theme.Green : Theme.Tan)),
                    ],
                });
        }
    }
}
