/*
 * Gear is equipped, fused and scrapped here, with the caller's model checked against the stored
 * row before a single item is touched. Fusing and scrapping both go through Discard, which empties
 * the place of a worn item before its row is deleted, and hand what the player gets to Pay as one
 * OfferData. Equipping and Discard change the worn set through SetWorn alone. The opened scrap
 * boxes live in the session, so that the reward shown and the reward paid are the same.
 */
namespace Velduran;

// Single items are put on, fused and scrapped. Whatever went into the levels of one that goes comes back.
static partial class OfflineLogic
{
    /// <summary>What was in its place goes back into the bag.</summary>
    public static BaseResponse DoEquipItem(EquipmentModel model) => PutOn(model, model.m_Uid);

    /// <summary>
    /// Refused unless this very item is worn; otherwise a call for an item in the bag would empty
    /// the place of another one of its type.
    /// </summary>
    public static BaseResponse DoUnEquipItem(EquipmentModel model) =>
        HeroUtils.IsEquipped(model.m_Uid, DBHelper.GetPlayerEquipment()) ? PutOn(model, "") : Refuse<BaseResponse>();

    public static bool CanFuseEquipment() => CanFuseListEquipment(DBHelper.GetListPlayerEquipmentItems());

    public static bool CanFuseListEquipment(IEnumerable<EquipmentModel> items) => EquipmentUtils.GetFuseGroups(items).Any();

    /// <summary>Three that are alike become <c>new_item</c>; the rest of the answer is what came back.</summary>
    public static FuseResponse DoFuse(IReadOnlyList<EquipmentModel> items)
    {
        // Outdated items and repeated uids drop out before the grouping, so a list that names one
        // item twice brings too few to make a group.
        if (items.Count != EquipmentUtils.ItemsToFuse || !CanFuseListEquipment(items.Where(IsAsShown).DistinctBy(static item => item.m_Uid))) return Refuse<FuseResponse>();
        BaseRewardData made = Fuse([[.. items]]);
        return new() { success = 1, data = new() { new_item = made.equipments[0], gold = made.gold, material = made.material } };
    }

    /// <summary>Every complete group once; of four alike the worn one is spared.</summary>
    public static FuseAllResponse DoFuseAll()
    {
        // The order matters: worn items stand behind those of the bag, which is how the worn one
        // of four alike is left over.
        List<EquipmentModel[]> groups = [.. EquipmentUtils.GetFuseGroups([.. HeroUtils.GetListEquipments(), .. HeroUtils.GetListEquipedEquipments()])];
        if (groups.Count == 0) return Refuse<FuseAllResponse>();
        BaseRewardData made = Fuse(groups);
        return new() { success = 1, data = new() { equipments = made.equipments, gold = made.gold, material = made.material } };
    }

    /// <summary>What <see cref="DoScrap"/> pays: its box is opened once, however often the player looks.</summary>
    public static OfferData GetScrapReward(EquipmentModel model)
    {
        Dictionary<string, OfferData> opened = GameSession.Current.Get<ScrapBoxes>();
        // Keyed by uid and drawn at the first look only. Drawing anew would let the player look
        // again until the box is a good one, and the payout would differ from what was shown.
        if (!opened.TryGetValue(model.m_Uid, out OfferData? box)) opened[model.m_Uid] = box = OpenScrapBox(model);
        OfferData reward = RefundOf(model);
        // The box is added to the fresh refund, not the other way round, so the kept box does not
        // grow with each look.
        reward.AddOffer(box);
        return reward;
    }

    public static BaseRewardResponse DoScrap(EquipmentModel model)
    {
        if (!IsAsShown(model)) return Refuse<BaseRewardResponse>();
        // The row goes first, so a repeated call finds no item and is refused. The reward needs
        // only the model and the kept box.
        Discard([model]);
        return Pay(GetScrapReward(model), "scrap_equipment");
    }

    /// <summary>
    /// A missing row, another level or another rarity all count as outdated. Refunds are worked out
    /// from the model, so it must agree with the row.
    /// </summary>
    static bool IsAsShown(EquipmentModel model) =>
        DBHelper.GetDBPlayerEquipmentFromDB(model.m_Uid) is { } item && item.level == model.m_Level && item.rarity == (int)model.m_Rarity;

    /// <summary>
    /// An empty uid clears the place, which is always that of the model's type.
    /// </summary>
    static BaseResponse PutOn(EquipmentModel model, string uid)
    {
        if (!IsAsShown(model)) return Refuse<BaseResponse>();
        SetWorn(model.m_Type, uid);
        return Done<BaseResponse>();
    }

    static void SetWorn(EquipmentType place, string uid)
    {
        DBPlayerEquipment worn = DBHelper.GetPlayerEquipment();
        worn.SetItem(place, uid);
        DBHelper.AddNewItem(worn);
        TaskCreator.AddTaskUpdatePlayerEquipment();
    }

    static BaseRewardData Fuse(List<EquipmentModel[]> groups)
    {
        var result = new OfferData();
        foreach (EquipmentModel[] group in groups)
        {
            EquipmentModel fused = EquipmentUtils.GetFused(group);
            result.equipments.Add(new() { e_name_code = fused.m_NameCode, level = fused.m_Level, rarity = fused.m_Rarity });
            // The item whose uid the fused one bears gets no refund; the others in the group do.
            foreach (EquipmentModel usedUp in group.Where(item => item.m_Uid != fused.m_Uid)) result.AddOffer(RefundOf(usedUp));
        }
        // The whole group is deleted, including the item that lent its uid, because the result is
        // granted as a new one through Pay.
        Discard([.. groups.SelectMany(static group => group)]);
        return Pay(result, "fuse_equipment").data!;
    }

    static void Discard(List<EquipmentModel> items)
    {
        // This precedes the deletion, or the worn set would go on naming a uid that has no row.
        foreach (EquipmentModel worn in items.Where(static item => HeroUtils.IsEquipped(item.m_Uid, DBHelper.GetPlayerEquipment()))) SetWorn(worn.m_Type, "");
        List<string> gone = items.ConvertAll(static item => item.m_Uid);
        DBHelper.DeletePlayerEquipmentIds(gone);
        TaskCreator.AddDeleteEquipmentItems(gone);
    }

    static OfferData RefundOf(EquipmentModel item) => EquipmentUtils.GetLevelDownValue(item) is { can_downgrade: true } paid
        ? new() { gold = paid.total_gold, material = { [item.GetTypeString()] = paid.total_material } }
        : new();

    /// <summary>Material of no named kind is that of the item.</summary>
    static OfferData OpenScrapBox(EquipmentModel item)
    {
        // The number of the rarity completes the name, so rarity 2 opens ScrapRewardRarity2. Where
        // there is no such box, an empty one stands in and only the refund is paid.
        OfferData box = GachaManager.OpenGachaBox($"ScrapRewardRarity{(int)item.m_Rarity}") ?? new();
        // Remove takes the entry out while reading it, so 30 "random" for an item of type string
        // "belt" becomes 30 of "belt" and is not paid twice.
        if (box.material.Remove("random", out int amount)) box.AddOffer(new() { material = { [item.GetTypeString()] = amount } });
        return box;
    }

    sealed class ScrapBoxes : Dictionary<string, OfferData>;
}
