using Velduran.Engine;

namespace Velduran;

/// <summary>The dark spot beneath whoever stands there.</summary>
class Shadow : Node
{
    public Shadow(float size = 1, int layer = BattleLayer.Shadows) : base("shadow")
    {
        Scale = new(size);
        Add(Look = new("effects/shadow") { Layer = layer });
    }

    public Sprite Look { get; }
}
