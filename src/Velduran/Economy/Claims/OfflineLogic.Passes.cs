namespace Velduran;

/// <summary>The battle pass and the growth fund: what they pay, and what buying them brings.</summary>
static partial class OfflineLogic
{
    const int LevelsOfNormalPass = 10, LevelsOfPlusPass = 20;
    const string BattlePass = "battle_pass", NormalPack = "BattlePassNormalPack", PlusPack = "BattlePassPlusPack";

    public static ClaimBPTaskResponse ClaimBPTask(DBBattlePassTask task)
    {
        if (BattlePassUtils.StateOf(task) is not { IsClaimed: 0 }) return Refuse<ClaimBPTaskResponse>();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(task.rewards);
        BattlePassUtils.SetClaimQuest(task);
        return Pay<ClaimBPTaskResponse>(offer, BattlePass);
    }

    public static BaseRewardResponse ClaimBPReward(DBBattlePassReward reward, BPRewardType type)
    {
        if (BattlePassUtils.IsClaimReward(reward, type)) return Refuse<BaseRewardResponse>();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(type == BPRewardType.Premium ? reward.box_bp : reward.box_normal);
        BattlePassUtils.SetClaimReward(reward, type);
        return Pay(offer, BattlePass);
    }

    /// <summary>The plus pass holds the normal one, too. Without its pack the payment stays open.</summary>
    public static BaseRewardResponse PurchaseBPPremium(BPPurchaseType type, PurchaseItemData purchase)
    {
        string pack = type == BPPurchaseType.Plus ? PlusPack : NormalPack;
        OfferData? offer = OpenPack(pack);
        if (type == BPPurchaseType.Plus) offer?.AddOffer(OpenPack(NormalPack));
        // An open payment goes by its pack: that tells later which pass was meant.
        return Deliver(purchase, offer == null ? pack : purchase.iap_id, BattlePass, (float)purchase.price,
            () => offer == null ? Refuse<BaseRewardResponse>() : GrantPass(type, offer));

        static OfferData? OpenPack(string shopItem) =>
            DBHelper.GetShopItemByNameCode(shopItem) is { box: not "" } pack ? GachaManager.OpenGachaBox(pack.box) : null;
    }

    /// <summary>Both passes skip some levels and keep the progress within the level.</summary>
    static BaseRewardResponse GrantPass(BPPurchaseType type, OfferData offer)
    {
        Player.bp_purchase = true;
        int levels = type == BPPurchaseType.Plus ? LevelsOfPlusPass : LevelsOfNormalPass;
        DBHelper.IncreaseBPToken(Record, BattlePassUtils.GetTokensOfNextLevels(levels), $"battle_pass_{type.ToString().ToLowerInvariant()}_level_up");
        return Pay(offer, BattlePass);
    }

    /// <summary>The way to the next level, for rubies.</summary>
    public static BaseRewardResponse ByPassBP(int index, int tokenNext, int price)
    {
        int before = Player.bp_token;
        if (tokenNext <= before) return Refuse<BaseRewardResponse>();
        if (RefuseWithoutRuby<BaseRewardResponse>(price, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;

        Dictionary<string, string> details = new() { ["bp_index"] = index.ToString(), ["price"] = price.ToString() };
        DBHelper.IncreaseBPToken(Record, tokenNext - before, "bp_pass", details);
        if (Player.bp_token == before) return Refuse<BaseRewardResponse>(); // no season runs
        DBHelper.DecreaseRuby(Record, price, "bp_pass", details);
        QZGameLog.LogByPassBP(index, price, tokenNext);
        Keep();
        return new() { success = 1, data = new() { bp_token = tokenNext - before } };
    }

    public static BaseRewardResponse ClaimGFReward(DBGrowthFund step, GrowthFundType track)
    {
        if (GrowthFundUtils.IsClaim(step, track)) return Refuse<BaseRewardResponse>();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(track switch
        {
            GrowthFundType.Fund1 => step.reward_fund1,
            GrowthFundType.Fund2 => step.reward_fund2,
            _ => step.reward_free,
        });
        GrowthFundUtils.SetClaim(step, track);
        return Pay(offer, "growth_fund");
    }

    /// <summary>Opens a track of the growth fund for good.</summary>
    public static BaseRewardResponse PurchaseGFFund(PurchaseItemData purchase)
    {
        GrowthFundType track = purchase.iap_id == "growth_fund_iap_2" ? GrowthFundType.Fund2 : GrowthFundType.Fund1;
        float price = DBHelper.GetConfigFloat(purchase.iap_id + "_price", track == GrowthFundType.Fund2 ? 19.99f : 4.99f);
        return Deliver(purchase, purchase.iap_id, "growth_fund", price, () =>
        {
            Player.growth_fund_purchase[track.ToString()] = true;
            return new() { success = 1 };
        });
    }
}
