/*
 * Answers the game's questions to its database, with a short method for each question or change.
 * Reads with a condition go through Where, or through First when one row is enough, and pass their
 * values apart from the SQL text. The row type picks the table, so a class and its table must keep
 * the same name. Deletes run their statements inside InOneTransaction, a whole list in a single
 * call.
 */
namespace Velduran;

sealed partial class DBService
{
    /// <summary>
    /// Null leaves the stored player as it is.
    /// </summary>
    public void SavePlayer(DBPlayer? player)
    {
        if (player != null) ReplaceItems([player]);
    }

    public DBPlayer? GetPlayer(string playerUid) => First<DBPlayer>("uid = ?", playerUid);

    public List<DBConfigVersion> GetConfigVersions() => GetList<DBConfigVersion>();
    public DBConfigVersion? GetConfigVersion(string name) => First<DBConfigVersion>("name = ?", name);

    public List<DBHeroConfig> GetHeros() => GetList<DBHeroConfig>();
    public List<DBPlayerHero> GetPlayerHeros() => GetList<DBPlayerHero>();

    /// <summary>A player is never left without a hero: an empty list changes nothing.</summary>
    public void SavePlayerHeros(IReadOnlyCollection<DBPlayerHero> listPlayerHeros)
    {
        if (listPlayerHeros.Count > 0) ReplaceItems(listPlayerHeros);
    }

    public void DeletePlayerEquipmentId(string equipmentUid) => DeletePlayerEquipmentIds([equipmentUid]);
    public void DeletePlayerEquipmentIds(IEnumerable<string>? equipmentUids) => Delete<DBPlayerEquipmentItem>(equipmentUids);
    public void DeletePlayerGlovesId(string glovesUid) => DeletePlayerGlovesIds([glovesUid]);
    public void DeletePlayerGlovesIds(IEnumerable<string>? glovesUids) => Delete<DBPlayerGloves>(glovesUids);
    public void DeletePlayerHelmetId(string helmetUid) => DeletePlayerHelmetIds([helmetUid]);
    public void DeletePlayerHelmetIds(IEnumerable<string>? helmetUids) => Delete<DBPlayerHelmet>(helmetUids);

    public DBErrorCode? GetError(int error_code) => First<DBErrorCode>("error_code = ?", error_code);

    public DBTutorial? GetTutorialByNameCode(string name_code) => First<DBTutorial>("name_code = ? collate nocase", name_code);
    /// <summary>
    /// The column name is quoted because trigger is a keyword of SQL.
    /// </summary>
    public DBTutorial? GetTutorialByTrigger(string trigger) => First<DBTutorial>("\"trigger\" = ? collate nocase", trigger);
    public List<DBTutorialAction> GetTutorialActions(int tutorialId) => Where<DBTutorialAction>("tutorialId = ?", tutorialId);

    public List<DBWatchAdReward> GetListWatchAdReward() => GetList<DBWatchAdReward>();

    /// <param name="retryCount">Tasks that have been tried more often are left out; 0 takes all.</param>
    public List<DBUpdateTask> GetPendingUpdateTask(int retryCount) => Where<DBUpdateTask>(PendingTask, TaskConstant.TASK_STATUS_PENDING, retryCount);

    /// <summary>
    /// Numbering goes on from PendingTask, which takes ?1 and ?2, so the values must follow in
    /// exactly this order.
    /// </summary>
    public List<DBUpdateTask> GetPendingTaskByNameCode(string name_code, string type, int retryCount) =>
        Where<DBUpdateTask>($"{PendingTask} and name_code = ?3 and type = ?4", TaskConstant.TASK_STATUS_PENDING, retryCount, name_code, type);

    public List<DBUpdateTask> GetPendingTaskByNameCode(string name_code, string type, string data, int retryCount) =>
        Where<DBUpdateTask>($"{PendingTask} and name_code = ?3 and type = ?4 and data = ?5", TaskConstant.TASK_STATUS_PENDING, retryCount, name_code, type, data);

    public void DeletePurchases(IEnumerable<string>? uids) => Delete<DBPlayerShopItem>(uids);
    /// <summary>
    /// The task must have its id already; without one, reading Value throws and no delete is run.
    /// </summary>
    public void DeleteUpdateTask(DBUpdateTask task) => InOneTransaction(() => Connection.Run("delete from DBUpdateTask where id = ?", task.id!.Value));

    /// <summary>
    /// Mails are found by id, not uid, so Delete cannot serve them. Unlike there, the list must not
    /// be null.
    /// </summary>
    public void DeleteMails(IEnumerable<string> ids) => InOneTransaction(() =>
    {
        foreach (string id in ids) Connection.Run("delete from DBMail where id = ?", id);
    });

    public DBPlayerStamina? getPlayerStaminaBy(int staminsId, string time_frame) =>
        First<DBPlayerStamina>("staminaId = ? and time_frame = ?", staminsId, time_frame);

    public DBPlayerGiftCode? GetPlayerGiftCode(string name_code) => First<DBPlayerGiftCode>("name_code = ?", name_code);

    /// <summary>
    /// With a limit of 3, a task tried 3 times is taken and one tried 4 times is not; at 0 or below
    /// the first half holds for every row. The brackets keep the "or" apart from conditions that
    /// callers append.
    /// </summary>
    const string PendingTask = "status = ?1 and (?2 <= 0 or retry_count <= ?2)";

    /// <summary>
    /// Null when no row matches.
    /// </summary>
    T? First<T>(string condition, params ReadOnlySpan<object?> values) where T : class, new() =>
        Where<T>(condition, values).FirstOrDefault();

    /// <summary>
    /// Works only for tables with a uid column. A null list deletes nothing, and neither does a uid
    /// that no row has.
    /// </summary>
    void Delete<T>(IEnumerable<string>? uids) where T : class => InOneTransaction(() =>
    {
        foreach (string uid in uids ?? []) Connection.Run($"delete from \"{typeof(T).Name}\" where uid = ?", uid);
    });
}
