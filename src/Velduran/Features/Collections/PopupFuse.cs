/*
 * Shows the items that were fused and the shards that others received, then hands control on
 * through a callback. ShowAnimReveal stores the callback and fills both lists. The frame has no
 * close button, so the way on is the OK button, which hides the popup and runs the callback.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What was fully grown and gave its shards away, and who received them.</summary>
sealed class PopupFuse : SingletonPopup<PopupFuse>
{
    readonly (Grid Cells, Scroll List) given = ItemResult.NewList(), received = ItemResult.NewList();
    Action? callback;

    /// <param name="onOk">Called once, when the player has seen it.</param>
    public void ShowAnimReveal(ItemCollection items, IReadOnlyList<string> fused, IReadOnlyDictionary<string, int> shards, Action? onOk)
    {
        Show();
        SoundConfig.getInstance().PlaySoundEnhanceAll();
        callback = onOk;
        // One counter runs through both lists: after two fused items, the first receiver gets
        // number 2.
        int place = 0;
        given.Cells.Fill(fused, (ItemResult view, string namecode) => view.SetItemMaxLevel(items, namecode, place++));
        received.Cells.Fill(shards, (ItemResult view, KeyValuePair<string, int> item) => view.SetItemFuse(items, item.Key, place++, item.Value));
    }

    protected override UiNode Build() => new PopupFrame("Loadout/fused", hasClose: false)
    {
        given.List, new Label("Loadout/received", Theme.RowTitle) { Align = At.Middle }, received.List,
        new Button("btnOk", Style.Green, "Common/ok") { Size = new(240, 80), OnClick = OnClickOkButton, IsBack = true },
    };

    void OnClickOkButton()
    {
        Hide();
        // The field is emptied before the call, so a callback that opens this popup again can
        // store a new one without losing it here.
        Action? next = callback;
        callback = null;
        next?.Invoke();
    }
}
