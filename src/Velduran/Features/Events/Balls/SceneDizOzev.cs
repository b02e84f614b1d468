using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>The tent in which the game with the balls is played, at its own pace and without the header.</summary>
sealed class SceneDizOzev : Node
{
    /// <summary>Art that is seen from the first moment.</summary>
    public static readonly string[] Pages = ["ui", "effects", "icons/currency", "fair", "fair/balls", "banners"];

    readonly Camera camera = new();

    public SceneDizOzev() : base(SceneConfig.SCENE_PUN_BALL)
    {
        const float Thick = 4, Long = 30, Side = HalfWidth + Thick / 2;
        var cameraControl = new CameraControl();
        cameraControl.ShakeAxis.Add(camera);
        Game = new(cameraControl);
        Add(cameraControl.Node);
        Add(new Node("arena")
        {
            new Darkness(), new Sprite("fair/balls/arena") { Layer = BattleLayer.Land },
            Rim(new(-Side, 0), Thick, Long), Rim(new(Side, 0), Thick, Long), Rim(new(0, Ceiling + Thick / 2), Long, Thick),
        });
        Add(Game.Node);

        static BoxCollider Rim(Vector2 middle, float width, float height) => new(width, height) { Layer = GameLayer.Land, Offset = middle };
    }

    public DizozevGameController Game { get; }

    protected override void Created()
    {
        MiniEventManager.Enter(MiniEventType.DizOzev);
        UIHeader.getInstance().Hide();
        UIHeader.getInstance().PauseX2Speed();
        InGameManager.getInstance().DoSlowMotionEnd();
        InGameManager.getInstance().GAME_SPEED = 1;
    }

    protected override void Destroyed()
    {
        MiniEventManager.Leave(MiniEventType.DizOzev);
        SingletonObject<UIHeader>.Existing?.ResumeX2Speed();
    }

    /// <summary>The court keeps its place on the canvas in any window.</summary>
    protected override void AfterFrame() => camera.VisibleWidth = Stage.Interface.Window.X / Canvas.PixelsPerPointIn(Stage.Interface.Window) / PointsPerUnit;

    /// <summary>Left and right of the drawing, for wide windows.</summary>
    sealed class Darkness : Drawable
    {
        const float Edge = 4.4f, Far = 30;

        public override void Draw(Painter painter)
        {
            painter.Fill(new(Edge, -Far), new(Far, 2 * Far), Theme.Night, Theme.Night);
            painter.Fill(new(-Edge - Far, -Far), new(Far, 2 * Far), Theme.Night, Theme.Night);
        }
    }
}
