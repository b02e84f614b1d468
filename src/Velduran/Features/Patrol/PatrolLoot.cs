using Velduran.Engine;

namespace Velduran;

/// <summary>What a patrol brings, in one row: the gold, then its gear, the rarest first, and rubies for what the player has outgrown. A long row scrolls sideways.</summary>
sealed class PatrolLoot : Scroll
{
    /// <summary>A little more than five fit, so that a sixth shows there is more.</summary>
    const float RowWidth = 532, CellSize = 92, Gap = 8;
    const int CellsInSight = 5;

    readonly ItemReward goldItemReward = new(CellSize);
    readonly Row m_RewardList = new(Gap), emptyCells = new(Gap), cells;

    public PatrolLoot() : base(isVertical: false)
    {
        Size = new(RowWidth, 114);
        Compose(cells = new(Gap) { Content = [goldItemReward, m_RewardList, emptyCells] });
    }

    /// <summary>Pale plates stand where gear is still to come.</summary>
    public bool ShowsRoom { get; init; }

    /// <summary>The waiting gold, and in green what the heroes add.</summary>
    public static string WriteGold(double factor)
    {
        double bonus = DBHelper.GetPatrolAssignHeroBonusGold() * factor;
        return Readable.Coins(DBHelper.GetPatrolGoldReward() * factor) + (bonus > 0 ? $" <color=lime>(+{Readable.Coins(bonus)})</color>" : "");
    }

    public void Show(OfferData loot)
    {
        goldItemReward.SetData(new() { type = RewardType.gold, count = loot.gold });
        goldItemReward.Tag($"{Readable.Coins(loot.gold)}");
        List<ItemRewardData> gear = [.. loot.GetListItems().Where(static item => item.type != RewardType.gold).OrderByDescending(static item => item.rarity)];
        m_RewardList.Fill(gear, static (Cell cell, ItemRewardData found) => cell.SetData(found));
        int room = ShowsRoom ? Math.Max(0, CellsInSight - 1 - gear.Count) : 0;
        emptyCells.Fill(Enumerable.Range(0, room), static (EmptyCell _, int _) => { });
        (m_RewardList.Active, emptyCells.Active) = (gear.Count > 0, room > 0);
        float filled = (1 + gear.Count + room) * (CellSize + Gap) - Gap;
        cells.Padding = new(Math.Max(0, (RowWidth - filled) / 2), 8, 6, 12);
    }

    /// <summary>The gear is revealed, then the gold flies to its counter. All of it is paid and saved already.</summary>
    public async Task Present(BaseRewardData paid)
    {
        Offset = 0;
        if (paid.shards.Count > 0 || paid.ruby > 0) await RewardShower.ShowReward(new() { shards = paid.shards, ruby = paid.ruby });
        SoundConfig.getInstance().PlaySoundClaimReward();
        CountFXManager.getInstance().StartCountFX(goldItemReward, CountType.Gold, paid.gold);
        ShopHelper.UpdateMoney();
    }

    sealed class Cell() : ItemReward(CellSize);

    sealed class EmptyCell : BaseSlotItem
    {
        public EmptyCell() : base(CellSize, iconPart: 0.55f)
        {
            (Alpha, IsTouchable) = (0.4f, false);
            ShowEmpty("icons/currency/random_box");
        }
    }
}
