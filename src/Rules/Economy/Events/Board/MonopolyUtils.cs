using System.Globalization;
using Velduran.Engine;

namespace Velduran;

enum MonopolySlotType { None, Start, Reward, Special, Lucky, Jackpot }

enum SpinMoveDirection { Forward, Backward }

/// <summary>A stretch of the hero's way round the board.</summary>
readonly record struct MonopolyMove(int Slot, SpinMoveDirection Direction);

/// <summary>The board of the dice game, and what chance does on it.</summary>
static class MonopolyUtils
{
    public const int MONOPOLY_SLOT_COUNT = 20, Faces = 6;

    /// <summary>Ends a roll where every face leads to a jackpot, or the wind blows between two neighbours for ever.</summary>
    const int MostRerolls = 100, MostGusts = 8;

    /// <summary>From the start on; it takes <see cref="MONOPOLY_SLOT_COUNT"/> rows to play.</summary>
    public static IReadOnlyList<DBMiniEventMonopolySpin> Board => DBHelper.GetListMonopolySpins();

    public static bool IsBoardWhole => Board.Count >= MONOPOLY_SLOT_COUNT;

    public static MonopolySlotType TypeOf(int slot) => Word.Of<MonopolySlotType>(Board[slot].slot_type) ?? MonopolySlotType.None;

    public static int Next(int slot, SpinMoveDirection direction) => Wrap(slot + (direction == SpinMoveDirection.Forward ? 1 : -1));

    public static int Wrap(int slot) => (slot % MONOPOLY_SLOT_COUNT + MONOPOLY_SLOT_COUNT) % MONOPOLY_SLOT_COUNT;

    /// <summary>What the weights leave of the hundred goes to the one.</summary>
    public static int GetRandomDiceNumber()
    {
        decimal[] weights = Rates("mini_game_monopoly_dice_rate", "0.4|0.3|0.2|0.05|0.03|0.02");
        decimal thrown = Dice.Between(1, 100), sum = 0;
        for (int face = 1; face <= Math.Min(Faces, weights.Length); face++)
            if ((sum += Math.Round(weights[face - 1] * 100)) >= thrown) return face;
        return 1;
    }

    /// <summary>Only now and then may a roll end on a jackpot; otherwise such a face is rolled again.</summary>
    public static int RollFrom(int slot)
    {
        bool mayWin = Dice.Between(1, 100) <= Math.Round(DBHelper.GetConfigFloat("monopoly_jackpot_rate", 0.01f) * 100.0, 3);
        int face = GetRandomDiceNumber();
        for (int again = 0; !mayWin && again < MostRerolls && TypeOf(Wrap(slot + face)) == MonopolySlotType.Jackpot; again++) face = GetRandomDiceNumber();
        return face;
    }

    /// <summary>To where the die leads, and on from there as long as the wind blows.</summary>
    public static List<MonopolyMove> WayFrom(int slot, int face)
    {
        List<MonopolyMove> way = [new(Wrap(slot + face), SpinMoveDirection.Forward)];
        while (TypeOf(way[^1].Slot) == MonopolySlotType.Special && way.Count <= MostGusts && Gust() is { } direction) way.Add(new(Next(way[^1].Slot, direction), direction));
        return way;
    }

    /// <summary>What the hero finds there; the content of a lucky bag stays until the game is started again.</summary>
    public static List<ItemRewardDataConfig> PrizeOf(int slot)
    {
        List<ItemRewardDataConfig> rewards = Board[slot].rewards;
        return TypeOf(slot) switch
        {
            MonopolySlotType.Reward or MonopolySlotType.Jackpot => rewards,
            MonopolySlotType.Lucky when rewards.Count > 0 => [rewards[GameSession.Current.Get<LuckyBags>().Drawn[slot] % rewards.Count]],
            _ => [],
        };
    }

    static SpinMoveDirection? Gust() => Rates("monopoly_special_rate", "0.5|0.5") is [var forward, ..]
        ? Math.Round(forward, 3) * 100 > Dice.Between(1, 100) ? SpinMoveDirection.Forward : SpinMoveDirection.Backward
        : null;

    /// <summary>None when the setting cannot be read.</summary>
    static decimal[] Rates(string setting, string standard)
    {
        string text = DBHelper.GetConfigString(setting, standard);
        try
        {
            return [.. text.Split('|').Select(static rate => decimal.Parse(rate, NumberStyles.Float, CultureInfo.InvariantCulture))];
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Warning($"The setting {setting} holds no rates: '{text}'.");
            return [];
        }
    }

    sealed class LuckyBags
    {
        public readonly int[] Drawn = [.. Enumerable.Range(0, MONOPOLY_SLOT_COUNT).Select(static _ => Dice.Below(int.MaxValue))];
    }
}
