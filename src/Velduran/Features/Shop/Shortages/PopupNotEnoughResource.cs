using Velduran.Engine;

namespace Velduran;

/// <summary>Where the player can earn what is missing.</summary>
sealed class PopupNotEnoughResource : MissingPopup<PopupNotEnoughResource>
{
    readonly Column howToGet = new(Theme.Gap) { Stretch = Stretch.Width };
    Action? onGoTo;

    protected override IEnumerable<UiNode> Ways => [howToGet];

    /// <param name="onGoTo">Called when the player goes to one of the places.</param>
    public void Show(int amountNeed, RewardType type, Action? onGoTo = null)
    {
        ShowPlaces(type, onGoTo);
        Show(type, amountNeed, "you_need_more");
    }

    /// <summary>Those that call a hero. In the shop it is the crates that hold heroes.</summary>
    public void ShowShards(int amountNeed, HeroModel hero, Action onGoTo)
    {
        ShowPlaces(RewardType.shard, onGoTo, inShop: UIShop.OpenHeroCrates);
        Show(new() { type = RewardType.hero, e_name_code = hero.m_NameCode, count = amountNeed }, "Shop/you_need_more", "Default/not_enough_shard");
    }

    /// <summary>No place pays the material of single items.</summary>
    public void ShowMaterial(int amountNeed, EquipmentType type)
    {
        howToGet.DestroyChildren();
        Show(new() { type = RewardType.material, e_name_code = type.ToString(), count = amountNeed }, "Equipment/material_from_scrap");
    }

    void ShowPlaces(RewardType type, Action? onGoTo, Action? inShop = null)
    {
        this.onGoTo = onGoTo;
        howToGet.DestroyChildren();
        foreach (GameFeature feature in GameFeaturesUtils.FindFeatureToGetReward(type).Where(GameFeaturesUtils.IsUnlockedFeature))
            howToGet.Add(new ItemHowToGet(feature, Leave) { GoOn = feature == GameFeature.Shop ? inShop : null });
    }

    void Leave()
    {
        Hide();
        onGoTo?.Invoke();
    }
}
