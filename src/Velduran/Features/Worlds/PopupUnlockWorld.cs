/*
 * Celebrates a new world, or the end of the story, on a full backdrop that a tap closes. Both ways
 * go through Show, which fills the card and resets what an earlier ending may have changed;
 * ShowEnd then lays its own title, text and guests over that. Hide announces the closing to the
 * game and hands the world's number to the callback given to Show.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero has come to a new world, or has won the last one.</summary>
sealed class PopupUnlockWorld : SingletonPopup<PopupUnlockWorld>
{
    const float TapShownAfter = 1;
    const int Guests = 3;

    readonly Banner title = new("") { Position = new(60, 186) };
    readonly ItemWorld m_ItemWorld = new() { IsTouchable = false };
    readonly Label m_LbTapToContinue = new("Common/tap_to_continue", Theme.Button) { Size = new(560, 40), Align = At.Middle };
    readonly HeroParty party = new() { Size = new(700, 280), Position = new(-30, 895), Scale = new(0.75f) };
    Action<int>? m_OnClose;

    /// <param name="onClose">Gets the number of the world.</param>
    public void Show(DBWorldConfig world, Action<int>? onClose = null)
    {
        // Replaced on each call, even by null, so that a callback from an earlier showing is not
        // called again.
        m_OnClose = onClose;
        Show();
        title.Text = ItemWorld.NameOf(world);
        m_ItemWorld.SetWorldAnimOnly(world);
        // SetWorldAnimOnly has just hidden the story, so it is switched on after it.
        m_ItemWorld.ShowStory(true);
        party.Active = false;
        m_LbTapToContinue.Position = new(40, 1050);
        m_LbTapToContinue.Active = false;
        // Only the hint waits for a second; the backdrop accepts a tap from the start.
        title.Begin().Wait(TapShownAfter).Call(() => m_LbTapToContinue.Active = true).InRealTime();
    }

    /// <summary>The story is won; the current hero and some friends celebrate.</summary>
    public void ShowEnd(DBWorldConfig lastWorld)
    {
        // Comes first, because it sets the title and story of an ordinary world and hides the
        // party. No callback is passed, so closing the ending calls none.
        Show(lastWorld);
        title.Text = "Ingame/story_won";
        m_ItemWorld.TellStory("ChapStory/story_end");
        party.Active = true;
        m_LbTapToContinue.Position = new(40, 1165);
        party.Invite(ChallengeBalrogUtils.GetMarchingHeroes().Take(Guests).Select(static hero => hero.m_NameCode));
    }

    public override void Hide()
    {
        // A second tap while the popup is already hidden must not post the event or call the
        // callback again.
        if (!IsShown) return;
        NotificationCenter.PostNotification(this, GameEvent.CLOSE_POPUP_NEW_WORLD);
        base.Hide();
        // Called after the popup is hidden, so the callback can open the next screen. The card
        // still holds the world that Show gave it.
        m_OnClose?.Invoke(m_ItemWorld.m_WorldConfig!.index);
    }

    protected override UiNode Build()
    {
        var card = new Panel("ui/panel") { Position = new(36, 390), Padding = new(18, 18, 18, 24), Blocks = false, Content = [m_ItemWorld] };
        card.Add(new AnimShowUI(AnimType.MoveDown) { m_TimeAnim = 0.45f });
        title.Add(new AnimShowUI(AnimType.Scale) { m_DelayAnim = 0.4f });
        m_LbTapToContinue.Add(new YoyoButton { duration = 0.7f, largerScale = 1.06f });
        return new Backdrop(Theme.Night, Theme.Night, rays: 1300, glow: (2000, Theme.Dusk), focus: new(320, 600))
        {
            OnClick = Hide, Content = [card, title, party, m_LbTapToContinue],
        };
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundVictory();
}
