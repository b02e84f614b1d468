namespace Velduran.ContentBuild;

/// <summary>Prices beside each other, as a player sees them on one evening: whatever can be compared is worth what it costs.</summary>
sealed class PriceCheck
{
    /// <summary>Nobody compares to the last ruby.</summary>
    const double Fair = 0.85;

    const int DeepestBox = 6;

    /// <summary>What one of each costs elsewhere, in rubies. A box that holds anything else is compared with nothing.</summary>
    static readonly Dictionary<BoxItem, double> worth = new()
    {
        [BoxItem.Ruby] = 1, [BoxItem.HeroMaterial] = 10, [BoxItem.HeroUpgrade] = 50, [BoxItem.SkipAdsToken] = 10, [BoxItem.KeySilver] = 120, [BoxItem.KeyGold] = 480,
        [BoxItem.Key] = 100, [BoxItem.GraveyardShovel] = 10, [BoxItem.GraveyardSword] = 30, [BoxItem.GraveyardTNT] = 30, [BoxItem.SeasonEventToken] = 100,
        [BoxItem.SummonBox] = 650, [BoxItem.LargeSummonBox] = 1500, [BoxItem.MegaSummonBox] = 4500,
    };

    /// <summary>By rarity, at the summons of a player in the second week.</summary>
    static readonly double[] worthOfShard = [20, 40, 80, 250, 900, 3000, 9000, 9000];

    /// <summary>Their boxes are only a part of what they sell.</summary>
    static readonly string[] sellMore = ["BattlePass", "Refresh", "Hero", "Gold"];

    readonly ILookup<string, DBGachaBox> boxes;
    readonly (SourceRow Row, DBShopItem Article)[] articles;
    readonly (double Price, double Rubies)[] packs;

    public PriceCheck(SourceTables tables)
    {
        boxes = tables.Rows(typeof(DBGachaBox)).Select(Read<DBGachaBox>).ToLookup(static line => line.boxId);
        articles = [.. tables.Rows(typeof(DBShopItem)).Select(static row => (row, Read<DBShopItem>(row)))];
        packs = [.. articles.Where(static each => each.Article is { category: "Ruby", data.price_unit: "usd" })
            .Select(each => ((double)each.Article.data.price, (double)boxes[each.Article.box].Sum(static line => line.min))).OrderBy(static pack => pack.Item1)];
    }

    public IEnumerable<ContentError> Faults =>
    [
        .. articles.SelectMany(each => FaultsOf(each.Article).Select(each.Row.Fault)),
        .. packs.Zip(packs.Skip(1)).Where(static pair => pair.Second.Rubies / pair.Second.Price < pair.First.Rubies / pair.First.Price)
            .Select(static pair => new ContentError("DBShopItem", "", $"each of {pair.Second.Rubies} rubies costs more than one of {pair.First.Rubies}")),
    ];

    IEnumerable<string> FaultsOf(DBShopItem article)
    {
        ShopItemData data = article.data;
        (string unit, double price) = data.price_unit == "free" ? (data.alt_price_unit, data.alt_price) : (data.price_unit, data.price);
        if (unit == "gold") yield return "a fixed price in gold means nothing after a week";
        if (article.name_code == "RemoveAds" && articles.Any(each => each.Article.category == "HomeOffers" && each.Article.data.price < data.price))
            yield return "an offer of the home screen removes the videos, too, and costs less";
        if (unit is not ("usd" or "ruby") || sellMore.Contains(article.category)) yield break;

        double held = WorthOf(article.box) + PartOf(data.pity_box, data.pity_count) + PartOf(data.alt_pity_box, data.alt_pity_count);
        double rubies = unit == "usd" ? RubiesFor(price) : price;
        if (double.IsNaN(held) || held == 0 || rubies == 0) yield break;
        if (held < Fair * rubies) yield return $"holds what is worth {held:0} rubies, for {rubies:0}";
        if (data.multiple > 1 && held < data.multiple * rubies) yield return $"is worth {held / rubies:0.0} times its price, not {data.multiple}";
        if (unit == "ruby" && boxes[article.box].Any(line => line is { item: nameof(BoxItem.Ruby), weight: > 0 } && line.min < price)) yield return "may hold fewer rubies than it costs";
    }

    /// <summary>Of a better box that comes after so many.</summary>
    double PartOf(string box, int openings) => box == "" || openings < 1 ? 0 : WorthOf(box) / openings;

    /// <summary>To be rid of all videos for good. However many are skipped, it is worth no more.</summary>
    double WorthOfNoVideos => articles.FirstOrDefault(static each => each.Article.name_code == "RemoveAds").Article is { } article ? RubiesFor(article.data.price) : double.PositiveInfinity;

    /// <summary>On average: one of the lines that have weights, else all of them.</summary>
    /// <param name="depth">Of a box within others; one that lies in itself is worth nothing that could be told.</param>
    double WorthOf(string box, int depth = 0)
    {
        double weights = boxes[box].Sum(static line => (double)line.weight);
        return boxes[box].Sum(line => WorthOf(line, depth) * (weights > 0 ? line.weight / weights : 1));
    }

    double WorthOf(DBGachaBox line, int depth)
    {
        double count = (line.min + Math.Max(line.min, line.max - 1)) / 2.0;
        return Word.Of<BoxItem>(line.item) switch
        {
            null => depth < DeepestBox && boxes.Contains(line.item) ? count * WorthOf(line.item, depth + 1) : double.NaN,
            BoxItem.RemoveAds => WorthOfNoVideos,
            BoxItem.SkipAdsToken => Math.Min(count * worth[BoxItem.SkipAdsToken], WorthOfNoVideos),
            BoxItem.ShardWeapon or BoxItem.ShardArmor or BoxItem.ShardSkill or BoxItem.ShardPet => count * worthOfShard[line.rarity],
            BoxItem.Hero => count * RubiesFor(PriceOfHero(line.tag)),
            { } item => count * worth.GetValueOrDefault(item, double.NaN),
        };
    }

    /// <summary>On his own page; who is not sold there counts as one of the dearer ones.</summary>
    double PriceOfHero(string hero) => articles.FirstOrDefault(each => each.Article.name_code == "Hero_" + hero).Article?.data.price ?? 3.99;

    /// <summary>What the same money buys; between two packs a part of each.</summary>
    double RubiesFor(double money)
    {
        if (packs.Length == 0) return 0;
        var (from, to) = (packs.LastOrDefault(pack => pack.Price <= money), packs.FirstOrDefault(pack => pack.Price > money, packs[^1]));
        if (to.Price <= money) return money * to.Rubies / to.Price;
        return from.Rubies + (to.Rubies - from.Rubies) * (money - from.Price) / (to.Price - from.Price);
    }

    static T Read<T>(SourceRow row) => (T)Json.Read(row.Values.ToString(), typeof(T))!;
}
