/*
 * Keeps one fixed look for each blessing and finds it by type; the three are made once and shared.
 */
using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>How a blessing is pictured.</summary>
/// <param name="Stage">The colour behind the spirit.</param>
sealed record FavourLook(string Spirit, string Icon, Color Stage)
{
    static readonly FavourLook
        gold = new("rewards/golden_sneeze", "icons/features/blessing_gold", new(0x5a, 0x3f, 0xb4)),
        attack = new("rewards/lions_breakfast", "icons/features/blessing_attack", new(0x2a, 0x6c, 0xd0)),
        skill = new("rewards/warm_kettle", "icons/features/blessing_skill", new(0xa8, 0x3c, 0x7c));

    /// <summary>
    /// Derived once, in the constructor; a copy made using "with" and another Icon would keep the
    /// old grey one.
    /// </summary>
    public string GreyIcon { get; } = Icon + "_grey";

    /// <summary>
    /// Any type but midas and kratos gets the skill look, without an error.
    /// </summary>
    public static FavourLook Of(FavourType type) => type switch { FavourType.midas => gold, FavourType.kratos => attack, _ => skill };
}
