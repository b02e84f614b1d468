using System.Globalization;
using Velduran.Engine;

namespace Velduran;

/// <summary>Whose progress stays.</summary>
enum LinkFBResult { None, SyncServer, OverrideServer }

/// <summary>What tells one save from another.</summary>
sealed record LinkFBInfo(int world = 0, int level = 0, int chapter = 0, double power = 0, string lastSavedTime = "", string heroNamecode = "")
{
    /// <summary>Empty for a save that was not sent along.</summary>
    public static LinkFBInfo Of(DBGameData? save) => save?.data is not { current_story_mode_chapter: { } place } data ? new()
        : new(place.world_id, place.level, place.chapter, data.hero_power > 1 ? data.hero_power : save.total_power,
            data.user_property?.GetValueOrDefault("last_save_time") ?? "", data.current_hero_name_code);

    public static LinkFBInfo OfThisDevice() => Of(DBHelper.GetGameData()) with
    {
        power = GameDataManager.getInstance().m_HeroMainStat.CalcPower(),
        lastSavedTime = MyTimeManager.GetTimeNow().time.ToString("yyyy-MM-dd"),
        heroNamecode = DBHelper.GetCurrentHero()?.m_NameCode ?? "",
    };
}

/// <summary>The account has progress of its own: both saves side by side, and the player keeps one.</summary>
sealed class PopupLinkFB : AskingPopup<PopupLinkFB, LinkFBResult>
{
    readonly SaveCard device, server;

    public PopupLinkFB()
    {
        device = new("Account/this_device", "btnOverrideServer", () => Choose(LinkFBResult.OverrideServer));
        server = new("Account/the_account", "btnSyncServer", () => Choose(LinkFBResult.SyncServer));
    }

    protected override LinkFBResult WhenClosed => LinkFBResult.None;

    public static Task<LinkFBResult> ShowAsync(LinkFBInfo info)
    {
        PopupLinkFB popup = getInstance();
        Task<LinkFBResult> choice = popup.Ask();
        popup.device.Show(LinkFBInfo.OfThisDevice());
        popup.server.Show(info);
        return choice;
    }

    protected override UiNode Build() => new PopupFrame("Account/link_title")
    {
        Gap = 10,
        Content =
        [
            new Label("Account/link_about", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle, Margin = new(8, 4) },
            new Row(gap: 8) { device, server },
            new Label("Account/link_warning", Theme.Body.In(Theme.Red)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
        ],
    };

    void Choose(LinkFBResult result)
    {
        if (APIService.getInstance().IsReachable) Answer(result);
        else PopupMessage.ShowNoInternet();
    }

    sealed class SaveCard : Panel
    {
        readonly Avatar hero = new(size: 120) { Anchor = At.Middle };
        readonly Label chapter = Line(Theme.RowTitle), power = new("", Theme.RowTitle), lastSaved = Line(Theme.Body);

        public SaveCard(string title, string button, Action keep) : base("ui/panel_card")
        {
            Size = new(262, 470);
            Compose(new Column(gap: 6)
            {
                Stretch = Stretch.Both, Padding = new(14, 16, 14, 0),
                Content =
                [
                    Line(Theme.RowTitle.Sized(23), title),
                    new Showcase { Stretch = Stretch.Width, Height = 164, Content = [hero] },
                    chapter,
                    new Row(gap: 6) { new Image("Images/UI/MainStat/icon_stat_Power") { Size = new(34) }, power },
                    new Column(gap: 0) { Stretch = Stretch.Width, Content = [Line(Theme.Note, "Account/last_save"), lastSaved] },
                ],
            }, new Button(button, Style.Green, "Account/keep") { Size = new(220, 68), Anchor = At.Bottom, Position = new(0, -20), OnClick = keep });
        }

        public void Show(LinkFBInfo save)
        {
            hero.LoadAvatar(save.heroNamecode);
            chapter.Text = save.world < 1 ? "Account/unknown" : GameUtils.GetStoryModeChapterName(save.world, save.level, save.chapter);
            power.Text = save.power <= 1 ? "Account/unknown" : Readable.Short(save.power);
            lastSaved.Text = save.lastSavedTime == "" ? "Account/none" : DateTime.TryParse(save.lastSavedTime, CultureInfo.InvariantCulture, out DateTime day) ? Readable.Date(day) : save.lastSavedTime;
        }

        static Label Line(TextStyle style, string text = "") => new(text, style) { Stretch = Stretch.Width, Align = At.Middle };
    }
}
