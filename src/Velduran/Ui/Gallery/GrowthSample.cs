/*
 * Sets the upgrade panel and the quest queue on one page, with buttons that stand in for what a
 * fight would bring, such as gold and kills, and others that open popups. The controls work on the
 * real game data and singletons, so what is done here changes the shared state. Data and hero
 * stats are loaded before the controller is made.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What the player does on the home screen between two fights, without the fights.</summary>
static class GrowthSample
{
    const double Pocketful = 1e6;

    public static UiNode Build()
    {
        // Data that is already loaded is kept; only without any is a new set made, before the
        // stats are read.
        if (DBHelper.GetGameData() == null) OfflineMgr.InitData("");
        GameDataManager.getInstance().LoadHeroMainStat();
        UIHeader.getInstance().Hide(); // it would cover the choice of pages
        var stats = new MainUpgradeController();
        return new()
        {
            Stretch = Stretch.Both,
            Content =
            [
                new Grid(columns: 4, gap: 6)
                {
                    Anchor = At.Top, Position = new(0, 20),
                    Content =
                    [
                        new HoldClickableButton("open_Gold", Style.Yellow, "Gold") { Width = 140, Letters = Theme.ButtonSmall, OnClick = FindGold },
                        Trial("Kill", Kill), Trial("Video", () => QZAdUtils.ShowAdsAsync("gallery").Forget()),
                        Trial("Ad speed", () => UIHeader.getInstance().GetX2SpeedAds().Forget()),
                        Trial("Speed", () => PopupPurchaseDoubleSpeed.getInstance().Show()), Trial("Settings", () => PopupSettings.getInstance().Show()),
                        Trial("Menu", () => PopupMainMenu.getInstance().Show()), Trial("About", () => PopupUserInfo.getInstance().Show()),
                    ],
                },
                new UIQuestQueue(stats) { Position = new(12, 210) },
                new UiNode { Anchor = At.LowerLeft, Stretch = Stretch.Width, Height = 480, Content = [stats] },
            ],
        };
    }

    static void FindGold()
    {
        // Adds a million and then refreshes the header, which is a separate step from changing the
        // data.
        DBHelper.IncreaseGold(DBHelper.GetGameData(), Pocketful, "gallery");
        UIHeader.getInstance().UpdateUI();
    }

    static void Kill() => QuestQueueUtils.RecordAddQuestQueue(QuestQueueType.DefeatEnemy, 1);

    /// <summary>
    /// The "open_" prefix lets the gallery press a button by path, so "Growth/Kill" opens this page
    /// and records one kill.
    /// </summary>
    static Button Trial(string title, Action action) => new("open_" + title, Style.Blue, title) { Width = 140, Letters = Theme.ButtonSmall, OnClick = action };
}
