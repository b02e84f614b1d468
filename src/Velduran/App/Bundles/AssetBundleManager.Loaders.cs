/*
 * Finds content in the bundles that are loaded at the moment: a kind of content, a hero or an act
 * becomes a bundle name, and GetLoadedBundle gives the bundle. An unregistered or unloaded bundle
 * gives null, just as a missing item does.
 */
using Velduran.Engine;

namespace Velduran;

// What the loaded bundles hold. Each answers with nothing where they do not, and the packaged content serves.
sealed partial class AssetBundleManager
{
    const int FirstAct = 2, m_ActNumber = 7;

    /// <summary>
    /// From 2 to 7, so the count is 7 - 2 + 1 = 6.
    /// </summary>
    static IEnumerable<int> Acts => Enumerable.Range(FirstAct, m_ActNumber - FirstAct + 1);

    public Picture? LoadImageAsset(string name, Picture? replaces = null) => GetLoadedBundle(ASSET_IMAGES)?.LoadPicture(name, replaces);

    public Picture? LoadHeroImage(string hero, string name, Picture? replaces = null) => GetLoadedBundle(GetBundleNameHero(hero))?.LoadPicture(name, replaces);

    public Clip? LoadAudioAsset(string name) => GetLoadedBundle(ASSET_AUDIO)?.LoadClip(name);

    public Anatomy? LoadUIAsset(string name) => GetLoadedBundle(ASSET_UI)?.LoadFigure(name);

    public Anatomy? LoadEnemyAsset(string name) => LoadFighter(ASSET_ENEMY, name);

    public Anatomy? LoadWeaponAsset(string name) => LoadFighter(ASSET_WEAPON, name);

    public Anatomy? LoadHeroAsset(string hero, string name) => LoadFighter(GetBundleNameHero(hero), name);

    public Anatomy? LoadBossAsset(string name) => Search(GetBundleNameBossAct, bundle => LoadFighter(bundle, name));

    public string? LoadLevelDesignAsset(string name) => GetLoadedBundle(ASSET_LEVELDESIGN)?.LoadRoom(name);

    /// <summary>All modes have the same.</summary>
    public string? LoadMap(int act) => Search(GetBundleNameAct, bundle => GetLoadedBundle(bundle)?.LoadRoom($"Story_{act}"));

    /// <summary>
    /// A fighter is held back until the dependence bundle is loaded too, even if its own is there.
    /// </summary>
    Anatomy? LoadFighter(string bundle, string name) => IsAssetLoaded(ASSET_DEPENDENCE) ? GetLoadedBundle(bundle)?.LoadFigure(name) : null;

    /// <summary>
    /// Acts are tried in rising order up to the first whose bundle is not registered, so a gap
    /// hides later ones. The query is lazy: after a hit no further bundle is asked.
    /// </summary>
    T? Search<T>(Func<int, string> bundleOfAct, Func<string, T?> load) where T : class =>
        Acts.Select(bundleOfAct).TakeWhile(m_ListAB.ContainsKey).Select(load).FirstOrDefault(static found => found != null);
}
