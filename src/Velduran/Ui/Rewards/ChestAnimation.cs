using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A treasure chest that hops with impatience and bursts open.</summary>
sealed class ChestAnimation : UiNode
{
    const float Hop = 14, HopSeconds = 0.12f;
    const int Hops = 3;

    readonly Image chest = new("ui/chest_closed") { Stretch = Stretch.Both, Pivot = At.Bottom };
    string closed = "ui/chest_closed", open = "ui/chest_open";

    public ChestAnimation(float size)
    {
        Size = new(size);
        Compose(chest);
    }

    /// <summary>Which chest of the shop it is.</summary>
    public string m_ChestType
    {
        set
        {
            (closed, open) = ($"Images/Shop/{value}", $"Images/Shop/{value}_open");
            IsOpen = false;
        }
    }

    public bool IsOpen { set => chest.Show(value ? open : closed); }

    /// <summary>Every three seconds it wants to be noticed.</summary>
    public void ShowAnim()
    {
        chest.StopMotions();
        Jump(chest.Begin().Wait(3)).InRealTime().Repeat();
    }

    /// <param name="whenOpen">Its contents may come out.</param>
    public void ShowOpenAnim(string chestType, Action whenOpen)
    {
        m_ChestType = chestType;
        chest.StopMotions();
        (chest.Position, chest.Scale) = (Vector2.Zero, Vector2.One);
        Motion motion = chest.Begin().InRealTime();
        for (int i = 0; i < Hops; i++) Jump(motion);
        motion.Then.Call(() => IsOpen = true).ScaleTo(1.2f, 0.12f).Then.ScaleTo(1, 0.15f).Wait(0.25f).Call(whenOpen);
    }

    static Motion Jump(Motion motion) =>
        motion.Then.MoveTo(new(0, -Hop), HopSeconds).Then.MoveTo(Vector2.Zero, HopSeconds, Ease.InQuad);
}
