/*
 * Finds by reflection the methods whose names sound like questions, in the static classes of the
 * game's assembly and in DBUserProperty, private ones included, and calls them with made-up
 * arguments. The constructor prepares a player with much progress, and the test then moves the
 * calendar. Methods listed in beginning are asked once in advance, because their first answer may
 * change the record. After that the record is written as text after each method, and any
 * difference names the method that caused it.
 */
using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Velduran.Tests;

/// <summary>Whoever asks for something finds it and changes nothing, whatever has happened since the last look.</summary>
public sealed class ReadingTests : IDisposable
{
    /// <summary>
    /// The exceptions. The first question begins what they answer, or the day that it belongs to, or lets a wait follow a clock
    /// that was set back.
    /// </summary>
    static readonly string[] beginning =
    [
        "GetArenaFormation", "GetChestTime", "GetCurrentHero", "GetCurrentRelicLoadout", "GetDailyRewardStartTime", "GetFavourData", "GetGamePlayCount", "GetPlayerDailyGift",
        "GetEndlessLevel", "GetEventEndlessLevel", "GetEventStoryLevel", "GetLastArenaTicketTime", "GetLastGraveyardActiveItemTime", "GetLastMiniEventReloadTokenTime",
        "CanShowAdOffer", "CanOpenChest", "CanTakeDeal", "GetShopDailyItem", "GetDailyResourceBuyCount", "IsDailyPurchaseAvailable", "IsDailyAdAvailable", "IsNewDailyAdRewards", "IsNewDailyReward", "IsNewLogin7DaysDay",
        "CanGetPiggyBank", "GetPiggyBankFullDuration", "GetWeeklyQuestTimeRemainInSeconds", "GetCurrentLoginGameAchievement",
    ];

    /// <summary>Not "Country", nor what counts something up.</summary>
    static readonly Regex question = new("^(get_|(Get|Is|Has|Can|Are|Should|Count(?!Opening|Summons))(?![a-z]))", RegexOptions.Compiled);

    readonly TemporarySession session = new();

    /// <summary>
    /// The calendar is set before the player is made, so that the dates in the record and the later
    /// skip start from the same day. The purchase and the tokens give questions about the piggy
    /// bank and the event something to answer.
    /// </summary>
    public ReadingTests()
    {
        session.Calendar.Set(new(2040, 2, 10, 12, 0, 0));
        LatePlayer.Make();
        DBHelper.SetShopBuy("PiggyBank1", 1);
        SeasonEventUtils.Enter().season_event_token = 7;
    }

    static DBGameData Record => DBHelper.GetGameData()!;

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(0, "no time has passed")]
    [InlineData(20, "a fair, a season of the pass, a week and a day have ended")]
    [InlineData(-20, "the clock was set back")]
    public void Reading_changes_nothing(int daysLater, string why)
    {
        session.Calendar.Skip(TimeSpan.FromDays(daysLater));
        (MethodInfo Method, object?[][] Cases)[] questions = [.. Questions().Select(static method => (method, Cases(method)))];
        // This round comes before the first snapshot, so its changes are allowed. In the loop
        // below the same methods are asked again and must then leave the record alone.
        foreach (var (method, cases) in questions.Where(static each => beginning.Contains(each.Method.Name))) Ask(method, cases);

        var changing = new List<string>();
        string before = Json.Write(Record);
        foreach (var (method, cases) in questions)
        {
            Ask(method, cases);
            if (Json.Write(Record) is var after && after == before) continue;
            changing.Add($"{method.DeclaringType!.Name}.{method.Name}");
            // The changed text becomes the new measure, or each method after the first offender
            // would be blamed too.
            before = after;
        }
        Assert.True(changing.Count == 0, $"When {why}, these change the record: {string.Join(", ", changing)}");
        // Keeps the test from passing on nothing, should the name pattern or the filter find too
        // few methods.
        Assert.True(questions.Length > 800);
    }

    /// <summary>All of the rules, and those of the player's record. An answer with a response is a deed.</summary>
    static IEnumerable<MethodInfo> Questions() =>
        from type in typeof(GameSession).Assembly.GetTypes()
        where type == typeof(DBUserProperty) || type is { IsAbstract: true, IsSealed: true, IsNested: false, IsGenericType: false }
        from method in type.GetMethods((BindingFlags)(-1) & ~BindingFlags.IgnoreCase)
        where question.IsMatch(method.Name) && !method.IsGenericMethod && (method.IsStatic || method.DeclaringType == typeof(DBUserProperty))
              && method.ReturnType != typeof(void) && !method.ReturnType.IsAssignableTo(typeof(Task)) && !method.ReturnType.ToString().Contains("Response")
        select method;

    /// <summary>
    /// A sequence may do its work only when it is walked through, so answers other than strings are
    /// enumerated to the end. Only what the method itself throws arrives as
    /// TargetInvocationException and is ignored; an exception during the walk fails the test.
    /// Static methods ignore the record passed as target.
    /// </summary>
    static void Ask(MethodInfo method, object?[][] cases)
    {
        foreach (object?[] arguments in cases)
        {
            try
            {
                if (method.Invoke(Record.data, arguments) is IEnumerable answer and not string)
                    foreach (object? _ in answer) { }
            }
            catch (TargetInvocationException) { } // a question that makes no sense
        }
    }

    /// <summary>
    /// Combines the values of all parameters with each other: a string and a bool give 2 x 1 = 2
    /// calls. The single empty list at the start gives a method without parameters one call, and a
    /// parameter type without values leaves its method with none.
    /// </summary>
    static object?[][] Cases(MethodInfo method) => method.GetParameters().Aggregate((object?[][])[[]], static (cases, parameter) =>
        [.. from one in cases from value in ValuesOf(parameter.ParameterType) select (object?[])[.. one, value]]);

    /// <summary>
    /// bool has to come before the primitive types, since 1 would convert to true. Taking 12 values
    /// of an enum keeps the combinations few, and a class needs a public constructor without
    /// parameters to get a value.
    /// </summary>
    static IEnumerable<object?> ValuesOf(Type type) =>
        type == typeof(string) ? ["Knight", "1"]
        : type == typeof(DBGameData) ? [Record]
        : type.IsEnum ? Enum.GetValues(type).Cast<object?>().Take(12)
        : type == typeof(bool) ? [false]
        : type.IsPrimitive ? [Convert.ChangeType(1, type)]
        : type.GetConstructor([]) != null ? [Activator.CreateInstance(type)]
        : [];
}
