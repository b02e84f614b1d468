/*
 * Opens fights and their results from made-up teams, chosen by page name. Side turns hero codes
 * and a strength into ArenaPlayerData, Scene puts two sides into a SceneArena, and Fullest first
 * adds skills, pets and health. Decided skips the fight and shows the result popup over a bare
 * Colosseum. The pages hold functions, so nothing is built before its page is opened.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Fights in the arena without the way there.</summary>
static class DuelSample
{
    /// <summary>
    /// The ATK and HP upgrade at strength 1; the lone Knight at 1.5 gets 600.
    /// </summary>
    const int Trained = 400;

    static readonly string[]
        blue = ["Pirate", "Knight", "Ninja", "Snowy", "Witch", "Bomber"],
        red = ["Knight", "Vampire", "Jester", "Pirate", "Engineer", "Snowy"];

    /// <summary>
    /// The order counts, because Sample takes the entry at index 0 as its default page.
    /// </summary>
    static readonly OrderedDictionary<string, Func<Node>> pages = new()
    {
        ["fight"] = static () => Scene(Side("You", 1, blue), Side("Nana Boom", 1, red)),
        ["alone"] = static () => Scene(Side("You", 1.5, "Knight"), Side("Nana Boom", 1, "Ninja")),
        ["by chance"] = static () => new SceneArena(new(Side("You", 1, blue), Side("Nana Boom", 1, red)) { TEST_MODE = true }),
        ["skills and pets"] = static () => Fullest(seconds: 20),
        ["won"] = static () => Decided(isWin: true),
        ["lost"] = static () => Decided(isWin: false),
    };

    public static readonly Sample Sample = new("duel", static () => pages.Keys, static page => (page == "" ? pages.GetAt(0).Value : pages[page])())
    {
        Player = static () => SamplePlayer.At(1, 10, 10),
    };

    /// <param name="strength">Times the usual training.</param>
    public static ArenaPlayerData Side(string name, double strength, params string[] heroes) => ArenaPlayerData.GetArenaPlayerDataFromCompetitor(new()
    {
        username = name,
        total_power = 3.26e9 * strength,
        hero_name_codes = [.. heroes.Select(static code => new ArenaCompetitorHero { hero_code = code, level = 1 })],
        main_upgrade = new() { ["ATK"] = (int)(Trained * strength), ["HP"] = (int)(Trained * strength), ["ASPD"] = 60, ["CritChance"] = 100 },
    })!;

    /// <summary>Twelve heroes, each team with a full bar of skills and five pets, healthy enough for about so long.</summary>
    public static SceneArena Fullest(int seconds)
    {
        ArenaPlayerData[] sides = [Side("You", 1, blue), Side("Nana Boom", 1, red)];
        foreach ((int team, ArenaPlayerData side) in sides.Index())
        {
            // Team 0 takes the skills at 0, 4, 8 and so on, team 1 those at 2, 6, 10, so they
            // share none. Index and ToDictionary then key them by place from 0.
            side.m_ListSkill = SkillUtils.All.Where((_, i) => i % 4 == 2 * team).Select(static code => $"{code}").Index().ToDictionary();
            // The first five pets go to team 0 and the next five to team 1.
            side.m_ListPet = DBHelper.GetListDBPet().Skip(5 * team).Take(5).Select(static pet => pet.namecode).Index().ToDictionary();
            // Health grows in step with the wanted length: 20 seconds give four times the usual.
            // Dividing by 5.0 keeps the fraction that whole numbers would lose.
            side.hero_main_stat[HeroMainStat.HP] *= seconds / 5.0;
        }
        return Scene(sides[0], sides[1]);
    }

    static SceneArena Scene(ArenaPlayerData player, ArenaPlayerData opponent) => new(new(player, opponent));

    static Colosseum Decided(bool isWin)
    {
        ArenaPlayerData player = Side("You", 1, blue), opponent = Side("Nana Boom", 1.3, red);
        var prize = ArenaPrize.Of(isWin, player.m_Power, opponent.m_Power);
        var reward = new BaseRewardData { ruby = prize.Rubies, arena_point = prize.Points, arena_token = isWin ? GameConfigManager.ARENA_HARD_TOKEN_WIN_REWARD : 0 };
        // Put off a moment, as the popup would otherwise open before this method has returned the
        // scene it is to lie over.
        CallFuncDelay.CallFunc(0.1f, realtime: true, () => PopupArenaResult.getInstance().Show(isWin, player, opponent, reward));
        return new();
    }
}
