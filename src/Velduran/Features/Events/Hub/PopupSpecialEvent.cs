using Velduran.Engine;

namespace Velduran;

/// <summary>The arcade: a banner for each small game that is open, and for the journal.</summary>
sealed class PopupSpecialEvent : SingletonPopup<PopupSpecialEvent>
{
    const float RowsApart = 0.04f, LooksEvery = 0.25f;

    readonly ItemHubEntry[] rows = [.. HubEntry.All.Select(static entry => new ItemHubEntry(entry))];

    public override void Show()
    {
        MiniEventsHome.CheckNewDay();
        UpdateUI();
        foreach (var (place, row) in rows.Where(static row => row.Active).Index()) AnimShowUI.SetDelayAnim(row, place * RowsApart);
        base.Show();
    }

    public void UpdateUI()
    {
        foreach (ItemHubEntry row in rows) row.UpdateUI();
    }

    protected override UiNode Build() => new PopupFrame("MiniEvent/hub_title")
    {
        Gap = 0,
        Content =
        [
            new UiNode { Stretch = Stretch.Width, Height = 44, Content = [new UiNode { Anchor = At.Top, Size = new(0), Content = [new Image("fair/awning") { Size = new(544, 82), Anchor = At.Top, Position = new(0, -36) }] }] },
            new Scroll { Stretch = Stretch.Both, Content = [new Column(Theme.Gap) { Content = rows }] },
        ],
    };

    protected override void Enabled()
    {
        base.Enabled();
        StartEvery(LooksEvery, UpdateUI); // tokens come, midnight passes, and the journal opens over the hub
    }
}
