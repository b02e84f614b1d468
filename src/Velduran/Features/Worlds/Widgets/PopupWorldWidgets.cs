/*
 * Gathers the world widgets in one scrolling popup, reached through a sample. The widgets are
 * created once as fields and laid out by Build, while every Show fills them anew from the player's
 * data, so progress made in between appears at the next opening.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The pieces about worlds that no screen uses, filled with the player's own progress and a made-up tower.</summary>
sealed class PopupWorldWidgets : SingletonPopup<PopupWorldWidgets>
{
    public static readonly Sample Sample = Sample.OverHome("world widgets", static () => SamplePlayer.At(1, 3, 5), new() { ["open"] = static _ => getInstance().Show() });

    /// <summary>
    /// Static fields are set in the order they are written, so this must stay below Sample.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Worlds, "World cards, tower and progress", Sample);

    static readonly DBTower tower = new() { name_code = "ember_tower", floor = 12, price_unit = "ekey0", price = 3, data = new() { enemy_v = 1 } };

    readonly EndlessInfo endless = new();
    readonly LevelCompleteInfo rooms = new();
    readonly WorldAchievement chest = new() { collectAction = Collect };
    /// <summary>
    /// The locked card needs no action, because its button is hidden.
    /// </summary>
    readonly ItemWorldAct open = new() { enterWorldAction = static _ => getInstance().Hide() }, locked = new();

    public override void Show()
    {
        base.Show();
        List<DBWorldConfig> worlds = [.. DBHelper.GetListWorldStorys()];
        // Falls back to the first world when the player's chapter names none of the story worlds.
        DBWorldConfig current = worlds.Find(static world => world.index == DBHelper.GetGameData()!.data!.current_story_mode_chapter.world_id) ?? worlds[0];
        endless.SetUp();
        rooms.UpdateWorld(current.index);
        // Needs a chest that counts chapters in the current world and throws if there is none.
        chest.SetAchievement(WorldUtils.ChestsOf(current).First(WorldUtils.CountsChapters));
        open.SetWorld(current);
        locked.SetWorld(worlds[^1], isLocked: true, showInfo: false);
    }

    protected override UiNode Build() => new PopupFrame("World widgets")
    {
        FrameHeight = 1130,
        Content = [new Scroll { Stretch = Stretch.Both, Content = [new Column(gap: 12) { Stretch = Stretch.Width, Content = [endless, rooms, chest, new ItemTower(tower), open, locked] }] }],
    };

    static void Collect(WorldAchievement row)
    {
        // The reward is shown without waiting for it, so the row below is refreshed at once. It is
        // refreshed even when nothing was paid.
        if (Claiming.Tell(OfflineLogic.ReceiveAchievement(row.Achievement)) is { } paid) RewardShower.ShowReward(paid.data).Forget();
        row.SetAchievement(row.Achievement);
    }
}
