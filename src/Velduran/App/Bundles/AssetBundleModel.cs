using Velduran.Engine;

namespace Velduran;

/// <summary>A bundle at the version that is wanted: where it lies on the host, and where on this device.</summary>
/// <param name="m_Group">Its folder on the host; empty for none.</param>
sealed class AssetBundleModel(string m_Name, string m_Group, int versionCode)
{
    public const int NoVersion = -1;

    public string m_Name { get; } = m_Name.ToLowerInvariant();

    public int m_VersionCode { get; set; } = versionCode;

    public string m_URL => AssetBundleManager.GetAssetBundleURL(m_Name, m_Group, m_VersionCode);

    /// <summary>None until it is loaded.</summary>
    public AssetBundle? m_AssetBundle { get; set; }

    /// <summary>In bytes, as the host has announced it.</summary>
    public long m_FileSize { get; set; }

    public static string CacheFolder => Path.Combine(GameSession.Current.DataFolder, "bundles");

    /// <summary>Names come from the configuration, so none may lead out of the cache.</summary>
    string Folder => Path.Combine(CacheFolder, Uri.EscapeDataString(m_Name) + ".bundle");

    string LastVersionKey => "last_version_" + m_Name;

    /// <summary>The folder of this version.</summary>
    public string GetCacheFormat() => Path.Combine(Folder, MyUtils.Md5Sum(m_URL));

    public bool IsCached() => GetLastAvailableVersionCode() == m_VersionCode && Directory.Exists(GetCacheFormat());

    public int GetLastAvailableVersionCode() => GamePlayerPrefs.GetInt(LastVersionKey, NoVersion);

    public void SaveLastAvailableVersionCode() => GamePlayerPrefs.SetInt(LastVersionKey, m_VersionCode);

    /// <summary>Every other version goes: this one has taken their place.</summary>
    public void ClearCache()
    {
        foreach (string version in Directory.GetDirectories(Folder))
            if (version != GetCacheFormat()) Remove(version);
    }

    public void Unload()
    {
        m_AssetBundle?.Dispose();
        m_AssetBundle = null;
    }

    public static void Remove(string folder)
    {
        try
        {
            if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Warning($"Old content stays: {error.Message}"); }
    }
}
