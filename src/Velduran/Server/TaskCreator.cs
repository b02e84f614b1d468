namespace Velduran;

/// <summary>Notes what the game server has yet to hear of. The note is stored together with the change itself.</summary>
static class TaskCreator
{
    /// <summary>Stands for the current state of one thing: one note is enough while it waits.</summary>
    const string Override = "override";

    const int Retries = 5;

    public static void AddTaskCreatePlayer() => Queue("task_create_player", "");
    public static void AddTaskUpdateGameData() => Queue("task_update_game_data", "");
    public static void AddTaskUpdateHeroId(string heroUid) => Queue("task_update_hero_id", heroUid);

    static void Queue(string name_code, string data)
    {
        if (DBService.getInstance().GetPendingTaskByNameCode(name_code, Override, data, Retries).Count == 0)
            DBHelper.AddNewItem(new DBUpdateTask { name_code = name_code, type = Override, data = data });
    }
}
