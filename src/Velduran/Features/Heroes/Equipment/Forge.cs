using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>On a <see cref="Backdrop"/>: items gather over the anvil, two blows make them one, and it flashes in the new colour.</summary>
sealed class Forge : UiNode
{
    const float Side = 112, Ring = 230, PointsAUnit = 100, HammerRaised = -50, Gathered = 0.95f, FirstBlow = 1.3f;

    /// <summary>From one blow to the next, and to the flash, as in their sound.</summary>
    const float Beat = 0.17f;

    /// <summary>Where what is forged lies.</summary>
    public static readonly Vector2 Middle = new(320, 570);

    static readonly Spray sparks = new("effects/twinkle", 12, 0.55f) { Speed = 7, Direction = 90, Fan = 170, Gravity = 10, From = 0.9f, To = 0.3f, Spin = 300, Color = Theme.Gold };

    readonly Image anvil = new("forge/anvil") { Width = 400, Position = new(120, 612) };
    readonly UiNode inputs = new();
    readonly Image flash = Light("effects/glow", 900), wave = Light("effects/ring", 500);
    readonly Scenery effects = new(PointsAUnit) { Size = Vector2.Zero, Position = Middle, Clips = false };

    /// <summary>Its middle is the end of the handle, around which it swings.</summary>
    readonly UiNode hammer = new() { Size = Vector2.Zero, Position = new(596, 440), Content = [new Image("forge/hammer") { Size = new(340, 170), Position = new(-335, -85) }] };

    Motion work;

    public Forge()
    {
        Size = Canvas.Reference;
        Compose(anvil, inputs, hammer, flash, wave, effects);
    }

    public bool IsAtWork => work.IsRunning;

    /// <param name="rarity">Of what comes out, which <paramref name="done"/> shows.</param>
    public void Play(IReadOnlyList<EquipmentModel> items, ItemRarity rarity, Action done)
    {
        work.Stop();
        (inputs.Active, hammer.Alpha, hammer.Rotation, flash.Alpha, wave.Alpha) = (true, 0, HammerRaised, 0, 0);
        inputs.Fill(items.Index(), (Piece piece, (int Place, EquipmentModel Item) each) => Gather(piece, each.Item, each.Place, items.Count));
        hammer.StopMotions();
        hammer.Begin().Wait(Gathered - 0.2f).FadeTo(1, 0.2f).Then.TurnTo(HammerRaised * 1.4f, FirstBlow - Gathered - 0.07f).Then.TurnTo(0, 0.07f, Ease.InQuad)
            .Then.TurnTo(HammerRaised / 2, Beat - 0.06f).Then.TurnTo(0, 0.06f, Ease.InQuad).Then.TurnTo(HammerRaised, Beat).FadeTo(0, Beat).InRealTime();
        work = this.Begin().Wait(FirstBlow).Call(SoundConfig.getInstance().PlaySoundHelmetFuse).Call(Strike).Wait(Beat).Call(Strike).Wait(Beat)
            .Call(() => Flash(Rarity.Color((int)rarity))).Call(done).InRealTime();
    }

    /// <summary>For a player who has seen it before.</summary>
    public void Hurry() => work.Finish();

    static Image Light(string picture, float size) => new(picture) { Size = new(size), Position = Middle - new Vector2(size / 2), Alpha = 0 };

    /// <summary>Each comes into sight on an arch over the anvil, and falls onto it.</summary>
    static void Gather(Piece piece, EquipmentModel item, int place, int count)
    {
        float angle = MathF.PI * (place + 0.5f) / count;
        Vector2 onAnvil = Middle - new Vector2(Side / 2);
        piece.SetEquipmentModel(item, item.m_Type);
        piece.StopMotions();
        (piece.Position, piece.Scale) = (onAnvil - new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Ring, Vector2.Zero);
        piece.Begin().Wait(0.2f * place / count).ScaleTo(1, 0.25f, Ease.OutBack).Then.Wait(0.3f).MoveTo(onAnvil, Gathered - 0.75f, Ease.InQuad).InRealTime();
    }

    void Strike()
    {
        anvil.Swell(0.95f);
        Throw(sparks);
    }

    void Flash(Color color)
    {
        hammer.StopMotions();
        (inputs.Active, hammer.Alpha) = (false, 0);
        foreach (Image light in (Image[])[flash, wave])
        {
            light.StopMotions();
            (light.Color, light.Alpha, light.Scale) = (color, 1, new(0.3f));
            light.ScaleTo(1.8f, 0.6f).FadeTo(0, 0.6f, Ease.InQuad).InRealTime();
        }
        Throw(sparks with { Count = 24, Fan = 360, Life = 0.9f, Color = color });
    }

    void Throw(Spray spray)
    {
        var burst = new Burst(spray);
        effects.Floor.Add(new Node("burst") { burst });
        burst.Play();
    }

    sealed class Piece : BasicSlotItem
    {
        public Piece() : base(Side) => (showLevelUp, IsTouchable) = (false, false);
    }
}
