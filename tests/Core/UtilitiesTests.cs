/*
 * Fixes what the small helpers of MyUtils and GameUtils return for chosen inputs, from time slots,
 * durations and hashes to colors, tiles and turning angles. The tests call static functions with
 * constant values and share no state, so they can run in any order. Many rows hold the edge cases:
 * unreadable text, numbers out of range and exact halves. Only the test that writes a file opens a
 * session, which it closes itself.
 */
using Microsoft.Xna.Framework;

namespace Velduran.Tests;

public class UtilitiesTests
{
    /// <summary>
    /// Marked as UTC so that a conversion to universal time inside a helper would leave the hour
    /// alone, whatever the time zone of the machine.
    /// </summary>
    static DateTime Utc(int year, int month, int day, int hour = 0) => new(year, month, day, hour, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// With 6 hours, 13 o'clock lies in slot 13 / 6 = 2, which starts at 12. The rows with 5, 24
    /// and 0 expect slot 0 from midnight: 5 does not divide the day evenly, 24 is the whole day,
    /// and 0 must not lead to a division by zero.
    /// </summary>
    [Theory]
    [InlineData(6, 13, 12, "2024_3_5_2")]
    [InlineData(6, 18, 18, "2024_3_5_3")]
    [InlineData(5, 22, 0, "2024_3_5_0")]
    [InlineData(24, 23, 0, "2024_3_5_0")]
    [InlineData(0, 23, 0, "2024_3_5_0")]
    public void A_day_is_cut_into_slots(int interval, int hour, int start, string key)
    {
        TimeFrame frame = MyUtils.GetTimeFrame(interval, Utc(2024, 3, 5, hour));
        Assert.Equal((Utc(2024, 3, 5, start), key), (frame.Start, frame.Key));
    }

    [Fact]
    public void Longer_periods_are_counted_from_their_beginning()
    {
        // Five o'clock on January 3 is 53 hours after the start of 2000, and 53 / 24 gives period
        // 2, counted from zero.
        Assert.Equal(new TimeFrame(Utc(2000, 1, 3), Utc(2000, 1, 4), 2, "h_2"), MyUtils.GetTimeFrameHoursSince2000(24, Utc(2000, 1, 3, 5)));
        // January 10 is nine days after the first, and 9 / 7 gives period 1, which runs from the
        // 8th to the 15th.
        Assert.Equal(new TimeFrame(Utc(2024, 1, 8), Utc(2024, 1, 15), 1, "2024_1"), MyUtils.GetTimeFrameOfYear(7, Utc(2024, 1, 10, 5)));
    }

    /// <summary>
    /// A day and a half is 36 * 60 = 2160 minutes. Ten seconds do not fill a minute, and text that
    /// cannot be read gives 0 instead of throwing.
    /// </summary>
    [Theory]
    [InlineData("1.5d", 2160)]
    [InlineData("2h", 120)]
    [InlineData("45m", 45)]
    [InlineData("10s", 0)]
    [InlineData("xh", 0)]
    [InlineData("", 0)]
    public void Durations_are_read_as_minutes(string text, int minutes) => Assert.Equal(minutes, MyUtils.ParseTime(text));

    [Fact]
    public void Hashes_look_as_others_expect_them()
    {
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", MyUtils.Md5Sum("abc"));
        // Unlike the MD5 text above, this one has colons between its bytes, and the next check
        // shows that HexStringToBase64 accepts that form.
        Assert.StartsWith("a9:99:3e:36", MyUtils.SHA1Sum("abc"));
        Assert.Equal("qZk=", MyUtils.HexStringToBase64("a9:99"));
        // The umlaut is there because plain ASCII would survive a wrong choice of text encoding.
        Assert.Equal("grün", MyUtils.Base64Decode(MyUtils.Base64Encode("grün")));
    }

    /// <summary>
    /// The # may be missing, three digits stand for six, and names work too. Color parts are
    /// multiplied by alpha: FF000080 has alpha 128, so its red becomes 255 * 128 / 255 = 128.
    /// Unreadable text gives opaque black.
    /// </summary>
    [Theory]
    [InlineData("#FFB500", 255, 181, 0, 255)]
    [InlineData("FFB500", 255, 181, 0, 255)]
    [InlineData("#f00", 255, 0, 0, 255)]
    [InlineData("red", 255, 0, 0, 255)]
    [InlineData("FF000080", 128, 0, 0, 128)]
    [InlineData("nonsense", 0, 0, 0, 255)]
    public void Colors_are_read(string text, int r, int g, int b, int a) => Assert.Equal(new Color(r, g, b, a), MyUtils.ParseColor(text));

    [Fact]
    public void Unknown_rarities_have_a_look_of_their_own()
    {
        // 7 and -1 lie outside the known rarities and must give an empty text, not an exception
        // from an index out of range.
        Assert.Equal(["F", "SS", "", ""], new[] { 0, 6, 7, -1 }.Select(GameUtils.GetCharTextQuality));
        Assert.Equal(["FF00DC", "556a75"], new[] { 3, 7 }.Select(GameUtils.GetHexColorQuality));
        Assert.Equal(MyUtils.ParseColor("CD9AF4"), GameUtils.GetColorOfHeroRarity(ItemRarity.Epic));
    }

    /// <summary>
    /// The result is the number of the tile, not a position. With tiles of size 2, 0.6 is 0.3 tiles
    /// and becomes 0, while 1 is exactly half a tile and becomes 1; rounding halves to the even
    /// number would give 0 there.
    /// </summary>
    [Theory]
    [InlineData(1.5f, -1.5f, 1, 2, -2)]
    [InlineData(1.49f, 0, 1, 1, 0)]
    [InlineData(0, 0.6f, 2, 0, 0)]
    [InlineData(0, 1, 2, 0, 1)]
    public void Positions_snap_to_the_nearest_tile(float x, float y, float size, float tileX, float tileY) =>
        Assert.Equal(new Vector2(tileX, tileY), GameUtils.PosToTile(x, y, size));

    [Fact]
    public void Files_are_kept_with_the_player()
    {
        using var session = new TemporarySession();
        Assert.Null(MyUtils.ReadStringFromFile("notes"));
        MyUtils.SaveStringToFile("grün", "notes");
        Assert.Equal("grün", MyUtils.ReadStringFromFile("notes"));
    }

    /// <summary>
    /// The parts are compared as numbers, so 2_10 is further than 2_9, although as text it would
    /// sort before it. Equal missions are not further, any mission beats an empty one, and a first
    /// text without numbers never wins.
    /// </summary>
    [Theory]
    [InlineData("2_1", "1_9", true)]
    [InlineData("2_10", "2_9", true)]
    [InlineData("2_9", "2_9", false)]
    [InlineData("1_9", "2_1", false)]
    [InlineData("1_1", "", true)]
    [InlineData("one", "1_1", false)]
    public void Missions_are_compared_by_their_numbers(string first, string second, bool isFurther) =>
        Assert.Equal(isFurther, MyUtils.CompareMission(first, second));

    [Fact]
    public void Materials_are_written_in_a_fixed_order()
    {
        // Missing kinds are written as 0, and the order is that of the text, not of the
        // dictionary, which has gloves first here.
        Assert.Equal("{Weapon: 0, Helmet: 0, Armor: 2, Belt: 0, Boots: 0, Gloves: 5}",
            MyUtils.GetMaterialString(new Dictionary<string, int> { ["gloves"] = 5, ["armor"] = 2 }));
        // Skill is not a kind of gear with a material, so its name stays empty while the amount is
        // still written.
        Assert.Equal(["{Belt: 4}", "{: 4}"], new[] { EquipmentType.belt, EquipmentType.skill }.Select(type => MyUtils.GetMaterialString(type, 4)));
    }

    [Fact]
    public void Fields_of_the_same_name_are_copied()
    {
        // The unit is taken over and item_id is kept. The price stays 3 although the source has
        // 9.5, so a shared name alone does not make a field be copied.
        MerchantData article = MyUtils.Map(new MerchantData { price = 3, item_id = "kept" }, new ShopSaleStatus { price = 9.5f, price_unit = "ruby" });
        Assert.Equal(("ruby", "kept", 3), (article.price_unit, article.item_id, article.price));
    }

    [Fact]
    public void Turns_keep_their_limit_and_take_the_short_way()
    {
        Vector2 right = Vector2.UnitX, up = Vector2.UnitY;
        // A direction of length zero has no angle, and 0 is expected instead of NaN, which would
        // spread into later positions.
        Assert.Equal(0, MyUtils.LookToTarget2D(Vector2.Zero, right));
        Assert.Equal(90, MyUtils.LookToTarget2D(-3 * up, right), 0.01f);
        // Both targets are a quarter turn away, so the limit of 30 cuts the angles to -30 and 30.
        Assert.Equal([-30, 30], new[] { up, -up }.Select(target => MyUtils.LookToTarget2D(up, right, target, Vector2.Zero, 30)));
        // The goal is 90 + 180 = 270, seen from 170. A small step must end strictly between the
        // two; the large one below must stop at 270 and not swing past it.
        Assert.InRange(MyUtils.LookToTarget2D(-up, 180, selfRotate: 170, 0.1f), 171, 269);
        Assert.Equal(270, MyUtils.LookToTarget2D(-up, 180, selfRotate: 170, 10), 0.01f);
    }
}
