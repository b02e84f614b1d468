/*
 * Drives the story, the dungeons, trials and the arena from the first tap to the closed result,
 * and checks what a fight cost and brought. The theory picks a road by its key from Names and
 * passes it to the inherited Follow. A dungeon fight has no step of its own: the tap on the
 * result's button waits for it, for at least 400 seconds of the game, and meanwhile perks and
 * questions on the way get an answer.
 */
using static Velduran.GameFeature;

namespace Velduran.Tests;

/// <summary>The story, the dungeons, the runs and the arena.</summary>
public sealed class FightRoads : RoadTest
{
    /// <summary>
    /// A minus asks for a smaller number, and a missing entry counts as 0, so -keys.BossRaid passes
    /// from 2 to 1 and also from 1 to absent. The road after a defeat begins at PopupDefeated and
    /// has no step that loses a fight, so Before moves the story to 5, 5, 5 ahead of the start.
    /// </summary>
    internal static readonly Dictionary<string, Road> All = new()
    {
        ["win a chapter"] = new("(win a chapter)", "+current_story_mode_chapter.chapter", StoryMode),
        ["train the hero"] = new("btnLevelUpASPD", "+main_upgrade.ASPD", GameFeature.MainUpgrade),
        ["claim the quest"] = new("(win a chapter) > (win a chapter) > (win a chapter) > btnQuestQueue", "+quest_queue.current_quest_index +ruby"),
        ["follow the advice after a defeat"] = new("PopupDefeated/btnGo > PopupChangeHero/btnEquip", "*current_hero_name_code", Defeat)
        {
            Before = static player => player.current_story_mode_chapter.MoveTo(5, 5, 5),
        },
        ["win a boss raid"] = new("Home_BtnDungeon > Dungeon_BtnEnterBossRaid > BossRaid_BtnPlay > PopupDungeonReward/btnOk", "+ruby -keys.BossRaid +dungeon_best_level.BossRaid", Dungeon, BossRaid),
        ["win a gold rush"] = new("Home_BtnDungeon > Dungeon_BtnEnterGoldRush > GoldRush_BtnPlay > PopupDungeonReward/btnOk", "-keys.GoldRush +dungeon_best_level.GoldRush", GoldRush),
        ["beat the Fallen Warrior"] = new("Home_BtnDungeon > Dungeon_BtnEnterFallenWarrior > FallenWarrior_BtnPlay > PopupDungeonReward/btnOk", "+relic_material -keys.FallenWarrior", FallenWarrior),
        ["tickle the dragon"] = new("Home_BtnDungeon > Dungeon_BtnEnterTyrantDragon > TyrantDragon_BtnPlay > PopupRewardTyrantDragon/btnOk", "+trait_material -keys.TyrantDragon", TyrantDragon),
        ["march against the Ember Lord"] = new("Home_BtnDungeon > Dungeon_BtnEnterDungeonChallengeBalrog > DungeonChallengeBalrog_BtnPlay > btnMarch > PopupChallengeBalrogResult/btnOk", "-keys.DungeonChallengeBalrog", DungeonChallengeBalrog),
        ["win a trial"] = new("btnMenu > btnTrials > btnPlay > UIMissionComplete/btnContinue > btnMenu > btnTrials > btnClaim", "+challenge_missions.1-1.m_IsClaimed +ruby"),
        ["mine gold in the daily event"] = new("btnMenu > btnDailyEvent > btnPlay > UIMissionComplete/btnContinue", "-gold_mine_play_time +win_count", DailyEvent),
        ["fight in the arena"] = new("btnMenu > btnArena > btnChallengeArena > btnChallenge0 > btnFight > PopupArenaResult/btnClose", "-arena_ticket +ruby", GameFeature.Arena),
    };

    /// <summary>
    /// A key written twice in All raises no error: the later road replaces the earlier, and one
    /// case is silently gone.
    /// </summary>
    public static TheoryData<string> Names => [.. All.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void A_road_ends_in_the_players_files(string name) => Follow(All[name]);
}
