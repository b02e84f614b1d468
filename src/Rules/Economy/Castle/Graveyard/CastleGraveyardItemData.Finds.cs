using static Velduran.CastleGraveyardItemType;

namespace Velduran;

// What lies in a grave.
sealed partial class CastleGraveyardItemData
{
    const int RubyStep = 50;

    public static CastleGraveyardItemData Create(CastleGraveyardItemType type, bool is_dig = false, bool is_connected = false, bool is_double_grave = false) => new()
    {
        reward_type = type, reward_count = GetRewardCount(type), durable = is_double_grave ? 2 : 1,
        is_double_grave = is_double_grave, is_dig = is_dig, is_connected = is_connected,
    };

    /// <summary>Fixed when the floor is laid out: research that ends later counts from the next one.</summary>
    public static int GetRewardCount(CastleGraveyardItemType type) => type switch
    {
        Soul1 => Souls("soul1", 30),
        Soul2 => Souls("soul2", 100),
        Soul3 => Souls("soul3", 300),
        Ruby1 or Ruby2 => Between("ruby", 50, 200) / RubyStep * RubyStep,
        Sword => Between("sword", 1, 1),
        Shovel => Between("shovel", 1, 5),
        TNT => Between("tnt", 1, 2),
        HeroMaterial => Between("hero_material", 1, 3),
        Gate => Configured("gate", 1),
        _ => 1,
    };

    /// <summary>None for what is nothing to keep.</summary>
    public static RewardType? RewardOf(CastleGraveyardItemType type) => type switch
    {
        Soul1 or Soul2 or Soul3 => RewardType.research_material,
        Ruby1 or Ruby2 => RewardType.ruby,
        Sword => RewardType.graveyard_sword,
        Shovel => RewardType.graveyard_shovel,
        TNT => RewardType.graveyard_TNT,
        HeroMaterial => RewardType.hero_material,
        _ => null,
    };

    /// <summary>A monster that was dug up, and waits for the sword.</summary>
    public bool IsAwakeEnemy() => is_dig && reward_type == Enemy;

    /// <summary>A copy as the player sees it: an open grave holds rubies in place of what could do nothing for him any more.</summary>
    public CastleGraveyardItemData Found()
    {
        var found = (CastleGraveyardItemData)MemberwiseClone();
        if (is_dig && RewardOf(reward_type) is { } type && Usefulness.ForPlayer(new ItemRewardData { type = type, count = reward_count }) is { type: RewardType.ruby } rubies)
            (found.reward_type, found.reward_count) = (Ruby1, (int)rubies.count);
        return found;
    }

    static int Souls(string size, int usual) =>
        CastleGraveyardUtils.Whole(Configured(size, usual) * (1 + GameSession.Current.Get<HeroMainStatModel>().graveyard_soul_obtain_total.CalcValue()));

    static int Between(string find, int least, int most)
    {
        least = Configured(find + "_min", least);
        return Dice.Between(least, Math.Max(least, Configured(find + "_max", most)));
    }

    static int Configured(string name, int usual) => DBHelper.GetConfigInt("graveyard_reward_" + name, usual);
}
