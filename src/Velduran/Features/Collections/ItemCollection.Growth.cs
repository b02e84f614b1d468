namespace Velduran;

// Shards at work. The rules of the economy decide; what they did is seen at once in the hero's stats and in the battle.
abstract partial class ItemCollection
{
    /// <summary>What one go through the whole collection did.</summary>
    /// <param name="Enhanced">Levels before and after, by name code.</param>
    /// <param name="Fused">Name codes of what had reached the top.</param>
    /// <param name="Received">The shards that these gave, by the name code of what got them.</param>
    public sealed record Growth(
        IReadOnlyDictionary<string, (int before, int after)> Enhanced, IReadOnlyList<string> Fused, IReadOnlyDictionary<string, int> Received);

    /// <summary>At the top, with enough shards, and not the last of its kind.</summary>
    public bool CanFuse(CollectionModel item) => item.m_Unlocked && item.CanFuse() && item.namecode != Order.Last();

    public bool CanGrow(CollectionModel item) => item.m_Unlocked && item.CanUpgrade() || CanFuse(item);

    public abstract bool CanGrowAny();

    /// <summary>As many levels as its shards pay for. False when there are too few.</summary>
    public bool Enhance(string namecode) => Grown(EnhanceNow(namecode).success > 0, namecode);

    /// <summary>Turns its shards into some of the next one.</summary>
    public bool Fuse(string namecode) => Grown(FuseNow(namecode).success > 0, namecode);

    /// <summary>None when there was nothing to do.</summary>
    public Growth? EnhanceAll()
    {
        Growth? growth = EnhanceAllNow();
        if (growth != null) Grown(true, [.. growth.Enhanced.Keys]);
        return growth;
    }

    protected abstract EnhanceResponse EnhanceNow(string namecode);
    protected abstract BaseResponse FuseNow(string namecode);
    protected abstract Growth? EnhanceAllNow();

    protected static Growth? GrowthOf<T>(EnhanceAllResponse<T> answer) where T : FuseResult =>
        answer.success == 0 ? null : new(answer.list_enhance, answer.fuse_data?.Fused ?? [], answer.fuse_data?.reward ?? []);

    bool Grown(bool isDone, params IReadOnlyCollection<string> namecodes)
    {
        if (isDone) Tell([.. Worn.Where(place => namecodes.Contains(place.Value)).Select(static place => place.Key)]);
        return isDone;
    }

    /// <summary>Battle and screens take over what has changed.</summary>
    /// <param name="places">Where something else stands now, or something that has grown.</param>
    void Tell(params IReadOnlyList<int> places)
    {
        foreach (int place in places) UpdateBattle(place);
        NotificationCenter.PostNotification(this, GameEvent.EVENT_RELOAD_COLLECTION);
        SceneHome.instance?.CheckNotiFeatures();
    }
}
