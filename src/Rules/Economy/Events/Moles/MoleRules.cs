using System.Globalization;

namespace Velduran;

enum MoleHoleType { Normal, Boom, Hat, Gold, Special }

/// <summary>A kind of mole, as its row describes it.</summary>
sealed class MoleKind(DBMiniEventWhackAMoleHole row)
{
    readonly float[] showTimes = MoleRules.Numbers(row.show_time);

    public MoleHoleType Type { get; } = Word.Of<MoleHoleType>(row.mode_type) ?? MoleHoleType.Normal;

    public int Health => Math.Max(1, row.health);

    public int Points => row.point;

    /// <summary>Its chance in percent at each level; none for a mole that never comes by chance.</summary>
    public int[] Chances { get; } = [.. MoleRules.Numbers(row.spawn_rate).Select(static rate => (int)MathF.Round(rate * 100))];

    /// <summary>The first entry is never used: the first two levels share the second.</summary>
    public float ShowTime(int level) => showTimes.Length == 0 ? 0 : showTimes[Math.Min(Math.Max(level, 1), showTimes.Length - 1)];
}

/// <summary>What the tables say about the mole game: how long it lasts, and who comes how often in each third of it.</summary>
sealed class MoleRules
{
    readonly MoleKind[] kinds = [.. DBHelper.GetListMoleHoles().Select(static row => new MoleKind(row))];

    public float GameLength { get; } = DBHelper.GetConfigFloat("whack_a_mole_game_length", 30);

    /// <summary>Seconds between two moles at each level; at a level without an entry none comes.</summary>
    public float[] SpawnSpeeds { get; } = Numbers(DBHelper.GetConfigString("whackamole_spawn_speed", "0.75|0.3|0.3"));

    /// <param name="game">Its number among the games of the day, from 1.</param>
    public static bool IsSpecialGame(int game) => DBHelper.GetConfigInt("matches_per_special_mole", 20) is > 0 and var every && game > 1 && (game - 1) % every == 0;

    /// <summary>The tier whose bracket holds the score, else the last.</summary>
    public static DBMiniEventReward? TierOf(int score)
    {
        IReadOnlyList<DBMiniEventReward> tiers = DBHelper.GetListWhackAMoleSmashRewards();
        for (int i = 0; i < tiers.Count - 1; i++)
            if (tiers[i].goal <= score && score < tiers[i + 1].goal) return tiers[i];
        return tiers.LastOrDefault();
    }

    public static float[] Numbers(string list) =>
        [.. list.Split('|', StringSplitOptions.RemoveEmptyEntries).Select(static number => float.Parse(number, CultureInfo.InvariantCulture))];

    public MoleKind? KindOf(MoleHoleType type) => Array.FindLast(kinds, kind => kind.Type == type);

    /// <summary>The plain mole takes what the chances leave, and the whole of the last level that they name.</summary>
    public MoleKind? GetRandomMoleByLevel(int level)
    {
        MoleKind? plain = KindOf(MoleHoleType.Normal);
        if (plain != null && kinds.Max(static kind => kind.Chances.Length) <= level + 1) return plain;

        int thrown = Dice.Between(1, 100);
        foreach (MoleKind kind in kinds)
            if (level < kind.Chances.Length && (thrown -= kind.Chances[level]) <= 0) return kind;
        return plain;
    }
}
