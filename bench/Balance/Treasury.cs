using System.Collections;
using System.Reflection;
using Newtonsoft.Json.Linq;
using Velduran.Engine;

namespace Velduran.Balance;

/// <summary>Whether everything that is paid is good for something, and everything that is asked for is paid: by the players' ledgers and by all tables.</summary>
static class Treasury
{
    /// <summary>Nobody spends these points: goals count them, and are booked under this name.</summary>
    static readonly Dictionary<string, string> goals = new()
    {
        ["battle_pass_token"] = "battle_pass",
        ["daily_quest_token"] = "battle_pass",
        ["weekly_quest_token"] = "claim_weekly_quest_reward",
        ["challenge_token"] = "claim_beginner_challenge_reward",
    };

    /// <summary>The books have heroes too, who are no money, and materials of the single items that only testers own.</summary>
    const string Hero = "hero", OfSingleItems = "materials_";

    /// <summary>Midnight fills it without a word to the books.</summary>
    const string Ticket = "arena_ticket";

    static readonly string[] priceColumns = ["price_unit", "alt_price_unit"], noMoneyOfOurs = ["", "usd", "ad", "free", "daily_free"];

    public static IEnumerable<string> FindFaults(IReadOnlyList<Diary> players)
    {
        var entries = players.SelectMany(static player => player.Ledger.All).ToArray();
        var (paidByTables, askedByTables) = ReadTables();
        HashSet<string> paid = [.. entries.Where(static entry => entry.Sum > 0).Select(static entry => entry.Asset), .. paidByTables];
        HashSet<string> spent = [.. entries.Where(static entry => entry.Sum < 0).Select(static entry => entry.Asset)];
        return paid.Except([.. spent, Hero]).Where(asset => !asset.StartsWith(OfSingleItems, StringComparison.Ordinal) && !CountsForGoal(asset)).Select(static asset => $"{asset} buys nothing")
            .Concat(spent.Concat(askedByTables).Except([.. paid, Ticket]).Select(static asset => $"{asset} is never paid"));

        bool CountsForGoal(string asset) => goals.TryGetValue(asset, out string? place) && entries.Any(entry => entry.Place == place && entry.Asset != asset && entry.Sum > 0);
    }

    /// <summary>Grants a new player everything that any table holds, and notes what their prices are in.</summary>
    static (IEnumerable<string> Paid, IEnumerable<string> Asked) ReadTables()
    {
        using var folder = new ScratchFolder();
        using var session = new GameSession(folder.Path);
        Screens.Open(session.Stage, "battle");
        session.Stage.Advance(Clock.StepLength);
        var ledger = new Ledger();
        GameTracking.AssetListener = ledger.Enter;
        object[] rows = [.. ConfigurationTables.All.SelectMany(static table => ((IEnumerable)typeof(DBHelper).GetMethod(nameof(DBHelper.GetList))!.MakeGenericMethod(table).Invoke(null, null)!).Cast<object>())];
        foreach (var rewards in rows.SelectMany(RewardsOf)) Grant(ItemRewardDataConfig.ConvertListRewardConfigToOfferData(rewards));
        foreach (string box in rows.OfType<DBGachaBox>().Select(static line => line.boxId).Distinct()) Grant(GachaManager.OpenGachaBox(box));
        var locks = DungeonKind.All.Select(static kind => $"{kind.Mode}").Concat(rows.OfType<DBShopItem>().Select(static item => item.data.key_type));
        return ([.. ledger.All.Select(static entry => entry.Asset), .. DBHelper.GetGameData()!.data!.keys.Keys.Except(locks).Select(static key => $"key {key}")],
            [.. rows.Select(JToken.FromObject).SelectMany(UnitsOf).Except(noMoneyOfOurs)]);

        static void Grant(OfferData? offer) => OfflineLogic.GetReward(offer, DBHelper.GetGameData()!, "tables");
    }

    static IEnumerable<List<ItemRewardDataConfig>> RewardsOf(object row) =>
        row.GetType().GetProperties().Where(static column => column.PropertyType == typeof(List<ItemRewardDataConfig>)).Select(column => (List<ItemRewardDataConfig>)column.GetValue(row)!);

    static IEnumerable<string> UnitsOf(JToken row) => row.SelectTokens("$..*").OfType<JValue>()
        .Where(static value => value.Parent is JProperty column && priceColumns.Contains(column.Name)).Select(static value => $"{value}");
}
