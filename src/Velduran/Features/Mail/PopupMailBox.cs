/*
 * Lists the player's letters and offers to claim or delete them together. Show draws what is
 * stored right away and then asks the server; if letters come, MailHome posts MAIL_RELOAD and the
 * observer set in Build draws the list again. Claiming and deleting come back by the same event,
 * so the buttons do not redraw anything themselves. ShowMail derives head, rows and buttons from
 * one fetch of the mailbox, which keeps them in agreement.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All letters of the player, with one button for every gift in them and one for the empty envelopes.</summary>
sealed class PopupMailBox : SingletonPopup<PopupMailBox>
{
    /// <summary>Dots reach over the corners of their rows, and the list must not cut them.</summary>
    const float RoomForSigns = 10;

    readonly Postbox postbox = new();
    readonly Column listMailItem = new(gap: 6) { Stretch = Stretch.Width, Padding = new(RoomForSigns, RoomForSigns, RoomForSigns, 0) };
    /// <summary>
    /// The margin of -10 at the sides widens the visible area, and the column's padding of 10 moves
    /// the rows back in: -10 + 10 = 0. The rows keep their place and the dots get their room, so
    /// the two values must change together.
    /// </summary>
    readonly Scroll list = new() { Stretch = Stretch.Both, Margin = new(-RoomForSigns, -Theme.Gap, -RoomForSigns, 0) };
    readonly Column m_LayoutMailEmpty = new(gap: 20)
    {
        Name = "mailEmpty", Stretch = Stretch.Both, Align = At.Middle,
        Content =
        [
            new Image("mail/coffee") { Width = 220 },
            new Label("Mail/empty", Theme.RowTitle.In(Theme.Tan)) { Width = 380, Lines = 3, Align = At.Middle },
        ],
    };

    /// <summary>
    /// The mailbox is handed over unfiltered; CanDelete is used here just for turning the button on
    /// and off.
    /// </summary>
    readonly Button btnDeleteRead = new("btnDeleteRead", Style.Red, "Mail/delete_read")
    {
        Size = new(262, 74), OnClick = static () => MailHome.Delete(MailUtils.GetMailbox()), OnRefused = static () => Toast.showToast("Mail/nothing_to_delete"),
    };

    readonly Button btnReceiveAll = new("btnReceiveAll", Style.Green, "Mail/claim_all")
    {
        Size = new(262, 74), OnClick = static () => MailHome.ShowClaim(MailUtils.ClaimAll()).Forget(), OnRefused = static () => Toast.showToast("Mail/nothing_to_claim"),
    };

    public override void Show()
    {
        base.Show();
        ShowMail();
        list.Offset = 0;
        // Not awaited, so the stored letters can be seen while the server is being asked.
        MailHome.CheckMail().Forget();
    }

    protected override UiNode Build()
    {
        // The event is also posted while the popup is closed, for instance after the postman's
        // round. It is skipped then, as Show draws the list anyway.
        NotificationCenter.AddObserver(this, GameEvent.MAIL_RELOAD, () => { if (IsShown) ShowMail(); });
        list.Add(listMailItem);
        return new PopupFrame("Mail/title")
        {
            FrameHeight = 890,
            Content =
            [
                postbox,
                new UiNode { Stretch = Stretch.Both, Content = [list, m_LayoutMailEmpty] },
                new Row(Theme.Gap) { btnDeleteRead, btnReceiveAll },
            ],
        };
    }

    void ShowMail()
    {
        List<DBMail> mails = MailUtils.GetMailbox();
        // Letters that still hold a gift, not the number of gifts in them. The claim button is on,
        // with its dot, exactly when this is above zero.
        int gifts = mails.Count(MailUtils.HoldsGift);
        postbox.Show(waiting: mails.Count(MailUtils.CanNotice), gifts);
        listMailItem.Fill(mails, static (ItemMail row, DBMail mail) => row.SetMail(mail));
        m_LayoutMailEmpty.Active = mails.Count == 0;
        btnDeleteRead.IsOff = !mails.Exists(MailUtils.CanDelete);
        btnReceiveAll.IsOff = gifts == 0;
        btnReceiveAll.ShowNotice(gifts > 0);
    }
}
