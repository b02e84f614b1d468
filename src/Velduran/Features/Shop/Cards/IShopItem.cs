namespace Velduran;

/// <summary>The card of an article, whatever it looks like.</summary>
interface IShopItem
{
    void SetShopItem(DBShopItem row);

    /// <summary>Shows how the article can be had now.</summary>
    void ReloadShopItem();
}
