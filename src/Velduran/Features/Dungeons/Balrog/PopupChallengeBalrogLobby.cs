/*
 * Shows the heroes that will march and turns their number into a glove bonus. Show loads the
 * marching heroes once and uses that list for both the figures and the milestones, while the
 * scrolling list below gets the heroes that the player owns. The march button passes the stored
 * level to BalrogRun.Start and closes the popup if the run begins. The two nested items draw one
 * hero and one milestone.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Before the march: who comes along, and what their number adds to the gloves.</summary>
sealed class PopupChallengeBalrogLobby : SingletonPopup<PopupChallengeBalrogLobby>
{
    const float BarWidth = 486, MarkSize = 68;

    readonly Row backRow = new() { Anchor = At.Bottom, Position = new(0, -68) }, frontRow = new() { Anchor = At.Bottom, Position = new(0, -8) };
    readonly Label txtOwned = new("", Theme.Title.Sized(22)) { Position = new(18, 10) };
    readonly FillBar bonusFillbar = new(Style.Yellow) { Size = new(BarWidth, 26), Position = new(0, 22) };
    /// <summary>
    /// Half a mark wider than the bar, 486 + 34 = 520, because the last mark is centred on the
    /// bar's end and sticks out by half its width.
    /// </summary>
    readonly UiNode milestones = new() { Size = new(BarWidth + MarkSize / 2, 82), Margin = new(0, 6, 0, 0) };
    readonly Label txtGrade = new("", Theme.RowTitle.Sized(22)), txtGloveLevel = new("", Theme.RowTitle.Sized(22));
    readonly PanelListHero panelListHero = new() { Anchor = At.Top, Padding = new(0, 6) };
    /// <summary>
    /// Set by Show and read when the march button is pressed.
    /// </summary>
    int level;

    /// <summary>Has the drawings of lobby and wheel unpacked, so that none comes late.</summary>
    public static void Prepare()
    {
        // Called by the dungeon entry popup when it opens on this mode, one step before the lobby
        // itself can be seen.
        ArtStore.Shared.Prepare("wheel", "ranks", "monsters/balrog");
        foreach (HeroModel hero in ChallengeBalrogUtils.GetMarchingHeroes()) ArtStore.Shared.PrepareFigure(hero.m_NameCode);
    }

    public void Show(int dungeonLevel)
    {
        Show();
        level = dungeonLevel;
        List<HeroModel> heroes = ChallengeBalrogUtils.GetMarchingHeroes();
        ShowFigures(heroes);
        // The marching heroes count towards the milestones, not the longer list loaded below.
        UpdateBonus(heroes.Count);
        panelListHero.LoadAllHeroFromHeroModels(DBHelper.GetAllPlayersHeroModels());
    }

    protected override UiNode Build()
    {
        milestones.Add(bonusFillbar);
        return new PopupFrame("Balrog/lobby_title")
        {
            FrameHeight = 1200,
            Content =
            [
                new Showcase { Stretch = Stretch.Width, Height = 246, RaysAt = new(0.5f, 0.9f), RaysColor = Color.Orange, Content = [backRow, frontRow, txtOwned] },
                new Label("Balrog/lobby_desc", Theme.Note.Sized(20)),
                milestones,
                new Row(Theme.Gap) { Stretch = Stretch.Width, Height = 66, Content = [Plate(txtGrade), Plate(txtGloveLevel)] },
                new Scroll { Stretch = Stretch.Both, Content = [panelListHero] },
                new Button("btnMarch", Style.Orange, "Balrog/march") { Size = new(280, 88), Letters = Theme.Button.Sized(28), OnClick = () => OnClickEnter().Forget() },
            ],
        };
    }

    /// <summary>The leader stands in the middle of the front row, the others to both sides and behind.</summary>
    void ShowFigures(List<HeroModel> heroes)
    {
        const int InFront = 5;
        // Odd places in the list get a negative sort key and even ones keep theirs, so five heroes
        // with the keys 0, -1, 2, -3, 4 stand as 3, 1, 0, 2, 4. With two heroes the order is 1, 0.
        // The list must therefore come with the leader first.
        var front = heroes.Take(InFront).Index().OrderBy(static each => each.Index % 2 == 0 ? each.Index : -each.Index).Select(static each => each.Item);
        frontRow.Fill(front, static (ChallengeBalrogLobbyHeroItem figure, HeroModel hero) => figure.SetHero(hero));
        backRow.Fill(heroes.Skip(InFront), static (ChallengeBalrogLobbyHeroItem figure, HeroModel hero) => figure.SetHero(hero));
    }

    void UpdateBonus(int owned)
    {
        List<ChallengeBalrogBonusModel> all = ChallengeBalrogUtils.GetListBonusModel();
        milestones.Fill(all.Index(), (ChallengeBalrogLobbyBonusItem item, (int Index, ChallengeBalrogBonusModel Model) each) =>
        {
            item.Show(each.Model, isReached: owned >= each.Model.level_require);
            // Marks stand at equal steps whatever their requirements are, and half a mark is taken
            // off to centre them on the step. With three milestones the first starts at 162 - 34 =
            // 128 and the last at 486 - 34 = 452.
            item.Position = new(BarWidth * (each.Index + 1) / all.Count - MarkSize / 2, 0);
        });
        // Fills by milestones reached, not by heroes owned, so that the bar ends at the centre of
        // the last mark reached: two of three give 2/3, or 324 of 486. The cast keeps the division
        // from being cut to a whole number.
        bonusFillbar.Part = all.Count(milestone => owned >= milestone.level_require) / (float)all.Count;

        ChallengeBalrogBonusModel selected_bonus = ChallengeBalrogUtils.GetMilestone(owned);
        // The goal is the requirement of the last milestone in the list, so the list has to be in
        // rising order. Seven heroes with a last requirement of 12 read 7/12; with an empty list
        // the owned number fills both places.
        txtOwned.Text = $"{LanguageUtils.GetLocalizeShort("heroes", LanguageCategory.Common)} {owned}/{all.LastOrDefault()?.level_require ?? owned}";
        txtGrade.Text = $"{Text("grade_increase")}<color=#2f8a2c>{GameUtils.GetCharTextQuality(selected_bonus.bonus_grade)}</color>";
        txtGloveLevel.Text = $"{Text("glove_lv")} <color=#2f8a2c>+{selected_bonus.bonus_level}</color>";
    }

    async Task OnClickEnter()
    {
        // A run that does not start leaves the lobby open, with its level and figures as they
        // were.
        if (await BalrogRun.Start(level)) Hide();
    }

    static string Text(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.Balrog);

    static Panel Plate(Label text)
    {
        (text.Stretch, text.Align, text.Margin) = (Stretch.Both, At.Middle, new(14, 0, 14, 6));
        return new("ui/panel_row") { Stretch = Stretch.Both, Content = [text] };
    }

    sealed class ChallengeBalrogLobbyHeroItem : UiNode
    {
        readonly AnimHeroUI anim = new(pointsPerUnit: 70) { Stretch = Stretch.Both };

        public ChallengeBalrogLobbyHeroItem()
        {
            Size = new(96, 130);
            Compose(new Image("effects/glow") { Size = new(130, 44), Anchor = At.Bottom, Position = new(0, 10), Color = Theme.Gold }, anim);
        }

        public void SetHero(HeroModel hero) => anim.ShowOwnHero(hero.m_NameCode);
    }

    /// <summary>A milestone, with the number of heroes that it needs.</summary>
    sealed class ChallengeBalrogLobbyBonusItem : BaseSlotItem
    {
        readonly Image letter = new("ui/arrow_up") { Size = new(38, 28), Anchor = At.UpperRight, Position = new(10, -4) };

        public ChallengeBalrogLobbyBonusItem() : base(MarkSize) => Compose(letter);

        public void Show(ChallengeBalrogBonusModel model, bool isReached)
        {
            bool raisesGrade = model.bonus_type == ChallengeBalrogBonusModel.IncreaseGrade;
            // Grade milestones take the colour of the grade that they give; other types get 0 and,
            // below, the arrow in place of a grade letter.
            Show("wheel/glove", raisesGrade ? model.bonus_grade : 0);
            Tag($"{model.level_require}");
            letter.Show(raisesGrade ? ChallengeBalrogGloveStatus.LetterOf((ItemRarity)model.bonus_grade) : "ui/arrow_up");
            Color = isReached ? Color.White : Theme.Locked;
            // Set here and not in the constructor, because the text key depends on the model's
            // bonus_type.
            OnClick = () => PopupTooltip.ShowInfo($"Balrog/bonus_{model.bonus_type}", this);
        }
    }
}
