using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The hero strolls over an open field, past a sleeper and one who sees nothing, while the camera zooms out. The pages are
/// fields of squares; without one it is the field that is stretched.
/// </summary>
sealed class FieldSample(string page) : BattleSample(Fighter(), FieldOf(page))
{
    const float TurnsEvery = 6, Turn = 2.4f;

    public static readonly Sample Sample = new("field", () => Enum.GetNames<MapExpandType>(), page => new FieldSample(page));

    public static readonly BackRoom Room = new(Wing.Battle, "Open field", Sample);

    protected override void FirstFrame()
    {
        Camera.LookDownOn(Hero.Node);
        Camera.SetCameraSize(13, speedZoom: 0.5f);
        Afflict("slime1", new(-2.5f, 3), Prefabs.LoadFXSleep());
        Afflict("orc1", new(2.5f, -3), Prefabs.LoadFXBlind());
        Start(Stroll());
    }

    static OpenField FieldOf(string page) =>
        Word.Of<MapExpandType>(page) is { } type ? new MapControllerGenerate(type) : new MapControllerTileSize(5.12f) { m_LimitX = true };

    void Afflict(string monster, Vector2 place, Pool effects)
    {
        var looks = new FighterLooks(monster);
        Put(looks, place);
        looks.Move(0);
        effects.Take(place + new Vector2(0, looks.Height * 0.65f));
    }

    IEnumerator<Wait> Stroll()
    {
        for (Vector2 way = Vector2.Normalize(new(1, 1.5f)); ; way.Rotate(Turn))
        {
            Hero.DoStartControlMove(way);
            yield return Wait.Seconds(TurnsEvery);
        }
    }
}
