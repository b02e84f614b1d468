/*
 * Finds worlds, rooms, missions, challenges and towers among the configuration rows. Lookups by
 * number build the text key of a row and go through GetItemById, while lookups by type, world or
 * act go through the RowsBy fields. The mission and challenge methods then turn rows into the
 * small models that name a chapter and a mission. The rows are shared, so callers read them and
 * copy before changing anything.
 */
namespace Velduran;

/// <summary>The worlds of the map, their rooms, and the missions and challenges in them.</summary>
static partial class DBHelper
{
    /// <summary>
    /// Endless rooms lie in the same table as the others, under this world number, so no other
    /// world may use it.
    /// </summary>
    public const int EndlessWorld = 1000;

    static readonly RowsBy<DBWorldConfig, string> worldsByType = new(row => row.type);
    static readonly RowsBy<DBRoom, int> roomsByWorld = new(row => row.worldId);
    static readonly RowsBy<DBMissionConfig, int> missionsByAct = new(row => row.act_ref_id);
    static readonly RowsBy<DBChallengeMode, int> challengesByWorld = new(row => row.world);

    public static List<DBWorldConfig> GetListWorlds() => GetList<DBWorldConfig>();
    public static IReadOnlyList<DBWorldConfig> GetListWorldStorys() => worldsByType.All(DBWorldConfig.Story);
    public static IReadOnlyList<DBWorldConfig> GetListWorldEndless() => worldsByType.All(DBWorldConfig.Endless);
    public static IReadOnlyList<DBWorldConfig> GetListWorldEventEndless() => worldsByType.All(DBWorldConfig.EventEndless);
    public static IReadOnlyList<DBWorldConfig> GetListWorldEventStory() => worldsByType.All(DBWorldConfig.EventStory);
    public static DBWorldConfig? GetWorldByIndex(int index) => GetItemById<DBWorldConfig>(index.ToString());

    /// <summary>
    /// The sort builds a new list, so the caller may reorder it, but the rows inside are still the
    /// shared ones.
    /// </summary>
    public static List<DBRoom> GetListRoomForWorld(int worldId) => [.. roomsByWorld.All(worldId).OrderBy(row => row.room_number)];
    public static List<DBRoom> GetListRoomEndless() => GetListRoomForWorld(EndlessWorld);
    /// <summary>
    /// The key joins both numbers: world 2 and room 5 look for "2_5".
    /// </summary>
    public static DBRoom? GetDBRoom(int worldId, int roomId) => GetItemById<DBRoom>($"{worldId}_{roomId}");

    /// <summary>The rooms of an event as hard as the difficulty makes them. They are copies: the table stays as it is.</summary>
    public static List<DBRoom> GetListRoomForEventWorld(DBEvent dbEvent, int eventDifficult) => GetListRoomForWorld(dbEvent.worldId)
        .ConvertAll(room => room.HarderBy(dbEvent.data.ehpi[eventDifficult], dbEvent.data.edmgi[eventDifficult]));

    public static IReadOnlyList<DBMissionConfig> GetListMissionConfigForAct(int actId) => missionsByAct.All(actId);
    public static DBMissionConfig? GetMissionConfigById(int missionId) => GetItemById<DBMissionConfig>(missionId.ToString());

    /// <summary>
    /// Searches only the missions of the act; if two share a number the first wins, and none gives
    /// null.
    /// </summary>
    public static DBMissionConfig? GetMissionConfigByActAndNum(int act, int number) =>
        GetListMissionConfigForAct(act).FirstOrDefault(row => row.number == number);

    /// <summary>
    /// Null passes through, so a failed lookup can be handed straight in.
    /// </summary>
    public static MainChapterModel? GetMissionModelFromMissionConfig(DBMissionConfig? config) =>
        config == null ? null : new(config.act_ref_id, config.number);

    public static MainChapterModel? GetMissionModelById(int missionId) => GetMissionModelFromMissionConfig(GetMissionConfigById(missionId));

    /// <summary>
    /// The "!" holds because null comes back only for a null row.
    /// </summary>
    public static List<MainChapterModel> GetListMissionModelForActId(int actId) =>
        [.. GetListMissionConfigForAct(actId).Select(row => GetMissionModelFromMissionConfig(row)!)];

    public static List<DBChallengeMode> GetListChallenge() => GetList<DBChallengeMode>();
    public static IReadOnlyList<DBChallengeMode> GetlistChallengeByChapter(int chapterid) => challengesByWorld.All(chapterid);
    public static DBChallengeMode? GetChallengeByIndex(int index) => GetItemById<DBChallengeMode>(index.ToString());

    /// <summary>
    /// An unknown index gives a model with its default values, never null, so a null check does not
    /// reveal a missing challenge.
    /// </summary>
    public static ChallengeMissionModel GetChallengeMissionModelByIndex(int index) =>
        GetChallengeByIndex(index) is { } row ? new() { m_ChapNumber = row.world, m_MissionNumber = row.number } : new();

    public static List<DBTower> GetListTower() => GetList<DBTower>();
}
