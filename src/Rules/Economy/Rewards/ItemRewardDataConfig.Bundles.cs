namespace Velduran;

partial class ItemRewardDataConfig
{
    /// <summary>What these lines of a table bring to this player, which is also what a page shows of it.</summary>
    public static OfferData ConvertListRewardConfigToOfferData(IEnumerable<ItemRewardDataConfig>? rewards)
    {
        var sum = new OfferData();
        foreach (ItemRewardDataConfig reward in rewards ?? []) sum.AddOffer(reward.ConvertToOfferData());
        return Usefulness.ForPlayer(sum);
    }

    /// <summary>A copy to put on a shelf: shards are of one item that is drawn now, so that the player sees what is bought.</summary>
    public ItemRewardDataConfig DrawOffer()
    {
        ItemRewardDataConfig offer = Clone();
        if (ShardKind(item_type) is { } kind) offer.name_code = offer.e_name_code = OfflineLogic.GetRandomShard(kind, rarity);
        return offer;
    }

    /// <summary>The bundle that this line of a table grants; none for an empty box.</summary>
    public OfferData? ConvertToOfferData()
    {
        Normalize();
        var offer = new OfferData();
        int whole = (int)count;
        switch (type)
        {
            case RewardType.shard: offer.shards[e_name_code] = (subValue, whole, (int)rarity); break;
            case RewardType.hero: offer.heroes[e_name_code] = whole; break;
            case RewardType.skin: offer.skins[e_name_code] = whole; break;
            case RewardType.key: offer.keys[e_name_code] = whole; break;
            case RewardType.mini_event_token: offer.mini_event_token[e_name_code] = whole; break;
            case RewardType.alchemy_fragment: offer.alchemy_fragments[e_name_code] = whole; break;
            case RewardType.material: offer.material["random"] = whole; break;
            case RewardType.equipment: offer.equipments = Items<EquipmentItem>(); break;
            case RewardType.gloves: offer.gloves = Items<GlovesOfferItem>(); break;
            case RewardType.helmet: offer.helmet = Items<HelmetOfferItem>(); break;
            case RewardType.gacha_box: return GachaManager.OpenGachaBox(e_name_code);
            case RewardType.orange_shining_box: return GachaManager.OpenGachaBox(GachaManager.ShiningBox);

            // These are paid by the features that they belong to, never by a line of a table.
            case RewardType.exp or RewardType.chest or RewardType.token or RewardType.challenge_token or RewardType.remove_ads: break;

            default: RewardNumbers<OfferData>.Set(offer, type, count); break;
        }
        return offer;
    }

    /// <summary>Which items they are is drawn when they are granted.</summary>
    List<T> Items<T>() where T : OfferItem, new() =>
        [.. Enumerable.Range(0, (int)Math.Clamp(Math.Ceiling(count), 0, Amounts.MostPieces)).Select(_ => new T { level = Math.Max(level, 1), rarity = rarity })];
}
