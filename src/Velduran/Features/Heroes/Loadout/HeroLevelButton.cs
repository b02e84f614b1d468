using System.Diagnostics.CodeAnalysis;
using Velduran.Engine;

namespace Velduran;

/// <summary>Spends sparks on a hero: one at a tap, more and more while it is held.</summary>
sealed class HeroLevelButton : HoldUpgradeButton
{
    readonly Action risen;
    readonly IconText material = new("icons/currency/hero_material", "", Theme.Amount.Sized(18), iconSize: 26);
    HeroModel hero = new();

    /// <param name="risen">The hero has reached another level.</param>
    /// <param name="leave">The player goes to where sparks are found.</param>
    [SetsRequiredMembers]
    public HeroLevelButton(string name, Action risen, Action? leave = null) : base(name, Style.Orange, "")
    {
        this.risen = risen;
        (Text, OnHoldClicked, OnClick) = ("Loadout/level_up", LevelUp, () => LevelUp(1));
        CostsNothing = true; // sparks serve nothing else
        OnRefused = () => HeroUtils.ShowWhereToGet(forPromotion: false, leave);
        Add(material);
    }

    /// <summary>Where the player reads how many sparks there are.</summary>
    public UiNode MaterialCounter => material;

    /// <summary>At the highest level of the rank a promotion takes its place.</summary>
    public void Show(HeroModel model)
    {
        hero = model;
        HeroLevelUpStatus status = OfflineLogic.CheckLevelUpStatus(hero);
        Active = status.hero_status == HeroStatus.LevelUp;
        IsOff = !status.can_upgrade;
        this.ShowNotice(status.can_upgrade);
        material.Text = $"{Readable.Number(Material)}/1";
    }

    static int Material => DBHelper.GetGameData()?.data?.hero_material ?? 0;

    /// <summary>So much, or what is left or still of use; answers how much was spent.</summary>
    int LevelUp(int count)
    {
        int level = hero.m_Level;
        count = Math.Min(count, Math.Min(Material, HeroUtils.CountMaterialToTop(hero)));
        if (!HeroUtils.LevelUp(hero, count))
        {
            Toast.showToast($"ErrorCode/{ErrorCode.HERO_LEVEL_UP_NOT_ENOUGH_MATERIAL}", 1);
            return 0;
        }
        if (hero.m_Level > level) risen();
        return count;
    }
}
