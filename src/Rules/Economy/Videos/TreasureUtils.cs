namespace Velduran;

/// <summary>A won chapter sometimes leaves a treasure behind, which waits until a video opens it.</summary>
static class TreasureUtils
{
    const string Found = "hidden_treasure";

    /// <summary>Of the shards in it.</summary>
    const ItemRarity Rarity = ItemRarity.Common;

    public static DBTreasure? Waiting => DBHelper.GetItemById<DBTreasure>(UserData.GetDataString(Found, ""));

    static int World => DBHelper.GetGameData()!.data!.current_story_mode_chapter.world_id;

    /// <summary>Only what holds something in this world that the player has or will have a use for.</summary>
    static List<DBTreasure> Treasures => DBHelper.GetList<DBTreasure>()
        .FindAll(static row => row.worlds.ElementAtOrDefault(World) > 0 && Word.Of<BoxItem>(row.item) is { } item && Usefulness.Of(item, rarity: Rarity) != Use.Never);

    public static void Leave(DBTreasure treasure)
    {
        UserData.SetDataString(Found, treasure.getId());
        MediationUtils.IncreaseCount(MediationUtils.RewardHiddenTreasure);
    }

    /// <summary>None while another waits.</summary>
    public static DBTreasure? CanShowTreasure()
    {
        if (Waiting != null || !MediationUtils.CheckShowAdBox(MediationUtils.RewardHiddenTreasure)) return null;
        List<DBTreasure> rows = Treasures.FindAll(static row => row.weight > 0);
        return rows.Count == 0 ? null : rows[Dice.Weighted([.. rows.Select(static row => (float)row.weight)])];
    }

    /// <summary>What else it might have been, for the reel: all are as likely, whatever they weigh.</summary>
    public static OfferData? GetRandomTreasure() => Treasures is { Count: > 0 } rows ? OpenTreasure(Dice.Pick(rows)) : null;

    /// <summary>Takes the one that waits away; none when there is none.</summary>
    public static OfferData? Take()
    {
        if (Waiting is not { } treasure) return null;
        UserData.ClearKey(Found);
        MediationUtils.SetMediationDone(MediationUtils.RewardHiddenTreasure);
        return OpenTreasure(treasure);
    }

    /// <summary>One that has waited into a world beyond its list holds what it did in the last.</summary>
    static OfferData? OpenTreasure(DBTreasure row) => GachaManager.GetByBoxItemByName(
        row.item, tag: "", row.worlds.Take(World + 1).LastOrDefault(static count => count > 0), rarity: (int)Rarity, randomEach: false, hideEquipment: false)
        is { } found ? Usefulness.ForPlayer(found) : null;
}
