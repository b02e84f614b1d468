namespace Velduran.Balance;

/// <summary>
/// Spends each key on the next level, and after a defeat trains for a while. Keys that midnight would bring back anyway go
/// into the last level that was won. The march against the Ember Lord takes minutes, and the ball game pays more keys for it
/// than a day has time for: one march a day leaves room for the story, and so does half of each visit.
/// </summary>
sealed class Dungeons() : Habit(GameFeature.Dungeon, Turn.Fight)
{
    const int TriesAgainAfter = 480, TriesAgainForQuestAfter = 150, LastSecondsOfDay = 300, LongestMarch = 240, ShortVisit = 240;

    readonly Dictionary<DungeonKind, double> lostAt = [];
    (DungeonKind Kind, int Keys, double Since)? run;
    double spent;
    bool hasMarched;

    public override bool Look(Visit visit)
    {
        if (Battle is not { Mode: StoryBattle, ENABLE_TUT: true, END_GAME: false }) return false;
        if (run is var (kind, keys, since))
        {
            spent += visit.Seconds - since;
            visit.Diary.SpentInDungeon(visit.Seconds - since);
            if (kind.Keys == keys) lostAt[kind] = visit.Seconds;
            run = null;
        }
        return SceneHome.instance!.IsWatching && DungeonKind.All.Any(each => each is { IsOpen: true, Keys: > 0 } && TryEnter(each, visit));
    }

    bool TryEnter(DungeonKind kind, Visit visit)
    {
        if (ChooseLevel(kind, visit) is not (> 0 and var level)) return false;
        run = (kind, kind.Keys, visit.Seconds);
        hasMarched |= IsMarch(kind);
        visit.Diary.Used(kind.Feature);
        if (IsMarch(kind)) BalrogRun.Start(level);
        else DungeonRun.Start(kind, kind.Mode == GameMode.TyrantDragon ? 1 : level);
        return true;
    }

    static bool IsMarch(DungeonKind kind) => kind.Mode == GameMode.DungeonChallengeBalrog;

    /// <summary>0 stays outside.</summary>
    int ChooseLevel(DungeonKind kind, Visit visit)
    {
        if (IsMarch(kind) && (hasMarched || !visit.Appointment.IsLastOfDay || visit.SecondsLeft < LongestMarch)) return 0;
        int next = DBHelper.GetDungeonBestLevel(kind.Mode);
        bool isAskedFor = OpenQuest is { } quest && QuestQueueUtils.GetFeature(quest) == kind.Feature;
        if (!isAskedFor && spent > Math.Max(ShortVisit, visit.Seconds / 2)) return 0;
        if (!lostAt.TryGetValue(kind, out double lost)) return next;
        if (!isAskedFor && visit.Appointment.IsLastOfDay && visit.SecondsLeft < LastSecondsOfDay && kind.Keys <= DBHelper.GetDungeonDailyKey(kind.Mode)) return next - 1;
        return visit.Seconds > lost + (isAskedFor ? TriesAgainForQuestAfter : TriesAgainAfter) ? next : 0;
    }
}
