/*
 * Sets two saves side by side and returns a task with the player's choice between them. Each of
 * the three static ways in sets needsServer and the texts, builds one LinkFBInfo for each save and
 * passes both to the private Ask, which starts the question and fills the cards. A card's button
 * calls Choose with the result that belongs to that card, and Choose answers at once or first
 * demands a connection. Closing the popup answers None.
 */
using System.Globalization;
using Velduran.Engine;

namespace Velduran;

/// <summary>Whose progress stays.</summary>
enum LinkFBResult { None, SyncServer, OverrideServer }

/// <summary>What tells one save from another.</summary>
sealed record LinkFBInfo(int world = 0, int level = 0, int chapter = 0, double power = 0, string lastSavedTime = "", string heroNamecode = "", double ruby = 0)
{
    /// <summary>Empty for a save that was not sent along.</summary>
    public static LinkFBInfo Of(DBGameData? save) => save?.data is not { current_story_mode_chapter: { } place } data ? new()
        : new(place.world_id, place.level, place.chapter, data.hero_power > 1 ? data.hero_power : save.total_power,
            data.user_property?.GetValueOrDefault("last_save_time") ?? "", data.current_hero_name_code, save.ruby);

    /// <summary>With its own time, to the minute: two saves may both be of today.</summary>
    public static LinkFBInfo OfSave(DBGameData? save) => Of(save).SavedAt(save?.data?.clock?.time);

    /// <summary>
    /// Starts from the stored save for place and rubies, then puts live values over power, time and
    /// hero. The time is today's date without an hour, so the card shows a date alone.
    /// </summary>
    public static LinkFBInfo OfThisDevice() => Of(DBHelper.GetGameData()) with
    {
        power = GameDataManager.getInstance().m_HeroMainStat.CalcPower(),
        lastSavedTime = MyTimeManager.GetTimeNow().time.ToString("yyyy-MM-dd"),
        heroNamecode = DBHelper.GetCurrentHero()?.m_NameCode ?? "",
    };

    /// <summary>
    /// Turns the time into the device's own zone, so 14:05 UTC becomes 16:05 where clocks are two
    /// hours ahead. Without a time the text that is already there stays.
    /// </summary>
    public LinkFBInfo SavedAt(DateTime? time) => time is { } saved ? this with { lastSavedTime = saved.ToLocalTime().ToString("yyyy-MM-dd HH:mm") } : this;
}

/// <summary>Two saves side by side, and the player goes on with one: the account has progress of its own, or the folder held another save before.</summary>
sealed class PopupLinkFB : AskingPopup<PopupLinkFB, LinkFBResult>
{
    readonly Label about = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle, Margin = new(8, 4) },
        warning = new("", Theme.Body) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };
    readonly SaveCard device, server;
    /// <summary>
    /// While true, Choose accepts an answer only when the server can be reached.
    /// </summary>
    bool needsServer;

    public PopupLinkFB()
    {
        // The results belong to the cards, not to the titles above them: the second card answers
        // SyncServer even when it shows another device's save or the one before.
        device = new("btnOverrideServer", () => Choose(LinkFBResult.OverrideServer));
        server = new("btnSyncServer", () => Choose(LinkFBResult.SyncServer));
    }

    /// <summary>
    /// LoginManager takes this as neither save chosen and stops without an error code.
    /// </summary>
    protected override LinkFBResult WhenClosed => LinkFBResult.None;

    public static Task<LinkFBResult> ShowAsync(LinkFBInfo info)
    {
        PopupLinkFB popup = getInstance();
        // LoginManager sends the choice to the server right after the answer, so a choice without
        // a connection could not be carried out.
        popup.needsServer = true;
        (popup.about.Text, popup.warning.Text, popup.warning.Style) = ("Account/link_about", "Account/link_warning", Theme.Body.In(Theme.Red));
        return popup.Ask(("Account/this_device", LinkFBInfo.OfThisDevice()), ("Account/the_account", info));
    }

    /// <summary>The player has played on another device, too.</summary>
    public static Task<LinkFBResult> ShowOtherDeviceAsync(DBGameData other)
    {
        PopupLinkFB popup = getInstance();
        popup.needsServer = false;
        (popup.about.Text, popup.warning.Text, popup.warning.Style) = ("Account/other_about", "Account/link_warning", Theme.Body.In(Theme.Red));
        // Both sides come from OfSave, not OfThisDevice, which would put today's date on this
        // device's save and hide which of the two is newer.
        return popup.Ask(("Account/this_device", LinkFBInfo.OfSave(DBHelper.GetGameData())), ("Account/other_device", LinkFBInfo.OfSave(other)));
    }

    /// <summary>Another save has come into the folder and goes on; <see cref="LinkFBResult.SyncServer"/> is the one before it.</summary>
    public static Task<LinkFBResult> ShowFormerAsync(LinkFBInfo former)
    {
        PopupLinkFB popup = getInstance();
        popup.needsServer = false;
        (popup.about.Text, popup.warning.Text, popup.warning.Style) = ("Account/put_about", "Account/put_both_stay", Theme.Body);
        // OfThisDevice has stamped today's date, which says nothing about when this save was
        // written. The time kept in the save replaces it, and SavedBefore replaces that in turn
        // when it has a value.
        string lastSaved = LinkFBInfo.Of(DBHelper.GetGameData()).lastSavedTime;
        LinkFBInfo here = (LinkFBInfo.OfThisDevice() with { lastSavedTime = lastSaved }).SavedAt(DBHelper.SavedBefore);
        return popup.Ask(("Account/put_here", here), ("Account/put_before", former));
    }

    /// <summary>
    /// Starts the question through the overload without parameters, then fills the cards. Nothing
    /// is awaited here, so both cards are filled before the caller gets the task.
    /// </summary>
    Task<LinkFBResult> Ask((string title, LinkFBInfo save) mine, (string title, LinkFBInfo save) other)
    {
        Task<LinkFBResult> choice = Ask();
        device.Show(mine.title, mine.save);
        server.Show(other.title, other.save);
        return choice;
    }

    protected override UiNode Build() => new PopupFrame("Account/link_title")
    {
        Gap = 10,
        Content =
        [
            about,
            new Row(gap: 8) { device, server },
            warning,
        ],
    };

    void Choose(LinkFBResult result)
    {
        // Without a connection only the message appears. Nothing is answered, so the caller's task
        // keeps waiting and the player can press again later.
        if (!needsServer || APIService.getInstance().IsReachable) Answer(result);
        else PopupMessage.ShowNoInternet();
    }

    /// <summary>
    /// One save with the button that keeps it. The card holds no result of its own: the action
    /// given to the constructor decides what a click means.
    /// </summary>
    sealed class SaveCard : Panel
    {
        readonly Avatar hero = new(size: 120) { Anchor = At.Middle };
        readonly Label title = Line(Theme.RowTitle.Sized(23)), chapter = Line(Theme.RowTitle), power = new("", Theme.RowTitle), rubies = new("", Theme.RowTitle), lastSaved = Line(Theme.Body);

        public SaveCard(string button, Action keep) : base("ui/panel_card")
        {
            Size = new(262, 500);
            Compose(new Column(gap: 6)
            {
                Stretch = Stretch.Both, Padding = new(14, 16, 14, 0),
                Content =
                [
                    title,
                    new Showcase { Stretch = Stretch.Width, Height = 164, Content = [hero] },
                    chapter,
                    new Row(gap: 6) { new Image("Images/UI/MainStat/icon_stat_Power") { Size = new(34) }, power },
                    new Row(gap: 6) { new Image("icons/currency/ruby") { Size = new(34) }, rubies },
                    new Column(gap: 0) { Stretch = Stretch.Width, Content = [Line(Theme.Note, "Account/last_save"), lastSaved] },
                ],
            }, new Button(button, Style.Green, "Account/keep") { Size = new(220, 68), Anchor = At.Bottom, Position = new(0, -20), OnClick = keep });
        }

        public void Show(string title, LinkFBInfo save)
        {
            this.title.Text = title;
            hero.LoadAvatar(save.heroNamecode);
            // A world below 1 marks an info without a known place, such as the empty one that Of
            // returns for a save not sent along.
            chapter.Text = save.world < 1 ? "Account/unknown" : GameUtils.GetStoryModeChapterName(save.world, save.level, save.chapter);
            // Of uses total_power when hero_power is not above 1; if that is no higher either, the
            // power counts as unknown.
            power.Text = save.power <= 1 ? "Account/unknown" : Readable.Short(save.power);
            // Tests the world and not the rubies, because 0 rubies is a real amount in a known
            // save.
            rubies.Text = save.world < 1 ? "Account/unknown" : Readable.Number(save.ruby);
            // An empty text reads as none, and one that is no date is shown as it stands. A date
            // alone parses to midnight and shows without an hour, while one ending in 14:30 shows
            // the hour, too. A save from exactly 00:00 therefore also shows only its date.
            lastSaved.Text = save.lastSavedTime == "" ? "Account/none" : !DateTime.TryParse(save.lastSavedTime, CultureInfo.InvariantCulture, out DateTime time) ? save.lastSavedTime
                : time.TimeOfDay == TimeSpan.Zero ? Readable.Date(time) : $"{Readable.Date(time)} {time:HH:mm}";
        }

        static Label Line(TextStyle style, string text = "") => new(text, style) { Stretch = Stretch.Width, Align = At.Middle };
    }
}
