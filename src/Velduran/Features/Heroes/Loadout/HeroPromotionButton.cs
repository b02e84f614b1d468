using Velduran.Engine;

namespace Velduran;

/// <summary>Promotes a hero at the highest level of its rank, and says what that costs.</summary>
sealed class HeroPromotionButton : Button
{
    readonly PromotionPrice price = new();
    HeroModel hero = new();

    /// <param name="risen">The hero has been promoted.</param>
    /// <param name="leave">The player goes to where crests are found.</param>
    public HeroPromotionButton(string name, Action risen, Action? leave = null) : base(name, Style.Purple, "Loadout/promote")
    {
        OnClick = OnRefused = () =>
        {
            if (HeroUtils.Evolve(hero, leave)) risen();
        };
        Add(price);
    }

    public void Show(HeroModel model)
    {
        hero = model;
        HeroEvolveStatus status = OfflineLogic.CheckEvolveStatus(hero);
        Active = status.need_evolve_material > 0 && OfflineLogic.CheckLevelUpStatus(hero).hero_status == HeroStatus.Promotion;
        IsOff = !status.can_evolve;
        this.ShowNotice(status.can_evolve);
        price.Show(status);
    }

    /// <summary>The battle goes on earning the gold of a promotion.</summary>
    protected override void Created() => IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UI_HEADER_UPDATE, () =>
    {
        if (IsAwake) Show(hero);
    });
}
