using Velduran.Engine;

namespace Velduran;

/// <summary>An event has closed during a run: what reviving has cost comes back.</summary>
sealed class PopupRefundEvent : SingletonPopup<PopupRefundEvent>
{
    protected override UiNode Build()
    {
        var frame = new MessageFrame { HasBack = true };
        frame.Say("EventWorlds/refund_desc", "EventWorlds/refund_title", new("Default/OK", ClickOk));
        return frame;
    }

    void ClickOk()
    {
        OfflineLogic.RefundEventRun();
        ShopHelper.UpdateMoney();
        RemovePopup();
    }
}
