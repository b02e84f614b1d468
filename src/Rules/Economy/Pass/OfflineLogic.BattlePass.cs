namespace Velduran;

/// <summary>What the battle pass pays, and what buying it brings. A screen may be seconds behind midnight, so each rule looks first.</summary>
static partial class OfflineLogic
{
    const string BattlePass = "battle_pass", NormalPack = "BattlePassNormalPack", PlusPack = "BattlePassPlusPack";

    public static ClaimBPTaskResponse ClaimBPTask(DBBattlePassTask task)
    {
        BattlePassUtils.CheckSeason();
        if (!BattlePassUtils.CanClaimQuest(task)) return Refuse<ClaimBPTaskResponse>();
        BattlePassUtils.SetClaimQuest(task);
        QZGameLog.LogClaimBPTask(task.action);
        return Pay<ClaimBPTaskResponse>(ItemRewardDataConfig.ConvertListRewardConfigToOfferData(task.rewards), BattlePass);
    }

    public static BaseRewardResponse ClaimBPReward(DBBattlePassReward reward, BPRewardType type)
    {
        BattlePassUtils.CheckSeason();
        if (!BattlePassUtils.CanClaim(reward, type)) return Refuse<BaseRewardResponse>();
        BattlePassUtils.SetClaimReward(reward, type);
        QZGameLog.LogEvent(QZGameLogCode.battle_pass_claim, [.. BattlePassUtils.Describe(reward.rewardId), ("claim_type", type.ToString())]);
        QZGameLog.LogClaimBPReward(reward);
        return Pay(BattlePassUtils.BoxOf(reward, type), BattlePass);
    }

    /// <summary>As many as are left above the player's.</summary>
    public static int LevelsOfPass(BPPurchaseType type) =>
        Math.Min(type == BPPurchaseType.Plus ? 20 : 10, Math.Max(0, BattlePassUtils.GetBPMaxLevel() - BattlePassUtils.GetCurrentBPLevel()));

    public static DBShopItem? PackOfPass(BPPurchaseType type) =>
        type == BPPurchaseType.Plus ? DBHelper.GetBattlePassPlusOffer() : DBHelper.GetBattlePassNormalOffer();

    /// <summary>The plus pass holds the normal one, too. None without its pack.</summary>
    public static OfferData? WaresOfPass(BPPurchaseType type)
    {
        OfferData? wares = PackOfPass(type) is { box: not "" } pack ? GachaManager.OpenGachaBox(pack.box) : null;
        if (type == BPPurchaseType.Plus) wares?.AddOffer(WaresOfPass(BPPurchaseType.Normal));
        return wares;
    }

    /// <summary>Without its pack, or a season that it would lift, the payment stays open.</summary>
    public static BaseRewardResponse PurchaseBPPremium(BPPurchaseType type, PurchaseItemData purchase)
    {
        OfferData? wares = BattlePassUtils.Running != null ? WaresOfPass(type) : null;
        // An open payment goes by its pack: that tells later which pass was meant.
        string item_code = wares != null ? purchase.iap_id : type == BPPurchaseType.Plus ? PlusPack : NormalPack;
        return Deliver(purchase, item_code, BattlePass, (float)purchase.price, () => wares == null ? Refuse<BaseRewardResponse>() : GrantPass(type, wares));
    }

    /// <summary>The way to the next level, for rubies. A price that was worked out for a shorter way is refused.</summary>
    public static BaseRewardResponse ByPassBP(int index, int tokenNext, int price)
    {
        BattlePassUtils.CheckSeason();
        int missing = tokenNext - Player.bp_token;
        if (missing <= 0 || price < BattlePassUtils.GetSkipPrice(tokenNext)) return Refuse<BaseRewardResponse>();
        if (RefuseWithoutRuby<BaseRewardResponse>(price, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;

        Dictionary<string, string> details = new() { ["bp_index"] = index.ToString(), ["price"] = price.ToString() };
        DBHelper.IncreaseBPToken(Record, missing, "bp_pass", details);
        if (Player.bp_token < tokenNext) return Refuse<BaseRewardResponse>(); // no season runs
        DBHelper.DecreaseRuby(Record, price, "bp_pass", details);
        QZGameLog.LogByPassBP(index, price, tokenNext);
        Keep();
        return new() { success = 1, data = new() { bp_token = missing } };
    }

    /// <summary>Both passes skip some levels and keep the progress within the level.</summary>
    static BaseRewardResponse GrantPass(BPPurchaseType type, OfferData wares)
    {
        BattlePassUtils.CheckSeason();
        Player.bp_purchase = true;
        DBHelper.IncreaseBPToken(Record, BattlePassUtils.GetTokensOfNextLevels(LevelsOfPass(type)), $"battle_pass_{type.ToString().ToLowerInvariant()}_level_up");
        return Pay(wares, BattlePass);
    }
}
