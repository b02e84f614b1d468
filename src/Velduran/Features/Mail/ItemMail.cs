/*
 * Draws one row of the mailbox and opens its letter on a tap. The parts are built once in the
 * constructor, and SetMail fills them from a letter, so the same row can be given another one
 * later. The look depends on what MailUtils says of the letter: whether it deserves notice, holds
 * a gift or has been claimed. When its time runs out, the countdown asks MailHome to reload all
 * that shows mail.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A letter in the list: how it begins, the first of its gifts, and when it leaves, if that is soon.</summary>
sealed class ItemMail : Pressable
{
    const int MostLetters = 32;
    static readonly TimeSpan soon = TimeSpan.FromDays(10);

    readonly Image face = new("ui/panel_row") { Stretch = Stretch.Both };
    readonly Image imgMail = new("icons/features/mail") { Size = new(80) };
    readonly Label txtTitle = new("", Theme.RowTitle) { Stretch = Stretch.Width };
    readonly Label firstWords = new("", Theme.Note) { Stretch = Stretch.Width };
    readonly IconText txtExpire = new("ui/clock", "", Theme.Body.Sized(16));
    readonly ItemReward itemReward = new(76) { Margin = new(0, 0, 8, 2) };
    readonly Countdown countdown;
    DBMail mail = new();

    public ItemMail()
    {
        (Stretch, Height, OnClick) = (Stretch.Width, 104, OnClickMail);
        itemReward.OnClickAction = _ => OnClickMail();
        // The function reads the field at each call, so the countdown follows whichever letter the
        // row holds now.
        txtExpire.Label.Add(countdown = new(() => MailUtils.SecondsLeft(mail))
        {
            Format = static seconds => $"{LanguageUtils.GetLocalizeShort("expired_in", LanguageCategory.Common)} {Readable.Time(seconds)}",
            OnEnd = MailHome.ReloadMail,
        });
        var about = new Column(gap: 0) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [txtTitle, firstWords, txtExpire] };
        var line = new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(12, 4, 12, 8), Content = [imgMail, about, itemReward] };
        Compose(Look = new() { Stretch = Stretch.Both, Content = [face, line] });
    }

    protected override UiNode Look { get; }

    public void SetMail(DBMail shown)
    {
        (mail, Name) = (shown, $"mail_{shown.id}");
        bool waits = MailUtils.CanNotice(mail);
        face.Show(MailUtils.HoldsGift(mail) ? "ui/panel_row_gold" : "ui/panel_row");
        imgMail.Show(waits ? "icons/features/mail" : "mail/letter_open");
        txtTitle.Set(Beginning(mail.getTitle()));
        txtTitle.Style = waits ? Theme.RowTitle : Theme.RowTitle.In(Theme.Tan);
        firstWords.Set(Beginning(mail.getContent()));
        // The time is shown below ten days: a letter with 2.3 days left has it, one with 20 days
        // does not.
        txtExpire.Active = MailUtils.SecondsLeft(mail) < soon.TotalSeconds;
        // Must come after the field has its new letter, as the countdown takes its seconds from
        // there.
        countdown.Restart();
        ShowReward();
        Look.ShowNotice(waits);
    }

    void ShowReward()
    {
        itemReward.Active = mail.gift.Count > 0;
        if (!itemReward.Active) return;
        bool isClaimed = MailUtils.IsClaimed(mail);
        // Only the first gift is drawn. Taking element 0 relies on the return above, which has
        // ruled out an empty list.
        itemReward.SetData(mail.gift.Take(1).Shown(isClaimed)[0]);
        itemReward.ShowChecked(isClaimed);
    }

    void OnClickMail()
    {
        QZGameLog.ViewEmail(mail.id);
        PopupMailContent.getInstance().Show(mail);
    }

    /// <summary>On one line, and if it is too long, up to the end of a word.</summary>
    static string Beginning(string text)
    {
        string line = text.ReplaceLineEndings(" ");
        if (line.Length <= MostLetters) return line;
        // The search runs backward from index 32, so a space right after 32 letters still counts
        // and all 32 are kept. The index is valid, as the line is longer than that here. Without a
        // space, or with one only at the very start, the text is cut hard at 32.
        int end = line.LastIndexOf(' ', MostLetters);
        return line[..(end > 0 ? end : MostLetters)].TrimEnd(' ', ',', '.', ':', '!') + "…";
    }
}
