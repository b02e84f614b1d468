/*
 * Leads a foreground pass of AssetBundleManager and shows it on a loading screen. FirstFrame
 * starts the size check, its success starts the downloads, and their success runs ActionNext after
 * a short wait. A failed check is first repeated quietly, while a failed download asks the player
 * at once. The listeners sit on the shared manager, so they are set for each attempt and removed
 * in Destroyed.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Between the start and the home screen of a build that depends on bundles: it fetches those that are missing.</summary>
/// <param name="IS_ADDITIONAL_ASSETS">Something that the game can do without.</param>
/// <param name="ActionNext">What follows when they are there.</param>
sealed class SceneCheckAssets(bool IS_ADDITIONAL_ASSETS, Action? ActionNext) : Node(SceneConfig.SCENE_CHECK_ASSETS)
{
    const int QuietRetries = 2;
    const float BeforeRetry = 1, BeforeRestart = 1.2f, BeforeNext = 0.5f;
    const string Checking = "Default/check_resource", Retry = "Default/retry", FailTitle = "Default/notice_download_fail";

    /// <summary>With a picture server in the settings of "--data" it really downloads; the other pages only show how that looks.</summary>
    public static readonly Sample Sample = new("download", static () => ["check", "halfway", "failed", "panel"], static page => new SceneCheckAssets(false, GoToHome)
    {
        pose = page switch
        {
            "halfway" => static scene => scene.ShowProgress(30.5, 61),
            "failed" => static scene => scene.LastRetry(MessageOf(null)),
            "panel" => static scene => scene.Start(KeepPanel()),
            _ => null,
        },
    })
    { Player = static () => SamplePlayer.At(1, 1, 1) };

    public static readonly BackRoom Room = new(Wing.Scenes, "Download scene", Sample);

    readonly AssetBundleManager bundles = AssetBundleManager.getInstance();
    readonly ScreenLoading screen = new() { Status = Checking, ShowsBar = false };
    /// <summary>
    /// Set by the sample pages only; with it the scene shows a state and starts no pass.
    /// </summary>
    Action<SceneCheckAssets>? pose;
    float downloadedPart;
    int m_CountRetry;

    double m_TotalDownloadSize => MyUtils.ConvertBytesToMb(bundles.m_TotalDownloadBytes);

    (string, object) TimeTaken => ("time_download", bundles.m_TotalTimeDownload);

    public static void DownloadAsset(bool isAdditionalAssets, Action? actionNext) => SceneConfig.LoadScene(new SceneCheckAssets(isAdditionalAssets, actionNext));

    protected override void Created()
    {
        Add(new SplashLand());
        Add(new Canvas("download") { screen });
    }

    protected override void FirstFrame()
    {
        if (pose != null)
        {
            pose(this);
            return;
        }
        CheckToDownloadAssets();
        QZGameLog.LogEvent(QZGameLogCode.start_check_bundle);
    }

    protected override void Destroyed()
    {
        // Removes only this scene's own handler; one that another scene has set in the meantime
        // stays.
        bundles.m_OnPrepareSuccess -= OnPrepareSuccess;
        bundles.m_OnPrepareFail -= OnPrepareFail;
        bundles.m_OnProgress -= OnDownloadProgress;
        bundles.m_OnDownloadComplete -= OnDownloadSuccess;
        bundles.m_OnDownloadFail -= OnDownloadFail;
    }

    static IEnumerator<Wait> KeepPanel()
    {
        while (true)
        {
            // Repeated without end, since the panel hides itself as soon as the calls stop.
            BundlePanel.Show(AssetBundleManager.ASSET_IMAGES, 0.42f);
            yield return Wait.RealSeconds(0);
        }
    }

    static void GoToSplash() => SceneConfig.LoadScene(SceneConfig.SCENE_SPLASH, showLoading: true);

    static void GoToHome() => SceneConfig.LoadScene(SceneConfig.SCENE_HOME, showLoading: true);

    /// <summary>
    /// A stall counts as a network error. Null, which a failed size check hands over, gives the
    /// general message.
    /// </summary>
    static string MessageOf(BundleRequest? failed) => failed is { isNetworkError: true } ? "Default/ask_internet" : "Default/download_resource_fail";

    void CheckToDownloadAssets()
    {
        (screen.Status, screen.ShowsBar) = (Checking, false);
        screen.UpdateProgress(downloadedPart = 0);
        (bundles.m_OnPrepareSuccess, bundles.m_OnPrepareFail, bundles.m_OnProgress) = (OnPrepareSuccess, OnPrepareFail, OnDownloadProgress);
        (bundles.m_OnDownloadComplete, bundles.m_OnDownloadFail) = (OnDownloadSuccess, OnDownloadFail);
        // The listeners must be set by now, as a pass with nothing to ask could answer within this
        // call. They are assigned rather than added, so a retry does not double them.
        if (IS_ADDITIONAL_ASSETS) bundles.DownloadAdditionalAssets();
        else bundles.DownloadCommonAssets();
    }

    void OnPrepareSuccess() => bundles.StartDownloadAssets(0);

    /// <summary>Who has everything needs no host.</summary>
    void OnPrepareFail(BundleRequest? failed)
    {
        // Taken when the pass began. The downloads then only load from the cache, and with a total
        // of 0 no bar appears.
        if (bundles.m_HasCache)
        {
            bundles.StartDownloadAssets(0);
            return;
        }
        LogFailure(failed);
        // With 2 quiet retries the check runs three times, at counts 0, 1 and 2; the third failure
        // brings up LastRetry.
        if (m_CountRetry >= QuietRetries) LastRetry(MessageOf(failed));
        else After(BeforeRetry, RetryDownload);
    }

    /// <summary>
    /// The argument covers one bundle only, so it is left aside for the bytes of the whole pass.
    /// </summary>
    void OnDownloadProgress(float partOfOne) => ShowProgress(MyUtils.ConvertBytesToMb(bundles.m_CurDownloadedBytes), m_TotalDownloadSize);

    void ShowProgress(double megabytes, double total)
    {
        // The total is 0 when everything is cached or the host named no sizes; there is nothing to
        // divide by, and the checking text stays.
        if (total <= 0) return;
        megabytes = Math.Min(megabytes, total); // an older version was not announced
        // For example 30.5 of 61 MB gives 0.5, written as 50.00 %.
        screen.UpdateProgress(downloadedPart = (float)(megabytes / total));
        screen.Status = $"{LanguageUtils.GetLocalizeShort("download_resource", LanguageCategory.Default)}: {megabytes:0.00}/{total:0.00}(MB) ({downloadedPart * 100:0.00} %)";
        screen.ShowsBar = true;
    }

    void OnDownloadSuccess()
    {
        // Logged only if something was missing when the pass began.
        if (!bundles.m_HasCache) QZGameLog.LogEvent(bundles.m_IsDownloadAdditional ? QZGameLogCode.finish_check_bundle_2 : QZGameLogCode.finish_check_bundle, TimeTaken);
        SoundConfig.getInstance().CheckReloadSounds();
        After(BeforeNext, ActionNext);
    }

    void OnDownloadFail(BundleRequest? failed)
    {
        LogFailure(failed);
        // There is no quiet retry here, but the button leads to the same counter as the failed
        // checks.
        PopupMessage.Show(MessageOf(failed), Checking, Retry, RetryDownload);
    }

    void RetryDownload()
    {
        QZGameLog.LogEvent(QZGameLogCode.retry_check_bundle, TimeTaken, ("retry_count", ++m_CountRetry));
        (screen.Status, screen.ShowsBar) = (Checking, false);
        // The count has just gone up, so the third retry of the common bundles goes back to the
        // splash scene. Additional ones check again however often it was tried.
        if (m_CountRetry <= QuietRetries || IS_ADDITIONAL_ASSETS) After(BeforeRetry, CheckToDownloadAssets);
        else After(BeforeRestart, GoToSplash);
    }

    void LastRetry(string message)
    {
        // Common bundles leave only the retry. Without additional ones the game simply goes on
        // outside story mode; in story mode the player chooses between the home screen and another
        // try.
        if (!IS_ADDITIONAL_ASSETS) PopupMessage.Show(message, FailTitle, Retry, RetryDownload);
        else if (GameDataManager.getInstance().m_GameMode != GameMode.StoryMode) ActionNext?.Invoke();
        else PopupMessage.Show2Btns(message, FailTitle, "Default/later", GoToHome, Retry, RetryDownload);
    }

    /// <summary>
    /// The percentage belongs to the current attempt, as each check sets downloadedPart back to 0.
    /// </summary>
    void LogFailure(BundleRequest? failed) => QZGameLog.LogEvent(bundles.m_IsDownloadAdditional ? QZGameLogCode.error_check_bundle_2 : QZGameLogCode.error_check_bundle,
        TimeTaken, ("downloaded_percent", downloadedPart * 100), ("total_size", m_TotalDownloadSize),
        ("is_offline", failed is { isNetworkError: true } ? 1 : 0), ("url", failed?.url ?? ""));

    void After(float seconds, Action? then) => CallFuncDelay.CallFunc(seconds, realtime: true, () =>
    {
        // The scene may have been left during the wait; a late retry or ActionNext must not start
        // from it then.
        if (!IsGone) then?.Invoke();
    });
}
