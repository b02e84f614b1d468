namespace Velduran;

/// <summary>How to dig, on two pages.</summary>
sealed class PopupGraveyardInformation() : PopupGuide<PopupGraveyardInformation>("Graveyard/title",
    ("banners/graveyard_guide_1", "Graveyard/guide_1"), ("banners/graveyard_guide_2", "Graveyard/guide_2"));
