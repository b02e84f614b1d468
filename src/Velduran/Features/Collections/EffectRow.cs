using Velduran.Engine;

namespace Velduran;

/// <summary>What an item does now, in green what its shards would make of that, and how it compares with what is worn.</summary>
sealed class EffectRow : Panel
{
    readonly ItemEffect effect;
    readonly IconText comparison = new("ui/arrow_up", "", Theme.Gain.Sized(16), iconSize: 17);
    readonly Label now = new("", Theme.RowTitle.Sized(22));
    readonly Label next = new("", Theme.Gain.Sized(22)) { Width = 90 };
    readonly Image becomes = new("ui/triangle") { Size = new(18), Color = Theme.Green };

    public EffectRow(ItemEffect effect) : base("ui/panel_row")
    {
        this.effect = effect;
        (Stretch, Height) = (Stretch.Width, 66);
        var icon = new Image($"icons/stats/{effect.Stat}") { Size = new(40) };
        var title = new Column { Align = At.UpperLeft, Content = [new Label(effect.Title, Theme.Note.Sized(20)), comparison] };
        if (effect.IsShare) title.Width = 130;
        else title.Stretch = Stretch.Width;
        UiNode[] heading = effect.IsShare
            ? [title, icon, new Label($"Loadout/short_{effect.Stat}", Theme.RowTitle.Sized(22)) { Stretch = Stretch.Width }]
            : [icon, title];
        Compose(new Row(gap: 8) { Stretch = Stretch.Both, Padding = new(24, 2, 14, 8), Content = [.. heading, now, becomes, next] });
    }

    /// <param name="grown">The same item after its shards were used; none at the highest level.</param>
    /// <param name="worn">What it would take the place of, if anything.</param>
    public void Show(CollectionModel item, CollectionModel? grown, CollectionModel? worn)
    {
        double value = effect.Value(item);
        (now.Text, next.Text) = grown == null ? (effect.Write(value), "") : effect.WriteStep(value, effect.Value(grown));
        next.Active = grown != null && next.Text != now.Text;
        becomes.Active = next.Active && !Readable.IsGain(next.Text);

        double more = worn == null ? 0 : value - effect.Value(worn);
        comparison.Active = more != 0;
        comparison.Icon = more > 0 ? "ui/arrow_up" : "ui/arrow_down";
        comparison.Text = effect.Write(more);
        comparison.Label.Style = comparison.Label.Style.In(more > 0 ? Theme.Green : Theme.Red);
    }
}
