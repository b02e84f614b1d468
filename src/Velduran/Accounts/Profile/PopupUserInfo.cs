/*
 * Shows the player's hero, name, picture and ID, with a list of facts about their progress. Show
 * reads everything afresh from DBHelper at each opening, while Build only arranges the nodes held
 * in fields. Facts yields pairs of text key and value, and facts.Fill turns each pair into a Fact
 * row. The pencil gets ShowName as its callback, so a new name appears here without reopening the
 * window.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Who the player is and how far the adventure has led.</summary>
sealed class PopupUserInfo : SingletonPopup<PopupUserInfo>
{
    readonly AnimHeroUI hero = new(pointsPerUnit: 90) { Stretch = Stretch.Both };
    readonly Label txtPlayerName = new("", Theme.Title.AsTyped()) { Anchor = At.Top, Position = new(0, 14), Width = 340, Align = At.Middle };
    readonly Avatar m_ImgUserAvatar = new(size: 72) { Position = new(14, 14) };
    readonly Column facts = new(gap: 6) { Stretch = Stretch.Width };

    readonly Label txtPlayerID = new("", Theme.Note);
    readonly ListRow playerID;

    /// <summary>
    /// The ID row is put together here because it refers to txtPlayerID and CopyID, and a field
    /// initializer cannot use other members of the instance.
    /// </summary>
    public PopupUserInfo()
    {
        var copy = new Button("btnCopyID", Style.Blue, "Settings/copy") { Size = new(130, 64), Letters = Theme.Button.Sized(20), OnClick = CopyID };
        playerID = new(null, "Settings/player_id", height: 78) { Below = txtPlayerID, Right = copy };
    }

    public override void Show()
    {
        base.Show();
        // Without a record the window still opens, but its nodes keep what they held before.
        if (DBHelper.GetGameData() is not { data: { } player } record) return;
        // Has to come before the ID row is decided: that test compares the ID with the name label,
        // which would otherwise hold the name from the last opening.
        ShowName();
        m_ImgUserAvatar.Active = DBHelper.GetPlayer()?.avatar is { Length: > 0 };
        m_ImgUserAvatar.LoadAvatar(DBHelper.GetPlayer()?.avatar ?? "");
        txtPlayerID.Text = DBHelper.GetPlayer()?.game_id ?? "";
        playerID.Active = txtPlayerID.Text is not ("" or OfflineMgr.Guest) && txtPlayerID.Text != txtPlayerName.Text; // guests have no number yet
        hero.ShowOwnHero(player.current_hero_name_code);
        facts.Fill(Facts(record, player), static (Fact row, (string Name, string Value) fact) => row.Show(fact.Name, fact.Value));
    }

    protected override UiNode Build() => new PopupFrame("Settings/user_info")
    {
        Gap = 6,
        Content =
        [
            new Showcase { Stretch = Stretch.Width, Height = 244, Content = [hero, txtPlayerName, m_ImgUserAvatar, PopupChangeName.Pencil(ShowName)] },
            facts,
            playerID,
        ],
    };

    void ShowName() => txtPlayerName.Text = DBHelper.GetPlayer()?.username ?? "";

    void CopyID()
    {
        // Copies the label's text, thus exactly the ID on screen. The message appears only if Sdl
        // reports that the copy worked.
        if (Sdl.Copy(txtPlayerID.Text)) Toast.showToast("Settings/copied");
    }

    /// <summary>What the player has not seen yet is not mentioned.</summary>
    static IEnumerable<(string Name, string Value)> Facts(DBGameData record, DBUserProperty player)
    {
        // Four facts are given for every record: level, power, stage and heroes. The graveyard and
        // two dungeons can add up to three more.
        StoryModeChapterData place = player.current_story_mode_chapter;
        yield return ("Home/level", $"{record.level}");
        yield return ("Stats/Power", Readable.Short(GameDataManager.getInstance().m_HeroMainStat.CalcPower()));
        yield return ("Home/stage", GameUtils.GetStoryModeChapterName(place.world_id, place.level, place.chapter));
        // Unlocked heroes out of all in the list, so 3 of 12 reads 3/12.
        yield return ("Home/player_heroes", $"{DBHelper.GetListUnlockedHero().Count}/{DBHelper.GetListHero().Count}");
        if (player.graveyard_data is { } graveyard) yield return ("GameFeatures/Graveyard", $"{Text("floor")} {graveyard.level}");
        // The array fixes the order of the rows. The mode is both the key of the best level and
        // the end of the text key, so BossRaid reads GameFeatures/BossRaid; a mode without an
        // entry gets no row.
        foreach (GameMode dungeon in (GameMode[])[GameMode.BossRaid, GameMode.GoldRush])
            if (player.dungeon_best_level.TryGetValue(dungeon, out int best)) yield return ($"GameFeatures/{dungeon}", $"{Text("level")} {best}");

        static string Text(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.Home);
    }

    sealed class Fact : ListRow
    {
        readonly Label value = new("", Theme.RowTitle);

        public Fact() : base(null, "", height: 64) => Right = value;

        /// <summary>
        /// The name is a text key such as Home/level, while the text is already finished for
        /// display.
        /// </summary>
        public void Show(string name, string text) => (Title.Text, value.Text) = (name, text);
    }
}
