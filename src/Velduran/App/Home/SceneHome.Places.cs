using Velduran.Engine;

namespace Velduran;

// Where each feature is found.
sealed partial class SceneHome
{
    /// <summary>Opens the place of a feature and goes on from there. Whatever popups would cover a page make way.</summary>
    public async void GoToFeature(GameFeature feature)
    {
        if (HomePlace.Of(feature) is { } place)
        {
            HomeFeature door = HomeFeatures.At(place);
            if (door is { Page: not null, IsUnlocked: true }) PopupManager.getInstance().HideAll();
            if (!await door.Enter()) return;
            door.GoOn?.Invoke(feature);
        }
        foreach (HomeFeature entry in HomeFeatures.All.Where(entry => entry.Feature == feature && entry.Place == null)) entry.GoOn?.Invoke(feature);
    }

    /// <summary>What the player taps on next to get there: for a tile the menu's button, until the menu is open. None when it is not seen.</summary>
    public UiNode? ButtonOf(GameFeature feature)
    {
        if (HomePlace.Of(feature) is not { } place) return null;
        if (place.Area == HomeArea.Tabs) return panelBottom.ButtonOf(place).Icon;
        if (!HomeFeatures.At(place).IsOpen) return null;
        return place.IsInMenu && PopupMainMenu.Existing is { IsShown: true } menu ? menu.TileOf(place) : buttons.ButtonOf(place);
    }
}
