using System.Collections;
using System.Reflection;
using Velduran.Engine;
using static Velduran.Routes;

namespace Velduran;

/// <summary>Keeps the configuration of this device up to date: the server sends the tables that changed.</summary>
static partial class APIHelper
{
    /// <summary>Members of <see cref="UpdateData"/> that this does not store.</summary>
    static readonly string[] notStored = ["versions", "error_codes", "languages"];

    /// <summary>Tables without a version of their own, which come along when "common" is new.</summary>
    static readonly string[] unversioned =
    [
        "hero_skills", "chests", "watch_ad_rewards", "challenge_mode", "rooms", "adboost", "shop_categories", "merchant_shops",
        "merchant_prices", "mediations", "perk_chances", "events", "towers", "league_cycles", "treasure", "skin",
        "purchase_rewards", "season_event_configs", "season_event_quest", "season_event_item", "season_check_in_rewards",
        "season_shop_items", "season_spin_item", "season_spin_price", "weekly_quest", "game_achievement", "growth_fund",
    ];

    static readonly string[] versioned = [.. typeof(UpdateData).GetFields().Select(static table => table.Name).Except([.. notStored, .. unversioned])];

    /// <summary>
    /// Nobody can play without heroes, enemies, the chapters of the story, or the formulas and numbers of the battle: such a
    /// table is never emptied.
    /// </summary>
    static readonly string[] neverEmpty = ["hero", "enemy", "chapter", "common"];

    /// <summary>
    /// False when the configuration stays as it was. A game that <paramref name="hasBegun"/> goes on with what it has read,
    /// and the new tables take their place when it closes.
    /// </summary>
    public static async Task<bool> UpdateGameVersion(Func<bool>? hasBegun = null)
    {
        List<DBConfigVersion> known = DBHelper.GetList<DBConfigVersion>();
        known.AddRange(versioned.Where(name => known.All(table => table.name != name)).Select(name => new DBConfigVersion(name, 0)));

        var answer = await Server.GetInTime<UpdateVersionResponse>(API_UPDATE_VERSION, Server.UPDATE_TIME_OUT,
            known.Select(table => (table.name + "_version", table.version.ToString())).Prepend(("config_set_name", MyFirebase.GetConfigSetName())));
        SimpleLog.Log($"Update Version {answer.ok} error_code: {answer.error_code}");
        if (answer is not { ok: true, reply.data: not null }) return false;
        if (hasBegun?.Invoke() != true) return Store(answer.reply);
        GameSession.Current.Get<NextConfiguration>().Reply = answer.reply;
        return true;
    }

    /// <summary>This device has never heard of any version.</summary>
    public static bool IsNeedUpdateVersion() => DBHelper.GetList<DBConfigVersion>().Count == 0;

    /// <summary>The versions that the server has, without their tables.</summary>
    public static Task<Answer<RequestVersionResponse>> RequestVersion() =>
        Server.Get<RequestVersionResponse>(API_REQUEST_VERSION, ("config_set_name", MyFirebase.GetConfigSetName()));

    static bool Store(UpdateVersionResponse reply)
    {
        bool stored = StoreTogether(() => Replace(reply));
        MyUtils.LoadFunc();
        DBHelper.PersitGameData();
        return stored;
    }

    /// <summary>
    /// A table that cannot be used is not taken, and asked for again next time. One that has a new version but does not come
    /// along stays as it is.
    /// </summary>
    static void Replace(UpdateVersionResponse reply)
    {
        MethodInfo save = typeof(DBHelper).GetMethod(nameof(DBHelper.SaveConfigs))!;
        var refused = new HashSet<string>();
        foreach (FieldInfo table in typeof(UpdateData).GetFields())
        {
            if (notStored.Contains(table.Name)) continue;
            var rows = (ICollection?)table.GetValue(reply.data);
            string? fault = reply.unread.Find(path => path.Split('[', ':')[0] == $"data.{table.Name}")
                ?? (rows?.Count == 0 && neverEmpty.Contains(table.Name) ? "it has no rows" : null);
            if (fault != null)
            {
                Log.Error($"The new configuration '{table.Name}' is not used: {fault}");
                refused.Add(table.Name);
            }
            else if (rows != null)
                save.MakeGenericMethod(table.FieldType.GetGenericArguments()).Invoke(null, BindingFlags.DoNotWrapExceptions, null, [rows], null);
        }
        UpdateNewVersion(reply.data!.versions ?? [], [.. versioned.Except(refused)]);
    }

    static void UpdateNewVersion(List<DBConfigVersion> listConfigs, string[] keys) =>
        DBHelper.AddNewItems(listConfigs.FindAll(version => keys.Contains(version.name)));

    /// <summary>Waits for the end of the session.</summary>
    sealed class NextConfiguration : IDisposable
    {
        public UpdateVersionResponse? Reply { get; set; }

        public void Dispose()
        {
            if (Reply != null) Store(Reply);
        }
    }
}
