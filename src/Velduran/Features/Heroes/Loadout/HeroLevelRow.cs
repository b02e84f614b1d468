using Velduran.Engine;

namespace Velduran;

/// <summary>What the next level of the hero brings and costs. At the highest level of its rank, the promotion takes its place.</summary>
sealed class HeroLevelRow : Panel
{
    readonly Label title = new("", Theme.RowTitle), gains = new("", Theme.Gain) { Lines = 2 };
    readonly Button button = new("btnLevelUp", Style.Orange) { Size = new(284, 94), Letters = Theme.Button.Sized(27) };
    readonly IconText price = new("icons/currency/hero_material", "", Theme.Amount.Sized(20), iconSize: 28);
    readonly PromotionPrice promotion = new();
    HeroModel hero = new();
    bool isPromotion;

    public HeroLevelRow() : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 126);
        button.Add(price);
        button.Add(promotion);
        (button.OnClick, button.OnRefused) = (Click, TellWhereToGet);
        Compose(new Row(gap: 12)
        {
            Stretch = Stretch.Both, Padding = new(24, 6, 16, 16),
            Content = [new Column(gap: 4) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [title, gains] }, button],
        });
    }

    /// <summary>The hero has just risen.</summary>
    public required Action OnRisen { get; init; }

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <param name="model">One of the player's heroes, with its stats.</param>
    public void Show(HeroModel model)
    {
        hero = model;
        HeroLevelUpStatus status = OfflineLogic.CheckLevelUpStatus(hero);
        isPromotion = status.hero_status == HeroStatus.Promotion;
        (price.Active, promotion.Active) = (!isPromotion, isPromotion);
        if (isPromotion) ShowPromotion(OfflineLogic.CheckEvolveStatus(hero));
        else ShowLevel(status);
    }

    /// <summary>The battle goes on earning the gold of a promotion.</summary>
    protected override void Created() => IngameNotificationCenter.AddObserver(GameEvent.EVENT_UI_HEADER_UPDATE, _ =>
    {
        if (IsAwake && isPromotion) Show(hero);
    });

    void ShowLevel(HeroLevelUpStatus status)
    {
        int held = Player?.hero_material ?? 0, needed = HeroUtils.CountMaterialForLevel(status);
        (title.Text, gains.Text) = ("Loadout/next_level", HeroUtils.DescribeNextLevel(hero));
        (button.Text, price.Text) = ("Loadout/level_up", $"{Readable.Number(held)}/{Readable.Number(needed)}");
        (button.Style, button.Active) = (Style.Orange, true);
        ShowWhether(held >= needed);
    }

    void ShowPromotion(HeroEvolveStatus status)
    {
        bool isLast = status.need_evolve_material == 0;
        int topLevel = DBHelper.GetHeroMaxLevel(isLast ? hero : new() { m_Promotion = hero.m_Promotion + 1 });
        title.Text = isLast ? "Loadout/highest_level" : "Loadout/promotion";
        gains.Text = $"{LanguageUtils.GetLocalizeShort("level", LanguageCategory.Common)} {topLevel}";
        button.Text = "Loadout/promote";
        promotion.Show(status);
        (button.Style, button.Active) = (Style.Purple, !isLast);
        ShowWhether(status.can_evolve);
    }

    void ShowWhether(bool canRise)
    {
        button.IsOff = !canRise;
        button.ShowNotice(canRise);
    }

    void Click()
    {
        bool isDone = isPromotion ? HeroUtils.Evolve(hero) : HeroUtils.LevelUp(hero, HeroUtils.CountMaterialForLevel(OfflineLogic.CheckLevelUpStatus(hero)));
        if (isDone) OnRisen();
    }

    void TellWhereToGet()
    {
        if (isPromotion) Click();
        else HeroUtils.ShowWhereToGet(forPromotion: false);
    }
}
