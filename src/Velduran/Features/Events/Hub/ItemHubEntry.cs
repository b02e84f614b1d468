/*
 * Builds one row for a hub entry, and lets banner and button both enter it. The layout is fixed in
 * the constructor by whether the entry is a game; only a game gets tokens and refill texts.
 * UpdateUI then reads the current state, and the hub calls it again and again while open, so a row
 * appears by itself once its event is unlocked.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A row of the hub: the banner, and for a game its tokens and when the next one comes.</summary>
sealed class ItemHubEntry : UiNode
{
    const float GameHeight = 270, GameBanner = 180, OtherHeight = 134, OtherBanner = 116;

    readonly HubEntry entry;
    readonly Label state = new("", Theme.Note) { Stretch = Stretch.Width, Lines = 2 };
    readonly Label time = new("", Theme.RowTitle) { Stretch = Stretch.Width };
    readonly Button button;
    /// <summary>
    /// Null for an entry that is no game.
    /// </summary>
    readonly TokenPill? tokens;

    public ItemHubEntry(HubEntry entry) : base(entry.Type.ToString())
    {
        (this.entry, Size) = (entry, new(532, entry.IsGame ? GameHeight : OtherHeight));
        var card = new Panel("ui/panel_row") { Stretch = Stretch.Both, Blocks = false, Content = [Poster()] };
        if (entry.IsGame)
        {
            card.Add(tokens = new(entry.Type) { ShowsMaximum = true, Position = new(28, 200) });
            card.Add(new Column(gap: 0) { Position = new(150, 190), Size = new(182, 64), Align = At.Left, Content = [state, time] });
        }
        card.Add(button = entry.IsGame
            ? new("btnPlay", Style.Orange, "MiniEvent/play") { Position = new(344, 189), Size = new(176, 70), OnClick = entry.Enter }
            : new("btnEnter", Style.Blue, "MiniEvent/open") { Position = new(24, 58), Size = new(150, 56), Letters = Theme.Button.Sized(22), OnClick = entry.Enter });
        card.Add(new AnimShowUI(AnimType.MoveLeft));
        Compose(card);
    }

    public void UpdateUI()
    {
        Active = MiniEventUtils.IsMiniEventUnlock(entry.Type);
        // A locked row keeps its old contents, which are renewed as soon as it is active.
        if (!Active) return;
        button.ShowNotice(entry.Notice());
        // The colour tells of tokens alone, the notice also of chests: with no token but a chest
        // to claim, the button is blue and still bears the notice.
        if (entry.IsGame) button.Style = MiniEventUtils.HasAnyToken(entry.Type) ? Style.Orange : Style.Blue;
        tokens?.UpdateUI();
        if (entry.IsGame) ShowRefill(MiniEventUtils.GetNextTokenRefillInSeconds(entry.Type));
    }

    TouchArea Poster() => new("banner")
    {
        Position = new(6, 6), Size = new(520, entry.IsGame ? GameBanner : OtherBanner), OnClick = entry.Enter,
        Content =
        [
            new FramedPicture(entry.Banner) { Stretch = Stretch.Both },
            new Label(entry.Title, Theme.Title.Sized(entry.IsGame ? 30 : 27)) { Position = new(18, entry.IsGame ? 10 : 6), Size = new(208, 44), Align = At.Left },
        ],
    };

    /// <summary>
    /// The number is either a time or one of two marks, WalletIsFull and NoMoreToday. A negative
    /// one hides the time; 0 still shows it.
    /// </summary>
    void ShowRefill(int seconds)
    {
        time.Active = seconds >= 0;
        if (time.Active) time.Set(Readable.Time(seconds));
        state.Style = seconds == MiniEventUtils.WalletIsFull ? Theme.Gain : Theme.Note;
        // The time has a label of its own, so its placeholder is cut out of the sentence.
        state.Text = seconds switch
        {
            MiniEventUtils.WalletIsFull => $"MiniEvent/{MiniEventUtils.GetMiniEventNameCode(entry.Type)}_play",
            MiniEventUtils.NoMoreToday => "MiniEvent/mini_event_daily_token_depleted",
            _ => LanguageUtils.GetLocalizeShort("mini_event_daily_token_regenerate", LanguageCategory.MiniEvent).Replace("{x}", "").Trim(),
        };
    }
}
