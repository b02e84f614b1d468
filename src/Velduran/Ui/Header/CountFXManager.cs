using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What can fly to a counter.</summary>
enum CountType
{
    None = -1, Gold, Ruby, BattlePassToken, KeyBossRaid, KeyGoldRush, HeroMaterial, GraveyardSword, GraveyardShovel, GraveyardTNT, GraveyardSoul,
    RelicMaterial, TraitMaterial, GlovesMaterial, HelmetMaterial, WeeklyToken, ChallengeToken,
}

/// <summary>
/// Lets what was earned fly to the counter that holds it. Screens say where their counters are; the icons are decoration
/// only, whoever starts them has paid already.
/// </summary>
sealed class CountFXManager
{
    /// <summary>Coins of a fight stay beneath the popups, rewards are seen over everything.</summary>
    readonly FlyingIcons inBattle = new((int)PopupOrder.UIHeader + 1), rewards = new((int)PopupOrder.Noti + 1);

    /// <summary>All that have shown a kind, the latest last.</summary>
    readonly List<UiNode>[] counters = [.. Enum.GetValues<CountType>().Where(static type => type != CountType.None).Select(static _ => new List<UiNode>())];

    readonly Picture[] icons =
    [
        .. new[]
        {
            "gold", "ruby", "bp_token", "key_BossRaid", "key_GoldRush", "hero_material", "graveyard_sword", "graveyard_shovel", "graveyard_TNT",
            "research_material", "relic_material", "trait_material", "gloves_material", "helmet_material", "weekly_quest_token", "challenge_token",
        }.Select(name => ArtStore.Shared.Get("icons/currency/" + name)),
    ];

    public CountFXManager()
    {
        Node root = GameSession.Current.Stage.Root;
        root.Add(inBattle);
        root.Add(rewards);
    }

    public static CountFXManager getInstance() => GameSession.Current.Get<CountFXManager>();

    public bool AreRewardsFlying => rewards.Count > 0;

    /// <summary>Where everything lands that has no counter in sight.</summary>
    public UiNode? m_AvaTransform { get; set; }

    /// <summary>Where this kind lands while that is in sight; afterwards it lands where it did before.</summary>
    public void SetTargetTransform(UiNode counter, CountType type)
    {
        counters[(int)type].RemoveAll(each => each == counter || each.IsGone);
        counters[(int)type].Add(counter);
    }

    /// <summary>Another picture for what flies of this kind.</summary>
    public void RegisterType(CountType type, Picture icon) => icons[(int)type] = icon;

    /// <summary>A reward, from the picture that shows it; false when there is nowhere to land.</summary>
    public bool StartCountFX(UiNode source, CountType type, double value) => DoCountFX(source.PointIn(rewards, At.Middle), type, value, ingame: false);

    /// <param name="start">On the canvas; in the world when it is <paramref name="ingame"/>.</param>
    /// <param name="ingame">What a kill leaves: one icon for each unit.</param>
    public bool DoCountFX(Vector2 start, CountType type, double value, bool ingame)
    {
        // Under a page nobody sees where coins would come from.
        if (CounterFor(type) is not { } counter || ingame && !GameSession.Current.Stage.IsWorldInSight) return false;
        if (ingame) inBattle.Throw(icons[(int)type], 24, inBattle.PointOf(start), counter, (int)value, FlyingIcons.Way.FromBattle);
        else rewards.Throw(icons[(int)type], 44, start, counter, CountIcons(value), FlyingIcons.Way.FromReward);
        return true;
    }

    /// <summary>What can be counted flies from its card; false when nobody needs to wait for it.</summary>
    public bool ShowFXCountRewards(UiNode card, ItemRewardData reward)
    {
        CountType type = reward.type switch
        {
            RewardType.gold => CountType.Gold,
            RewardType.ruby => CountType.Ruby,
            RewardType.hero_material => CountType.HeroMaterial,
            RewardType.graveyard_shovel => CountType.GraveyardShovel,
            RewardType.graveyard_sword => CountType.GraveyardSword,
            RewardType.graveyard_TNT => CountType.GraveyardTNT,
            RewardType.bp_token => CountType.BattlePassToken,
            RewardType.weekly_quest_token => CountType.WeeklyToken,
            RewardType.challenge_token => CountType.ChallengeToken,
            RewardType.key => Word.Of<CountType>($"Key{reward.e_name_code}") ?? CountType.None,
            _ => CountType.None,
        };
        return StartCountFX(card, type, reward.count) && reward.type != RewardType.key;
    }

    internal static int CountIcons(double value) => value switch { 1 => 1, < 500 => 10, < 2000 => 20, _ => 30 };

    internal UiNode? CounterFor(CountType type)
    {
        if (type == CountType.None) return null;
        return counters[(int)type].FindLast(static counter => counter.IsAwake) ?? (m_AvaTransform is { IsAwake: true } ? m_AvaTransform : null);
    }
}
