/*
 * Runs the passes that ask the host for bundle sizes, download what is not in the cache, and load
 * the result. BeginPass cancels the pass before it and makes a new token, which the async steps
 * carry along and check before they report success or failure. A common or additional pass has two
 * halves: Prepare finds the sizes, and its success listener has to call StartDownloadAssets.
 * Background passes and single bundles skip the sizes. The passes share m_ListABDownload, the byte
 * counts and the listeners.
 */
using Velduran.Engine;

namespace Velduran;

// One pass runs at a time. What is still on its way when it ends, or when the next begins, is dropped.
sealed partial class AssetBundleManager
{
    public Action? m_OnDownloadStart, m_OnDownloadComplete, m_OnPrepareSuccess;
    public Action<BundleRequest?>? m_OnDownloadFail, m_OnPrepareFail;
    public Action<float>? m_OnProgress;

    CancellationTokenSource pass = new();
    HttpClient? http;
    bool m_IsDownloadAsync;
    double m_TimeStartDownload;

    /// <summary>Seconds without a byte after which a request has failed.</summary>
    public float m_TimeCheckOffline { get; set; } = 10;

    /// <summary>
    /// Set by Complete and not taken back when a later pass begins or fails.
    /// </summary>
    public bool IS_DOWNLOADED { get; private set; }

    /// <summary>Seconds that the last pass has taken.</summary>
    public float m_TotalTimeDownload { get; private set; }

    public long m_CurDownloadedBytes { get; private set; }

    /// <summary>Of the bundles that are not in the cache.</summary>
    public long m_TotalDownloadBytes { get; private set; }

    static double Now => GameSession.Current.Stage.Clock.RealNow;

    /// <summary>Asks how large they are; <see cref="StartDownloadAssets"/> fetches them.</summary>
    public void DownloadCommonAssets() => Prepare(isAdditional: false).Forget();

    /// <inheritdoc cref="DownloadCommonAssets"/>
    public void DownloadAdditionalAssets() => Prepare(isAdditional: true).Forget();

    public void StartDownloadAssets(float delay) => DownloadInTurn(delay, pass.Token).Forget();

    /// <summary>While the game is played; a bundle that fails is left out.</summary>
    public void StartDownloadAsync()
    {
        if (!(Constants.USE_ASSET_BUNDLE || m_CanUpdateByAssetBundle) || Constants.TEST_ASSETBUNDLE_LOCAL || !DOWNLOAD_ASYNC_FIRST_TIME) return;
        // This comes before InitListAssets, which unloads the bundles and replaces the list: the
        // old pass must not go on loading into models that are no longer listed.
        BeginPass(inBackground: true);
        InitListAssets(isAdditional: false);
        if (DOWNLOAD_MULTI_TASK) DownloadAtOnce(pass.Token).Forget();
        else StartDownloadAssets(0);
    }

    public void StartDownloadSingleBundle(string name, Action<BundleRequest?>? onFail, Action? onSuccess)
    {
        // An unknown name fails at once with a null request, and the pass that is running goes on
        // undisturbed.
        if (!m_ListAB.TryGetValue(name, out AssetBundleModel? model))
        {
            onFail?.Invoke(null);
            return;
        }
        BeginPass(inBackground: false);
        (m_ListABDownload, m_OnDownloadFail, m_OnDownloadComplete) = ([model], onFail, onSuccess);
        // Without Prepare no size is asked, so m_TotalDownloadBytes stays 0 for this pass.
        StartDownloadAssets(0);
    }

    void BeginPass(bool inBackground)
    {
        pass.Cancel();
        (pass, m_IsDownloadAsync, m_TimeStartDownload) = (new(), inBackground, Now);
        m_CurDownloadedBytes = m_TotalDownloadBytes = 0;
    }

    /// <summary>
    /// The client is made once and shared. Its own time limit is off because it would cover a whole
    /// request, while BundleRequest starts its patience again with each piece that arrives.
    /// </summary>
    BundleRequest NewRequest(AssetBundleModel model) => new(http ??= new() { Timeout = Timeout.InfiniteTimeSpan }, model.m_URL, m_TimeCheckOffline);

    async Task Prepare(bool isAdditional)
    {
        BeginPass(inBackground: false);
        InitListAssets(isAdditional);
        // Kept before the wait, because afterwards the field may already belong to a later pass.
        CancellationToken stop = pass.Token;
        bool isKnown = await PrepareDownloadAssets(stop);
        if (stop.IsCancellationRequested) return;
        if (isKnown) m_OnPrepareSuccess?.Invoke();
        else Fail(ref m_OnPrepareFail, request: null);
    }

    /// <summary>All are asked at once, and the first that fails decides.</summary>
    async Task<bool> PrepareDownloadAssets(CancellationToken stop)
    {
        // Answers come in the order they finish, so one failure ends the wait; Fail then cancels
        // the requests still open. An empty list counts as success with 0 bytes.
        await foreach (Task<bool> answered in Task.WhenEach(m_ListABDownload.Select(AskSize)))
            if (!await answered) return false;
        m_TotalDownloadBytes = m_ListABDownload.Where(static model => !model.IsCached()).Sum(static model => model.m_FileSize);
        SimpleLog.Log($"Total Size: {m_TotalDownloadBytes} bytes.");
        return true;

        async Task<bool> AskSize(AssetBundleModel model)
        {
            SimpleLog.Log("Prepare bundle: " + model.m_URL);
            // Null means failure. A host that names no length gives 0, which passes but adds
            // nothing to the total.
            if (await NewRequest(model).AskSize(stop) is not { } size) return false;
            model.m_FileSize = size;
            SimpleLog.Log($"Bundle Size: {model.m_Name} - {MyUtils.ConvertBytesToMb(size)} MB");
            return true;
        }
    }

    async Task DownloadInTurn(float delay, CancellationToken stop)
    {
        // Held locally, since another pass may replace the field during the waits below.
        List<AssetBundleModel> wanted = m_ListABDownload;
        m_CurDownloadedBytes = 0;
        m_OnDownloadStart?.Invoke();
        await CallFuncDelay.RealSeconds(delay);
        foreach (AssetBundleModel model in wanted)
        {
            BundleRequest? failed = await LoadAssetBundle(model, stop);
            // A stall in the foreground goes straight to the listener. Other failures, and any
            // failure in the background, first try the version that last loaded.
            if (failed != null && (m_IsDownloadAsync || failed.Failure != BundleFailure.Stalled)) failed = await RetryLoadOldVersion(model, failed, stop);
            if (stop.IsCancellationRequested) return;
            // In the background a failed bundle is skipped, and Complete still follows at the end.
            if (failed == null || m_IsDownloadAsync) continue;
            Fail(ref m_OnDownloadFail, failed);
            return;
        }
        if (!stop.IsCancellationRequested) Complete();
    }

    async Task DownloadAtOnce(CancellationToken stop)
    {
        BundleRequest?[] failed = await Task.WhenAll(m_ListABDownload.Select(model => LoadAssetBundle(model, stop)));
        // Here a single failure withholds Complete, but the bundles that came stay loaded.
        if (!stop.IsCancellationRequested && failed.All(static request => request == null)) Complete();
    }

    async Task<BundleRequest?> RetryLoadOldVersion(AssetBundleModel model, BundleRequest failed, CancellationToken stop)
    {
        int last = model.GetLastAvailableVersionCode();
        if (stop.IsCancellationRequested || IS_FORCE_UPDATE || last == AssetBundleModel.NoVersion) return failed;
        SimpleLog.Log($"Retry load old version: {model.m_Name} {last}");
        // The version decides both the address and the cache folder. If 5 failed and 3 loaded
        // last, the model now points at 3, which is read from the cache if its folder is still
        // there and downloaded otherwise.
        model.m_VersionCode = last;
        return await LoadAssetBundle(model, stop);
    }

    /// <summary>Answers with the request that has failed, if one has. An older version stays in the cache until this one is there.</summary>
    async Task<BundleRequest?> LoadAssetBundle(AssetBundleModel model, CancellationToken stop)
    {
        // Null also stands for a cancelled pass, so callers must check the token before they take
        // it for success.
        if (stop.IsCancellationRequested) return null;
        SimpleLog.Log($"{(model.IsCached() ? "IS" : "NOT")} CACHED: {AssetBundleModel.CacheFolder}/{model.m_Name}");
        if (!model.IsCached() && await Download(model, stop) is { Failure: not BundleFailure.None } failed) return failed;
        if (stop.IsCancellationRequested) return null;
        // Done on a worker thread, because the constructor reads each picture file to learn its
        // size.
        AssetBundle bundle = await Task.Run(() => new AssetBundle(model.GetCacheFormat()));
        if (stop.IsCancellationRequested) return null;
        // The order matters: the version is saved only once the bundle could be opened, and the
        // old bundle is released before ClearCache deletes the other versions' folders. IsCached
        // needs both the saved number and the folder.
        model.SaveLastAvailableVersionCode();
        model.Unload();
        model.ClearCache();
        if (CanBeUsed(model)) model.m_AssetBundle = bundle;
        ArtStore.Shared.Newer = BundledArt.Instance;
        return null;
    }

    /// <summary>Scenes are of no use without what they are made of, which a pass in the background may have left out.</summary>
    bool CanBeUsed(AssetBundleModel model) => model.m_Name != ASSET_SCENE || !m_IsDownloadAsync || Constants.USE_ASSET_BUNDLE
        || IsAssetLoaded(ASSET_DEPENDENCE) && IsAssetLoaded(ASSET_IMAGES) && IsAssetLoaded(ASSET_UI);

    async Task<BundleRequest> Download(AssetBundleModel model, CancellationToken stop)
    {
        SimpleLog.Log("URL: " + model.m_URL);
        long counted = 0; // others may be on their way at the same time
        BundleRequest request = NewRequest(model);
        for (Task download = request.Download(model.GetCacheFormat(), stop); !download.IsCompleted; await CallFuncDelay.RealSeconds(0))
        {
            // The download may still be winding down here with Failure at None, which is why
            // LoadAssetBundle checks the token again.
            if (stop.IsCancellationRequested) return request;
            if (SHOW_UI_DOWNLOAD) BundlePanel.Show(model.m_Name, request.progress);
            if (request.downloadedBytes > 0) Report(request.downloadedBytes);
        }
        // A failure takes back what this bundle had added, so a retry is not counted twice.
        if (!stop.IsCancellationRequested) Report(request.Failure == BundleFailure.None ? request.downloadedBytes : 0);
        return request;

        void Report(long bytes)
        {
            // Only the difference is added: reports of 300 and then 500 bytes add 300 and 200, and
            // a failure then adds 0 - 500.
            m_CurDownloadedBytes += bytes - counted;
            counted = bytes;
            m_OnProgress?.Invoke(request.progress);
        }
    }

    void Complete()
    {
        (IS_DOWNLOADED, m_TotalTimeDownload) = (true, (float)(Now - m_TimeStartDownload));
        SimpleLog.Log("Total time download success: " + MyUtils.ConvertSecondsToTime(m_TotalTimeDownload));
        m_OnDownloadComplete?.Invoke();
    }

    /// <summary>The listener hears of it once, and may go on with what is in the cache.</summary>
    void Fail(ref Action<BundleRequest?>? listener, BundleRequest? request)
    {
        // Cancelling stops the requests still open. The new source must be there before the
        // listener is called, as it may start the downloads with pass.Token at once.
        pass.Cancel();
        (pass, m_TotalTimeDownload) = (new(), (float)(Now - m_TimeStartDownload));
        SimpleLog.Log("Total time download fail: " + MyUtils.ConvertSecondsToTime(m_TotalTimeDownload));
        // The field is emptied before the call, so a listener that sets itself again for a retry
        // is not wiped out afterwards.
        Interlocked.Exchange(ref listener, null)?.Invoke(request);
    }
}
