using System.Globalization;
using Velduran.Engine;
using BonusRates = System.Collections.Generic.Dictionary<Velduran.GameMode, (float Rate, float Multiplier)[]>;

namespace Velduran;

/// <summary>What holds for all dungeons: keys, best levels, the bonus for a video, and the one switch that chains levels.</summary>
static class DungeonUtils
{
    const string AutoSweep = "auto_sweep_dungeon", OwedKey = "dungeon_key_owed", Replaced = "replaced";
    const string UsualBonusRates = "GoldRush-(0.5_1.5)-(0.3_2)-(0.2_3)|BossRaid-(0.5_1.5)-(0.3_2)-(0.2_3)|FallenWarrior-(0.5_1.5)-(0.3_2)-(0.2_3)";
    const int MinutesOfDay = 24 * 60;

    /// <summary>After a win the next level follows by itself.</summary>
    public static bool IsAutoSweepOn() => UserData.GetDataInt(AutoSweep, 0) == 1;

    public static void SetAutoSweep(bool isOn) => UserData.SetDataInt(AutoSweep, isOn ? 1 : 0);

    /// <summary>Some dungeon invites the player.</summary>
    public static bool HasKeyToUse() => DungeonKind.All.Any(Invites);

    /// <summary>A key waits for a door that is open, and those of this day are not used up: whoever has a store of them is not called all day long.</summary>
    public static bool Invites(DungeonKind kind) => kind.IsOpen && kind.Keys > 0 && UserData.GetDataInt(UsedToday(kind.Mode), 0) < kind.KeysOfDay;

    /// <summary>A new day has come.</summary>
    public static void ForgetUsedKeys()
    {
        foreach (DungeonKind kind in DungeonKind.All) UserData.ClearKey(UsedToday(kind.Mode));
    }

    /// <summary>A fight begins that takes a key at its end: one of the day on which it began.</summary>
    public static void OweKey(GameMode mode) => UserData.SetDataString(OwedKey, $"{mode}");

    /// <summary>
    /// Before new keys come. Where they replace yesterday's, they also replace the one that a running fight still owes; of a
    /// larger stock, which stays, it is taken all the same.
    /// </summary>
    public static void ReplaceOwedKey()
    {
        if (Word.Of<GameMode>(UserData.GetDataString(OwedKey, "")) is { } mode && DungeonKind.Of(mode) is var kind && kind.Keys <= kind.KeysOfDay)
            UserData.SetDataString(OwedKey, Replaced);
    }

    /// <summary>Only changes the record: whoever pays for the run saves both together.</summary>
    public static void UseDungeonKey(GameMode mode)
    {
        bool isReplaced = UserData.GetDataString(OwedKey, "") == Replaced;
        UserData.ClearKey(OwedKey);
        if (isReplaced) return;
        if (DBHelper.GetGameData()?.data is not { } player || player.GetDungeonKey(mode) is not (> 0 and var before)) return;
        player.SetDungeonKey(mode, before - 1);
        UserData.SetDataInt(UsedToday(mode), UserData.GetDataInt(UsedToday(mode), 0) + 1);
        GameTracking.TrackAssetChangeElementDecrease("key", "enter_dungeon", before, 1);
        if (before == 1) DungeonKind.Of(mode).Remind(MinutesOfDay);
    }

    static string UsedToday(GameMode mode) => $"dungeon_keys_used_{mode}";

    /// <summary>This level was beaten: the next one opens, if there is one.</summary>
    public static void RaiseBestLevel(GameMode mode, int level)
    {
        if (DBHelper.GetGameData()?.data is { } player && level >= player.GetDungeonBestLevel(mode) && level < DungeonKind.Of(mode).MaxLevel)
            player.SetDungeonBestLevel(mode, level + 1);
    }

    /// <summary>The ways to more keys.</summary>
    public static DailyResourceData GetKeyRequest(GameMode mode) => new()
    {
        resourceType = RewardType.key, resourceNameCode = mode.ToString(), targetGameFeature = DungeonKind.Of(mode).KeysFrom.ToString(),
        purchaseRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_DUNGEON_KEY, watchAdRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_DUNGEON_AD_KEY,
    };

    /// <summary>What a video would multiply the prizes by, thrown anew each time; 0 is no bonus.</summary>
    public static float GetGameModeBonusReward(GameMode mode) => GetGameModeBonusReward(mode, thrown: Dice.Between(0, 100));

    internal static float GetGameModeBonusReward(GameMode mode, int thrown)
    {
        int sum = 0;
        foreach ((float rate, float multiplier) in InitGameModeBonusRate().GetValueOrDefault(mode, []))
            if (thrown <= (sum += (int)(rate * 100f))) return multiplier;
        return 0;
    }

    static BonusRates InitGameModeBonusRate()
    {
        string text = DBHelper.GetConfigString("cf_bonus_reward_game_mode", UsualBonusRates);
        try { return ReadBonusRates(text); }
        catch (Exception error) when (error is FormatException or ArgumentException)
        {
            Log.Warning($"The dungeons' bonus rates \"{text}\" cannot be read; the usual ones count.");
            return ReadBonusRates(UsualBonusRates);
        }
    }

    /// <param name="text">"GoldRush-(0.5_1.5)-(0.5_2)|BossRaid-…": for each mode how often which multiplier comes.</param>
    static BonusRates ReadBonusRates(string text) => text.Split('|').Select(entry => entry.Split('-')).ToDictionary(
        parts => Word.Of<GameMode>(parts[0]) ?? throw new FormatException(), parts => parts[1..].Select(ReadPair).ToArray());

    static (float Rate, float Multiplier) ReadPair(string pair) => pair.Trim('(', ')').Split('_') is [var rate, var multiplier]
        ? (float.Parse(rate, CultureInfo.InvariantCulture), float.Parse(multiplier, CultureInfo.InvariantCulture)) : throw new FormatException();
}
