/*
 * Shows what a dug cell held. Show lays out the earth and starts its fading; for a type with a
 * counter it also calls PopOut, which picks the picture and lets it hop. When the hop ends,
 * FlyToCounter sends the copies off, while the earth still lies there. IconOf and CountTypeOf also
 * map a tool or find to its icon and its counter.
 */
using Velduran.Engine;
using static Velduran.CastleGraveyardItemType;

namespace Velduran;

/// <summary>Fresh earth, and what was in it: it hops out, stays a moment and fades while its copies fly to their counter.</summary>
sealed class GraveyardFind : UiNode
{
    const float Hop = 14, StaySeconds = 1, FadeSeconds = 2;

    readonly Image thing = new("graveyard/dug_ruby") { Anchor = At.Middle };
    readonly Label amount = new("", Theme.Title.Sized(24).In(new(0xff, 0xf3, 0xa0))) { Anchor = At.Bottom, Position = new(0, -2), Margin = new(-10, 0) };

    public GraveyardFind()
    {
        (Size, Active) = (new(GraveyardGameplayItem.Side), false);
        Compose(new Image("graveyard/dirt") { Stretch = Stretch.Both }, thing, amount);
    }

    public static string IconOf(CastleGraveyardItemType type) => $"icons/currency/{CastleGraveyardItemData.RewardOf(type)}";

    /// <summary>
    /// None marks types without a counter, and Show then leaves bare earth.
    /// </summary>
    public static CountType CountTypeOf(CastleGraveyardItemType type) => type switch
    {
        Soul1 or Soul2 or Soul3 => CountType.GraveyardSoul,
        Ruby1 or Ruby2 => CountType.Ruby,
        Sword => CountType.GraveyardSword,
        Shovel => CountType.GraveyardShovel,
        TNT => CountType.GraveyardTNT,
        HeroMaterial => CountType.HeroMaterial,
        _ => CountType.None,
    };

    public void Show(CastleGraveyardItemType type, int count)
    {
        (Active, Alpha, thing.Active) = (true, 1, CountTypeOf(type) != CountType.None);
        // A single find goes without a number; two or more show it, as in "+2".
        amount.Active = thing.Active && count > 1;
        // An earlier fade left running would dim this find and switch it off too soon.
        this.StopMotions();
        this.Begin().Wait(StaySeconds).FadeTo(0, FadeSeconds).Then.Call(() => Active = false).InRealTime();
        if (thing.Active) PopOut(type, count);
    }

    void PopOut(CastleGraveyardItemType type, int count)
    {
        // Souls and rubies have pictures drawn for a whole cell of 96; the others borrow their
        // currency icon at 76.
        string? drawn = type switch { Soul1 or Soul2 or Soul3 => $"graveyard/dug_{type}", Ruby1 or Ruby2 => "graveyard/dug_ruby", _ => null };
        thing.Show(drawn ?? IconOf(type));
        amount.Write($"+{count:N0}");
        thing.StopMotions();
        (thing.Size, thing.Scale, thing.Position) = (new(drawn != null ? GraveyardGameplayItem.Side : 76), new(0.3f), new(0, Hop));
        // Rises from 14 below the middle to 14 above it, and the copies start only after these
        // 0.28 seconds, from where the thing has come to rest.
        thing.ScaleTo(1, 0.28f, Ease.OutBack).MoveTo(new(0, -Hop), 0.28f, Ease.OutBack).Then.Call(() => FlyToCounter(type, count)).InRealTime();
        SoundConfig.getInstance().PlaySoundGraveFind();
    }

    /// <summary>The copies would be seen over any popup.</summary>
    void FlyToCounter(CastleGraveyardItemType type, int count)
    {
        if (Above<PopupCastleGraveyard>() is { IsOnTop: true }) CountFXManager.getInstance().StartCountFX(thing, CountTypeOf(type), count);
    }
}
