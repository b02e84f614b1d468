/*
 * Holds an animation for each kind of box, of which Show makes one visible. The static helpers
 * give the icon and the amount as text, so the box in the sky and its popup show the same.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A box of any kind, beating its wings.</summary>
sealed class FlyingBoxFigure : UiNode
{
    /// <summary>
    /// The order must match the numbers of FlyingBoxType, because Show uses the type as an index; a
    /// kind without a skin at its place would throw there.
    /// </summary>
    static readonly string[] skins = ["Ruby", "Gold", "CoolDown"];

    readonly LogoAnim[] figures;

    public FlyingBoxFigure(float pointsPerUnit)
    {
        Stretch = Stretch.Both;
        figures = Array.ConvertAll(skins, skin => new LogoAnim($"flying_box_{skin}", pointsPerUnit) { Stretch = Stretch.Both, Origin = At.Middle, Active = false });
        Compose(figures);
    }

    public static string IconOf(FlyingBoxType type) => type switch
    {
        FlyingBoxType.Ruby => "icons/currency/ruby",
        FlyingBoxType.Gold => "icons/currency/gold",
        _ => "icons/stats/SkillCooldown",
    };

    /// <summary>
    /// A cooldown box counts in minutes and shows its share too, so an amount of 3 ends in "/3m".
    /// </summary>
    public static string WriteAmount(FlyingBox box) => box.Type switch
    {
        FlyingBoxType.Cooldown => $"{Readable.Percent(FlyingBoxUtils.CooldownShare)}/{box.Amount}m",
        FlyingBoxType.Gold => Readable.Coins(box.Amount),
        _ => Readable.Number(box.Amount),
    };

    public void Show(FlyingBoxType type)
    {
        for (int i = 0; i < figures.Length; i++) figures[i].Active = i == (int)type;
        figures[(int)type].ShowAnimAndRepeat("appear", "idle");
    }
}
