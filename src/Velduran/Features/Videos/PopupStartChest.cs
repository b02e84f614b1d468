/*
 * Offers a chest for a video, at most once for each call of GameOpened. That call sets a flag in
 * the session; CheckShowReward uses it up and opens the popup if MayBeOffered agrees. After the
 * video, Open claims the box and shows the reward. Box names what is given, and the shop item with
 * the same box, if there is one, lends icon and description.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A chest for a video, for who has just opened the game.</summary>
sealed class PopupStartChest : SingletonPopup<PopupStartChest>
{
    readonly ChestAnimation chest = new(220) { Anchor = At.Middle };
    readonly GachaBoxItem itemGachaBox = new();
    readonly Label holds = new("", Theme.Note) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };

    public static string Box => DBHelper.GetConfigString("start_chest", "SilverChest");

    /// <summary>The shop's chest of the same box lends its looks.</summary>
    static DBShopItem? InShop => DBHelper.GetListShopItemsByCategory("Chest").FirstOrDefault(static item => item.box == Box);

    static string Looks => InShop?.data.icon ?? "ChestHero";

    /// <summary>It is asked for once after this.</summary>
    public static void GameOpened() => GameSession.Current.Get<Occasion>().IsOpen = true;

    /// <summary>
    /// Takes loaded game data for granted. Level 3 is enough unless the config says otherwise, and
    /// the ad box must agree as well.
    /// </summary>
    public static bool MayBeOffered() =>
        DBHelper.GetGameData()!.level >= DBHelper.GetConfigInt("start_chest_level", 3) && MediationUtils.CheckShowAdBox(MediationUtils.StartChest);

    public static bool CheckShowReward()
    {
        Occasion occasion = GameSession.Current.Get<Occasion>();
        if (!occasion.IsOpen) return false;
        // Cleared before MayBeOffered is asked, so a refusal uses up the occasion too: a player
        // below the level is not asked again until the next GameOpened.
        occasion.IsOpen = false;
        if (!MayBeOffered()) return false;
        MediationUtils.IncreaseCount(MediationUtils.StartChest);
        getInstance().Show();
        return true;
    }

    public override void Show()
    {
        base.Show();
        chest.m_ChestType = Looks;
        chest.ShowAnim();
        itemGachaBox.ShowGachaBox(Box);
        // The description belongs to the shop's item, so without one the label is hidden.
        holds.Active = InShop != null;
        if (InShop is { } item) holds.Text = $"Shop/{item.name_code}_desc";
        QZGameLog.LogEvent(QZGameLogCode.show_start_chest);
    }

    public override void Hide()
    {
        // Hiding a popup that is not shown tells nobody.
        if (IsShown) NotificationCenter.PostNotification(this, GameEvent.EVENT_CLOSE_START_CHEST);
        base.Hide();
    }

    protected override UiNode Build() => new PopupFrame("AdRewards/start_chest_title", width: 560)
    {
        Gap = 14,
        Content =
        [
            new Showcase { Stretch = Stretch.Width, Height = 280, Content = [chest] },
            new Label("AdRewards/start_chest_desc", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
            holds, itemGachaBox,
            new ButtonRewardedVideo("btnWatchAd", "start_chest", "AdRewards/open") { Size = new(300, 90), Letters = Theme.Button.Sized(27), OnReward = Open },
        ],
    };

    void Open()
    {
        // The reward is started first but not awaited, so the popup closes without waiting for the
        // player to finish with it.
        Task shown = RewardShower.ShowReward(Claiming.Tell(OfflineLogic.ClaimStartChest(Box))?.data, Looks);
        Hide();
        shown.Forget();
    }

    /// <summary>
    /// Lives in the session, so GameOpened can set it without making the popup.
    /// </summary>
    sealed class Occasion
    {
        public bool IsOpen;
    }
}
