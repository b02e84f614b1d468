/*
 * Shows one of several texts and, when tapped, opens them as a list laid over the whole canvas.
 * Click builds a Cover with the list on it anew each time, so the entries reflect the present
 * choice. An entry closes the cover, sets Chosen and then calls OnChoose.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Shows the chosen one of several texts and opens a list of all below itself.</summary>
sealed class DropField : TouchArea
{
    const float EntryHeight = 72;
    const int MostVisible = 5;

    readonly string[] texts;
    readonly Label shown = new("", Theme.RowTitle.Sized(20)) { Stretch = Stretch.Both, Margin = new(24, 0, 56, 0) };
    readonly Image arrow = new("ui/triangle") { Size = new(28), Rotation = -90, Color = Theme.Brown, Anchor = At.Right, Position = new(-17, 0) };
    /// <summary>
    /// Hangs on the canvas and not on this field, so it has to be destroyed separately when the
    /// field is disabled.
    /// </summary>
    Cover? cover;
    int chosen;

    public DropField(string name, params string[] texts) : base(name)
    {
        this.texts = texts;
        Size = new(264, 68);
        Compose(new Panel("ui/input_field") { Stretch = Stretch.Both, Blocks = false }, shown, arrow);
        Chosen = 0;
    }

    /// <summary>Only the player's choice calls it.</summary>
    public Action<int>? OnChoose { get; set; }

    public int Chosen
    {
        get => chosen;
        // The value must be an index into texts; OnChoose stays silent here.
        set => shown.Text = texts[chosen = value];
    }

    public override void Click()
    {
        // Without a canvas there is nothing to hang the list on, so the tap does nothing.
        if (Canvas is not { } canvas) return;
        var entries = new Column { Stretch = Stretch.Width };
        cover = new Cover { Stretch = Stretch.Both, IsBack = true };
        for (int i = 0; i < texts.Length; i++) entries.Add(NewEntry(i, cover));
        // Three texts give 3 * 72 + 18 = 234 in height; eight stop at 5 * 72 + 18 = 378 and the
        // rest is scrolled to. The 18 makes up for the padding of 6 and 12.
        var list = new Panel("ui/panel_row")
        {
            Position = PointIn(canvas, new(0, 1)), Width = Size.X, Height = Math.Min(texts.Length, MostVisible) * EntryHeight + 18,
            Padding = new(6, 6, 6, 12), Content = [new Scroll { Stretch = Stretch.Both, Content = [entries] }],
        };
        cover.Add(list);
        canvas.Add(cover);
        (list.Pivot, list.Scale) = (At.Top, new(1, 0.6f));
        list.ScaleTo(1, 0.12f, Ease.OutBack).InRealTime();
    }

    protected override bool LightsUp => true;

    /// <summary>The list does not outlive the page.</summary>
    protected override void Disabled() => cover?.Destroy();

    TouchArea NewEntry(int index, Cover cover)
    {
        var entry = new TouchArea($"{Name}_{index}")
        {
            Stretch = Stretch.Width, Height = EntryHeight,
            OnClick = () =>
            {
                // Closes before the comparison, so tapping the entry already chosen shuts the list
                // without a call to OnChoose.
                cover.Destroy();
                if (index == chosen) return;
                Chosen = index;
                OnChoose?.Invoke(index);
            },
            Content = [new Label(texts[index], Theme.RowTitle.Sized(20)) { Stretch = Stretch.Both, Margin = new(18, 0, 50, 0) }],
        };
        if (index == chosen) entry.Add(new Image("ui/check") { Size = new(32), Anchor = At.Right, Position = new(-12, 0) });
        return entry;
    }

    /// <summary>Anything beside the list closes it.</summary>
    sealed class Cover : TouchArea
    {
        public override void Click() => Destroy();
    }
}
