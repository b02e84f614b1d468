using Velduran.Engine;

namespace Velduran;

/// <summary>The version in a corner: "v.1.0.0".</summary>
sealed class LbVersion(TextStyle style) : Label("v." + BuildInfo.Version, style);
