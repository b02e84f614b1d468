/*
 * Draws the head of the mailbox from two counts, the letters that wait and those with gifts. Show
 * can be called again at any change: it sets texts and rays at once and turns the flag from
 * wherever it stands. While letters wait, the raised flag goes on waving until the next call.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The head of the mailbox: while letters wait, they stick out of the box and its flag is up.</summary>
sealed class Postbox : Showcase
{
    /// <summary>
    /// Rotation of the lowered flag; 0 is upright. It is also the starting position, so the first
    /// letters make the flag rise.
    /// </summary>
    const float FlagDown = -88;

    readonly Image letters = new("mail/postbox_letters") { Stretch = Stretch.Both };
    readonly Image flag = new("mail/postbox_flag") { Size = new(140), Position = new(68, 20), Rotation = FlagDown };
    readonly Label headline = new("", Theme.Title.Sized(26)) { Stretch = Stretch.Width };
    readonly Label remark = new("", Theme.Warm) { Stretch = Stretch.Width, Lines = 2 };

    public Postbox()
    {
        (Stretch, Height, RaysAt) = (Stretch.Width, 180, new(0.22f, 0.5f));
        Add(new UiNode { Size = new(210, 170), Position = new(14, 5), Content = [new Image("mail/postbox") { Stretch = Stretch.Both }, letters, flag] });
        Add(new Column(gap: 4) { Stretch = Stretch.Both, Margin = new(244, 0, 20, 0), Align = At.Left, Content = [headline, remark] });
    }

    public void Show(int waiting, int gifts)
    {
        letters.Active = waiting > 0;
        headline.Text = waiting switch
        {
            0 => "Mail/all_read",
            1 => "Mail/one_waits",
            _ => string.Format(LanguageUtils.GetLocalizeShort("many_wait", LanguageCategory.Mail), waiting),
        };
        // A gift goes before mere news: three waiting letters give the news line if none holds a
        // gift, and the gift line if one does.
        remark.Text = gifts > 0 ? "Mail/gift_waits" : waiting > 0 ? "Mail/news_wait" : "Mail/come_again";
        RaysColor = Color.White * (waiting > 0 ? 1 : 0.4f);
        // Wave repeats without end, so the old motion must stop first. Otherwise it would go on
        // turning the flag against the new one.
        flag.StopMotions();
        if (waiting > 0) flag.TurnTo(0, 0.5f, Ease.OutBack).Then.Call(Wave).InRealTime();
        else flag.TurnTo(FlagDown, 0.4f, Ease.InOutSine).InRealTime();
    }

    void Wave() => flag.TurnTo(-10, 0.7f, Ease.InOutSine).InRealTime().Repeat(swings: true);
}
