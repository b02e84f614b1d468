using Velduran.Engine;

namespace Velduran;

/// <summary>Small cards of what a box, an offer or a milestone holds; each tells what it is.</summary>
sealed class GachaBoxItem(int columns = 5, float cellSize = 82) : Grid(columns, gap: 10)
{
    readonly float cellSize = cellSize;

    /// <summary>One roll of the box, as an example; nothing for boxes that are shown by a picture of their own.</summary>
    public void ShowGachaBox(string gachaBoxId)
    {
        Active = DBHelper.GetListGachaBox(gachaBoxId).All(static line => line.icon == "");
        if (Active) ShowOfferData(GachaManager.OpenGachaBox(gachaBoxId));
    }

    public void ShowOfferData(OfferData? offer) => OfferMgr.Show(offer, this, cellSize: cellSize);

    public void ShowRewards(IEnumerable<ItemRewardData> rewards) => OfferMgr.Fill(this, [.. rewards], null, cellSize);

    /// <param name="reward">The name of a box, or rewards written as a short text.</param>
    public void ShowRewardString(string reward)
    {
        if (DBHelper.GetListGachaBox(reward).Count > 0) ShowGachaBox(reward);
        else if (reward != "") ShowOfferData(GachaManager.GetListBPOffer(reward));
    }
}
