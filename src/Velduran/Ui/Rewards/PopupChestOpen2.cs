using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Shows what the player received, card by card, the best last. A tap turns all at once, the next one lets everything fly to
/// its counter.
/// </summary>
sealed class PopupChestOpen2 : AskingPopup<PopupChestOpen2, bool>
{
    const float FlightsBegin = 0.25f;

    readonly Label goOn = new("Common/tap_to_continue", Theme.Title.Sized(26)) { Position = new(0, 1050), Width = 640, Align = At.Middle };
    readonly ChestAnimation chest = new(240) { Position = new(200, 480) };
    readonly CardTable<RewardCard> table;
    BaseRewardData rewards = new();
    DelayedCall end;

    public PopupChestOpen2() : base(PopupOrder.Noti)
    {
        goOn.Add(new AnimBlink { min_opacity = 0.6f });
        table = new(columns: 3, gapX: 16, gapY: 16)
        {
            Apart = 0.12f, Suspense = 0.3f, LightSize = 400, Position = new(0, 342), Size = new(640, 690), OnAllOpen = () => goOn.Active = true, OnTap = GoOn,
        };
    }

    protected override bool WhenClosed => false;

    /// <param name="animChest">The chest that they come from, which opens first; none when empty.</param>
    public static Task ShowAnimRevealAsync(BaseRewardData data, string animChest = "") => getInstance().Reveal(data, animChest);

    protected override UiNode Build() =>
        new Backdrop(Theme.Night, Theme.Night, rays: 1300, glow: (2000, Theme.Dusk), focus: new(320, 620))
        {
            OnClick = GoOn,
            Content = [new Banner("Default/rewards") { Position = new(60, 140) }, chest, table, goOn],
        };

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundOpenShopChest();

    Task Reveal(BaseRewardData data, string animChest)
    {
        CallFuncDelay.Cancel(end);
        rewards = data;
        Task closed = Ask();
        (goOn.Active, table.Active, chest.Active) = (false, animChest == "", animChest != "");
        if (animChest == "") Deal();
        else chest.ShowOpenAnim(animChest, Deal);
        return closed;
    }

    /// <summary>The rewards are the player's already: a page that cannot show them gets out of the way.</summary>
    void Deal()
    {
        (chest.Active, table.Active) = (false, true);
        try
        {
            table.Deal(RewardShower.CardsOf(rewards).OrderBy(static reward => RewardLook.Of(reward).Rarity), RewardLook.FirstOnes(rewards));
        }
        catch (Exception error)
        {
            Log.Error("A reward could not be shown", error);
            GameTracking.TrackErrorCrash("PopOneItemAndShow", error.ToString());
            Answer(false);
        }
    }

    void GoOn()
    {
        if (!IsShown || !table.Active || Stage.Timers.IsWaiting(end)) return;
        if (!table.IsAllOpen)
        {
            table.TurnAll();
            return;
        }
        bool isAnythingFlying = false;
        foreach (RewardCard card in table.Cards) isAnythingFlying |= CountFXManager.getInstance().ShowFXCountRewards(card, card.Reward);
        if (isAnythingFlying) end = CallFuncDelay.CallFunc(FlightsBegin, realtime: true, () => Answer(true));
        else Answer(true);
    }
}
