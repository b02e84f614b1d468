/*
 * Names the moments of a battle, from the hero's death and return to bosses, missions and
 * destroyed boxes, for the buses to match by text. Most are listed for the NotificationCenter,
 * where a listener stands only once under each name; the last two belong to a separate bus for
 * enemies.
 */
namespace Velduran;

/// <summary>What happens in a battle.</summary>
static class NotificationKey
{
    // On the NotificationCenter.
    public const string OnHeroRevive = "OnHeroRevive";
    public const string OnHeroRespawn = "OnHeroRespawn";
    public const string OnHeroDie = "OnHeroDie";
    public const string OnHeroStartMove = "OnHeroStartMove";
    public const string OnHeroStopMove = "OnHeroStopMove";
    public const string OnBossAppear = "OnBossAppear";
    public const string OnBossAppearFinish = "OnBossAppearFinish";
    public const string OnMissionStart = "OnMissionStart";
    public const string OnMissionComplete = "OnMissionComplete";
    public const string OnMissionFail = "OnMissionFail";
    public const string OnUpdateCollectionBook = "OnUpdateCollectionBook";
    public const string OnRewardedVideoStateChange = "OnRewardedVideoStateChange";
    /// <summary>
    /// A name apart from OnHeroRespawn, although it begins with it; an observer of one hears
    /// nothing of the other.
    /// </summary>
    public const string OnHeroRespawnFinish = "OnHeroRespawnFinish";
    public const string OnEnemyAppear = "OnEnemyAppear";
    public const string OnBulletHitEnemy = "OnBulletHitEnemy";
    public const string OnBoxDestroyed = "OnBoxDestroyed";
    public const string OnFenceRemoved = "OnFenceRemoved";
    public const string OnMainStatUpdate = "OnMainStatUpdate";
    public const string OnUpdateQuestQueue = "OnUpdateQuestQueue";
    public const string OnInterstitialStateChange = "OnInterstitialStateChange";

    // On the battle's own bus for enemies.
    public const string OnEnemyDie = "OnEnemyDie";
    /// <summary>
    /// Like OnEnemyDie, it reaches only those who asked on the bus where it is posted.
    /// </summary>
    public const string OnEnemyExpired = "OnEnemyExpired";
}
