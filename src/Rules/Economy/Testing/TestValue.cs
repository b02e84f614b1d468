/*
 * Describes the numbers a tester may edit, each as a pair of delegates that read and write the
 * player's record. All builds the list by headings, with the small factories below supplying
 * names, icons and limits. Text shows the present value, and TrySet checks what was typed, writes
 * it and then asks for a save.
 */
using System.Globalization;

namespace Velduran;

/// <summary>A number of the player's record that a tester may type anew.</summary>
/// <param name="Name">Of its field.</param>
sealed record TestValue(string Name, string Title, string Icon, Func<double> Read, Action<long> Write)
{
    /// <summary>
    /// Looked up at each use, so a value that is kept still reads and writes the current record;
    /// one must be loaded.
    /// </summary>
    static DBGameData Record => DBHelper.GetGameData()!;

    static DBUserProperty Player => Record.data!;

    public long Least { get; init; }

    /// <summary>
    /// This default also keeps the casts to int in the Write delegates from overflowing.
    /// </summary>
    public long Most { get; init; } = int.MaxValue;

    /// <summary>Under their headings.</summary>
    public static (string Heading, TestValue[] Values)[] All =>
    [
        ("Money", [.. Currency.All.Select(Held)]),
        ("Levels", [
            new("level", "Player level", "icons/currency/exp", () => Record.level, level => Record.level = (int)level) { Least = 1 },
            .. new[] { HeroMainStat.ATK, HeroMainStat.HP, HeroMainStat.HPRecovery, HeroMainStat.ASPD, HeroMainStat.CritDmg, HeroMainStat.CritChance }.Select(Stat),
        ]),
        ("Essences", [.. new[] { "Archer", "Assassin", "Magician", "Warrior" }.Select(Fragment)]),
        ("Hero shards", [.. DBHelper.GetAllPlayersHeroModels().Select(Shards)]),
        ("Dungeon keys", [.. DungeonKind.All.Select(Keys)]),
        ("Arcade tokens", [.. MiniEventUtils.Games.Where(game => MiniEventUtils.StateOf(game) != null).Select(Tokens)]),
    ];

    /// <summary>
    /// Rounded to a whole number without group separators, so that TrySet can read it back:
    /// 1234567.8 shows as 1234568.
    /// </summary>
    public string Text => Read().ToString("F0", CultureInfo.InvariantCulture);

    /// <summary>False, and nothing changes, unless it is a whole number from <see cref="Least"/> to <see cref="Most"/>.</summary>
    public bool TrySet(string typed)
    {
        // Text such as "12.5" or "1,000" fails to parse, as does a number too large for a long;
        // both limits themselves are allowed.
        if (!long.TryParse(typed, NumberStyles.Integer, CultureInfo.InvariantCulture, out long number) || number < Least || number > Most) return false;
        Write(number);
        DBHelper.SaveSoon();
        return true;
    }

    /// <summary>
    /// Gold may go beyond int because its amount is passed on as a long, without a cast.
    /// </summary>
    static TestValue Held(Currency currency) => new($"{currency.Type}", currency.Name, currency.Picture,
        () => currency.Read(Record), amount => currency.Write(Record, amount))
    { Most = currency.Type == RewardType.gold ? long.MaxValue : int.MaxValue };

    static TestValue Fragment(string heroClass) => new(heroClass, heroClass, "icons/essences/" + heroClass.ToLowerInvariant(),
        () => Player.GetAlchemyFragment(heroClass), count => Player.SetAlchemyFragment(heroClass, (int)count));

    static TestValue Shards(HeroModel hero) => new("shards_" + hero.m_NameCode, "Hero/" + hero.m_NameCode, hero.GetDefaultSprite(),
        () => DBHelper.GetHeroShard(hero.m_NameCode), count => DBHelper.SetHeroShard(hero.m_NameCode, (int)count));

    static TestValue Keys(DungeonKind dungeon) =>
        new($"key_{dungeon.Mode}", dungeon.Title, dungeon.KeyIcon, () => dungeon.Keys, count => Player.SetDungeonKey(dungeon.Mode, (int)count));

    /// <summary>
    /// Writing needs the state of the game, which is why All lists only games that have one.
    /// </summary>
    static TestValue Tokens(MiniEventType game) => new($"token_{game}", $"GameFeatures/{game}", $"icons/currency/token_{game}",
        () => MiniEventUtils.TokensOf(game), count => MiniEventUtils.StateOf(game)!.mini_event_token = (int)count);

    /// <summary>
    /// The level is stored first, then the model of the running session is told to update the stat.
    /// A configured maximum of 200 is the limit; 0 or less means no limit but int.MaxValue.
    /// </summary>
    static TestValue Stat(HeroMainStat stat) => new($"{stat}", $"Stats/{stat}", $"icons/stats/{stat}", () => Player.GetMainUpgradeLevel(stat), level =>
    {
        Player.SetMainUpgradeLevel(stat, (int)level);
        GameSession.Current.Get<HeroMainStatModel>().UpdateStat(stat);
    })
    { Least = 1, Most = DBHelper.GetMainUpgradeMaxLevel(stat) is > 0 and var highest ? highest : int.MaxValue };
}
