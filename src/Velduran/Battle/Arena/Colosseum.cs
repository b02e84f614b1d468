using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Where the arena's fights are seen: sand, stands and a crowd that goes along. The camera stands still.</summary>
sealed class Colosseum : Node
{
    /// <summary>Of its pictures, in world units.</summary>
    public const float Middle = 8;

    public const string Page = "maps/7";

    const float ViewWidth = 10, Bottom = -8.97f;
    const float Bob = 0.06f, BobsASecond = 1.1f, Hop = 0.125f, HopSeconds = 0.3f;

    static readonly Spray[] rain =
    [
        .. Enumerable.Range(0, 4).SelectMany(static shower => Confetti.Sprays.Select(scrap => scrap with
        {
            Count = 9, Life = 3.4f, Delay = 0.4f * shower, Area = new(6.5f, 2), Speed = 7, Direction = -90, Fan = 130, Gravity = 1.6f, From = 1.1f, To = 1.1f,
        })),
    ];

    readonly GameCameraController camera = new();
    readonly BlackSplash splash = new();
    readonly ScrollBG stands, nearest;
    float hopped = 1;
    bool isCelebrating;

    public Colosseum() : base("colosseum")
    {
        var land = new MapBgController(ArtStore.Shared.Maps.First(static place => place.Page == Page), pack: 0);
        (stands, nearest) = (land.LayerOf("mid"), land.LayerOf("front"));
        Add(land.Node);
        Add(camera.Node);
        Add(splash);
    }

    /// <summary>Out of the dark.</summary>
    public void Open()
    {
        splash.DoBlackSplash();
        SoundConfig.getInstance().PlaySoundArenaHorn();
    }

    /// <summary>The crowd jumps up once.</summary>
    public void Cheer()
    {
        if (hopped < 1) return;
        hopped = 0;
        SoundConfig.getInstance().PlaySoundArenaCheer();
    }

    /// <summary>It does not sit down any more, and confetti rains.</summary>
    public void Celebrate()
    {
        isCelebrating = true;
        GamePrefabManager.getInstance().Burst(rain, new(Middle, 6));
    }

    protected override void FirstFrame()
    {
        camera.OnCameraChange += Look;
        camera.SetCameraSize(ViewWidth, speedZoom: 0);
    }

    protected override void EveryFrame()
    {
        hopped = Math.Min(1, hopped + Clock.Delta / HopSeconds);
        if (isCelebrating) hopped %= 1;
        stands.Lift = Hop * MathF.Sin(hopped * MathF.PI);
        nearest.Lift = stands.Lift + Bob * (float)Math.Sin(Clock.Now * BobsASecond * Math.Tau);
    }

    /// <summary>The nearest spectators sit at the lower edge; a taller window shows more sky.</summary>
    void Look() => camera.Node.Jump(new Vector2(Middle, Bottom + camera.m_HeightToView / 2 - camera.m_CameraCollider.Offset.Y));
}
