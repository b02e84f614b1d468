/*
 * Shows a run that never leaves its place in the window. The camera is a child of company, as the
 * three runners are, so when EveryFrame moves company on, they stay put and the ground passes by.
 * The same method fits the camera to the window and lets dust rise.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero and two of his friends on their way to the first monster.</summary>
sealed class SplashLand : Node
{
    const float PointsPerUnit = 84, BelowGround = 336, Pace = 2.6f, DustEvery = 0.28f;

    /// <summary>Everything that is seen here at the first moment.</summary>
    public static readonly string[] Pages = ["ui", "effects", "maps/1", "heroes/Knight", "pets/fox", "pets/yellow_chicken"];

    readonly Camera camera = new();
    readonly Node company = new("company");
    readonly BurstPool dust;
    float nextDust;

    public SplashLand() : base("land")
    {
        company.Add(new Node("eye") { camera });
        company.Add(Runner("pets/fox", x: 92, size: 140));
        company.Add(Runner("Knight", x: 306, size: 222));
        company.Add(Runner("pets/yellow_chicken", x: 548, size: 124));
        Add(new MapBgController(Theme, pack: 2).Node);
        Add(company);
        dust = new(this, 6, [new("effects/smoke", 2, 0.5f) { Speed = 1.2f, Direction = 160, Fan = 60, From = 0.35f, To = 0.7f, Fade = 0.7f }]);
    }

    /// <summary>
    /// Set before the constructor's body runs, which already needs it for the background.
    /// </summary>
    public MapTheme Theme { get; } = ArtStore.Shared.Maps[0];

    protected override void EveryFrame()
    {
        Point window = Stage.Interface.Window;
        float points = Canvas.PixelsPerPointIn(window);
        // Pixels to points to world units: 840 pixels at one pixel a point show 840 / 84 = 10
        // units.
        camera.VisibleWidth = window.X / points / PointsPerUnit;
        camera.Middle = new(0.5f, 1 - BelowGround * points / window.Y);
        company.Position += new Vector2(Pace * Clock.Delta, 0);

        // Starts at 0, so the first frame already makes dust. Time overshot is dropped: at 60
        // frames a second a puff comes every 17 frames.
        if ((nextDust -= Clock.Delta) > 0) return;
        nextDust = DustEvery;
        dust.Play(company.Position + PlaceOf(250));
    }

    /// <summary>
    /// Both x and size are in points: the Knight's 222 becomes a scale of 222 / 84, about 2.64.
    /// </summary>
    static Node Runner(string name, float x, float size)
    {
        var figure = new Figure(name) { Layer = BattleLayer.Fighters };
        figure.Skeleton.Play(0, "run", loops: true);
        var runner = new Node(name) { figure, new Shadow() };
        (runner.Position, runner.Scale) = (PlaceOf(x), new(size / PointsPerUnit));
        return runner;
    }

    /// <summary>From points on the reference canvas to world units around its middle.</summary>
    static Vector2 PlaceOf(float x) => new((x - Canvas.Reference.X / 2) / PointsPerUnit, 0);
}
