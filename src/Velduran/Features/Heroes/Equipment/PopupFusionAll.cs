using Velduran.Engine;

namespace Velduran;

/// <summary>Many items go under the hammer at once; what came of them is then shown like any reward.</summary>
sealed class PopupFusionAll() : SingletonPopup<PopupFusionAll>(PopupOrder.Noti)
{
    /// <summary>As many as the arch over the anvil holds.</summary>
    const int MostShown = 6;

    const float FlashSeconds = 0.35f;

    readonly Forge forge = new();

    public void Show(BaseRewardData result)
    {
        Show();
        List<EquipmentModel> made = [.. result.equipments.Select(DBHelper.GetPlayerEquipmentFromDB).OfType<EquipmentModel>()];
        List<EquipmentModel> usedUp = [.. Enumerable.Repeat(made.Select(BeforeFusion), EquipmentUtils.ItemsToFuse).SelectMany(static round => round).Take(MostShown)];
        forge.Play(usedUp, made.Max(static item => item.m_Rarity), () => Reveal(result).Forget());
    }

    protected override UiNode Build() =>
        new Backdrop(Theme.Night, Theme.Night, rays: 1300, glow: (2000, Theme.Dusk), focus: new(320, 620)) { OnClick = forge.Hurry, Content = [forge] };

    static EquipmentModel BeforeFusion(EquipmentModel made)
    {
        EquipmentModel before = made.Clone();
        before.m_Rarity--;
        return before;
    }

    async Task Reveal(BaseRewardData result)
    {
        await CallFuncDelay.RealSeconds(FlashSeconds);
        Hide();
        await RewardShower.ShowReward(result);
    }
}
