/*
 * Shows one letter and its gift, with a single button whose task depends on the letter. Show marks
 * the letter as read and posts MAIL_RELOAD through MailHome; the popup's own observer answers by
 * fetching the stored letter and filling the window in SetMail. A claim takes the same way, so
 * afterwards the button turns from claiming to deleting. If the letter is no longer in the box,
 * the popup closes.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>One letter, unfolded, with what came with it. Its button claims, deletes, follows its link or just closes it.</summary>
sealed class PopupMailContent : SingletonPopup<PopupMailContent>
{
    readonly PopupFrame frame = new("Mail/message", width: 572);
    readonly Label txtTitle = new("", Theme.RowTitle.Sized(26)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };
    readonly Label txtContent = new("", Theme.Body.Sized(20)) { Stretch = Stretch.Width, Lines = int.MaxValue, Align = At.UpperLeft };
    readonly Scroll page = new() { Stretch = Stretch.Both };
    readonly Image seal = new("mail/seal") { Size = new(84), Anchor = At.LowerRight, Position = new(-24, -4) };
    readonly GachaBoxItem rewardHolder = new(columns: 5) { Stretch = Stretch.Width, Align = At.Top, Margin = new(16, 22, 16, 26) };
    readonly Showcase rewardParent = new() { Stretch = Stretch.Width };
    readonly Button btnAction = new("btnAction", Style.Green) { Size = new(262, 74), Margin = new(0, 4, 0, 0) };
    DBMail mail = new();

    /// <summary>
    /// False as well when the letter has no data or its action is empty, since the pattern fails on
    /// null.
    /// </summary>
    bool HasLink => mail.data is { action_type: "url", action.Length: > 0 };

    public void Show(DBMail opened)
    {
        base.Show();
        // Must be set before the reload below, because OnReloadMail looks the letter up by the id
        // in this field. The popup must be shown by then too, or the event is ignored and nothing
        // is filled in.
        mail = opened;
        GamePlayerPrefs.SetMailRead(mail.id);
        MailHome.ReloadMail();
        page.Offset = 0;
        seal.PopIn(delay: 0.15f);
    }

    protected override UiNode Build()
    {
        NotificationCenter.AddObserver(this, GameEvent.MAIL_RELOAD, OnReloadMail);
        btnAction.OnClick = ClickAction;
        page.Add(txtContent);
        rewardParent.Add(rewardHolder);
        var writing = new Column(gap: 14) { Stretch = Stretch.Both, Padding = new(38, 34, 38, 98), Content = [txtTitle, new Image("mail/flourish"), page] };
        frame.Add(new Panel("mail/paper") { Stretch = Stretch.Both, Content = [writing, seal] });
        frame.Add(rewardParent);
        frame.Add(btnAction);
        return frame;
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundLetter();

    void OnReloadMail()
    {
        if (!IsShown) return;
        // Takes the letter afresh from the store, so that a change such as a claim shows. A letter
        // that was deleted or has left the box closes the popup instead.
        if (DBHelper.GetMailById(mail.id) is { } stored && MailUtils.IsInBox(stored)) SetMail(stored);
        else Hide();
    }

    void SetMail(DBMail shown)
    {
        mail = shown;
        bool isGift = MailUtils.IsGift(mail), isClaimed = MailUtils.IsClaimed(mail);
        frame.Title = isGift ? "Mail/gift" : "Mail/message";
        txtTitle.Set(mail.getTitle());
        txtContent.Set(mail.getContent());
        // A gift letter with an empty list gets no gift panel, yet keeps its title and button as a
        // gift.
        rewardParent.Active = isGift && mail.gift.Count > 0;
        if (rewardParent.Active) ShowGift(isClaimed);
        (btnAction.Text, btnAction.Style) = isGift
            ? isClaimed ? ("Default/delete", Style.Red) : ("Default/claim", Style.Green)
            : (HasLink ? "Mail/open_link" : "Default/OK", Style.Blue);
    }

    void ShowGift(bool isClaimed)
    {
        rewardHolder.ShowRewards(mail.gift.Shown(isClaimed));
        // Comes after ShowRewards, so that the check marks go onto the cells of the letter shown
        // now.
        foreach (ItemReward cell in rewardHolder.Children.OfType<ItemReward>()) cell.ShowChecked(isClaimed);
    }

    void ClickAction()
    {
        QZGameLog.ClickEmail(mail.id);
        // The order matters: a letter that still holds its gift is claimed, and only a gift letter
        // that holds none any more is deleted. Letters without gifts follow their link, or close
        // if there is none.
        if (MailUtils.HoldsGift(mail)) MailHome.ShowClaim(MailUtils.Claim(mail)).Forget();
        else if (MailUtils.IsGift(mail)) MailHome.Delete(mail);
        else if (HasLink) WebPage.Visit(mail.data.action);
        else Hide();
    }
}
