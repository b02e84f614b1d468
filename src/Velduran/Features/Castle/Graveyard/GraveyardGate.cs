/*
 * Draws the gate of a floor and the count of its guards. The cell calls Show after every change,
 * with the answer whether the gate can be opened; Show refreshes the count and calls Open only on
 * the step to open, remembered in wasOpen.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The way down: locked, with the monsters that are gone of those that guard it, or open and beckoning.</summary>
sealed class GraveyardGate : UiNode
{
    static readonly Color done = new(0xb6, 0xff, 0x5c);

    readonly Image door = new("graveyard/gate_closed") { Stretch = Stretch.Both, Pivot = At.Bottom };
    readonly Label kills = new("", Theme.Amount) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(26, 0, 6, 3) };
    readonly UiNode plate;
    /// <summary>
    /// Null until the first Show, so a gate that is open from the start opens without a sound.
    /// </summary>
    bool? wasOpen;

    public GraveyardGate()
    {
        Stretch = Stretch.Both;
        plate = new Panel("ui/panel_tooltip")
        {
            Size = new(84, 32), Anchor = At.Bottom, Position = new(2, 10), Blocks = false,
            Content = [kills, new Image("ui/boss_skull") { Size = new(34), Anchor = At.Left, Position = new(-6, -2) }],
        };
        Compose(door, plate);
    }

    public void Show(bool isOpen)
    {
        // Where the monsters need not all be killed, the count stays empty and its plate is
        // hidden.
        string count = GameConfigManager.CF_GRAVEYARD_KILL_ALL_ENEMY ? CastleGraveyardUtils.GetEnemyKillInString() : "";
        plate.Active = count != "";
        kills.Set(count);
        kills.Color = CastleGraveyardUtils.Board.enemyDefeatCount >= CastleGraveyardUtils.Board.enemyCount ? done : Color.White;
        // Only the first open call gets through; otherwise each refresh would start the endless
        // swinging anew and repeat the sound.
        if (isOpen && wasOpen != true) Open(isNews: wasOpen == false);
        wasOpen = isOpen;
    }

    void Open(bool isNews)
    {
        door.Show("graveyard/gate_open");
        door.ScaleTo(1.1f, 0.5f, Ease.InOutSine).Repeat(swings: true).InRealTime();
        if (isNews) SoundConfig.getInstance().PlaySoundPowerUp();
    }
}
