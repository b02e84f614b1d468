namespace Velduran;

/// <summary>The summons of the shop. Whatever is drawn counts towards the next summon level, which has better chances.</summary>
static class SummonUtils
{
    public const int TopLevel = 10;

    /// <summary>Those that cost rubies; helmets have a material of their own.</summary>
    public static readonly SummonType[] ForRubies = [SummonType.Gear, SummonType.Skill, SummonType.Pet];

    static DBUserProperty Player => DBHelper.GetGameData()?.data ?? throw new InvalidOperationException("There is no player.");

    public static GameFeature FeatureOf(SummonType type) => Enum.Parse<GameFeature>("Summon" + type);

    /// <summary>What a feature summons; none for other features.</summary>
    public static SummonType? KindOf(GameFeature feature) =>
        Enum.GetValues<SummonType>().Where(type => FeatureOf(type) == feature).Cast<SummonType?>().FirstOrDefault();

    public static bool IsUnlocked(SummonType type) => GameFeaturesUtils.IsUnlockedFeature(FeatureOf(type));

    /// <summary>The kind that a pack of the shop summons; none for other articles.</summary>
    public static SummonType? OfPack(DBShopItem item) => item.category == "Summon" ? Word.Of<SummonType>(item.name_code["Summon_".Length..]) : null;

    /// <summary>What a summon brings, as it is shown.</summary>
    public static RewardType RewardOf(SummonType type) => type switch
    {
        SummonType.Gear => RewardType.summon_box_gear,
        SummonType.Skill => RewardType.summon_box_skill,
        SummonType.Pet => RewardType.summon_box_pet,
        _ => RewardType.helmet,
    };

    /// <summary>Nothing of the kind can rise any more: a video still counts for quests, but nobody is called to it or pays.</summary>
    public static bool IsComplete(SummonType type) => Usefulness.Of(RewardOf(type)) == Use.Never;

    /// <summary>The points that lead from a level to the next; 0 for the last level.</summary>
    public static int GetPointGoal(SummonType type, int level) =>
        level >= TopLevel ? 0
        : type == SummonType.Helmet ? DBHelper.GetHelmetSummonUpgradeRequire(level + 1) : DBHelper.GetSummonUpgradeRequire(level + 1);

    public static int GetVideosLeft(SummonType type) =>
        Math.Max(0, GameConfigManager.CF_MAX_DAILY_SUMMON_ADS - DBHelper.GetSummonAdsTime(type.ToString()));

    /// <summary>How many the next video brings.</summary>
    public static int GetCountForVideo(SummonType type) => type == SummonType.Helmet ? 1 : DBHelper.GetSummonAdsItemCount(type);

    public static int GetCountForMoney(SummonType type) =>
        type == SummonType.Helmet ? GameConfigManager.CF_PURCHASE_SUMMON_HELMET_COUNT : GameConfigManager.CF_PURCHASE_SUMMON_COUNT;

    /// <summary>
    /// When this answers, the price is paid and everything drawn belongs to the player, on the disk too. The points go
    /// along: they are added before, because the summon stores the record.
    /// </summary>
    public static BaseRewardResponse Summon(SummonType type, int count, int price)
    {
        string name = type.ToString();
        int level = Player.GetSummonLevel(name), point = Player.GetSummonPoint(name);
        AddPoints(type, count);
        BaseRewardResponse response = type switch
        {
            SummonType.Gear => OfflineLogic.GetSummonAllTypeEquipemntShard(level, count, price),
            SummonType.Skill => OfflineLogic.GetSummonSkillShard(level, count, price),
            SummonType.Pet => OfflineLogic.GetSummonPetShard(level, count, price),
            _ => OfflineLogic.GetSummonHelmet(level, count, price),
        };
        if (response.success > 0) return response;
        Player.SetSummonLevel(name, level);
        Player.SetSummonPoint(name, point);
        return response;
    }

    public static BaseRewardResponse SummonForVideo(SummonType type)
    {
        string name = type.ToString();
        int count = GetCountForVideo(type);
        Player.SetSummonAdsTime(name, Player.GetSummonAdsTime(name) + 1);
        Player.AddSummonTotalAdsTime(name, 1);
        return Summon(type, count, price: 0);
    }

    public static BaseRewardResponse SummonForMoney(SummonType type)
    {
        string name = type.ToString();
        Player.SetSummonIAPTime(name, Player.GetSummonIAPTime(name) + 1);
        Player.AddSummonTotalIAPTime(name, 1);
        return Summon(type, GetCountForMoney(type), price: 0);
    }

    /// <summary>One level at most; what is over counts towards the next.</summary>
    static void AddPoints(SummonType type, int count)
    {
        string name = type.ToString();
        int level = Player.GetSummonLevel(name), point = Player.GetSummonPoint(name) + count, goal = GetPointGoal(type, level);
        bool isRaised = goal > 0 && point >= goal;
        Player.SetSummonLevel(name, isRaised ? level + 1 : level);
        Player.SetSummonPoint(name, isRaised ? point - goal : point);
    }
}
