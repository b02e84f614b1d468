namespace Velduran;

/// <summary>The ends of dungeon runs. Prize, key, records and quest counts reach the disk together.</summary>
static partial class OfflineLogic
{
    /// <summary>A level was won that pays what its <see cref="DungeonKind"/> says.</summary>
    public static BaseRewardResponse WinDungeon(GameMode mode, int level)
    {
        DungeonKind kind = DungeonKind.Of(mode);
        kind.Deed?.Count();
        return EndRun(mode, level, OfferData.Of(kind.Prize, kind.PrizeOf(level)));
    }

    /// <summary>However the race against the dragon ends, it costs its key and pays for the last bar that was emptied.</summary>
    /// <param name="level">The bar that the dragon had come to.</param>
    public static BaseRewardResponse FinishTyrantDragon(int level, double damage, bool isKilled)
    {
        int chests = isKilled ? level : level - 1;
        DungeonUtils.RaiseBestLevel(GameMode.TyrantDragon, level);
        Player.CheckTyrantDragonHighestScore(damage);
        Player.CheckTyrantDragonBestChestReward(chests);
        Deed.ChaseDragon.Count();
        return EndRun(GameMode.TyrantDragon, level, DBHelper.GetTyrantDragonOfferReward(chests), isKilled ? null : "complete_tyrant_dragon");
    }

    /// <summary>Won, lost or left, the march against the Ember Lord costs its key and pays its gloves.</summary>
    public static BaseRewardResponse FinishChallengeBalrog(GlovesInTheMaking gloves)
    {
        UserData.ClearKey(March);
        return EndRun(GameMode.DungeonChallengeBalrog, gloves.Level, gloves.ToOffer());
    }

    /// <summary>What a video adds to prizes that were paid already.</summary>
    public static BaseRewardResponse ClaimDungeonBonus(GameMode mode, double paid, float bonusRate) =>
        Pay(OfferData.Of(DungeonKind.Of(mode).Prize, paid * bonusRate - paid), "game_mode_bonus_reward");

    /// <param name="report">What reports call the prize of a run that was not won.</param>
    static BaseRewardResponse EndRun(GameMode mode, int level, OfferData prize, string? report = null)
    {
        DungeonUtils.UseDungeonKey(mode);
        return Pay(prize, report ?? DungeonKind.Of(mode).WinReport, new() { ["level"] = $"{level}" });
    }
}
