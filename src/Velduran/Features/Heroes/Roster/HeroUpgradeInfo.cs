/*
 * Fills the level tab and handles its two buttons, one for training an unlocked hero and one for
 * unlocking with shards. LoadData switches between the two sets of controls and draws bonuses and
 * progress from the status that OfflineLogic gives. A tap asks for that status again, then trains,
 * unlocks or says what is missing. After training, the hero and the power are compared with a
 * snapshot from before to choose the celebration.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The levels of a hero. For one who is not the player's yet, the shards take the place of experience.</summary>
sealed class HeroUpgradeInfo : HeroGrowthTab
{
    readonly HeroElement imgElement = new();
    readonly HeroShard iconShard = new() { IsTouchable = false };
    readonly FillBar fillBar = new(Style.Blue) { Stretch = Stretch.Width, Height = 38, Letters = Theme.Amount.Sized(20) };
    readonly Button btnUpgrade, btnUnlock;

    public HeroUpgradeInfo()
    {
        foreach (UiNode part in (UiNode[])[imgElement, iconShard, fillBar]) NextStep.Add(part);
        btnUpgrade = AddButton("btnUpgrade", Style.Orange, "Loadout/level_up", ClickLevelUp);
        btnUnlock = AddButton("btnUnlock", Style.Green, "Loadout/unlock", ClickUnlock);
    }

    static int Material => DBHelper.GetGameData()?.data?.hero_material ?? 0;

    static double Power => GameDataManager.getInstance().m_HeroMainStat.current_power;

    public void LoadData(HeroModel hero)
    {
        _heroModel = hero;
        // A bonus counts as reached only for an unlocked hero, at its level or above: level 10
        // reaches a bonus of 10.
        Bonuses.Fill(hero.m_Data!.level_stat_bonus, (HeroUnlockLevelBonus row, HeroLevelBonusStat bonus) => row.UpdateUI(bonus, hero.m_IsUnlock && hero.m_Level >= bonus.level));

        HeroLevelUpStatus status = OfflineLogic.CheckLevelUpStatus(hero);
        imgElement.Active = btnUpgrade.Active = hero.m_IsUnlock;
        iconShard.Active = btnUnlock.Active = !hero.m_IsUnlock;
        imgElement.Show("icons/currency/hero_material", Material);
        iconShard.SetHero(hero.m_NameCode, status.current_shard, hideCount: true);
        // The same bar serves both cases: experience toward the next level, or shards toward the
        // unlock.
        if (hero.m_IsUnlock) fillBar.ShowShards(status.current_exp, status.require_exp);
        else fillBar.ShowShards(status.current_shard, status.shard_require);
        btnUpgrade.IsOff = btnUnlock.IsOff = !status.can_upgrade;
        (hero.m_IsUnlock ? btnUpgrade : btnUnlock).ShowNotice(status.can_upgrade);
    }

    /// <summary>The material for one level, or what is left of it.</summary>
    void ClickLevelUp()
    {
        // Read anew, because the material may have changed since LoadData.
        HeroLevelUpStatus status = OfflineLogic.CheckLevelUpStatus(_heroModel);
        // Never spends more than there is: with 30 in stock and 50 needed, 30 go in and the level
        // may stay the same.
        if (status.can_upgrade) Train(Math.Min(Material, HeroUtils.CountMaterialForLevel(status)));
        else if (status.hero_status == HeroStatus.LevelUp) HeroUtils.ShowWhereToGet(forPromotion: false, MakeWay);
        else Toast.showToast(HeroEvolveInfo.IsAtTheTop(_heroModel) ? "Loadout/is_top" : "Hero/needs_promotion");
    }

    /// <summary>
    /// Hero and power are noted before LevelUp changes them, since the result popup and the gain
    /// need the old values.
    /// </summary>
    void Train(int material)
    {
        (HeroModel before, double powerBefore) = (HeroUtils.AsInBattle(_heroModel), Power);
        if (!HeroUtils.LevelUp(_heroModel, material)) return;
        SoundConfig.getInstance().PlaySoundUpgradeEquipment();
        // Fetched by its id after the change, and passed through AsInBattle like the first, so the
        // two compare alike.
        HeroModel after = HeroUtils.AsInBattle(DBHelper.GetHeroFromPlayerHeroId(before.m_PlayerHeroUId)!);
        // A gain in experience alone gets only a small swell of the bar.
        if (after.m_Level > before.m_Level) Celebrate(after, before, Power - powerBefore).Forget();
        else fillBar.Swell(1.08f);
    }

    static async Task Celebrate(HeroModel after, HeroModel before, double powerGained)
    {
        await PopupUpgradeHeroResult.getInstance().Show(after, before);
        // Counts bonuses passed in this step: from level 9 to 10, one at 10 counts and one at 9
        // does not.
        bool opensBonus = after.m_Data!.level_stat_bonus.Exists(bonus => bonus.level > before.m_Level && bonus.level <= after.m_Level);
        PopupPowerUp.getInstance().Show(Power, powerGained, showLogoAnim: opensBonus);
    }

    void ClickUnlock()
    {
        // When shards are short, the popup is given the difference: 20 of 50 leaves 30.
        HeroLevelUpStatus status = OfflineLogic.CheckLevelUpStatus(_heroModel);
        if (status.can_upgrade) HeroUtils.Unlock(_heroModel);
        else PopupNotEnoughResource.getInstance().ShowShards(status.shard_require - status.current_shard, _heroModel, MakeWay);
    }
}
