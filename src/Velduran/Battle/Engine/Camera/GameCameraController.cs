using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The eye of the battle. World units are as large as the interface wants them, whatever the shape of the window.</summary>
sealed class GameCameraController : Component
{
    /// <summary>World units across the canvas of the interface, and where on it the fighters stand.</summary>
    const float WidthToView = 12, GroundLine = 658, HeroFromLeft = 192;

    /// <summary>World units in a point of that canvas.</summary>
    public const float UnitsPerPoint = WidthToView / 640;

    readonly Camera m_MainCamera = new();
    readonly CameraControl m_CamShake = new();
    Point window;

    public GameCameraController()
    {
        _ = new Node("camera") { this, m_CameraFollow, new Node("shake") { m_CamShake, m_MainCamera } };
        Node.MovesInSteps = true;
    }

    public MyCamera2DFollow m_CameraFollow { get; } = new() { LookAhead = WidthToView / 2 - HeroFromLeft * UnitsPerPoint };

    /// <summary>World units from whom it follows to the right edge of the window.</summary>
    public float SeenAhead => m_CameraFollow.LookAhead + m_MainCamera.VisibleWidth / 2;

    public void StartFollow(Node target)
    {
        (m_CameraFollow.m_Target, m_CameraFollow.m_EnableFollow) = (target, true);
        m_CameraFollow.ForceUpdateOffset();
    }

    public void StopFollow() => m_CameraFollow.m_EnableFollow = false;

    public void ShakeCam(float intensity, int shakes, float speed) => m_CamShake.Shake(intensity, shakes, speed);

    protected override void Created() => SetupCamera();

    protected override void AfterFrame()
    {
        if (Stage.Interface.Window != window) SetupCamera();
    }

    void SetupCamera()
    {
        window = Stage.Interface.Window;
        float points = Canvas.PixelsPerPointIn(window);
        m_MainCamera.VisibleWidth = window.X / points * UnitsPerPoint;
        m_MainCamera.Middle = new(0.5f, GroundLine * points / window.Y);
    }
}
