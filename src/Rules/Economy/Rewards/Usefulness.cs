using static Velduran.RewardType;

namespace Velduran;

/// <summary>What something is worth to the player who would get it.</summary>
enum Use
{
    /// <summary>It can be put to use.</summary>
    Now,

    /// <summary>What needs it is still closed: a prize can wait for that, but nobody buys it.</summary>
    Later,

    /// <summary>The player has all that it could bring.</summary>
    Never,
}

/// <summary>
/// Whether a reward, a line of a box or an article is of any use to this player now. Whatever sells something, pays it or calls
/// the player to it asks here, so that a new kind of reward needs its line only once.
/// </summary>
static partial class Usefulness
{
    /// <summary>How many boxes within each other are looked into: a server's may lie in themselves.</summary>
    const int BoxesWithin = 2;

    const int MinutesForClosed = 30;

    static readonly EquipmentType[] gear = [EquipmentType.weapon, EquipmentType.armor];

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    public static bool IsOfUse(ItemRewardData reward) => Of(reward) == Use.Now;

    public static bool IsOfUse(DBGachaBox line) => Of(line) == Use.Now;

    /// <summary>Rewards that come back every day need not wait: half an hour's gold stands in for whatever is still closed.</summary>
    public static List<ItemRewardDataConfig> ForToday(this IEnumerable<ItemRewardDataConfig> rewards) =>
        [.. rewards.Select(static reward => Of(reward) == Use.Later ? ItemRewardDataConfig.GoldOfMinutes(MinutesForClosed) : reward)];

    public static Use Of(ItemRewardData reward)
    {
        if (reward is ItemRewardDataConfig row) row.Normalize();
        return Of(reward.type, reward.e_name_code, Word.Of<EquipmentType>(reward.subValue), reward.rarity);
    }

    public static Use Of(DBGachaBox line) => Of(line, BoxesWithin);

    /// <param name="rarity">Of shards without a name.</param>
    public static Use Of(BoxItem item, string tag = "", ItemRarity? rarity = null) => item switch
    {
        _ when GachaManager.AmountOf(item) is { } amount => Of(amount),
        BoxItem.Key => Of(key, tag),
        BoxItem.Hero => Of(hero, tag),
        BoxItem.Skin => Of(skin, tag),
        BoxItem.ShardWeapon => Of(shard, tag, EquipmentType.weapon, rarity),
        BoxItem.ShardArmor => Of(shard, tag, EquipmentType.armor, rarity),
        BoxItem.ShardSkill => Of(shard, tag, EquipmentType.skill, rarity),
        BoxItem.ShardPet => Of(shard, tag, EquipmentType.pet, rarity),
        _ => Use.Now,
    };

    /// <summary>
    /// Of a crate, from which one thing is drawn, the best counts. A pack waits until all that it holds can be used, and is bought
    /// for its first line: what else could do nothing any more becomes something else.
    /// </summary>
    public static Use Of(DBShopItem article)
    {
        if (SummonUtils.OfPack(article) is { } summon) return Of(SummonUtils.RewardOf(summon));
        if (RemoveAdsUtils.IsItsArticle(article)) return Until(VideoState.AreRemoved);
        if (article.category == "DoubleSpeed") return Until(DBHelper.IsBuyUnlimitedX2Speed());
        IReadOnlyList<DBGachaBox> lines = DBHelper.GetListGachaBox(article.box);
        Use[] uses = [.. lines.Select(static line => Of(line))];
        return uses.Length == 0 ? Use.Now
            : GachaManager.IsDrawn(lines) ? uses.Min()
            : uses[0] != Use.Never && uses.Contains(Use.Later) ? Use.Later
            : uses[0];
    }

    /// <param name="code">Which hero, outfit, key, shard or box; empty for any.</param>
    /// <param name="kind">Of shards.</param>
    /// <param name="rarity">Of shards without a name; none for any.</param>
    public static Use Of(RewardType type, string code = "", EquipmentType? kind = null, ItemRarity? rarity = null) => type switch
    {
        skip_ads_token or remove_ads => Until(VideoState.AreRemoved),
        bp_token => In(GameFeature.BattlePass, static () => BattlePassUtils.IsAtTop),
        daily_quest_token or weekly_quest_token => In(GameFeature.DailyMission),
        challenge_token => In(GameFeature.BeginnerChallenge, static () => Challenge7DaysUtils.Running == null),
        season_event_token => In(GameFeature.SeasonEvent, static () => SeasonEventUtils.CoinsOfUse <= 0),
        mini_event_token => In(Word.Of<GameFeature>(code) ?? GameFeature.SpecialEvent),

        hero when code is "" or "random" => Until(HasAllHeroes()),
        hero => DBHelper.GetDBPlayerHeroByNameCode(code) == null ? Use.Now : Of(InPlaceOfHero), // that is what it turns into
        skin when code == "" => Until(DBHelper.GetListSkinsForGachaBox().TrueForAll(static skin => DBHelper.IsSkinUnlocked(skin.name_code))),
        skin => Until(DBHelper.IsSkinUnlocked(code)),
        hero_material => Until(HasAllHeroes() && HeroesAreAt(DBHelper.GetHeroMaxLevel(new() { m_Promotion = HeroModel.HighestPromotion }), HeroModel.HighestPromotion)),
        hero_upgrade => Until(HasAllHeroes() && HeroesAreAt(0, HeroModel.HighestPromotion)),
        mastery_point_common => Until(MasteryUtils.NodesOf(MasteryType.Common).All(MasteryUtils.IsFull)),
        mastery_point_promotion => Until(MasteryUtils.NodesOf(MasteryType.Promotion).All(MasteryUtils.IsFull)),

        shard => OfShards(kind ?? EquipmentType.weapon, code, rarity),
        summon_box_gear => gear.Min(OfShards),
        summon_box_skill => OfShards(EquipmentType.skill),
        summon_box_pet => OfShards(EquipmentType.pet),
        summon_box or large_summon_box or mega_summon_box => gear.Append(EquipmentType.skill).Append(EquipmentType.pet).Min(OfShards),
        orange_shining_box => OfBox(GachaManager.ShiningBox, BoxesWithin),
        gacha_box => OfBox(code, BoxesWithin),

        graveyard_shovel or graveyard_sword or graveyard_TNT => In(GameFeature.Graveyard),
        research_material => In(GameFeature.Graveyard, static () => CastleResearchUtils.IsAllComplete),
        luminous => In(GameFeature.Alchemy),
        hero_stone or alchemy_fragment => In(GameFeature.Alchemy, static () => DBHelper.GetListHeroAlchemy().Count == 0),
        relic_material => In(GameFeature.FallenWarrior, static () => OfflineLogic.AreRelicsComplete),
        trait_material => In(GameFeature.Trait),
        gloves or gloves_material => In(GameFeature.DungeonChallengeBalrog),
        helmet or helmet_material or helmet_summon_material => In(GameFeature.SummonHelmet),
        arena_ticket or arena_token or arena_point or hard_token => In(GameFeature.Arena),
        key => Word.Of<GameFeature>(code) is { } dungeon ? In(dungeon) : Use.Now,

        _ => Use.Now,
    };

    static Use Of(DBGachaBox line, int within) => Word.Of<BoxItem>(line.item) is { } item ? Of(item, line.tag, (ItemRarity)line.rarity) : OfBox(line.item, within);

    static Use OfBox(string box, int within) =>
        within > 0 && DBHelper.GetListGachaBox(box) is { Count: > 0 } lines ? lines.Min(line => Of(line, within - 1)) : Use.Now;

    static Use Until(bool isDone) => isDone ? Use.Never : Use.Now;

    /// <param name="isDone">Asked once the feature is open.</param>
    static Use In(GameFeature feature, Func<bool>? isDone = null) =>
        !GameFeaturesUtils.IsUnlockedFeature(feature) ? Use.Later : Until(isDone?.Invoke() == true);

    static Use OfShards(EquipmentType kind) => OfShards(kind, "", rarity: null);

    static Use OfShards(EquipmentType kind, string code, ItemRarity? rarity) => In(
        kind switch { EquipmentType.skill => GameFeature.SummonSkill, EquipmentType.pet => GameFeature.SummonPet, _ => GameFeature.SummonGear },
        () => !OfflineLogic.CollectionOf(kind).CanUse(code, rarity));

    static bool HasAllHeroes() => DBHelper.GetListHeroConfigs().TrueForAll(static hero => DBHelper.GetDBPlayerHeroByNameCode(hero.hero_name_code) != null);

    static bool HeroesAreAt(int level, int promotion) => DBHelper.GetListPlayerHeroes().TrueForAll(hero => hero.level >= level && hero.promotion >= promotion);
}
