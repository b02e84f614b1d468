using Velduran.Engine;

namespace Velduran;

/// <summary>Fills a row or grid with the cells of rewards, and opens the offer of the home screen.</summary>
static class OfferMgr
{
    const float CellSize = 82;

    /// <summary>What a bundle would bring. Answers the cells, in their order.</summary>
    /// <param name="clickItemAction">None: a tap tells what it is.</param>
    public static List<ItemReward> Show(OfferData? data, UiNode gridItemList, bool hide_text = false, Action<ItemReward>? clickItemAction = null, float cellSize = CellSize)
    {
        List<ItemRewardData> rewards = OfferData.GetListItemRewardData(data);
        foreach (ItemRewardData reward in rewards) reward.hide_count = hide_text;
        return Fill(gridItemList, rewards, clickItemAction, cellSize);
    }

    /// <summary>The first thing of a bundle; an empty one leaves the cell as it is.</summary>
    public static void ShowOneItem(OfferData? data, ItemReward item)
    {
        if (OfferData.GetListItemRewardData(data) is [var first, ..]) item.SetData(first);
    }

    /// <summary>What a chest has brought: things first, then money, materials and tokens.</summary>
    public static void ShowChestResult(UiNode listItems, BaseRewardData data, Action<ItemReward>? callback = null)
    {
        var list = new RewardList();
        list.Items(RewardType.equipment, data.equipments.Select(static item => (item.e_name_code, item.level, (ItemRarity)item.rarity)));
        list.Shards(data.shards);
        list.Things(RewardType.alchemy_fragment, data.alchemy_fragments, "alchemy_fragments_");
        list.Amount(RewardType.gold, Math.Truncate(data.gold));
        list.Amounts(data,
            RewardType.ruby, RewardType.exp, RewardType.hero_material, RewardType.graveyard_shovel, RewardType.graveyard_sword,
            RewardType.graveyard_TNT, RewardType.relic_material, RewardType.trait_material, RewardType.gloves_material,
            RewardType.hero_upgrade, RewardType.luminous, RewardType.hero_stone);
        foreach ((string hero, int count) in data.heroes) list.Thing(RewardType.hero, hero, count, "hero_" + hero);
        foreach ((string token, int count) in data.tokens) list.Thing(RewardType.token, token, count, token).subValue = token;
        list.Things(RewardType.material, data.material, "m_");
        list.Amounts(data, RewardType.bp_token, RewardType.daily_quest_token, RewardType.weekly_quest_token, RewardType.season_event_token);
        list.Things(RewardType.key, data.keys);
        list.Things(RewardType.skin, data.skins);
        list.Amounts(data, RewardType.helmet_material, RewardType.helmet_summon_material, RewardType.skip_ads_token, RewardType.remove_ads);
        list.OtherCurrencies(data, except: [
            RewardType.research_material, RewardType.mastery_point_common, RewardType.mastery_point_promotion,
            RewardType.arena_ticket, RewardType.arena_token, RewardType.arena_point]);
        Fill(listItems, list.Named(), callback, CellSize);
    }

    public static List<ItemReward> Fill(UiNode grid, List<ItemRewardData> rewards, Action<ItemReward>? onClick, float cellSize)
    {
        grid.DestroyChildren();
        return rewards.ConvertAll(reward =>
        {
            var cell = new ItemReward(cellSize);
            cell.SetData(reward);
            if (onClick != null) cell.OnClickAction = onClick;
            grid.Add(cell);
            return cell;
        });
    }

    public static void UpdateOfferList() => HomeOffer.Choose();

    /// <summary>True when it has opened by itself.</summary>
    public static bool TriggerOffer()
    {
        if (HomeOffer.TakeTurn() is not { } item) return false;
        PopupOffer.getInstance().Show(item);
        return true;
    }

    public static void ClickOffer(DBShopItem? item)
    {
        if (item == null || HomeOffer.IsOnlyShown(item)) return;
        QZGameLog.ClickOffer(item.name_code);
        PopupOffer.getInstance().Show(item);
    }

    /// <summary>What is new, once for each version of the configuration that has something to tell.</summary>
    public static void CheckNewVersionMessage()
    {
        string news = LanguageUtils.GetLocalizeString("msg_update", "");
        if (news == "" || GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_SHOW_UPDATE_MSG) >= Constants.CONFIG_VERSION) return;
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_SHOW_UPDATE_MSG, Constants.CONFIG_VERSION);
        PopupMessage.Show(news, "Ok");
    }
}
