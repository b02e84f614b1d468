namespace Velduran;

/// <summary>
/// One kind of things that the player collects, from the weakest to the strongest. Their shards raise them; of what has
/// reached the top, shards fuse into the next thing.
/// </summary>
/// <param name="top">The level above which nothing of the kind rises.</param>
/// <param name="levelMax">The code for what cannot rise any more.</param>
/// <param name="nothingToDo">The code when nothing of the kind could rise or fuse.</param>
/// <param name="updateStats">Takes over what they add to the hero.</param>
sealed class ShardCollection(DBUserProperty player, EquipmentType kind, IEnumerable<(string Code, int Rarity)> things, int top, int levelMax, int nothingToDo, Action updateStats)
{
    const int ToFuse = CollectionModel.ShardsToFuse, ToRise = PlayerCollection.ShardsPerLevel;

    readonly List<int> rarities = [.. things.Select(static thing => thing.Rarity)];
    readonly List<string> order = [.. things.Select(static thing => thing.Code)];
    readonly Dictionary<string, int> owned = OfflineLogic.CollectionOf(player, kind).owned, shards = OfflineLogic.CollectionOf(player, kind).shards;

    /// <summary>
    /// Its shards still raise it, or something above it that they fuse into. Once all of its rarity are complete, hardly anything
    /// is left of them on the way to what is not.
    /// </summary>
    /// <param name="namecode">Empty for any of the rarity.</param>
    /// <param name="rarity">Of what has no name; none for any of the kind.</param>
    public bool CanUse(string namecode, ItemRarity? rarity)
    {
        int place = order.IndexOf(namecode);
        int? grade = place >= 0 ? rarities[place] : (int?)rarity;
        List<int> rising = [.. Enumerable.Range(0, order.Count).Where(at => owned.GetValueOrDefault(order[at]) < top)];
        return rising.Exists(at => at >= place) && (grade == null || rising.Exists(at => rarities[at] == grade));
    }

    /// <summary>As far as the shards reach. What was not owned is from now on.</summary>
    public T Enhance<T>(string namecode) where T : EnhanceResponse, new() => Counted(Rise<T>(namecode));

    public TResponse Fuse<TResponse, TResult>(params IEnumerable<string> namecodes)
        where TResponse : Response<TResult>, new() where TResult : FuseResult, new()
    {
        var result = new TResult();
        foreach (string namecode in namecodes) Fuse(namecode, result);
        return Counted(new TResponse { success = result.Fused.Count > 0 ? 1 : 0, data = result });
    }

    /// <summary>Shards that fuse into a thing can raise it in the same go.</summary>
    public TResponse EnhanceAll<TResponse, TResult>()
        where TResponse : EnhanceAllResponse<TResult>, new() where TResult : FuseResult, new()
    {
        var all = new TResponse { fuse_data = new() };
        foreach (string namecode in order)
        {
            all.list_enhance.AddRange(Rise<TResponse>(namecode).list_enhance);
            Fuse(namecode, all.fuse_data);
        }
        bool isDone = all.list_enhance.Count > 0 || all.fuse_data.Fused.Count > 0;
        (all.success, all.error_code) = isDone ? (1, 0) : (0, nothingToDo);
        return Counted(all);
    }

    /// <summary>What was done counts for the hero at once, and is not done again after a crash.</summary>
    T Counted<T>(T answer) where T : BaseResponse
    {
        if (answer.success == 0) return answer;
        updateStats();
        OfflineLogic.Keep();
        return answer;
    }

    T Rise<T>(string namecode) where T : EnhanceResponse, new()
    {
        int level = owned.GetValueOrDefault(namecode, 1), held = shards.GetValueOrDefault(namecode);
        if (level >= top) return new() { error_code = levelMax };
        int rise = Math.Min(held / ToRise, top - level);
        if (rise == 0) return new();
        owned[namecode] = level + rise;
        GameTracking.TrackAssetChangeElementDecrease("shard", "enhance", held, rise * ToRise);
        shards[namecode] = held - rise * ToRise;
        if (kind is not (EquipmentType.pet or EquipmentType.skill)) Deed.RaiseGear.Count(rise);
        return new() { success = 1, list_enhance = { [namecode] = (level, level + rise) } };
    }

    void Fuse(string namecode, FuseResult result)
    {
        int held = shards.GetValueOrDefault(namecode), next = order.IndexOf(namecode) + 1;
        if (owned.GetValueOrDefault(namecode) < top || held < ToFuse || next == 0 || next == order.Count) return;
        shards[namecode] = held % ToFuse;
        shards[order[next]] = shards.GetValueOrDefault(order[next]) + held / ToFuse;
        owned.TryAdd(order[next], 1);
        result.Fused.Add(namecode);
        result.reward[order[next]] = held / ToFuse;
    }
}
