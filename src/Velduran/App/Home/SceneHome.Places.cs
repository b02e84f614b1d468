using Velduran.Engine;

namespace Velduran;

// Where each feature is found.
sealed partial class SceneHome
{
    /// <summary>For ways that begin on the home screen: from any other scene the player comes there first.</summary>
    public static void Reach(Action goOn)
    {
        if (instance != null) goOn();
        else SceneConfig.LoadScene(SceneConfig.SCENE_HOME, showLoading: true, goOn);
    }

    /// <summary>Opens the place of a feature and goes on from there. Whatever popups would cover a page make way.</summary>
    /// <returns>False when the place is shut now; the player was told why, and nothing has closed.</returns>
    public bool GoToFeature(GameFeature feature)
    {
        HomeFeature? door = HomePlace.Of(feature) is { } place ? HomeFeatures.At(place) : null;
        if (door?.LetsIn() == false) return false;
        if (door?.Page != null) PopupManager.getInstance().HideAll();
        GoThrough(door, feature).Forget();
        return true;
    }

    /// <summary>What the player taps on next to get there: for a tile the menu's button, until the menu is open. None when it is not seen.</summary>
    public UiNode? ButtonOf(GameFeature feature)
    {
        if (HomePlace.Of(feature) is not { } place) return null;
        if (place.Area == HomeArea.Tabs) return panelBottom.ButtonOf(place).Icon;
        if (!HomeFeatures.At(place).IsOpen) return null;
        return place.IsInMenu && PopupMainMenu.Existing is { IsShown: true } menu ? menu.TileOf(place) : buttons.ButtonOf(place);
    }

    static async Task GoThrough(HomeFeature? door, GameFeature feature)
    {
        if (door != null && !await door.Enter()) return;
        door?.GoOn?.Invoke(feature);
        foreach (HomeFeature entry in HomeFeatures.All.Where(entry => entry.Feature == feature && entry.Place == null)) entry.GoOn?.Invoke(feature);
    }
}
