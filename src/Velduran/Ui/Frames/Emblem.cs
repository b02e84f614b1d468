using Velduran.Engine;

namespace Velduran;

/// <summary>The picture at the head of a popup that has mostly words, breathing in its rays.</summary>
sealed class Emblem : Showcase
{
    public Emblem(string picture)
    {
        (Stretch, Height) = (Stretch.Width, 180);
        var image = new Image(picture) { Size = new(136), Anchor = At.Middle };
        image.Add(new YoyoButton { duration = 0.9f, largerScale = 1.07f });
        Compose(image);
    }
}
