using Velduran.Engine;

namespace Velduran;

/// <summary>What the next level of the hero brings and costs. At the highest level of its rank, the promotion takes its place.</summary>
sealed class HeroLevelRow : Panel
{
    readonly Label title = new("", Theme.RowTitle), gains = new("", Theme.Gain) { Lines = 2 };
    readonly Button button = new("btnLevelUp", Style.Orange) { Size = new(284, 94), Letters = Theme.Button.Sized(27) };
    readonly IconText price = new("icons/currency/hero_material", "", Theme.Amount.Sized(20), iconSize: 28);
    HeroModel hero = new();
    bool isPromotion;

    public HeroLevelRow() : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 126);
        button.Add(price);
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
        if (isPromotion) ShowPromotion(OfflineLogic.CheckEvolveStatus(hero));
        else ShowLevel(status);
    }

    void ShowLevel(HeroLevelUpStatus status)
    {
        int held = Player?.hero_material ?? 0, needed = HeroUtils.CountMaterialForLevel(status);
        (title.Text, gains.Text) = ("Loadout/next_level", HeroUtils.DescribeNextLevel(hero));
        (button.Text, price.Icon, price.Text) = ("Loadout/level_up", "icons/currency/hero_material", $"{held}/{needed}");
        (button.Style, button.Active) = (Style.Orange, true);
        ShowWhether(held >= needed);
    }

    void ShowPromotion(HeroEvolveStatus status)
    {
        bool isLast = status.need_evolve_material == 0;
        (title.Text, gains.Text) = (isLast ? "Loadout/highest_level" : "Loadout/promotion", $"{LanguageUtils.GetLocalizeShort("level", LanguageCategory.Common)} {DBHelper.GetHeroMaxLevel(hero)}");
        (button.Text, price.Icon, price.Text) = ("Loadout/promote", "icons/currency/hero_upgrade", $"{Player?.hero_upgrade ?? 0}/{status.need_evolve_material}");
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

    void TellWhereToGet() => HeroUtils.ShowWhereToGet(isPromotion);
}
