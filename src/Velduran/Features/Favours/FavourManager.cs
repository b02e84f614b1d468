using Velduran.Engine;

namespace Velduran;

/// <summary>Lets the blessings run out in whatever scene the player is, and raises the VIP level after a video.</summary>
sealed class FavourManager : Node
{
    /// <summary>Brings hero and home screen up to date, and keeps them so from now on.</summary>
    public static void UpdateFavourStatus() => SingletonObject<FavourManager>.getInstance().Update(isBeat: false);

    protected override void Created()
    {
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_ADS_WATCHED, UpdateVipEffect);
        Start(Beat());
    }

    static bool IsUnlocked => GameFeaturesUtils.IsUnlockedFeature(GameFeature.Favour);

    static void UpdateVipEffect()
    {
        if (IsUnlocked) FavourUtils.ApplyToHero(isNews: true);
    }

    IEnumerator<Wait> Beat()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            Update(isBeat: true);
        }
    }

    void Update(bool isBeat)
    {
        if (!IsUnlocked) return;
        bool hasEnded = FavourUtils.CountDown(isBeat);
        if (hasEnded || !isBeat) FavourUtils.ApplyToHero(isNews: false);
        if (!hasEnded) return;
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_ON_FINISH_DEBUFF_FAVOUR);
        SceneHome.instance?.CheckNotiFeatures();
        SceneHome.instance?.StartHomeChecks();
    }
}
