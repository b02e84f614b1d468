using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Pictures that keep coming from its place and stay behind where they were thrown: flames, snow, the tail of a comet.</summary>
/// <param name="spray">Its count is how many are seen at a time.</param>
sealed class Stream(Spray spray) : Drawable
{
    readonly Picture picture = ArtStore.Shared.Get(spray.Picture);
    readonly (SprayPiece Piece, float Born)[] pieces = new (SprayPiece, float)[spray.Count + 1];
    Vector2 last;
    float age, nextAt;
    int next;

    /// <summary>Off, what is on its way still flies to its end.</summary>
    public bool Flows { get; set; } = true;

    protected override void Enabled()
    {
        Array.Clear(pieces);
        (last, age, nextAt) = (Node.ScenePosition, 0, 0);
    }

    protected override void Animate()
    {
        Vector2 now = Node.DrawnPlace.Apply(Vector2.Zero);
        float before = age, gap = spray.Life / spray.Count;
        age += Clock.Delta;
        for (; nextAt < age; nextAt += gap)
            if (Flows) Throw(Vector2.Lerp(last, now, (nextAt - before) / Clock.Delta), nextAt);
        last = now;
    }

    public override void Draw(Painter painter)
    {
        foreach (var (piece, born) in pieces)
            if (piece.Life > 0) piece.Draw(painter, spray, picture, age - born, Affine.Identity, Alpha);
    }

    void Throw(Vector2 from, float at)
    {
        float way = spray.Direction + spray.Fan * (Anywhere.Between(0, 1) - 0.5f);
        pieces[next] = (SprayPiece.Throw(spray, from, way), at);
        next = (next + 1) % pieces.Length;
    }
}
