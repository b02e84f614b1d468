using Shards = System.Collections.Generic.Dictionary<string, (string type, int count, int rarity)>;

namespace Velduran;

/// <summary>
/// The patrol gathers gold and gear while time passes, also with the game closed. Once an hour a video brings a bonus on
/// top, and the patrol walks on.
/// </summary>
static class PatrolUtils
{
    public const int MinutesPerShard = 20;
    const string is_unlock = "patrol_unlock";

    const string
        fn_gold = "gold + (gold*(world-1)*0.1)", fn_exp = "exp + (exp*(world-1)*0.1)", fn_material = "material", fn_hero_material = "hero_material";

    static readonly string
        default_patrol_gold = Column(static level => 3000 * level),
        default_patrol_exp = Column(static level => 1200 * level) + "|",
        default_patrol_material = Column(static level => level),
        default_patrol_equipment = Column(static level => level is 16 or 20 or 24 ? 1 : 0),
        default_patrol_hero_material = Column(static level => level);

    /// <summary>The gold that a collection pays now.</summary>
    public static double Gold => DBHelper.GetPatrolGoldReward() + DBHelper.GetPatrolAssignHeroBonusGold();

    /// <summary>How many times the waiting gold a bonus pays.</summary>
    public static double BonusFactor => 1 + BonusRate;

    public static bool CanClaimBonus => DBHelper.CanGetBonusPatrol() && DBHelper.GetPatrolGoldReward() > 0;

    static float BonusRate => DBHelper.GetConfigFloat("patrol_bonus_rate", 0.3333f);

    static Shards Found => DBHelper.Patrol.list_patrol_equipment;

    /// <summary>Kept until it is claimed, so that looking again draws no better gear.</summary>
    static Shards BonusDraw => DBHelper.Patrol.list_patrol_bonus;

    /// <summary>Whoever asks first after it has opened starts it, with an hour on the road and a bonus waiting.</summary>
    public static bool IsUnlockPatrol()
    {
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.Patrol)) return false;
        if (UserData.GetDataInt(is_unlock, 0) > 0) return true;
        DBHelper.ResetPatrolProperty();
        DBHelper.AddPatrolTime_Hours(1);
        DBHelper.AddBonusPatrolTime_Hours(1);
        UserData.SetDataInt(is_unlock, 1);
        return true;
    }

    public static bool ShouldShowNoti() => IsUnlockPatrol() && MyTimeManager.GetTimeNow().synced && DBHelper.CanGetPatrol();

    /// <summary>Lets the wait for a bonus begin anew with each day. The game does not call it: the first hour of a day would have none.</summary>
    public static void CheckPatrol()
    {
        if (!DBHelper.IsNewPatrolDay()) return;
        SimpleLog.Log("Patrol: new day");
        DBHelper.ResetQuickPatrol();
    }

    /// <summary>What a collection pays now.</summary>
    public static OfferData GatherReward()
    {
        AddPatrolEquipmentShard();
        return Usefulness.ForPlayer(new OfferData { gold = Gold, shards = new(Found) });
    }

    /// <summary>What the bonus pays now: more than the waiting gold, and copies of a part of the gear.</summary>
    public static OfferData DrawBonusReward()
    {
        AddPatrolEquipmentShard();
        DrawBonusShards();
        return Usefulness.ForPlayer(new OfferData { gold = Gold * BonusFactor, shards = new(BonusDraw) });
    }

    /// <summary>Pays all that was found and sends the patrol out again. Refused in its first minute.</summary>
    public static BaseRewardResponse Collect()
    {
        if (!IsUnlockPatrol() || DBHelper.GetPatrolLevel() < 1) return new();
        DBHelper.NormalizePatrolAssignedHero();
        OfferData reward = GatherReward();
        DBHelper.ResetPatrolProperty();
        Found.Clear();
        BonusDraw.Clear();
        BaseRewardResponse paid = OfflineLogic.Pay(reward, "reward_patrol");
        MyLocalNotificationManager.SendNoti_Patrol(DBHelper.LongestPatrol);
        return paid;
    }

    /// <summary>After its video.</summary>
    public static BaseRewardResponse ClaimBonus()
    {
        if (!IsUnlockPatrol() || !CanClaimBonus) return new();
        OfferData reward = DrawBonusReward();
        DBHelper.ResetQuickPatrol();
        BonusDraw.Clear();
        return OfflineLogic.Pay(reward, "reward_bonus_patrol");
    }

    public static List<int> GetListPatrolGold() => ReadColumn("patrol_base_gold", default_patrol_gold);
    public static List<int> GetListPatrolExp() => ReadColumn("patrol_base_exp", default_patrol_exp);
    public static List<int> GetListPatrolMaterial() => ReadColumn("patrol_base_material", default_patrol_material);
    public static List<int> GetListPatrolEquipment() => ReadColumn("patrol_base_equipment", default_patrol_equipment);
    public static List<int> GetListPatrolHeroMaterial() => ReadColumn("patrol_base_hero_material", default_patrol_hero_material);

    /// <summary>A column that is shorter than the table repeats its last entry.</summary>
    public static PatrolConfig GetPatrolConfig()
    {
        var table = new PatrolConfig { quick_patrol_level = DBHelper.GetQuickPatrolLevel(), max_patrol_level = DBHelper.GetMaxPatrolLevel() };
        List<int> gold = GetListPatrolGold(), exp = GetListPatrolExp(), material = GetListPatrolMaterial(),
            equipment = GetListPatrolEquipment(), heroMaterial = GetListPatrolHeroMaterial();
        Formula goldOf = MyUtils.ParseConfigFunc("fn_patrol_gold", fn_gold, "gold", "world"),
            expOf = MyUtils.ParseConfigFunc("fn_patrol_exp", fn_exp, "exp", "world"),
            materialOf = MyUtils.ParseConfigFunc("fn_patrol_material", fn_material, "material", "world"),
            heroMaterialOf = MyUtils.ParseConfigFunc("fn_patrol_hero_material", fn_hero_material, "hero_material");
        int world = UserData.GetBestWorld();
        for (int row = 0; row < table.max_patrol_level; row++)
        {
            int In(List<int> column) => column[Math.Min(row, column.Count - 1)];
            table.list_config.Add(new(
                (int)goldOf.Evaluate(In(gold), world), (int)expOf.Evaluate(In(exp), world), (int)materialOf.Evaluate(In(material), world),
                In(equipment), (int)heroMaterialOf.Evaluate(In(heroMaterial))));
        }
        return table;
    }

    /// <summary>Each piece is rolled once, and then lies in the player's record, before it is seen.</summary>
    static void AddPatrolEquipmentShard()
    {
        int missing = DBHelper.GetPatrolLevel() / MinutesPerShard - DBHelper.Patrol.GetCurrentAmountPatrolEquipmentReward();
        if (missing <= 0) return;
        Found.AddDict(OfflineLogic.GetAllTypeEquipmentShard(DBHelper.GetGameData()!.data!.GetSummonLevel(nameof(SummonType.Gear)), missing));
        DBHelper.SaveSoon();
    }

    /// <summary>Every kind is as likely as the others, until it was drawn as often as it was found.</summary>
    static void DrawBonusShards()
    {
        int found = DBHelper.Patrol.GetCurrentAmountPatrolEquipmentReward(), wanted = Math.Min(found, (int)(BonusRate * found));
        for (int drawn = BonusDraw.Values.Sum(static shard => shard.count); drawn < wanted; drawn++)
        {
            string code = Dice.Pick([.. Found.Keys.Where(static kind => BonusDraw.GetValueOrDefault(kind).count < Found[kind].count)]);
            BonusDraw[code] = Found[code] with { count = BonusDraw.GetValueOrDefault(code).count + 1 };
            DBHelper.SaveSoon();
        }
    }

    static string Column(Func<int, int> entryOf) => string.Join('|', Enumerable.Range(1, 24).Select(entryOf));

    static List<int> ReadColumn(string name, string builtIn) => [.. DBHelper.GetConfigNumbers<int>(name, builtIn)];
}
