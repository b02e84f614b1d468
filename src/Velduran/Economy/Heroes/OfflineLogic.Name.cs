/*
 * Renames the player and answers with the record and the player. Refusals come before the first
 * write, so a failed check leaves name, count and rubies alone.
 */
namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>The first change of the name is free.</summary>
    public static ChangeNameResponse CheckName(string name)
    {
        // A count of 0 makes the price 0; from 1 on it is the configured one, 1000 by default.
        int price = Record.name_change_count < 1 ? 0 : DBHelper.GetConfigInt("cf_change_name_ruby", 1000);
        if (RefuseWithoutRuby<ChangeNameResponse>(price, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;
        DBPlayer player = DBHelper.GetPlayer() ?? throw new InvalidOperationException("There is no player to name.");

        player.username = name;
        DBHelper.SavePlayer(player);
        Record.name_change_count++;
        // The price was fixed before the count rose, so the first change stays free.
        if (price > 0) DBHelper.DecreaseRuby(Record, price, "change_name", new() { ["name_change_count"] = Record.name_change_count.ToString() });
        TaskCreator.AddTaskUpdatePlayerData(new() { ["username"] = name });
        Keep();
        return new() { success = 1, data = new() { game_data = Record, player = player } };
    }
}

sealed class ChangeNameResponse : Response<ChangeNameData>;

sealed class ChangeNameData
{
    public DBPlayer? player;
    public DBGameData? game_data;
}
