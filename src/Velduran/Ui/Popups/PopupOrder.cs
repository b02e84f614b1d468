namespace Velduran;

/// <summary>What lies over what. Among equals it is the one that was shown last.</summary>
enum PopupOrder
{
    FullScreen = 100, UIHeader = 400, Transparent = 500, TransparentInfo1 = 550, TransparentInfo2 = 600, TransparentInfo3 = 650,
    PopupShop = 850, Noti = 1000, Tutorial = 1100, Loading = 1200,
}
