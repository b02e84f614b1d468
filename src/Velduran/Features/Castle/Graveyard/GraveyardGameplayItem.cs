/*
 * Draws a single grave cell and passes touches on it to the board. SetGrave puts a cell up at once
 * in its final state, whereas TakeBlow, Dig and Connect play the steps of a change as the board's
 * routines reach them. Both ways share Draw for soil and stone, while monster and gate live in
 * dweller and are replaced with each SetGrave. The cell keeps no grave data, only the pictures
 * last drawn and the floor number.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.CastleGraveyardItemType;

namespace Velduran;

/// <summary>One cell of the board, as far as the player has seen it change.</summary>
sealed class GraveyardGameplayItem : TouchArea
{
    public const float Side = 96;

    const float FlashSeconds = 0.25f, ShadowSeconds = 0.2f;

    readonly int index;
    readonly GraveyardBoard board;
    /// <summary>
    /// The resting place, to which SetGrave returns a cell that was caught while sliding.
    /// </summary>
    readonly Vector2 home;
    readonly Image soil = Layer("turf_a"), stone = Layer("grave_single"), buried = Layer("buried_soul1"), shadow = Layer("shadow");
    readonly Image hover = Layer("mark_green"), flash = Layer("mark_green");
    /// <summary>
    /// Fixed at half, because Draw shows it only when a double grave has one of its blows left.
    /// </summary>
    readonly FillBar hpBar = new(Style.Red) { Size = new(72, 18), Anchor = At.Bottom, Position = new(0, -3), Part = 0.5f };
    readonly GraveyardFind find = new();
    readonly UiNode grave, dweller = new() { Stretch = Stretch.Both };
    LogoAnim? monster;
    GraveyardGate? gate;
    int floor;

    public GraveyardGameplayItem(int index, GraveyardBoard board) : base("GraveyardItem" + index)
    {
        (this.index, this.board, Size, OnClick) = (index, board, new(Side), () => board.OnClickItem(index));
        Position = home = GraveyardBoard.CornerOf(index);
        (hover.Active, flash.Alpha) = (false, 0);
        grave = new() { Stretch = Stretch.Both, Content = [stone, buried, hpBar] };
        Compose(soil, grave, shadow, dweller, hover, flash, find);
    }

    /// <summary>As it is, without anything that still moves.</summary>
    public void SetGrave(CastleGraveyardItemData cell, int level)
    {
        this.StopMotions();
        // A shadow still fading from the last floor would go on lifting the one set here.
        shadow.StopMotions();
        (floor, Position, shadow.Alpha, find.Active) = (level, home, cell.is_connected ? 0 : 1, false);
        // Destroying the children leaves both fields pointing at dead nodes, so they are cleared
        // before anything new is added.
        dweller.DestroyChildren();
        (monster, gate) = (null, null);
        Draw(cell);
        if (cell.IsAwakeEnemy()) WakeMonster().SetRepeatAnim("idle");
        if (cell.reward_type == Gate) dweller.Add(gate = new());
        UpdateGate();
    }

    /// <summary>The grave trembles, or the monster falls.</summary>
    public void TakeBlow()
    {
        grave.StopMotions();
        // The trembling shrinks with 1 - part, so the grave ends back at zero.
        grave.Begin().Count(0, 1, 0.25f, part => grave.Position = new(4 * MathF.Sin(part * 20) * (1 - part), 0), Ease.Linear).InRealTime();
        if (monster is not { } fallen) return;
        // Forgotten before it falls, so that a Dig following this blow does not make it die twice.
        monster = null;
        fallen.ShowAnim("die", () => fallen.Active = false);
    }

    /// <summary>Shows what a tool has made of it, and what comes to light.</summary>
    public void Dig(CastleGraveyardItemData cell)
    {
        // In a blast no TakeBlow came before, so the monster falls here; after a single blow the
        // field is already empty.
        if (monster != null) TakeBlow();
        Draw(cell);
        Connect();
        // A double grave that was only cracked is redrawn but gives up nothing yet.
        if (!cell.is_dig) return;
        if (cell.reward_type == Enemy)
        {
            WakeMonster().ShowAnimAndRepeat("appear", "idle");
            SoundConfig.getInstance().PlaySoundGraveMonster();
            Toast.showToast("Graveyard/new_monster", type: ToastType.Warning);
        }
        else if (cell.reward_type == Gate) Toast.showToast("Graveyard/gate_appear");
        else find.Show(cell.reward_type, cell.reward_count);
    }

    public void Connect()
    {
        // Only a full shadow starts to fade; one already fading or gone is left alone.
        if (shadow.Alpha == 1) shadow.FadeTo(0, ShadowSeconds).InRealTime();
    }

    /// <summary>
    /// Asks for the present state of the board, and does nothing on cells without a gate.
    /// </summary>
    public void UpdateGate() => gate?.Show(CastleGraveyardUtils.CanOpenGate(index).ok);

    public void ShowSelectedBox(bool green)
    {
        flash.Show(MarkOf(green));
        // Stopping the last fade lets a second tap flash at full strength again.
        flash.StopMotions();
        flash.Alpha = 1;
        flash.Begin().Wait(FlashSeconds).FadeTo(0, 0.08f).InRealTime();
    }

    public void ShowSelectedBoxHover(bool show, bool green)
    {
        hover.Active = show;
        if (show) hover.Show(MarkOf(green));
    }

    protected override void Pressed(Vector2 point) => board.OnPointDown(this);

    protected override void Released() => board.OnPointUp();

    static Image Layer(string picture) => new("graveyard/" + picture) { Size = new(Side) };

    static string MarkOf(bool green) => green ? "graveyard/mark_green" : "graveyard/mark_red";

    /// <summary>
    /// Types not named here use their own name as the end of the picture's name, so renaming such a
    /// member also changes which picture is looked for.
    /// </summary>
    static string? BuriedLookOf(CastleGraveyardItemType type) => type switch
    {
        None or Grave or Gate => null,
        Ruby1 or Ruby2 => "ruby",
        HeroMaterial => "hero_material",
        _ => type.ToString(),
    };

    void Draw(CastleGraveyardItemData cell)
    {
        // Column plus row decides the turf, as on a chessboard: index 8 at (192, 96) gives 288 /
        // 96 = 3, which is odd and so turf_b.
        soil.Show("graveyard/" + (cell.is_dig ? Pit() : (int)((home.X + home.Y) / Side) % 2 == 0 ? "turf_a" : "turf_b"));
        // Empty cells have no stone, and a gate is drawn by its own node in dweller.
        grave.Active = !cell.is_dig && cell.reward_type is not (None or Gate);
        hpBar.Active = cell is { is_double_grave: true, durable: 1 };
        stone.Show(hpBar.Active ? "graveyard/grave_cracked" : cell.is_double_grave ? "graveyard/grave_double" : "graveyard/grave_single");
        string? look = BuriedLookOf(cell.reward_type);
        buried.Active = look != null;
        if (look != null) buried.Show("graveyard/buried_" + look);
    }

    /// <summary>Now and then a bone or a worm, at other places on every floor.</summary>
    string Pit() => ((index * 5 + floor * 3) % 17) switch { 0 or 8 => "pit_b", 3 or 12 => "pit_c", _ => "pit_a" };

    LogoAnim WakeMonster()
    {
        dweller.Add(monster = new("graveyard/sleeper", pointsPerUnit: 97) { Position = new(Side / 2, 86) });
        return monster;
    }
}
