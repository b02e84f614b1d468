using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Rows of cards that are turned one after the other, with light behind the precious ones. More than there is room for
/// scroll by themselves until all are open, afterwards by hand.
/// </summary>
sealed class CardTable<TCard> : UiNode where TCard : TurningCard, new()
{
    const ItemRarity Precious = ItemRarity.Epic;

    readonly UiNode lights = new() { Stretch = Stretch.Both };
    readonly Grid grid;
    readonly Scroll scroll;

    public CardTable(int columns, float gapX, float gapY)
    {
        grid = new(columns, gapX, gapY) { Align = At.Top, Anchor = At.Top };
        scroll = new() { Stretch = Stretch.Both, Align = At.Top, CostsNothing = true, Content = [new UiNode { Align = At.Top, Padding = new(12, 30), Content = [lights, grid] }] };
        Compose(scroll);
    }

    /// <summary>Seconds between two cards.</summary>
    public required float Apart { get; init; }

    /// <summary>Seconds more before something precious.</summary>
    public float Suspense { get; init; }

    public required float LightSize { get; init; }

    public Action? OnAllOpen { get; set; }

    /// <summary>A tap on a table that scrolls; others let it through to what lies behind.</summary>
    public Action OnTap { init => scroll.OnClick = value; }

    public IEnumerable<TCard> Cards => grid.Children.Cast<TCard>().Where(static card => card.Active);

    public bool IsAllOpen => Cards.All(static card => card.IsOpen);

    /// <param name="rewards">In the order in which they are turned.</param>
    /// <param name="isNew">Whether the player gets the first of it.</param>
    public void Deal(IEnumerable<ItemRewardData> rewards, Func<ItemRewardData, bool> isNew)
    {
        StopRoutines();
        lights.DestroyChildren();
        grid.Fill(rewards, (TCard card, ItemRewardData reward) => card.LieDown(reward, isNew(reward)));
        scroll.Offset = 0;
        LayOutNow();
        // Light may reach out of the table as long as nothing scrolls.
        (scroll.Clips, scroll.IsTouchable) = (scroll.Longest > 0, false);
        Start(TurnOneByOne());
    }

    public void TurnAll()
    {
        StopRoutines();
        foreach (TCard card in Cards) Turn(card);
        scroll.ScrollTo(scroll.Longest);
        Finish();
    }

    IEnumerator<Wait> TurnOneByOne()
    {
        yield return Wait.RealSeconds(0.2f);
        foreach (TCard card in Cards)
        {
            if (scroll.Longest > 0) scroll.ScrollTo(card);
            if (card.Look.Rarity >= Precious) yield return Wait.RealSeconds(Suspense);
            Turn(card);
            yield return Wait.RealSeconds(Apart);
        }
        Finish();
    }

    void Turn(TCard card)
    {
        if (card.IsOpen) return;
        card.Turn();
        if (card.Look.Rarity < Precious) return;
        var light = new Rays(LightSize) { Anchor = At.UpperLeft, Position = card.Middle(lights) - new Vector2(LightSize / 2) };
        lights.Add(light);
        light.Alpha = 0;
        light.FadeTo(0.9f, 0.3f).InRealTime();
    }

    void Finish()
    {
        scroll.IsTouchable = scroll.Longest > 0;
        OnAllOpen?.Invoke();
    }
}
