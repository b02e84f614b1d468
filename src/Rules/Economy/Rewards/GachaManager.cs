using System.Globalization;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Turns the boxes of the configuration into bundles. No bundle means that there was nothing to win, which is not the same
/// as an empty one: who is paid for a box must not hand out "none".
/// </summary>
static class GachaManager
{
    public const string ShiningBox = "Orange_Shining_Box";
    const string AnyHero = "random";
    const int DeepestBox = 6, Chances = 10_000;

    /// <summary>What is counted is called alike: "HeroMaterial" pays hero_material.</summary>
    static readonly Dictionary<BoxItem, RewardType> amounts = Enum.GetValues<RewardType>().Where(RewardNumbers<OfferData>.Has)
        .Join(Enum.GetValues<BoxItem>(), static type => $"{type}".Replace("_", ""), static item => $"{item}", static (type, item) => (item, type), StringComparer.OrdinalIgnoreCase)
        .ToDictionary();

    /// <summary>What a line pays an amount of; none for single things and other boxes.</summary>
    public static RewardType? AmountOf(BoxItem item) => amounts.TryGetValue(item, out RewardType type) ? type : null;

    /// <summary>What the box brings to this player. A box within a box is opened once, and what it holds is multiplied.</summary>
    public static OfferData? OpenGachaBox(string boxId, int multiply = 1, int depth = 0) =>
        OpenGachaBox(DBHelper.GetListGachaBox(boxId), multiply, depth) is { } offer ? Usefulness.ForPlayer(offer) : null;

    /// <summary>As if the box had no other lines than these.</summary>
    public static OfferData? OpenGachaBox(IReadOnlyList<DBGachaBox> lines, int multiply = 1, int depth = 0)
    {
        OfferData? sum = null;
        foreach (DBGachaBox line in Draw(OfUse(lines))) (sum ??= new()).AddOffer(Open(line, multiply, depth));
        return sum;
    }

    /// <summary>A bundle from the server may hold shining boxes that are still shut, and a hero whom nobody has named.</summary>
    public static OfferData WithNothingHidden(OfferData offer)
    {
        if (offer.orange_shining_box < 1 && !offer.heroes.ContainsKey(AnyHero)) return offer;
        OfferData opened = offer.Clone();
        if (opened.heroes.Remove(AnyHero, out int heroes)) opened.heroes[Dice.Pick(DBHelper.GetListHeroConfigs()).hero_name_code] = heroes;
        foreach (int boxes in Amounts.Draws(offer.orange_shining_box, most: 1000)) opened.AddOffer(OpenGachaBox(ShiningBox, boxes));
        return opened;
    }

    /// <summary>One thing that a box can hold; none for the name of another box, or of nothing.</summary>
    /// <param name="hideEquipment">Pieces of gear are only drawn when the bundle is granted.</param>
    public static OfferData? GetByBoxItemByName(string itemName, string tag, int count, int rarity, bool randomEach, bool hideEquipment)
    {
        if (itemName == "") return new();
        BoxItem? item = Word.Of<BoxItem>(itemName);
        if (item == BoxItem.Gold && tag == ItemRewardDataConfig.InMinutes) return new() { gold = DBHelper.GetGoldOfMinutes(count) };
        if (item != null && amounts.TryGetValue(item.Value, out RewardType type)) return OfferData.Of(type, count);
        string tagOrRandom = tag == "" ? "random" : tag;
        return item switch
        {
            BoxItem.KeyGold => GetKeys("gold", count),
            BoxItem.KeySilver => GetKeys("silver", count),
            BoxItem.KeyWood => GetKeys("wood", count),
            BoxItem.EKey0 or BoxItem.EKey1 or BoxItem.EKey2 or BoxItem.EKey3 => GetKeys(itemName.ToLowerInvariant(), count),
            BoxItem.Key when tag != "" => GetKeys(tag, count),
            BoxItem.Material or BoxItem.Component => new() { material = { [tagOrRandom] = count } },
            BoxItem.Hero => new() { heroes = { [tagOrRandom] = count } },
            BoxItem.ShardWeapon => GetShard(EquipmentType.weapon, tag, count, rarity),
            BoxItem.ShardArmor => GetShard(EquipmentType.armor, tag, count, rarity),
            BoxItem.ShardSkill => GetShard(EquipmentType.skill, tag, count, rarity),
            BoxItem.ShardPet => GetShard(EquipmentType.pet, tag, count, rarity),
            BoxItem.Skin => GetSkin(tag, count, randomEach),
            BoxItem.Equipment when tag != "" => GetSpecificEquipment(tag, count, rarity),
            BoxItem.Armor or BoxItem.Gear or BoxItem.Equipment => RandomEquipmentType(count, rarity, hideEquipment),
            _ => EquipmentUtils.IsEquipment(itemName) == null ? null : GetSpecificEquipment(itemName, count, rarity),
        };
    }

    /// <param name="showRandom">The pieces are only drawn when the bundle is granted.</param>
    public static OfferData RandomEquipmentType(int count, int rarity, bool showRandom) =>
        DBHelper.GetListEquipment() is { Count: > 0 } all ? Pieces(count, rarity, () => showRandom ? "" : Dice.Pick(all).name_code) : new();

    public static OfferData? GetBPOffer(string bpReward)
    {
        string[] fields = bpReward.Split(':');
        string name = fields[0];
        return Word.Of<BoxItem>(name) switch
        {
            BoxItem.Skin => GetSkin(Text(1), Number(2), randomEach: false),
            BoxItem.Armor or BoxItem.Gear or BoxItem.Equipment => RandomEquipmentType(Number(2), Number(1), showRandom: true),
            BoxItem.Gold or BoxItem.Ruby or BoxItem.Material or BoxItem.Component or BoxItem.KeyGold or BoxItem.KeySilver or BoxItem.KeyWood
                or BoxItem.EKey0 or BoxItem.EKey1 or BoxItem.EKey2 or BoxItem.EKey3 => GetByBoxItemByName(name, "", Number(1), 0, false, false),
            _ when name == "Weapon" => RandomEquipmentType(Number(2), Number(1), showRandom: true),
            _ => EquipmentUtils.IsEquipment(name) == null ? null : GetSpecificEquipment(name, Number(2), Number(1)),
        };

        string Text(int field) => fields.ElementAtOrDefault(field) ?? "";
        int Number(int field) => int.TryParse(Text(field), CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    /// <summary>The sum of several, with ";" between them.</summary>
    public static OfferData GetListBPOffer(string bpReward)
    {
        var sum = new OfferData();
        foreach (string reward in bpReward.Split(';')) sum.AddOffer(GetBPOffer(reward));
        return sum;
    }

    /// <summary>Chance decides what it brings; of other boxes the player gets every line.</summary>
    public static bool IsDrawn(IReadOnlyList<DBGachaBox> lines) => lines.Any(static line => line.weight > 0 || line.chance > 0);

    /// <summary>Chance passes over what could do nothing for the player any more, as long as something else is left.</summary>
    static IReadOnlyList<DBGachaBox> OfUse(IReadOnlyList<DBGachaBox> lines) =>
        IsDrawn(lines) && lines.Where(static line => Usefulness.Of(line) != Use.Never).ToList() is { Count: > 0 } useful ? useful : lines;

    /// <summary>One line by weight; or each by its own chance; or, when lines have neither, all of them.</summary>
    static IEnumerable<DBGachaBox> Draw(IReadOnlyList<DBGachaBox> lines) =>
        lines.Any(line => line.weight > 0) ? [lines[Dice.Weighted([.. lines.Select(line => (float)line.weight)])]]
        : lines.Any(line => line.chance > 0) ? lines.Where(line => Dice.Below(Chances) <= line.chance)
        : lines;

    static OfferData Open(DBGachaBox line, int multiply, int depth)
    {
        int count = line.max > line.min ? Dice.Between(line.min, line.max - 1) : line.min;
        OfferData? offer = GetByBoxItemByName(line.item, line.tag, count, line.rarity, line.random_each > 0, hideEquipment: false);
        if (offer == null && depth >= DeepestBox) Log.Error($"The box {line.boxId} lies in too many others to be opened.");
        else offer ??= OpenGachaBox(line.item, count, depth + 1);
        offer ??= new();
        offer.Multiple(multiply);
        return offer;
    }

    static OfferData GetKeys(string name, int count) => new() { keys = { [name] = count } };

    static OfferData GetShard(EquipmentType type, string tag, int count, int rarity) =>
        new() { shards = { [tag == "" ? OfflineLogic.GetRandomShard(type, (ItemRarity)rarity) : tag] = (type.ToString(), count, rarity) } };

    static OfferData GetSpecificEquipment(string tag, int count, int rarity) =>
        tag.Equals("random", StringComparison.OrdinalIgnoreCase) ? Pieces(count, rarity, () => "")
        : EquipmentUtils.IsEquipment(tag) == null ? new()
        : Pieces(count, rarity, () => tag);

    static OfferData Pieces(int count, int rarity, Func<string> name) => new()
    {
        equipments = [.. Enumerable.Range(0, Math.Min(count, Amounts.MostPieces)).Select(_ => new EquipmentItem { e_name_code = name(), level = 1, rarity = (ItemRarity)rarity })],
    };

    static OfferData GetSkin(string tag, int count, bool randomEach)
    {
        if (!randomEach && DBHelper.GetSkinByNameCode(tag) is { } skin) return new() { skins = { [skin.name_code] = count } };

        var offer = new OfferData { EnableRandom = !randomEach };
        List<DBSkin> drawable = DBHelper.GetListSkinsForGachaBox();
        if (drawable.Count == 0) Log.Error("There are no skins to draw from.");
        else if (!randomEach) offer.skins[Dice.Pick(drawable).name_code] = count;
        else
            foreach (int worth in Amounts.Draws(count))
            {
                string drawn = Dice.Pick(drawable).name_code;
                offer.skins[drawn] = offer.skins.GetValueOrDefault(drawn) + worth;
            }
        return offer;
    }
}
