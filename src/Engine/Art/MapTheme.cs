using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>The land of a chapter: layers that pass by at their own pace.</summary>
/// <param name="SkyTop">Fills what lies above the sky's picture.</param>
/// <param name="Soil">Fills what lies below the ground's picture.</param>
/// <param name="Layers">From far to near; each picture repeats without a seam.</param>
/// <param name="Props">Single things to set up on the ground, behind the fighters.</param>
public sealed record MapTheme(int Id, string Name, Color SkyTop, Color SkyHorizon, Color Soil, MapLayer[] Layers, MapLayer[] Props)
{
    /// <summary>The page with its pictures, to be prepared before it is seen.</summary>
    public string Page => $"maps/{Id}";
}

/// <param name="Picture">Name of the drawing.</param>
/// <param name="Depth">0 moves with the ground, 40 stands still with the camera.</param>
/// <param name="Y">Height of the lower edge (of a prop: of its origin) over the ground line, in world units.</param>
/// <param name="Drift">Own movement to the left, in units a second.</param>
/// <param name="IsInFront">Drawn before the fighters.</param>
public sealed record MapLayer(string Picture, float Depth, float Y, float Drift, bool IsInFront);
