using Velduran.Engine;
using Shards = System.Collections.Generic.Dictionary<string, (string type, int count, int rarity)>;

namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>
    /// The one way of every reward into the player's record. New heroes are stored here, other new rows by the caller
    /// (<see cref="DBHelper.SaveBaseReward"/>). The bundle stays as it is and may be granted again. What could do nothing for
    /// the player any more has become something else. What is owned from now on adds to the hero at once, also to the one who is fighting.
    /// </summary>
    /// <param name="location">What it was given for.</param>
    public static BaseRewardData? GetReward(OfferData? offerData, DBGameData gameData, string location, Dictionary<string, string>? customData = null)
    {
        if (offerData == null)
        {
            Log.Warning($"There was nothing to grant for {location}.");
            return null;
        }
        BaseRewardData reward = new Grant(Usefulness.ForPlayer(GachaManager.WithNothingHidden(offerData)), gameData, location, customData).Apply();
        if (reward.shards.Count > 0 || reward.unlock_heros.Count > 0) HeroStats.UpdateAllStat();
        return reward;
    }

    /// <summary>Shards of gear, skills and pets. With the first one the player owns the thing.</summary>
    public static void GetRewardShard(Shards reward, string location, DBGameData? gameData = null)
    {
        DBUserProperty player = (gameData ?? Record).data ??= new();
        foreach ((string namecode, var shard) in reward)
        {
            if (shard.count < 1 || Word.Of<EquipmentType>(shard.type) is not { } kind) continue;
            (Dictionary<string, int> owned, Dictionary<string, int> shards) = CollectionOf(player, kind);
            int before = shards.GetValueOrDefault(namecode);
            shards[namecode] = before.Plus(shard.count);
            owned.TryAdd(namecode, 1);
            TrackEarned("shard", location, before, shard.count);
        }
    }

    /// <summary>The levels and the shards of what the player collects, by name code.</summary>
    internal static (Dictionary<string, int> owned, Dictionary<string, int> shards) CollectionOf(DBUserProperty player, EquipmentType kind) => kind switch
    {
        EquipmentType.skill => (player.list_owned_skill, player.shard_skill),
        EquipmentType.pet => (player.list_owned_pet, player.shard_pet),
        _ => (player.list_owned_equipment, player.shard_equipment),
    };
}
