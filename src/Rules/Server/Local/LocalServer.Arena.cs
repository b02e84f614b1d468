/*
 * Runs the arena's weekly seasons for one player among invented rivals. The handlers for
 * opponents, matches, boards and the player's own place first call SettleArenaSeason, which closes
 * a season that has ended, pays for it and opens the running one. What must last is one ArenaState
 * per player, saved as JSON after each change. The boards are not saved: League builds them anew
 * for each question from the season, the league, the time passed and the player's record.
 */
using System.Globalization;
using Velduran.Engine;
using static Velduran.Routes;

namespace Velduran;

/// <summary>
/// The arena: opponents about as strong as the player, and a league of a hundred that collects points for a week. The best
/// move up, the last move down, and all who fought get a letter with their reward.
/// </summary>
sealed partial class LocalServer
{
    /// <summary>
    /// With these numbers rank 20 still moves up, ranks 21 to 79 stay, and rank 80 or later moves
    /// down.
    /// </summary>
    const int PlayersInLeague = 100, PlayersThatMove = 20, PlayersOnPage = 50, Opponents = 5, HeroesInTeam = 6;

    /// <summary>
    /// Ordered from the lowest up, since a promotion adds one to the index. ArenaSeason.league is
    /// an index into this array and into pointsOfLeagues, so both need the same length and order.
    /// The names also select the rewards and the text of the letter.
    /// </summary>
    static readonly RankLevelType[] arenaLeagues = [RankLevelType.bronze_1, RankLevelType.silver_1, RankLevelType.gold_1];

    /// <summary>What the eager players of each league collect in a week.</summary>
    static readonly int[] pointsOfLeagues = [600, 1000, 1600];

    /// <summary>What the server knows of a player in the arena. The last season stays to be looked at.</summary>
    sealed class ArenaState
    {
        /// <summary>
        /// A new state has season number 0, so SettleArenaSeason takes it for an old season without
        /// points and opens the running one.
        /// </summary>
        public ArenaSeason now = new(), before = new();
        public List<ArenaCompetitorData> opponents = [];
        /// <summary>
        /// Counts the lists drawn so far. It goes into the dice and into each competitor_uid, so
        /// the ids of a new list differ from those of earlier ones.
        /// </summary>
        public int lists;
    }

    sealed class ArenaSeason
    {
        /// <summary>
        /// The league is an index into arenaLeagues, counted from 0, and not a rank.
        /// </summary>
        public int number, league, points;
    }

    void AddArenaRoutes()
    {
        ForPlayers(GET, API_GET_ARENA_RANK_SEASON_INFO, _ => Season.At(clock.Now).Info);
        ForPlayers(GET, API_ARENA_GET_LIST_COMPETITOR, request => GetOpponents(request.Player, others: false));
        ForPlayers(GET, API_ARENA_GET_RANDOM_LIST_COMPETITOR, request => GetOpponents(request.Player, others: true));
        ForPlayers(POST, API_ARENA_SAVE_ARENA_MATCH, SaveMatch);
        ForPlayers(GET, API_GET_CURRENT_SEASON_ARENA_RANK, request => ArenaBoard(request, SettleArenaSeason(request.Player).now));
        ForPlayers(GET, API_GET_LAST_SEASON_ARENA_RANK, request => ArenaBoard(request, SettleArenaSeason(request.Player).before));
        ForPlayers(GET, API_GET_PLAYER_CURRENT_ARENA_RANK, request =>
        {
            ArenaSeason season = SettleArenaSeason(request.Player).now;
            // Without a point the player has no place yet, and the answer carries an empty list.
            List<RankingInfo> places = season.points == 0 ? [] : League(request.Player, season, season.league).FindAll(info => info.playerUid == request.Player);
            return new ArenaGetPlayerCurrentRankResponse
            {
                success = 1,
                data = new()
                {
                    ranking = [new() { name_code = arenaLeagues[season.league].ToString(), is_actived = 1, rank_min = 1, rank_max = PlayersInLeague }],
                    playerRanking = places.ConvertAll(me => new ArenaPlayerCurrentRankInfo
                    {
                        pvp_season_id = season.number, playerUid = me.playerUid, username = me.username, avatar = me.avatar, level = me.level,
                        total_point = me.total_point, total_power = me.getTotalPower(), ranking = me.ranking,
                    }),
                },
            };
        });
    }

    /// <summary>The player's state in the running season. The first question after the end of one closes it.</summary>
    ArenaState SettleArenaSeason(string player)
    {
        ArenaState state = Saved<ArenaState>("arena", player) ?? new();
        int number = Season.At(clock.Now).Number;
        if (state.now.number == number) return state;

        int league = state.now.league;
        // Who collected nothing gets no letter and stays in the same league.
        if (state.now.points > 0)
        {
            // The league asked for is the season's own, so the board holds the player and Find has
            // a result.
            int rank = League(player, state.now, league).Find(info => info.playerUid == player)!.getRank();
            string name = arenaLeagues[league].ToString();
            // The reward is the row of this league whose range from–to holds the rank, both ends
            // included. Without such a row no letter is sent, but the player may still move.
            if (Packaged<DBArenaReward>().Find(reward => reward.rank_type == name && reward.from <= rank && rank <= reward.to) is { } reward)
                Send(player, "Arena/season_end", "Arena/letter_" + name, clock.Now, reward.gift_mail);
            if (rank <= PlayersThatMove) league++;
            else if (rank >= PlayersInLeague - PlayersThatMove) league--;
        }
        // Rank 5 in the top league gives index 3, which goes back to 2; a fall from index 0 gives
        // -1, which goes back to 0.
        league = Math.Clamp(league, 0, arenaLeagues.Length - 1);
        // Someone who last played in season 7 and returns in season 10 gets an empty season 9 to
        // look at. This has to come before the next line, which replaces state.now.
        state.before = state.now.number == number - 1 ? state.now : new() { number = number - 1, league = league }; // the player was away for longer
        state.now = new() { number = number, league = league };
        // Once the new number is saved, the next question returns early above, and the letter is
        // not sent again.
        Save("arena", player, player, Json.Write(state));
        return state;
    }

    ArenaGetListCompetitorResponse GetOpponents(string player, bool others)
    {
        ArenaState state = SettleArenaSeason(player);
        // A list stays, with the opponents already fought, until the player asks for others.
        if (others || state.opponents.Count == 0)
        {
            state.opponents = FindOpponents(player, state);
            // FindOpponents has raised state.lists, so the counter is saved together with the list
            // it belongs to.
            Save("arena", player, player, Json.Write(state));
        }
        return new() { success = 1, data = state.opponents };
    }

    /// <summary>
    /// From somewhat weaker to somewhat stronger than the player, whose levels they have to that degree. They bring as many heroes
    /// as the player can: each fights with the full stats of its side, so one more would count for more than the power that is shown.
    /// </summary>
    List<ArenaCompetitorData> FindOpponents(string player, ArenaState state)
    {
        DBGameData record = Saved<DBGameData>("game_data", player) ?? new();
        string[] heroes = [.. Packaged<DBHeroConfig>().Select(hero => hero.hero_name_code)];
        // A player without saved heroes counts as having one of level 1: Max would throw on an
        // empty array, and the team would be empty.
        int[] levels = [.. AllSaved<DBPlayerHero>("hero", player).Select(hero => hero.level).DefaultIfEmpty(1)];
        int heroLevel = levels.Max(), teamSize = Math.Min(levels.Length, HeroesInTeam);
        // This changes the state, so the caller has to save it.
        Random dice = Rivals.Dice(player, state.now.number, ++state.lists);
        string[] faces = [.. heroes];
        HashSet<string> names = [];
        // The faces are shuffled apart from the teams, so the opponents of a list show different
        // heroes as long as there are five to choose from.
        dice.Shuffle(faces);
        return [.. Enumerable.Range(0, Opponents).Select(i =>
        {
            // The first opponent gets 0.7 to 0.8 of the player's strength, the third 1.0 to 1.1
            // and the last 1.3 to 1.4.
            double strength = 0.7 + 0.6 * i / (Opponents - 1) + 0.1 * dice.NextDouble();
            string face = faces[i % faces.Length];
            // Each opponent gets a fresh order. The sort below is stable and puts false before
            // true, so the face leads the team and the others follow as shuffled.
            dice.Shuffle(heroes);
            return new ArenaCompetitorData
            {
                id = i + 1,
                player_uid = player,
                competitor_uid = $"rival-{state.lists}-{i}",
                username = Rivals.Name(dice, names),
                current_hero_name_code = face,
                hero_name_codes = [.. heroes.OrderBy(code => code != face).Take(teamSize).Select(code => new ArenaCompetitorHero { hero_code = code, level = Scaled(heroLevel) })],
                main_upgrade = (record.data?.main_upgrade ?? []).ToDictionary(stat => stat.Key.ToString(), stat => Scaled(stat.Value)),
                total_power = Math.Round(record.total_power * strength),
                total_point = (int)(state.now.points * strength) + dice.Next(30),
            };

            // Level 10 at strength 0.72 becomes 7; level 0 becomes 1.
            int Scaled(int level) => Math.Max(1, (int)Math.Round(level * strength));
        })];
    }

    SaveArenaMatchResponse SaveMatch(Request request)
    {
        const int MostPoints = 25;
        var match = request.Read<SaveArenaMatchData>();
        ArenaState state = SettleArenaSeason(request.Player);
        // Only an opponent from the saved list who has not been fought yet is accepted, so a match
        // told twice counts once.
        if (state.opponents.Find(opponent => opponent.competitor_uid == match.competitor_uid) is not { is_fought: 0 } opponent) throw new Refusal();
        opponent.is_fought = 1;
        // The game names the points, and the server keeps them in range: 40 counts as 25, and -5
        // as 0.
        state.now.points += Math.Clamp(match.point, 0, MostPoints);
        Save("arena", request.Player, request.Player, Json.Write(state));
        return new() { success = 1 };
    }

    GetRankingResponse ArenaBoard(Request request, ArenaSeason season)
    {
        // A type that is missing or is no arena league gives -1, and the board shown is that of
        // the player's league in this season.
        int league = Array.IndexOf(arenaLeagues, Word.Of<RankLevelType>(request.Query["type"] ?? ""));
        if (league < 0) league = season.league;
        List<RankingInfo> board = League(request.Player, season, league);
        // Rounds up: 100 players at 50 a page make (100 + 49) / 50 = 2 pages.
        int pages = (board.Count + PlayersOnPage - 1) / PlayersOnPage;
        // Text that is no number means page 1; page 0 becomes 1 and page 9 becomes 2.
        int page = Math.Clamp(int.TryParse(request.Query["page"], out int wanted) ? wanted : 1, 1, pages);
        return new()
        {
            success = 1,
            data = new()
            {
                ranking = [new() { name_code = arenaLeagues[league].ToString() }],
                serverRanking = [.. board.Skip((page - 1) * PlayersOnPage).Take(PlayersOnPage)],
                playerRanking = board.FindAll(info => info.playerUid == request.Player),
                page = page,
                totalPages = pages,
                pageSize = PlayersOnPage,
                totalItems = board.Count,
            },
        };
    }

    /// <summary>A league as it stands now: the others collect their points evenly over the week.</summary>
    List<RankingInfo> League(string player, ArenaSeason season, int league)
    {
        DBGameData record = Saved<DBGameData>("game_data", player) ?? new();
        // The dice know the season and the league but not the player. They are thrown in a fixed
        // order for each rival, so another throw in between shifts all that follow.
        Random dice = Rivals.Dice("arena", season.number, league);
        double passed = new Season(season.number).PartAt(clock.Now);
        List<DBHeroConfig> faces = Packaged<DBHeroConfig>();
        var board = new List<RankingInfo>();
        HashSet<string> names = [];
        // The player stands only on the board of their own league, with 99 rivals; another league
        // has 100.
        if (league == season.league)
        {
            RankingInfo me = Myself(player, record);
            (me.total_point, me.total_power) = (season.points, record.total_power.ToString(CultureInfo.InvariantCulture));
            board.Add(me);
        }
        while (board.Count < PlayersInLeague)
        {
            double zeal = dice.NextDouble();
            // Squaring the zeal leaves few rivals near the top. In the gold league a zeal of 0.5
            // halfway through the week gives 1600 × 0.25 × 0.5 = 200 points. Level and power run
            // from half to one and a half times the player's own.
            board.Add(new()
            {
                playerUid = $"rival-{league}-{board.Count}",
                username = Rivals.Name(dice, names),
                avatar = faces[dice.Next(faces.Count)].hero_name_code,
                level = Math.Max(1, (int)(record.level * (0.5 + zeal))),
                total_point = (int)(pointsOfLeagues[league] * zeal * zeal * passed),
                total_power = Math.Round(record.total_power * (0.5 + zeal)).ToString(CultureInfo.InvariantCulture),
            });
        }
        // Among equal points the player comes after the rivals.
        board = [.. board.OrderByDescending(info => info.total_point).ThenBy(info => info.playerUid == player)]; // nobody leads without a point
        for (int i = 0; i < board.Count; i++) board[i].ranking = (i + 1).ToString();
        return board;
    }

    /// <summary>What the game itself comes with.</summary>
    static List<T> Packaged<T>() where T : class, new()
    {
        // Each call opens the packaged database and closes it after reading, so take the list once
        // and keep it, as League does before its loop.
        using var packaged = new Database(BuiltContent.PathOf(DBService.DB_FILE_NAME), forReading: true);
        return Table<T>.Instance.Read(packaged);
    }
}
