using System.Collections;
using System.Reflection;
using Velduran.Engine;
using static Velduran.Routes;

namespace Velduran;

/// <summary>Keeps the configuration of this device up to date: the server sends the tables that changed.</summary>
static partial class APIHelper
{
    /// <summary>The tables with a version; the others come along when "common" is new.</summary>
    static readonly string[] versioned =
    [
        "common", "achievement", "daily_reward", "enemy", "enemy_weapon", "equipment", "equipment_stat", "equipment_upgrade",
        "gloves", "gloves_upgrade", "hero_upgrade", "hero_promotion", "player_level", "weapon", "hero", "perk", "gacha_box",
        "shop_item", "stamina", "upgrade", "upgrade_price", "world", "level_ingame", "pet", "skill", "mastery", "chapter",
        "dungeon", "goldrush", "bossraid", "summon", "quest_queue", "tutorial", "tutorial_action", "daily_quest", "favour",
        "challenge_period", "challenge_period_reward", "graveyard_reward", "research", "bp_seasons", "bp_rewards", "bp_tasks",
        "fallen_warrior", "fallen_warrior_boost", "relic", "tyrant_dragon", "trait", "challenge_balrog", "challenge_balrog_boost",
        "challenge_balrog_bonus", "mini_event_reward", "mini_event_monopoly_spin", "mini_event_whackamole_hole", "alchemy_shop",
        "dizozev_enemy", "pvp_reward", "arena_shop", "helmet", "helmet_upgrade", "helmet_bonus", "ad_rewards", "ad_rewards_big",
        "collection_book", "offer_ads", "growth_journal",
    ];

    /// <summary>Members of <see cref="UpdateData"/> that this does not store.</summary>
    static readonly string[] notStored = ["versions", "error_codes", "languages"];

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
