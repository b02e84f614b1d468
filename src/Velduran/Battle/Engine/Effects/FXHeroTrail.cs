using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The dust at the feet of a hero who jumps or lands: it belongs on his node.</summary>
sealed class FXHeroTrail : Component
{
    static readonly Spray dust = new("effects/smoke", 4, 0.5f) { Fan = 16, From = 0.4f, To = 0.8f, Fade = 0.6f, Spin = 90, Color = new(255, 240, 215) };

    static readonly Spray[]
        jump = [dust with { Count = 6, Speed = 2.4f, Direction = 90, Fan = 130 }],
        fall = [dust with { Speed = 4.5f, Direction = 8 }, dust with { Speed = 4.5f, Direction = 172 }];

    public void PlayJumpFX() => Play(jump);

    public void PlayLandingFX() => Play(fall);

    void Play(Spray[] sprays) => GamePrefabManager.getInstance().Burst(sprays, Node.ScenePosition + new Vector2(0, 0.1f));
}
