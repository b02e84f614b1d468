namespace Velduran;

/// <summary>
/// Content that the picture server brings in place of the packaged: nine common bundles and one for each hero. Without that
/// server's address there are none. This file knows which there are; the others fetch them, and find what is in them.
/// </summary>
sealed partial class AssetBundleManager : IDisposable
{
    public const string
        ASSET_DEPENDENCE = "dependence", ASSET_LEVELDESIGN = "leveldesign", ASSET_ENEMY = "enemy", ASSET_WEAPON = "weapon", ASSET_UI = "ui",
        ASSET_IMAGES = "images", ASSET_AUDIO = "audio", ASSET_SCENE = "scene", ASSET_HERO_SHARE = "hero_share";

    static readonly string[] common = [ASSET_DEPENDENCE, ASSET_LEVELDESIGN, ASSET_ENEMY, ASSET_WEAPON, ASSET_UI, ASSET_IMAGES, ASSET_AUDIO, ASSET_SCENE, ASSET_HERO_SHARE];

    readonly Dictionary<string, AssetBundleModel> m_ListAB = [];
    List<AssetBundleModel> m_ListABDownload = [];

    /// <summary>There may be passes in the background.</summary>
    public bool DOWNLOAD_ASYNC_FIRST_TIME { get; set; } = true;

    /// <summary>A pass in the background asks for all bundles at once.</summary>
    public bool DOWNLOAD_MULTI_TASK { get; set; }

    /// <summary>A small panel shows each download.</summary>
    public bool SHOW_UI_DOWNLOAD { get; set; }

    /// <summary>Also a build that does not depend on bundles may fetch them.</summary>
    public bool m_CanUpdateByAssetBundle { get; set; } = true;

    /// <summary>No older version will do.</summary>
    public static bool IS_FORCE_UPDATE => DBHelper.GetConfigInt("force_update_bundle", 0) > 0;

    public bool m_IsDownloadAdditional { get; private set; }

    /// <summary>Everything that the pass wants was here when it began.</summary>
    public bool m_HasCache { get; private set; }

    static string BASE_URL => ServerAddress.ASSETS_ENDPOINT + "/assets";

    static string PlatformFolder => OperatingSystem.IsIOS() ? "iOS" : OperatingSystem.IsWindows() ? "StandaloneWindows" : OperatingSystem.IsMacOS() ? "mac" : "Android";

    public static AssetBundleManager getInstance() => GameSession.Current.Get<AssetBundleManager>();

    public static bool CheckNeedDownloadAssets() => Constants.USE_ASSET_BUNDLE && !Constants.TEST_ASSETBUNDLE_LOCAL;

    public bool CheckCanUpdateByAssetBundle() => !Constants.USE_ASSET_BUNDLE && m_CanUpdateByAssetBundle;

    public static string GetAssetBundleURL(string name, string group, int versionCode) =>
        $"{BASE_URL}/v_{Constants.CONFIG_VERSION}/v_{Constants.CONFIG_VERSION}_{versionCode}/{PlatformFolder}/{(group == "" ? "" : group + "/")}{Uri.EscapeDataString(name)}";

    public static string GetBundleNameHero(string nameCode) => nameCode.ToLowerInvariant();

    public static string GetBundleNameAct(int act) => $"act_{act}";

    public static string GetBundleNameBossAct(int act) => $"boss_act_{act}";

    public AssetBundle? GetLoadedBundle(string name) => m_ListAB.GetValueOrDefault(name)?.m_AssetBundle;

    public bool IsAssetLoaded(string name) => GetLoadedBundle(name) != null;

    public void ClearCaches()
    {
        pass.Cancel();
        UnloadAll();
        AssetBundleModel.Remove(AssetBundleModel.CacheFolder);
    }

    public void Dispose()
    {
        pass.Cancel();
        http?.Dispose();
        UnloadAll();
    }

    /// <summary>An additional pass keeps what is loaded, and adds nothing.</summary>
    public void InitListAssets(bool isAdditional)
    {
        (m_IsDownloadAdditional, m_ListABDownload) = (isAdditional, []);
        if (!isAdditional)
        {
            UnloadAll();
            if (ServerAddress.ASSETS_ENDPOINT != "") RegisterAll();
        }
        m_HasCache = m_ListABDownload.TrueForAll(static model => model.IsCached());
    }

    void RegisterAll()
    {
        foreach (string name in common) Register(name, group: "");
        foreach (HeroModel hero in DBHelper.GetAllPlayersHeroModels()) Register(GetBundleNameHero(hero.m_NameCode), "hero");
    }

    void Register(string name, string group) => m_ListABDownload.Add(m_ListAB[name] = new(name, group, DBHelper.GetConfigInt(name + "_version", 1)));

    void UnloadAll()
    {
        foreach (AssetBundleModel model in m_ListAB.Values) model.Unload();
        m_ListAB.Clear();
    }
}
