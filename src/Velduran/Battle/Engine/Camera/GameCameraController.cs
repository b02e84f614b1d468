using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The eye of the battle. World units are as large as the interface wants them, whatever the shape of the window.</summary>
sealed class GameCameraController : Component
{
    /// <summary>World units across the canvas of the interface, and where on it the fighters stand.</summary>
    const float WidthToView = 12, GroundLine = 658, HeroFromLeft = 192;

    const float UnitsPerPoint = WidthToView / 640;

    readonly Camera m_MainCamera = new();
    readonly CameraControl m_CamShake = new();
    Point window;

    public GameCameraController()
    {
        _ = new Node("camera") { this, m_CameraFollow, new Node("shake") { m_CamShake, m_MainCamera } };
        Node.MovesInSteps = true;
    }

    public MyCamera2DFollow m_CameraFollow { get; } = new() { LookAhead = WidthToView / 2 - HeroFromLeft * UnitsPerPoint };

    /// <summary>World units that the window shows.</summary>
    public Vector2 View { get; private set; } = new(WidthToView, WidthToView * 2);

    public void StartFollow(Node target)
    {
        (m_CameraFollow.m_Target, m_CameraFollow.m_EnableFollow) = (target, true);
        m_CameraFollow.ForceUpdateOffset();
    }

    public void StopFollow() => m_CameraFollow.m_EnableFollow = false;

    public void ShakeCam(float intensity, int shakes, float speed) => m_CamShake.Shake(intensity, shakes, speed);

    /// <param name="disOffset">World units that the view counts smaller.</param>
    public bool CheckPointInsideCamera(Vector2 pos, float disOffset = 0)
    {
        Vector2 away = pos - Node.Position - Above;
        return Math.Abs(away.X) <= (View.X - disOffset) / 2 && Math.Abs(away.Y) <= (View.Y - disOffset) / 2;
    }

    /// <summary>Where a place of the battle lies in the window, in pixels.</summary>
    public Vector2 PixelOf(Vector2 place) => m_MainCamera.ToWindow(window).Apply(place);

    protected override void Created() => SetupCamera();

    protected override void AfterFrame()
    {
        if (Stage.Interface.Window != window) SetupCamera();
    }

    /// <summary>From the ground line to the middle of the window.</summary>
    Vector2 Above => new(0, (m_MainCamera.Middle.Y - 0.5f) * View.Y);

    void SetupCamera()
    {
        window = Stage.Interface.Window;
        float points = Canvas.PixelsPerPointIn(window);
        View = window.ToVector2() / points * UnitsPerPoint;
        m_MainCamera.VisibleWidth = View.X;
        m_MainCamera.Middle = new(0.5f, GroundLine * points / window.Y);
    }
}
