namespace Velduran;

static partial class CollectionBookUtils
{
    /// <summary>The level that a set can have: that of the lowest of its things, 0 while one is missing.</summary>
    public static int GetActiveLevel(DBCollectionBook set)
    {
        if (DBHelper.GetGameData()?.data is not { } player || set.items.Count == 0) return 0;
        return Math.Min(CollectionModel.TopLevel, set.items.Min(item => set.type switch
        {
            "Skill" => player.GetSkillLevel(item, check_owned: true),
            "Pet" => player.GetPetLevel(item, check_owned: true),
            _ => player.GetEquipmentLevel(item, check_owned: true),
        }));
    }
}
