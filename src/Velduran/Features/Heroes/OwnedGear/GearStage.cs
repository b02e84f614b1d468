/*
 * Lays one piece of gear out on a lit strip: the picture at the left, with letter, name, level,
 * rarity and two stat lines beside it. The controls are made once in the constructor, and Show
 * rewrites them from a GearPiece, so one stage serves piece after piece. Celebrate swells whatever
 * Show last wrote, so it belongs after the refresh, as in PopupOwnedGear.Enhanced.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One piece in the light, with its name and its two main stats.</summary>
sealed class GearStage : Showcase
{
    /// <summary>
    /// The f matters: as whole numbers 136 / 178 would be 0, not about 0.76.
    /// </summary>
    readonly BaseSlotItem plate = new(178, iconPart: 136 / 178f) { Position = new(16, 19), IsTouchable = false };
    readonly Image letter = new(Rarity.Letter(0)) { Size = new(29, 40), Position = new(214, 22) };
    readonly Label name = new("", Theme.Title.Sized(26)) { Position = new(252, 22), Size = new(266, 40) };
    readonly Label level = new("", Theme.Warm.Sized(22)) { Position = new(214, 68), Size = new(140, 34) };
    readonly Label rarity = new("", Theme.Title.Sized(19)) { Position = new(356, 68), Size = new(156, 34), Align = At.Right };
    readonly Avatar imgHero = new(size: 60) { Position = new(142, 143), IsTouchable = false };
    readonly Label attack = Share(), health = Share();

    public GearStage()
    {
        (Stretch, Height, RaysAt) = (Stretch.Width, 216, new(0.2f, 0.5f));
        Compose(plate, imgHero, letter, name, level, rarity, StatLine(HeroMainStat.ATK, attack, y: 110), StatLine(HeroMainStat.HP, health, y: 154));
    }

    public void Show(GearPiece piece)
    {
        Color color = Rarity.Color((int)piece.Rarity);
        plate.Show(piece.Picture, (int)piece.Rarity);
        letter.Show(Rarity.Letter((int)piece.Rarity));
        // Gloves leave Hero empty, so this is set both ways on each call.
        imgHero.Active = piece.Hero != "";
        imgHero.LoadAvatar(piece.Hero);
        (name.Text, name.Style) = (piece.Enhanced > 0 ? $"{piece.Name} +{piece.Enhanced}" : piece.Name, name.Style.In(color));
        (rarity.Text, rarity.Style) = ($"Default/{piece.Rarity}", rarity.Style.In(color));
        // Level is already worded: "Lv. 4" with a MaxLevel of 30 reads "Lv. 4/30", and with 0
        // stays "Lv. 4".
        level.Text = piece.MaxLevel > 0 ? $"{piece.Level}/{piece.MaxLevel}" : piece.Level;
        (attack.Text, health.Text) = (ItemEffect.WriteShare(piece.ATK), ItemEffect.WriteShare(piece.HP));
    }

    /// <summary>It is new, or has just grown.</summary>
    public void Celebrate()
    {
        foreach (UiNode part in (UiNode[])[plate, attack, health]) part.Swell(1.16f);
    }

    static Label Share() => new("", Theme.Title.Sized(24).In(Theme.Gold));

    /// <summary>
    /// The stat's name picks both icon and text: ATK gives icons/stats/ATK and Loadout/short_ATK.
    /// </summary>
    static Row StatLine(HeroMainStat stat, Label value, float y) => new(gap: 8)
    {
        Position = new(212, y), Size = new(300, 40),
        Content = [new Image($"icons/stats/{stat}") { Size = new(38) }, new Label($"Loadout/short_{stat}", Theme.Title.Sized(22)) { Stretch = Stretch.Width }, value],
    };
}
