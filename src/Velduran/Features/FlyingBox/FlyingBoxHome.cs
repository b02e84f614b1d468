/*
 * Enters the three kinds of flying box as home features, all with the same hooks. The flight
 * itself belongs to the home screen's FlyingBoxObject; the entries only pass calls on to it, to
 * FlyingBoxManager and to FlyingBoxUtils.
 */
namespace Velduran;

/// <summary>The flying boxes on the home screen.</summary>
static class FlyingBoxHome
{
    public static readonly HomeFeature
        Ruby = Entry(GameFeature.FlyingBoxRuby, FlyingBoxType.Ruby),
        Gold = Entry(GameFeature.FlyingBoxGold, FlyingBoxType.Gold),
        Cooldown = Entry(GameFeature.FlyingBoxCooldown, FlyingBoxType.Cooldown);

    public static readonly Sample Sample = Sample.OverHome("flying box", static () => SamplePlayer.At(1, 3, 8), new()
    {
        ["flying"] = static home => home.flyingBox.Show(new(FlyingBoxType.Gold, 48_200), opensItself: false),
        ["ruby"] = static _ => Offer(FlyingBoxType.Ruby, FlyingBoxUtils.RubyAmount),
        ["gold"] = static _ => Offer(FlyingBoxType.Gold, 48_200),
        ["cooldown"] = static _ => Offer(FlyingBoxType.Cooldown, FlyingBoxUtils.MinutesOfCooldown),
    });

    /// <summary>
    /// All three entries ask the same box in the sky. TryOpenItself clears its mark when it opens
    /// the popup, so a box isn't opened again by the next entry.
    /// </summary>
    static HomeFeature Entry(GameFeature feature, FlyingBoxType type) => new(feature)
    {
        OnUnlock = () => SendFirst(type),
        OnStart = FlyingBoxManager.UpdateBehavior,
        NewDay = FlyingBoxUtils.CheckNewDay,
        OpensItself = (HomeTurn.FlyingBox, static () => SceneHome.instance!.flyingBox.TryOpenItself()),
    };

    static void SendFirst(FlyingBoxType type)
    {
        DBUserProperty player = DBHelper.GetGameData()!.data!;
        // The mark is set before the box is sent and stays even if none can fly now, as when
        // another is in the air. Cooldown has no such mark.
        if (type == FlyingBoxType.Ruby) player.flying_box_ruby_first_time = 1;
        if (type == FlyingBoxType.Gold) player.flying_box_gold_first_time = 1;
        SceneHome.instance?.flyingBox.TryTriggerFlyingBox(type);
    }

    /// <summary>
    /// Opens the popup with a box that isn't in the sky, so a claim leaves a flying one alone.
    /// </summary>
    static void Offer(FlyingBoxType type, double amount) => PopupFlyingBox.getInstance().ShowFlyingBox(new(type, amount));
}
