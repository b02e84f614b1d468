using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The eye of the battle. World units are as large as the interface wants them, whatever the shape of the window.</summary>
sealed class GameCameraController : Component
{
    /// <summary>World units across the canvas of the interface, and where on it the fighters stand.</summary>
    const float UsualWidth = 12, GroundLine = 658, HeroFromLeft = 192;

    const float ZoomsEvery = 0.015f;

    /// <summary>World units in a point of that canvas.</summary>
    public const float UnitsPerPoint = UsualWidth / 640;

    readonly Camera m_MainCamera = new();
    Routine? zoom;
    Point window;

    public GameCameraController()
    {
        m_CamShake.ShakeAxis.Add(new Node("eye") { m_MainCamera });
        _ = new Node("camera") { this, m_CameraFollow, m_CameraCollider, m_CamShake.Node };
        Node.MovesInSteps = true;
        (m_CameraFollow.X.View, m_CameraFollow.X.Ratio, m_CameraFollow.Y.Lock) = (UsualWidth, HeroFromLeft / Canvas.Reference.X, 0);
    }

    /// <summary>Goes along sideways and holds its height, until told otherwise.</summary>
    public MyCamera2DFollow m_CameraFollow { get; } = new();

    public CameraControl m_CamShake { get; } = new();

    /// <summary>As large as the view: what lies in the land notices by it that it is seen.</summary>
    public BoxCollider m_CameraCollider { get; } = new(0, 0) { Layer = GameLayer.CamBox };

    /// <summary>It lies on a canvas of whoever sets it.</summary>
    public ScreenOverlayEffect? _ScreenOverlayEffect { get; set; }

    /// <summary>World units across the canvas; a wide window shows more beside it.</summary>
    public float m_WidthToView { get; private set; } = UsualWidth;

    /// <summary>World units from the top of the window to its bottom.</summary>
    public float m_HeightToView => m_CameraCollider.Size.Y;

    /// <summary>The window or the zoom has changed.</summary>
    public event Action? OnCameraChange;

    /// <summary>World units from whom it follows to the right edge of the window.</summary>
    public float SeenAhead => m_CameraFollow.X.Offset + m_MainCamera.VisibleWidth / 2;

    /// <summary>How high the window is when it is so wide.</summary>
    public float CalcCamHeight(float camWidth) => camWidth * window.Y / window.X;

    /// <summary>Looks at it at once, and stays with it.</summary>
    public void StartFollow(Node target)
    {
        m_CameraFollow.StartFollow(target);
        m_CameraFollow.ForceUpdateOffset();
    }

    /// <summary>For an open field: keeps it in the middle, also up and down.</summary>
    public void LookDownOn(Node target)
    {
        m_CameraFollow.SetTargetRatio(0.5f, 0.5f);
        (m_CameraFollow.Y.Lock, m_CameraFollow.Y.DeadZone) = (null, 0);
        StartFollow(target);
    }

    public void StopFollow() => m_CameraFollow.StopFollow();

    /// <summary>At least so many world units are seen behind whom it follows.</summary>
    public void ShowBehind(float units) => m_CameraFollow.X.Ratio = Math.Max(HeroFromLeft / Canvas.Reference.X, units / UsualWidth);

    /// <summary>It never goes back behind where it stands now.</summary>
    public void SetCamLimitToCurPos() => m_CameraFollow.X.Min = Node.Position.X;

    /// <summary>Nothing of the battle is drawn while something covers all of it; it goes on all the same.</summary>
    public void TurnOffCamera() => m_MainCamera.Node.Active = false;

    public void TurnOnCamera() => m_MainCamera.Node.Active = true;

    public void DoInk() => _ScreenOverlayEffect?.DoOverlay();

    /// <param name="speedZoom">World units in a real second; 0 is there at once.</param>
    public void SetCameraSize(float width, float speedZoom)
    {
        zoom?.Stop();
        if (speedZoom > 0) zoom = Start(Zoom(width, speedZoom));
        else SetWidth(width);
    }

    public Vector2 GetBottomLeftPos() => m_CameraCollider.Centre - m_CameraCollider.Size / 2;

    public Vector2 GetTopRightPos() => m_CameraCollider.Centre + m_CameraCollider.Size / 2;

    /// <summary>Anywhere in the view.</summary>
    public Vector2 GetPosInsideCamera() => m_CameraCollider.Centre + Anywhere.Around(m_CameraCollider.Size.X / 2, m_HeightToView / 2);

    /// <summary>The edges belong to the view.</summary>
    /// <param name="disOffset">By so much the view counts as narrower and lower.</param>
    public bool CheckPointInsideCamera(Vector2 pos, float disOffset = 0)
    {
        Vector2 away = pos - m_CameraCollider.Centre, half = (m_CameraCollider.Size - new Vector2(disOffset)) / 2;
        return Math.Abs(away.X) <= half.X && Math.Abs(away.Y) <= half.Y;
    }

    /// <summary>1 left of the view, 2 right of it, otherwise 0.</summary>
    public int CheckPointOutsideCameraHorizontal(Vector2 pos) => SideOf(pos.X, GetBottomLeftPos().X, GetTopRightPos().X);

    /// <summary>1 below the view, 2 above it, otherwise 0.</summary>
    public int CheckPointOutsideCameraVertical(Vector2 pos) => SideOf(pos.Y, GetBottomLeftPos().Y, GetTopRightPos().Y);

    protected override void Created()
    {
        InGameManager.getInstance().m_Cam = this;
        SetupCamera();
    }

    protected override void AfterFrame()
    {
        if (Stage.Interface.Window != window) SetupCamera();
    }

    static int SideOf(float place, float from, float to) => place < from ? 1 : place > to ? 2 : 0;

    IEnumerator<Wait> Zoom(float width, float speed)
    {
        for (float seconds = ZoomsEvery; m_WidthToView != width; seconds = Clock.RealDelta)
        {
            float way = width - m_WidthToView, step = speed * seconds;
            SetWidth(Math.Abs(way) <= step ? width : m_WidthToView + Math.Sign(way) * step);
            yield return Wait.NextFrame;
        }
    }

    void SetWidth(float width)
    {
        m_WidthToView = width;
        SetupCamera();
    }

    void SetupCamera()
    {
        window = Stage.Interface.Window;
        float points = Canvas.PixelsPerPointIn(window), width = window.X / points / Canvas.Reference.X * m_WidthToView, height = CalcCamHeight(width);
        (m_MainCamera.VisibleWidth, m_MainCamera.Middle) = (width, new(0.5f, GroundLine * points / window.Y));
        (m_CameraCollider.Size, m_CameraCollider.Offset) = (new(width, height), new(0, (m_MainCamera.Middle.Y - 0.5f) * height));
        (m_CameraFollow.X.View, m_CameraFollow.Y.View) = (m_WidthToView, height);
        OnCameraChange?.Invoke();
    }
}
