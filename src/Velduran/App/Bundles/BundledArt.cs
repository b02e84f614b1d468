/*
 * Turns the path of a drawing or figure into a bundle and a short name, and asks
 * AssetBundleManager for a replacement. Null means that there is none.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Which drawings are asked of which bundle first. Heroes and monsters only in a build that depends on bundles.</summary>
sealed class BundledArt : INewerArt
{
    public static readonly BundledArt Instance = new();

    /// <summary>
    /// Looked up on each call; while no session runs, every search gives null.
    /// </summary>
    static AssetBundleManager? Bundles => GameSession.Running?.Get<AssetBundleManager>();

    /// <summary>
    /// The number of parts must fit exactly: "Images/Equipment/Weapon/x" asks the images bundle for
    /// "x", but a deeper path does not match. The stars go by the packaged picture's name instead.
    /// </summary>
    public Picture? Find(string name, Picture? packaged) => name.Split('/') switch
    {
        ["Images", "Characters", "Heroes", "HeroIcon", var hero] => Constants.USE_ASSET_BUNDLE ? Bundles?.LoadHeroImage(hero, hero, packaged) : null,
        ["Prefabs", _, "Characters", "Heroes", var hero, var skill] => Bundles?.LoadHeroImage(hero, skill, packaged),
        ["Images", "Equipment", "Weapon" or "WeaponIngame", var weapon] => Bundles?.LoadImageAsset(weapon, packaged),
        ["Images", "Perk", _] or ["icons", "perks", _] => Bundles?.LoadImageAsset(Path.GetFileName(name), packaged),
        _ when packaged?.Name is "ui/star_on" => Bundles?.LoadImageAsset("star_active", packaged),
        _ when packaged?.Name is "ui/star_off" => Bundles?.LoadImageAsset("star_inactive", packaged),
        _ => null,
    };

    /// <summary>
    /// A code is tried as a hero's own bundle, then among the enemies, then in the ui bundle.
    /// </summary>
    public Anatomy? FindFigure(string name) => Path.GetFileName(name) switch
    {
        var guide when guide.StartsWith("character_") => Bundles?.LoadUIAsset(guide),
        var code when Constants.USE_ASSET_BUNDLE => Bundles?.LoadHeroAsset(code, code) ?? Bundles?.LoadEnemyAsset(code) ?? Bundles?.LoadUIAsset(code),
        _ => null,
    };
}
