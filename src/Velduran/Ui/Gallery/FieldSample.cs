using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The hero strolls over an open field, past a sleeper and one who sees nothing, while the camera zooms out: "--open field/Square".
/// A <see cref="MapExpandType"/> chooses one of squares, anything else the one that is stretched.
/// </summary>
sealed class FieldSample : Component
{
    const float TurnsEvery = 6, Turn = 2.4f;

    readonly HeroController hero = new(new HeroModel { m_NameCode = "Knight", m_MaxHP = 100 });
    readonly GameCameraController camera = new();

    public static Node Open(string kind)
    {
        OpenField field = Word.Of<MapExpandType>(kind) is { } type ? new MapControllerGenerate(type) : new MapControllerTileSize(5.12f) { m_LimitX = true };
        var sample = new FieldSample();
        return new Node("open field") { field, sample.camera.Node, sample.hero.Node, new Node { sample } };
    }

    protected override void FirstFrame()
    {
        InGameManager.getInstance().m_Hero = hero;
        camera.m_CameraFollow.SetTargetRatio(0.5f, 0.5f);
        (camera.m_CameraFollow.Y.Lock, camera.m_CameraFollow.Y.DeadZone) = (null, 0);
        camera.StartFollow(hero.Node);
        camera.SetCameraSize(13, speedZoom: 0.5f);
        Put("slime1", new(-2.5f, 3), GamePrefabManager.getInstance().LoadFXSleep());
        Put("orc1", new(2.5f, -3), GamePrefabManager.getInstance().LoadFXBlind());
        Start(Stroll());
    }

    void Put(string monster, Vector2 place, Pool effects)
    {
        var looks = new FighterLooks(monster) { Position = place };
        Node.Add(looks);
        looks.Move(0);
        effects.Take(place + new Vector2(0, looks.Height * 0.65f));
    }

    IEnumerator<Wait> Stroll()
    {
        for (Vector2 way = Vector2.Normalize(new(1, 1.5f)); ; way.Rotate(Turn))
        {
            hero.DoStartControlMove(way);
            yield return Wait.Seconds(TurnsEvery);
        }
    }
}
