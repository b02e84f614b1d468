namespace Velduran;

// The choices that the player is owed come one at a time, whenever the battle runs.
sealed partial class PerkRun
{
    const int InstantPerksOfRaid = 3;
    const float BannerSeconds = 2;

    /// <summary>Not on the way into a room, nor while its boss falls.</summary>
    bool mayChoose;

    /// <summary>A choice may stay on the screen after its perk was gained.</summary>
    bool isChoosing;

    bool IsNothingOwed => run.m_PopupPerkOrder.Count == 0 && !run.isLevelingUp && !isChoosing && !game.IS_SHOWING_POPUP_PERK;

    protected override void EveryFrame()
    {
        if (mayChoose && game.IS_ON_GAME && !isChoosing && Clock.Scale > 0 && run.m_PopupPerkOrder.TryDequeue(out PopupPerkType choice)) Offer(choice);
    }

    void OweFirstChoices()
    {
        if (UpgradeUtils.HasStartPerk()) run.m_PopupPerkOrder.Enqueue(PopupPerkType.PerkStart);
        if (run.m_GameMode == GameMode.BossRaid) run.m_InstantPerkTimes = InstantPerksOfRaid;
        for (int i = 0; i < run.m_InstantPerkTimes; i++) run.m_PopupPerkOrder.Enqueue(PopupPerkType.PerkInstant);
    }

    void OnLevelUp(int level)
    {
        run.DoLevelUp();
        run.m_PopupPerkOrder.Enqueue(PopupPerkType.PerkLevelUp);
    }

    /// <summary>Saved with what it shows, before that is seen: who is interrupted now is asked the same again.</summary>
    void Offer(PopupPerkType choice)
    {
        if (choice == PopupPerkType.PerkChest && GameDataManager.GetPerkForLuckyWheel().Count == 0) choice = PopupPerkType.PerkGoldChest;
        (run.OpenChoice, isChoosing) = (choice, true);
        if (Show(choice, onHide: () => OnChoiceClosed(choice))) Save();
        else OnChoiceClosed(choice);
    }

    /// <summary>False when there is nothing to show.</summary>
    bool Show(PopupPerkType choice, Action onHide) => choice switch
    {
        PopupPerkType.PerkStart => PopupPerkStart.getInstance().Show(onHide),
        PopupPerkType.PerkLevelUp => PopupPerkLevelUp.getInstance().Show(onHide),
        PopupPerkType.PerkInstant => PopupPerkInstant.getInstance().Show(onHide),
        PopupPerkType.PerkChest => PopupLuckyWheel.getInstance().Show(GameDataManager.GetPerkForLuckyWheel(), onHide),
        PopupPerkType.PerkGoldChest => PopupLuckyWheel.getInstance().Show(GameDataManager.GetPerkForLuckyWheelGold(), onHide),
        PopupPerkType.Merchant => DBHelper.GetDBRoom(run.m_CurWorld, run.m_CurRound - 1) is { } room && PopupBlackMarket.getInstance().Show(MerchantManager.MerchantBehind(room), onHide),
        PopupPerkType.AdBoost => OfferBoost(onHide),
        _ => false,
    };

    /// <summary>One is enough for a run.</summary>
    bool OfferBoost(Action onHide)
    {
        if (run is not { m_AdBoost: null, m_OfferedBoost: { } boost }) return false;
        PopupAdBoost.getInstance().Show(run.m_CurWorld, boost, onHide);
        return true;
    }

    /// <summary>Whoever waits behind a room is owed to the player like any other choice, so that an interruption loses none.</summary>
    void OweVisits(DBRoom room)
    {
        if (MerchantManager.CanShowMerchant(room).IsThere) run.m_PopupPerkOrder.Enqueue(PopupPerkType.Merchant);
        if (run.m_AdBoost != null || (run.m_OfferedBoost = AdBoostManager.CanShowAdBoost(room)) == null) return;
        run.m_PopupPerkOrder.Enqueue(PopupPerkType.AdBoost);
    }

    /// <summary>From a card, the wheel or the merchant.</summary>
    void OnPerkGained(PerkModel perk)
    {
        if (Room == null) return;
        SettleChoice(goesOn: run is { isMerchant: true, m_MerchantWares.Count: > 0 });
        UIApplyPerkInGame.getInstance().Show(perk, BannerSeconds);
    }

    void OnChoiceClosed(PopupPerkType choice)
    {
        isChoosing = false;
        if (run.OpenChoice != PopupPerkType.None) SettleChoice();
        if (choice == PopupPerkType.PerkLevelUp) run.CheckLevelUp();
    }

    /// <summary>The gain and the end of its choice are saved in one piece.</summary>
    /// <param name="goesOn">There is more to be had.</param>
    void SettleChoice(bool goesOn = false)
    {
        if (run.isPerkInstant) run.m_InstantPerkTimes--;
        if (!goesOn) run.EndChoice();
        Save();
    }
}
