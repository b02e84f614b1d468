using Velduran.Engine;

namespace Velduran;

/// <summary>The first page of the shop. With the first three kinds nothing scrolls; the fourth comes late in the game.</summary>
sealed class UIShopSummon : Scroll
{
    const float ClockSeconds = 10;

    readonly ShopSummonItem[] cards = [.. Enum.GetValues<SummonType>().Select(static type => new ShopSummonItem(type))];

    public UIShopSummon()
    {
        Stretch = Stretch.Both;
        Add(new Column(Theme.Gap) { Stretch = Stretch.Width, Padding = new(0, 12, 0, 8), Content = cards });
    }

    public void UpdateUI()
    {
        cards[(int)SummonType.Helmet].Active = SummonUtils.IsUnlocked(SummonType.Helmet);
        foreach (ShopSummonItem card in cards) card.UpdateUI();
    }

    public void LeadTo(SummonType type)
    {
        ScrollTo(cards[(int)type]);
        cards[(int)type].ShowHandGuide();
    }

    protected override void Enabled()
    {
        UpdateUI();
        PopupManager.getInstance().Closed += CatchUp;
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateButtons);
        StartEvery(ClockSeconds, UpdateButtons); // the videos of tomorrow come nearer
    }

    protected override void Disabled()
    {
        PopupManager.getInstance().Closed -= CatchUp;
        NotificationCenter.RemoveObserver(this, GameEvent.UPDATE_MONEY);
    }

    void UpdateButtons()
    {
        foreach (ShopSummonItem card in cards) card.UpdateButton();
    }

    /// <summary>The result covers this page; what it changed here is shown when the player comes back.</summary>
    void CatchUp(Popup closed)
    {
        if (closed is not PopupReward) return;
        foreach (ShopSummonItem card in cards) card.CatchUp();
    }
}
