/*
 * Checks how reward boxes are opened, how rewards are read from short texts, and that an item
 * drawn for a key stays the same. The box tests write their own table with Line and Box, which
 * OpenGachaBox then reads by box name. Shares of chance are checked over 10,000 openings.
 */
namespace Velduran.Tests;

public sealed class RewardBoxTests : IDisposable
{
    readonly TemporarySession session = new();

    public RewardBoxTests()
    {
        OfflineMgr.InitData("");
        Dice.Fix(1);
    }

    public void Dispose() => session.Dispose();

    /// <summary>
    /// A max of 0 leaves the count at min. Otherwise a max above min is not reached itself: 1 and 3
    /// give 1 or 2, while 3 and 3 give 3.
    /// </summary>
    static DBGachaBox Line(string item, int count = 1, int weight = 0, int chance = 0, string tag = "", int max = 0, string box = "box") =>
        new() { boxId = box, item = item, min = count, max = max, weight = weight, chance = chance, tag = tag };

    static void Box(params DBGachaBox[] lines)
    {
        for (int i = 0; i < lines.Length; i++) lines[i].id = i + 1;
        DBHelper.SaveConfigs(lines);
    }

    [Fact]
    public void A_box_opens_one_line_by_weight_or_each_by_its_chance_or_all()
    {
        // With weights, one line is drawn per opening: 30 of 100 makes about 3,000 rubies in
        // 10,000, and weight 0 is not drawn.
        Box(Line("Gold", weight: 0), Line("Ruby", weight: 30), Line("HeroMaterial", weight: 70));
        OfferData sum = new();
        for (int i = 0; i < 10_000; i++) sum.AddOffer(GachaManager.OpenGachaBox("box"));
        Assert.Equal((0, 10_000), (sum.gold, sum.ruby + sum.hero_material));
        Assert.InRange(sum.ruby, 2_750, 3_250);

        // Here each line is tried by itself, in ten thousandths counted from zero: 9999 hits every
        // time and 4999 about half the time.
        Box(Line("Gold", chance: 9999), Line("Ruby", chance: 4999), Line("HeroMaterial"));
        sum = new();
        for (int i = 0; i < 10_000; i++) sum.AddOffer(GachaManager.OpenGachaBox("box"));
        Assert.Equal(10_000, sum.gold);
        Assert.InRange(sum.ruby, 4_750, 5_250);
        Assert.InRange(sum.hero_material, 0, 10);

        // With neither weights nor chances, the box gives out all its lines.
        Box(Line("Gold"), Line("Ruby", 3, max: 3), Line("HeroMaterial", 1, max: 3));
        sum = GachaManager.OpenGachaBox("box")!;
        Assert.Equal((1, 3), (sum.gold, sum.ruby));
        Assert.InRange(sum.hero_material, 1, 2);
        Assert.Null(GachaManager.OpenGachaBox("lost"));
    }

    [Fact]
    public void A_box_in_a_box_is_multiplied_and_a_circle_of_boxes_ends()
    {
        // Two inner boxes of 5 rubies make 10. The circle holds itself and has to end in an empty
        // offer, not in null.
        Box(Line("inner", 2), Line("Ruby", 5, box: "inner"), Line("circle", box: "circle"));
        Assert.Equal(10, GachaManager.OpenGachaBox("box")!.ruby);
        Assert.Equal(0, GachaManager.OpenGachaBox("circle")!.CountItems());
    }

    [Theory]
    [InlineData("Gold:250", "gold 250")]
    [InlineData("Ruby:many", "")]
    [InlineData("KeySilver:2", "key silver 2")]
    [InlineData("Weapon:3:2", "equipment  2")]
    [InlineData("camp_axe:3:2", "equipment camp_axe 1, equipment camp_axe 1")]
    [InlineData("Hero:Ninja", null)]
    [InlineData("Gold:100;Ruby:5;SummonBox:1", "ruby 5, gold 100")]
    public void Rewards_can_be_written_in_short(string text, string? items)
    {
        OfferData? offer = text.Contains(';') ? GachaManager.GetListBPOffer(text) : GachaManager.GetBPOffer(text);
        // Null marks a text that gives no offer, an empty text an offer without items. A piece
        // without a name leaves two blanks, as in the Weapon row.
        Assert.Equal(items, offer == null ? null : string.Join(", ", offer.GetListItems().Select(item =>
            $"{item.type} {(item.e_name_code == item.type.ToString() ? "" : item.e_name_code + " ")}{item.count}")));
    }

    [Fact]
    public void What_was_drawn_for_a_key_stays()
    {
        EquipmentItem item = new() { key = "monday", flevel = "max_level / 4" };
        RandomItemCache drawn = RandomItemCache.getInstance();
        OfferData offer = new() { equipments = [item] };
        // IsExist gives 2 while nothing is drawn for the key, and 1 afterwards.
        Assert.Equal((2, 0), (drawn.IsExist(offer), drawn.GetItemLevel(item)));

        drawn.UpdateMaxLevel();
        drawn.RandomWeapons(offer.equipments);
        drawn.SaveJson();
        string piece = drawn.GetItemId(item);
        session.Restart();
        Assert.Equal((1, piece, 2), RandomItemCache.getInstance() is var later ? (later.IsExist(offer), later.GetItemId(item), later.GetItemLevel(item)) : default);

        // A file that breaks off has to count as no draws, so the same offer is new again.
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "random_cache.json"), "[1, 2"));
        Assert.Equal(2, RandomItemCache.getInstance().IsExist(offer));
        Assert.Equal(("camp_axe", 7), RandomItemCache.getInstance() is var fixedItem
            ? (fixedItem.GetItemId(new() { e_name_code = "camp_axe" }), fixedItem.GetItemLevel(new() { level = 7 })) : default);
    }
}
