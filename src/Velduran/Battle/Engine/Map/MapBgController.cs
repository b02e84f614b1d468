using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The land of a battle: sky and soil without end, and between them the layers of one place.</summary>
sealed class MapBgController : Drawable
{
    const float PropsEvery = 37, BossFadeSeconds = 0.5f;

    /// <summary>Higher than any window.</summary>
    const float Beyond = 100;

    static readonly Color bossTint = new(0xbf, 0xbf, 0xf6);

    readonly MapTheme theme;

    /// <param name="pack">Decides which single things stand along the way.</param>
    public MapBgController(MapTheme theme, int pack)
    {
        this.theme = theme;
        Layer = BattleLayer.Land;
        var node = new Node(theme.Name) { this };
        foreach (MapLayer layer in theme.Layers.Where(layer => !layer.IsInFront)) node.Add(new ScrollBG(layer) { Layer = BattleLayer.Land });
        for (int i = 0; i < theme.Props.Length; i++)
            if ((pack >> i & 1) == 1) node.Add(new ScrollBG(theme.Props[i], PropsEvery, PropsEvery * (i + 0.4f) / theme.Props.Length) { Layer = BattleLayer.Land });
        foreach (MapLayer layer in theme.Layers.Where(layer => layer.IsInFront)) node.Add(new ScrollBG(layer) { Layer = BattleLayer.NearLand });
    }

    /// <param name="name">Of its drawing, such as "front".</param>
    public ScrollBG LayerOf(string name) => Node.Components.OfType<ScrollBG>().First(layer => layer.Source.Picture.EndsWith('/' + name));

    /// <summary>The land grows darker while a boss stands on it; the fighters do not.</summary>
    public void ShowBoss(bool isThere)
    {
        foreach (Component component in Node.Components)
            if (component is Drawable layer) layer.TintTo(isThere ? bossTint : Color.White, BossFadeSeconds);
    }

    public override void Draw(Painter painter)
    {
        Camera camera = Stage.World.Camera!;
        float left = camera.Node.DrawnPlace.X - camera.VisibleWidth / 2;
        Fill(painter, left, camera.VisibleWidth, Beyond, theme.SkyTop);
        Fill(painter, left, camera.VisibleWidth, -Beyond, theme.Soil);
    }

    void Fill(Painter painter, float left, float width, float height, Color color)
    {
        color = Painter.Multiply(color, Color);
        painter.Fill(new(left, 0), new(width, height), color, color);
    }
}
