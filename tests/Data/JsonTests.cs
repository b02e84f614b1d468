/*
 * Pins down the text form that Json.Write and Json.Read give a record: the order of members, how
 * numbers, enums and dates look, what unreadable input costs and which text is refused. Sample,
 * with its base class Line, serves as the record in nearly all tests, and one test uses a real
 * reward record instead. Where input is partly bad, the test passes a listener to Json.Read, which
 * gets a message for what was skipped, and compares both the record and the messages.
 */
namespace Velduran.Tests;

public class JsonTests
{
    public enum Stat { ATK, HP }

    public class Line { public Stat kind; public string? name; }

    /// <summary>
    /// The defaults 500 and 1 differ from zero, so a default that was kept can be told from a value
    /// that was reset. The collections start empty and must not become null, while none and pair
    /// may be null.
    /// </summary>
    public sealed class Sample : Line
    {
        public double gold = 500;
        public int level = 1;
        public List<int>? none;
        public List<int> numbers = [];
        public Dictionary<Stat, double> stats = [];
        public Dictionary<int, string> slots = [];
        public List<Line> lines = [];
        public Tuple<string, double>? pair;
        public DateTime at;
        public TimeSpan wait;
    }

    [Fact]
    public void Text_has_every_member_in_order_and_reads_back_the_same()
    {
        var sample = new Sample
        {
            kind = Stat.HP, numbers = [1, 2], stats = { [Stat.ATK] = 10 }, slots = { [3] = "2026-01-01T00:00:00Z" },
            pair = Tuple.Create("ATK", 2.5), at = new DateTime(2026, 1, 2, 3, 4, 5, DateTimeKind.Utc).AddMilliseconds(250),
        };
        // The members inherited from Line come first. An enum is a number as a value (HP is 1) but
        // a name as a key (ATK), a whole double keeps its ".0", and 250 milliseconds become ".25".
        // The slot's text looks like a date and still has to stay the same text.
        const string text =
            """{"kind":1,"name":null,"gold":500.0,"level":1,"none":null,"numbers":[1,2],"stats":{"ATK":10.0}""" +
            ""","slots":{"3":"2026-01-01T00:00:00Z"},"lines":[],"pair":{"Item1":"ATK","Item2":2.5},"at":"2026-01-02T03:04:05.25Z","wait":"00:00:00"}""";

        Assert.Equal(text, Json.Write(sample));
        Assert.Equal(text, Json.Write(Json.Read<Sample>(text)));
        // DateTime equality ignores the kind, so the kind is checked on its own.
        Assert.Equal(DateTimeKind.Utc, Json.Read<Sample>(text)!.at.Kind);
    }

    /// <summary>
    /// The numbers are the expected gold, level and count of messages. The level stands last in
    /// each text, so 7 shows that reading went on behind the trouble. In the last case the object
    /// in place of a list is one message and "much" the other, which makes 2, while HP beside it is
    /// no loss.
    /// </summary>
    [Theory]
    [InlineData("""{"unknown":{"a":[1]},"level":7}""", 500, 7, 0, "an unknown member is passed over, an absent one keeps its default")]
    [InlineData("""{"gold":null,"numbers":null,"level":7}""", 500, 7, 0, "what cannot be none keeps its default")]
    [InlineData("""{"gold":NaN,"level":7}""", 500, 7, 0, "nor is this a number")]
    [InlineData("""{"gold":NaN,"numbers":{"a":1},"level":7}""", 500, 7, 1, "nor beside something broken")]
    [InlineData("""{"gold":"much","level":7}""", 500, 7, 1, "a broken number costs only itself")]
    [InlineData("""{"numbers":{"a":1},"stats":{"ATK":"much","HP":2},"level":7}""", 500, 7, 2, "so does a broken structure")]
    public void Reading_keeps_what_can_be_read(string text, double gold, int level, int skipped, string why)
    {
        var told = new List<string>();
        Sample sample = Json.Read<Sample>(text, told.Add)!;
        Assert.NotNull(sample.numbers);
        // One comparison of all three values lets a failure show the reason and the messages
        // heard.
        Assert.True((gold, level, skipped) == (sample.gold, sample.level, told.Count), $"{why}; skipped: {string.Join("; ", told)}");
    }

    [Fact]
    public void What_only_a_newer_version_knows_is_written_again_as_it_came()
    {
        // Both the fraction and the text that looks like a date must come through unchanged,
        // though no type describes them.
        const string newer = """{"a":[1.5,"2026-01-01T00:00:00Z"]}""";
        var told = new List<string>();
        Sample sample = Json.Read<Sample>($$"""{"new":{{newer}},"lines":[{"kind":1,"new":7}],"stats":{"ATK":1,"LUCK":{{newer}},"HP":2},"level":7}""", told.Add)!;
        sample.level++;
        sample.stats[Stat.ATK] = 3;
        string text = Json.Write(sample);
        Assert.Empty(told);
        // LUCK is no Stat. It came between ATK and HP and is written behind the known keys, next
        // to the 3 that was set after reading.
        Assert.Contains($$""""stats":{"ATK":3.0,"HP":2.0,"LUCK":{{newer}}}"""", text);
        Assert.Contains(""""lines":[{"kind":1,"name":null,"new":7}]"""", text);
        Assert.EndsWith($$""","new":{{newer}}}""", text);
        Assert.Equal(text, Json.Write(Json.Read<Sample>(text)));
    }

    /// <summary>
    /// The second case also has a null among numbers and a broken level, so more messages may
    /// follow; only the first one heard is compared.
    /// </summary>
    [Theory]
    [InlineData("""{"lines":[null,{"name":"[null]"},null],"slots":{"1":null,"2":"axe"}}""", "lines: 2 of the entries are null.", "entries of a list and of a map")]
    [InlineData("""{"lines":[null,{"name":"[null]"}],"slots":{"2":"axe"},"numbers":[null,7],"level":"high"}""", "lines: 1", "beside something broken")]
    public void No_list_or_map_has_a_null(string text, string told, string why)
    {
        var heard = new List<string>();
        Sample sample = Json.Read<Sample>(text, heard.Add)!;
        // The name "[null]" is an ordinary text that merely looks like an empty entry, so its line
        // has to survive the removal.
        Assert.True((Assert.Single(sample.lines).name, Assert.Single(sample.slots).Value) == ("[null]", "axe"), why);
        Assert.StartsWith(told, heard[0]);
    }

    [Fact]
    public void A_million_nulls_hold_nobody_up()
    {
        string nulls = string.Concat(Enumerable.Repeat("null,", 1_000_000)); // taken out one by one, they would take minutes
        // Each list ends with one real entry, so a count of 1 shows both that the nulls are gone
        // and that the end was reached.
        Sample sample = Json.Read<Sample>($$"""{"lines":[{{nulls}}{}],"numbers":[{{nulls}}7]}""", static _ => { })!;
        Assert.Equal((1, 7), (sample.lines.Count, Assert.Single(sample.numbers)));
    }

    [Fact]
    public void Some_servers_send_a_structure_as_text_once_more()
    {
        // Here db_rewards is a text that itself holds JSON. Its 5 replaces the 1 from rewards
        // instead of joining it, and writing puts the list back into an escaped text.
        var chest = Json.Read<DBChallengePeriodReward>("""{"rewards":[{"amount":1.0}],"db_rewards":"[{\"amount\":5.0}]"}""")!;
        Assert.Equal(5, Assert.Single(chest.rewards).amount);
        Assert.Contains(""","db_rewards":"[{\"type\":0,""", Json.Write(chest));
    }

    /// <summary>
    /// In order: a text that is cut off, one with more behind its end, an empty one, and a list
    /// where an object belongs. ThrowsAny also accepts the exceptions derived from JsonException.
    /// </summary>
    [Theory]
    [InlineData("""{"level":7""")]
    [InlineData("""{"level":7} and more""")]
    [InlineData("")]
    [InlineData("[1]")]
    public void Text_that_is_no_record_is_an_error(string text) =>
        Assert.ThrowsAny<Newtonsoft.Json.JsonException>(() => Json.Read<Sample>(text));
}
