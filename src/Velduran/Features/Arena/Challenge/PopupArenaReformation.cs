/*
 * Edits the team as an array with one entry per place, null where it is free, and shows it twice:
 * as cards in two rows and as marks on the grid of unlocked heroes. Show loads team and roster; a
 * tap on either kind of card runs OnClickHero, which changes one slot and has UpdateUI redraw
 * both. OnClickSaveFormation stores the array, then tells the callback given to Show and the list
 * of opponents, if that popup exists.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Who stands where in the arena. A tap puts a hero into the first free place or takes it out; nothing counts until it is saved.</summary>
sealed class PopupArenaReformation : SingletonPopup<PopupArenaReformation>
{
    /// <summary>
    /// Slots below InRow are the front row and the rest the back row; the review page divides its
    /// figures in halves the same way.
    /// </summary>
    const int InRow = DBHelper.ArenaTeamSize / 2;

    readonly ArenaReformationHeroItem[] m_ListEquippedHero = [.. Enumerable.Range(0, DBHelper.ArenaTeamSize).Select(static slot => new ArenaReformationHeroItem { Name = $"slot{slot}" })];
    readonly Grid m_PlayerHeroHolder = new(columns: 4, gapX: 4, gapY: 8) { Margin = new(0, 10, 0, 8), Anchor = At.Top };
    readonly IconText txt_Power = new(ArenaIcons.Power, "", Theme.RowTitle.Sized(24), iconSize: 34) { Anchor = At.Right };
    /// <summary>
    /// The index is the place, so heroes must not be moved up to close a gap: a null between two of
    /// them is part of the formation.
    /// </summary>
    HeroModel?[] team = [];
    List<HeroModel> roster = [];
    /// <summary>
    /// Null when the caller needs no word of the save, as when the list of opponents opens this
    /// popup.
    /// </summary>
    Action<IReadOnlyList<HeroModel?>>? onSaveListHeroModel;

    public void Show(Action<IReadOnlyList<HeroModel?>>? onSave)
    {
        Show();
        (onSaveListHeroModel, team) = (onSave, ArenaUtils.GetTeam());
        // Locked heroes are left out here, which is what keeps them from being put into the team
        // by a tap.
        roster = DBHelper.GetAllPlayersHeroModels().FindAll(static hero => hero.m_IsUnlock);
        txt_Power.Text = Readable.Short(ArenaUtils.Power);
        UpdateUI();
    }

    protected override UiNode Build() => new PopupFrame("Arena/formation")
    {
        Content =
        [
            new Showcase
            {
                Stretch = Stretch.Width, Height = 366, Align = At.Middle, RaysColor = Theme.SkyBlue,
                Content = [new Column(gap: 8) { NewRow("Arena/front_row", "icons/stats/HP", m_ListEquippedHero[..InRow]), NewRow("Arena/back_row", "icons/stats/DoubleShotChance", m_ListEquippedHero[InRow..]) }],
            },
            new UiNode { Stretch = Stretch.Width, Height = 40, Padding = new(8, 0), Content = [new Label("Arena/your_heroes", Theme.RowTitle) { Anchor = At.Left }, txt_Power] },
            new Scroll { Stretch = Stretch.Both, Margin = new(-12, 0), Content = [m_PlayerHeroHolder] },
            new Button("btnSave", Style.Green, "Arena/save") { Size = new(280, 80), OnClick = OnClickSaveFormation },
        ],
    };

    static Row NewRow(string name, string icon, ArenaReformationHeroItem[] places) => new(gap: 6)
    {
        Content = [new Column(gap: 4) { Width = 100, Content = [new Image(icon) { Size = new(48) }, new Label(name, Theme.Warm.Sized(20))] }, .. places],
    };

    /// <summary>
    /// Compared by name code, so a hero is found even if roster and team hold different objects for
    /// it. Gives -1 when it is not placed.
    /// </summary>
    int SlotOf(HeroModel hero) => Array.FindIndex(team, placed => placed?.m_NameCode == hero.m_NameCode);

    void UpdateUI()
    {
        // Zip pairs card and hero by slot and stops at the shorter side, so the team needs
        // ArenaTeamSize entries for each card to be redrawn.
        foreach ((ArenaReformationHeroItem card, HeroModel? hero) in m_ListEquippedHero.Zip(team)) card.ShowHero(hero, isPlaced: true, OnClickHero);
        m_PlayerHeroHolder.Fill(roster, (ArenaReformationHeroItem card, HeroModel hero) =>
        {
            card.Name = "roster" + hero.m_NameCode;
            card.ShowHero(hero, isPlaced: SlotOf(hero) >= 0, OnClickHero);
            card.ShowEquipped(SlotOf(hero) >= 0);
        });
    }

    void OnClickHero(HeroModel hero)
    {
        // With the team [A, null, B], a tap on B finds slot 2 and will clear it, while a tap on C
        // finds no slot and takes the first free one, 1. Below zero means that the hero is not
        // placed and no place is free.
        int taken = SlotOf(hero), slot = taken >= 0 ? taken : Array.IndexOf(team, null);
        if (slot < 0)
        {
            Toast.showToast("Arena/team_full");
            return;
        }
        team[slot] = taken >= 0 ? null : hero;
        UpdateUI();
        m_ListEquippedHero[slot].Swell(1.12f);
        if (taken < 0) SoundConfig.getInstance().PlaySoundEquip();
    }

    void OnClickSaveFormation()
    {
        // A refused save leaves the popup open and tells nobody, so the player can go on from the
        // same team.
        if (!OfflineLogic.SaveArenaFormation(team))
        {
            Toast.showToast("Arena/empty_team");
            return;
        }
        onSaveListHeroModel?.Invoke(team);
        // The banner fetches the team again through ArenaUtils.GetTeam, so this must follow the
        // save. Existing avoids creating that popup just to refresh it.
        PopupArenaSelectOpponent.Existing?.LoadReformationHero();
        Hide();
    }

    /// <summary>A hero's card, with a minus while it stands in the team; or the empty frame of a free place.</summary>
    sealed class ArenaReformationHeroItem : UiNode
    {
        readonly ItemHero m_ItemHero = new() { hideNoti = true };
        readonly HeroFrame empty = new(width: 127) { Alpha = 0.35f, IsTouchable = false };
        readonly Panel iconMinus = new("ui/btn_red")
        {
            Size = new(44), Scale = new(0.8f), Anchor = At.UpperRight, Position = new(4, 2), Blocks = false,
            Content = [new Image("ui/minus") { Width = 24, Anchor = At.Middle, Position = new Vector2(0, -2) }],
        };

        public ArenaReformationHeroItem() => Compose(empty, m_ItemHero, iconMinus);

        /// <summary>
        /// With a null hero just the empty frame is left, and it takes no touch. The minus needs
        /// both a hero and isPlaced, so a roster card shows it only while its hero stands in the
        /// team.
        /// </summary>
        public void ShowHero(HeroModel? hero, bool isPlaced, Action<HeroModel> onClickItem)
        {
            (empty.Active, m_ItemHero.Active, iconMinus.Active) = (hero == null, hero != null, hero != null && isPlaced);
            m_ItemHero.m_OnClickHeroAva = onClickItem;
            if (hero != null) m_ItemHero.SetHeroData(hero);
        }

        public void ShowEquipped(bool isEquipped) => m_ItemHero.SetEquipped(isEquipped);
    }
}
