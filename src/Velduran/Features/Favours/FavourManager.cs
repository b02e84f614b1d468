using Velduran.Engine;

namespace Velduran;

/// <summary>Lets the blessings run out in whatever scene the player is.</summary>
sealed class FavourManager : Node
{
    /// <summary>Brings hero and home screen up to date, and keeps them so from now on.</summary>
    public static void UpdateFavourStatus() => SingletonObject<FavourManager>.getInstance().Update(isBeat: false);

    protected override void Created() => StartEvery(1, () => Update(isBeat: true));

    void Update(bool isBeat)
    {
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.Favour) || !FavourUtils.CountDown(isBeat)) return;
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_ON_FINISH_DEBUFF_FAVOUR);
        SceneHome.instance?.CheckNotiFeatures();
        SceneHome.instance?.StartHomeChecks();
    }
}
