using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A hall with a round gate of light, and a pedestal for each class of relics.</summary>
sealed class RelicShrine : UiNode
{
    public const float FlareSeconds = 0.4f;

    /// <summary>Places are given in the drawing; in another window they spread with it.</summary>
    static readonly Vector2 drawing = new(624, 690), gate = new(312, 226);

    /// <summary>The middle of each pedestal's top, by class.</summary>
    static readonly Vector2[] places = [new(96, 346), new(80, 570), new(235, 592), new(389, 592), new(544, 570), new(528, 346), new(312, 310)];

    static readonly Color light = new(0xc8, 0xff, 0xec);

    readonly RelicPedestal[] listRelicItem = [.. Enum.GetValues<RelicClass>().Select(static relic_class => new RelicPedestal(relic_class))];
    readonly Image flare = new("effects/glow") { Size = new(520), Anchor = At.Middle, Color = light, Alpha = 0 };
    readonly Rays rays = new(400, alpha: 0.75f);

    public RelicShrine()
    {
        (Stretch, Clips) = (Stretch.Both, true);
        foreach ((RelicPedestal pedestal, Vector2 place) in listRelicItem.Zip(places)) pedestal.Anchor = (place - pedestal.Top) / (drawing - pedestal.Box);
        Compose(
            new Cutout("relics/shrine") { Stretch = Stretch.Both },
            new UiNode { Size = new(2), Anchor = gate / drawing, Content = [rays, flare, NewGlint(-96, -70, 2.3f), NewGlint(104, -24, 3.1f), NewGlint(20, -118, 3.7f)] });
        Compose(listRelicItem);
        Compose(UILoadout.Edge(At.Top), UILoadout.Edge(At.Bottom));
    }

    public void LoadRelicTable()
    {
        foreach (RelicPedestal pedestal in listRelicItem) pedestal.UpdateUI();
    }

    /// <summary>The gate opens for a summon.</summary>
    public void Flare()
    {
        SoundConfig.getInstance().PlaySoundRelicGate();
        flare.StopMotions();
        (flare.Alpha, flare.Scale) = (0, new(0.5f));
        flare.FadeTo(1, FlareSeconds / 2).ScaleTo(2, FlareSeconds, Ease.InQuad).Then.FadeTo(0, FlareSeconds).InRealTime();
        rays.StopMotions();
        rays.ScaleTo(1.9f, FlareSeconds, Ease.InQuad).Then.ScaleTo(1, FlareSeconds).InRealTime();
    }

    /// <summary>A new relic goes to its class.</summary>
    public void Welcome(RelicModel relic)
    {
        LoadRelicTable();
        RelicPedestal pedestal = listRelicItem[(int)relic.relic_class];
        if (relic.IsWorn) pedestal.Sink();
        else pedestal.Bump();
    }

    static FXShine NewGlint(float x, float y, float every) => new(34) { Anchor = At.Middle, Position = new(x, y), m_TimeSchedule = every };
}
