/*
 * Opens a chest in a popup, reveals its rewards and gives the caller the player's choice of what
 * to do next. ShowAnimRevealAsync sets up the buttons, asks for the answer and starts Open, which
 * hides cells and buttons while the chest animation plays. The animation then calls
 * ShowItemAfterAnim to bring them in. Hide sends the rewards to their counters before the popup
 * goes.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A chest opens in a frame, without taking the whole page; from here the player may go on to the next one.</summary>
sealed class PopupChestOpen : AskingPopup<PopupChestOpen, OpenNextAction>
{
    const float Apart = 0.05f;

    readonly PopupFrame frame = new() { Gap = 14 };
    readonly ChestAnimation chest = new(170);
    readonly Grid listItems = new(columns: 5, gap: 18) { Align = At.Top, Padding = new(4, 8, 4, 12) };
    readonly Row btnHolder = new(gap: 6) { Height = 76 };
    readonly Button btnAgain = NewButton("btnAgain", "Common/open_again"), btnGotoChest = NewButton("btnGotoChest", "Common/to_chests"), btnChange = NewButton("btnChange", "Common/change");

    public PopupChestOpen() : base(PopupOrder.Noti)
    {
        btnGotoChest.OnClick = () => Answer(OpenNextAction.GoToChest);
        btnChange.OnClick = () => Answer(OpenNextAction.ChangeItem);
        foreach (Button button in (Button[])[btnGotoChest, btnChange, btnAgain]) btnHolder.Add(button);
    }

    protected override OpenNextAction WhenClosed => OpenNextAction.None;

    /// <summary>
    /// Expects nothing but ItemReward in the grid; another kind of child would make the cast throw
    /// while the cells are walked.
    /// </summary>
    IEnumerable<ItemReward> Cells => listItems.Children.Cast<ItemReward>();

    /// <param name="title">Names a text.</param>
    /// <param name="ActionOpenAgain">Opens another one of this kind; without it that is not offered.</param>
    public static Task<OpenNextAction> ShowAnimRevealAsync(string title, ChestResultData data, string chestType = "ChestSilver", Action<string>? ActionOpenAgain = null)
    {
        PopupChestOpen popup = getInstance();
        popup.frame.Title = title == "" ? "" : LanguageUtils.GetLocalizeString(title, LanguageUtils.GetLocalizeShort("OPEN"));
        (popup.btnGotoChest.Active, popup.btnChange.Active, popup.btnAgain.Active) = (!data.disableGoToChest, data.showBtnChange, ActionOpenAgain != null);
        // Without any button the whole row goes, and its height of 76 with it.
        popup.btnHolder.Active = popup.btnHolder.Children.Any(static button => button.Active);
        // Assigned anew on each call, so it carries this call's chest type and action. Hiding
        // comes first: if the action shows this same popup again, a later Hide would close the new
        // chest.
        popup.btnAgain.OnClick = () =>
        {
            popup.Hide();
            ActionOpenAgain?.Invoke(chestType);
        };
        // Not awaited here, since the chest would then stay shut until the player had answered.
        Task<OpenNextAction> answer = popup.Ask();
        popup.Open(chestType, data);
        return answer;
    }

    /// <summary>What is counted flies to its counter.</summary>
    public override void Hide()
    {
        // Only a popup on show sends rewards flying, so hiding it twice does not repeat the
        // effect. It must happen before the base hides the cells the flight starts from.
        if (IsShown)
            foreach (ItemReward cell in Cells) CountFXManager.getInstance().ShowFXCountRewards(cell, cell.data);
        base.Hide();
    }

    protected override UiNode Build()
    {
        frame.Add(new Showcase { Stretch = Stretch.Width, Height = 210, Align = At.Middle, Content = [chest] });
        frame.Add(new Scroll { Stretch = Stretch.Both, Align = At.Top, Content = [listItems] });
        frame.Add(btnHolder);
        return frame;
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundOpenShopChest();

    /// <summary>Everything has its room from the start, so that the frame does not jump.</summary>
    void Open(string chestType, ChestResultData data)
    {
        OfferMgr.ShowChestResult(listItems, data);
        foreach (ItemReward cell in Cells) cell.Scale = Vector2.Zero;
        (btnHolder.Alpha, btnHolder.IsTouchable) = (0, false);
        // Until the animation calls back, cells have no size and the buttons are unseen and cannot
        // be touched. That callback is what gives the buttons back to the player.
        chest.ShowOpenAnim(chestType, ShowItemAfterAnim);
    }

    void ShowItemAfterAnim()
    {
        int place = 0;
        // Each cell starts 0.05 s after the one before: the first at once, the fifth after 0.2 s.
        foreach (ItemReward cell in Cells) cell.PopIn(Apart * place++);
        btnHolder.IsTouchable = true;
        btnAgain.ChangeMeaning(); // until now a tap there did nothing
        btnHolder.FadeTo(1, 0.2f).InRealTime();
    }

    static Button NewButton(string name, string text) => new(name, Style.Blue, text) { Size = new(172, 76), Letters = Theme.ButtonSmall };
}
