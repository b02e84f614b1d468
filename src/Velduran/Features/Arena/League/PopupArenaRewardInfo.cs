/*
 * Shows the rewards of one league at a time, marks the row the player's rank falls in and tells at
 * the foot what that rank would bring. Show draws the league last looked at without waiting, then
 * asks the server for the player's league and rank. When they arrive, ShowPlayerRankReward stores
 * them in player and draws the table again. The arrows use the same ShowListRankReward, so the
 * cup, title, arrows and rows change together.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What each place of each league gets when the season ends, and what the player's own would bring now.</summary>
sealed class PopupArenaRewardInfo : SingletonPopup<PopupArenaRewardInfo>
{
    readonly LeagueCup cup = new() { Anchor = At.Middle, Position = new(0, -22), Scale = new(0.64f) };
    readonly Label txtRankName = new("", Theme.Title.Sized(26)), txtPlayerRank = new("", Theme.Title.Sized(26).In(Theme.Gold));
    readonly ArrowButton btnPrevRank = new("btnPrevRank", step: -1) { Anchor = At.Left }, btnNextRank = new("btnNextRank", step: 1) { Anchor = At.Right };
    readonly Column table = new(gap: 4) { Stretch = Stretch.Width };
    readonly Scroll scrollRect = new() { Stretch = Stretch.Both };
    readonly Label txtCurRankRange = new("", Theme.Warm.Sized(20)) { Stretch = Stretch.Both, Lines = 2, Align = At.Left };
    readonly RewardCells playerRewards = new();
    RankLevelType showingRankLevelType = ArenaLeague.Lowest;

    /// <summary>None until the server has told it. The rank is 0 until the first fight of the season: only who fights is paid.</summary>
    (RankLevelType Level, int Rank)? player;

    public override void Show()
    {
        base.Show();
        (player, txtCurRankRange.Text, playerRewards.Active) = (null, "Common/loading", false);
        // The player has just been set to null, so this first table has no marked row and no rank
        // in the title, rather than those of an earlier showing.
        ShowListRankReward(showingRankLevelType);
        ShowPlayerRankReward().Forget();
    }

    protected override UiNode Build()
    {
        (btnPrevRank.OnClick, btnNextRank.OnClick) = (() => Step(-1), () => Step(1));
        scrollRect.Add(table);
        return new PopupFrame("Arena/season_rewards")
        {
            FrameHeight = 1096,
            Content =
            [
                new Showcase
                {
                    Stretch = Stretch.Width, Height = 262, RaysColor = Theme.SkyBlue,
                    Content = [cup, new Row(gap: 12) { Anchor = At.Bottom, Position = new(0, -16), Content = [txtRankName, txtPlayerRank] }, btnPrevRank, btnNextRank],
                },
                scrollRect,
                new Panel("ui/panel_dark")
                {
                    Stretch = Stretch.Width, Height = 108,
                    Content = [new Row(Theme.Gap) { Stretch = Stretch.Both, Padding = new(20, 8, 14, 10), Content = [txtCurRankRange, playerRewards] }],
                },
            ],
        };
    }

    void Step(int step) => ShowListRankReward(ArenaLeague.Beside(showingRankLevelType, step) ?? showingRankLevelType);

    void ShowListRankReward(RankLevelType level)
    {
        // Stored first because Step counts from it and ShowPlayerRankReward compares it after its
        // wait.
        showingRankLevelType = level;
        cup.Show(level);
        txtRankName.Text = LeagueCup.NameOf(level);
        (txtPlayerRank.Active, txtPlayerRank.Text) = (player?.Level == level && player?.Rank > 0, $"#{player?.Rank}");
        (btnPrevRank.Active, btnNextRank.Active) = (ArenaLeague.Beside(level, -1) != null, ArenaLeague.Beside(level, 1) != null);
        List<DBArenaReward> rows = ArenaLeague.RewardsOf(level);
        // Null while the player is unknown, when another league is on show, or when RewardOf finds
        // no row. Then no row equals it and nothing is marked.
        DBArenaReward? mine = player?.Level == level ? ArenaLeague.RewardOf(level, player.Value.Rank) : null;
        // The last row is looked up only while a row is being filled, so an empty table doesn't
        // fail on it.
        table.Fill(rows, (ArenaRewardInfoItem item, DBArenaReward row) => item.SetReward(row, isLast: row == rows[^1], isMine: row == mine));
        scrollRect.Offset = 0;
    }

    /// <summary>The table turns to the player's league, unless the player has turned it meanwhile.</summary>
    async Task ShowPlayerRankReward()
    {
        // Remembered before the wait to tell whether the arrows were used meanwhile. Stepping away
        // and back again counts as not having moved.
        RankLevelType before = showingRankLevelType;
        // Needs an ok answer with a league, a known name_code and a rank that is a whole number. A
        // player without an entry counts as "0", which parses, so that case goes on with rank 0
        // and does not end here.
        if (await APIHelper.GetPlayerCurrentArenaRank() is not { ok: true, reply.data: { ranking: [var league, ..], playerRanking: var places } }
            || RankingUtils.LevelOf(league.name_code) is not { } level || !int.TryParse(places is [var me, ..] ? me.ranking : "0", out int rank))
        {
            txtCurRankRange.Text = "Arena/no_rank";
            return;
        }
        player = (level, rank);
        // Drawn again even if the table stays on the league chosen meanwhile, since the rank and
        // the marked row can be shown only now that player is set.
        ShowListRankReward(showingRankLevelType == before ? level : showingRankLevelType);
        DBArenaReward? row = ArenaLeague.RewardOf(level, rank);
        playerRewards.Show(row?.rewards ?? []);
        // A row from 4 to 10 reads (#4-#10), and one from 1 to 1 reads (#1).
        txtCurRankRange.Text = row == null ? "Arena/no_reward"
            : $"{LanguageUtils.GetLocalizeShort("current_rank_reward", LanguageCategory.Arena)} <color=yellow>(#{row.from}{(row.to > row.from ? $"-#{row.to}" : "")})</color>";
    }

    sealed class RewardCells() : Row(gap: 6)
    {
        public void Show(List<ItemRewardDataConfig> rewards)
        {
            // The foot's cells are off while loading, so filling them also has to switch them on.
            Active = true;
            Fill(rewards.Shown(), static (Cell cell, ItemRewardData reward) => cell.SetData(reward));
        }

        sealed class Cell() : ItemReward(size: 76);
    }

    sealed class ArenaRewardInfoItem : RankRow
    {
        readonly RewardCells rewards = new() { Stretch = Stretch.Width, Align = At.Right };

        public ArenaRewardInfoItem() : base(placeWidth: 130, height: 94) => Add(rewards);

        public void SetReward(DBArenaReward row, bool isLast, bool isMine)
        {
            // A single place passes null, even in the last row. Otherwise a last row from 51 gives
            // 51+, and one from 4 to 10 gives 4-10.
            SetRankBg(row.from, isMine, row.from == row.to ? null : isLast ? $"{row.from}+" : $"{row.from}-{row.to}");
            rewards.Show(row.rewards);
        }
    }
}
