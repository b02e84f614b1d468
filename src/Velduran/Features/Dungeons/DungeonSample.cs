/*
 * Builds a sample player and a table of named pages that open the dungeon screens on top of the
 * home screen. Pages are made when the class is first used, but their actions run later, against
 * the player that MakePlayer has set up. Fixed entries cover the popups, and a loop adds an entry
 * popup for each kind and a fight for those other than Balrog.
 */
namespace Velduran;

/// <summary>The dungeons of a player who has four of them open: the page, each popup, and the first level of each fight.</summary>
static class DungeonSample
{
    public static readonly Sample Sample = Sample.OverHome("dungeon", MakePlayer, Pages());

    static OrderedDictionary<string, Action<SceneHome>> Pages()
    {
        DungeonKind raid = DungeonKind.Of(GameMode.BossRaid), rush = DungeonKind.Of(GameMode.GoldRush), warrior = DungeonKind.Of(GameMode.FallenWarrior);
        OrderedDictionary<string, Action<SceneHome>> pages = new()
        {
            ["list"] = static home => home.GoToFeature(GameFeature.Dungeon),
            ["guide"] = _ => PopupDungeonInformation.getInstance().Show(warrior),
            ["no key"] = _ => UIDungeon.ShowNotEnoughKey(rush),
            ["victory"] = _ => PopupDungeonVictory.ShowAutoSweepAsync(raid, 4, new() { ruby = 95 }).Forget(),
            ["victory without key"] = _ => PopupDungeonVictory.ShowAutoSweepAsync(rush, 7, new() { gold = 39_600 }).Forget(),
            ["prizes"] = _ => PopupDungeonReward.ShowAsync(rush, 106_800).Forget(),
            ["treasure"] = static _ => ShowTreasure(chests: 2),
            ["great treasure"] = static _ => ShowTreasure(chests: 55),
        };
        foreach (DungeonKind kind in DungeonKind.All)
        {
            // The loop variable is new in every round, so each action keeps its own kind although
            // it runs long after the loop.
            pages[$"entry {kind.Mode}"] = _ => PopupDungeonEntry.getInstance().Show(kind.Mode);
            if (kind.Mode == GameMode.DungeonChallengeBalrog) continue; // its march has a sample of its own
            pages[$"{kind.Mode}"] = _ => CallFuncDelay.CallFunc(0.1f, realtime: true, () => DungeonRun.Start(kind, level: 1).Forget());
        }
        return pages;
    }

    static void MakePlayer()
    {
        DBUserProperty player = SamplePlayer.At(1, 10, 2).data!;
        // Runs before the keys are set, since a new day's check afterwards could replace the zero
        // for Gold Rush.
        DBHelper.CheckNewDayDungeon();
        foreach (HeroMainStat stat in (HeroMainStat[])[HeroMainStat.ATK, HeroMainStat.HP]) player.SetMainUpgradeLevel(stat, 6000); // in place of gear
        // With no key left, this dungeon shows the refusing side of the list and of its entry
        // popup.
        player.SetDungeonKey(GameMode.GoldRush, 0);
        player.dungeon_best_level = new() { [GameMode.BossRaid] = 5, [GameMode.GoldRush] = 8, [GameMode.FallenWarrior] = 2 };
        (player.tyrant_dragon_highest_score, player.tyrant_dragon_best_chest_reward) = (9_420_000, 2);
    }

    static void ShowTreasure(int chests)
    {
        // The chest count decides the prizes; the damage shown with them is the same number as the
        // record in MakePlayer.
        OfferData treasure = DBHelper.GetTyrantDragonOfferReward(chests);
        PopupRewardTyrantDragon.ShowAnimRevealAsync(new() { trait_material = treasure.trait_material, shards = treasure.shards }, 9_420_000).Forget();
    }
}
