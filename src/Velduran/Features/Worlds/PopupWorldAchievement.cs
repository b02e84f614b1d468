/*
 * Shows the current world chest with its gifts, progress and claim button, between its neighbours
 * on a rope. UpdateUI picks the chest and redraws everything; ShowProgress redraws only the text,
 * bar and button. While the popup is enabled, FollowBattle runs every second, because the battle
 * can bring the chest nearer. A claim pays first, waits for the reward to be shown and then calls
 * UpdateUI again, which slides the flags on if another chest follows.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The chests of the worlds as flags on a rope: the one whose turn it is hangs in the middle.</summary>
sealed class PopupWorldAchievement : SingletonPopup<PopupWorldAchievement>
{
    const float FlagsApart = 172, SideScale = 0.78f, AdvanceSeconds = 0.5f, LooksEvery = 1;

    /// <summary>The one that has just left, the previous, the chosen and the next one.</summary>
    const int FirstSlot = -2, LastSlot = 1;

    readonly ItemWorld card = new() { IsTouchable = false };
    readonly UiNode flagHolder = new() { Stretch = Stretch.Both, Clips = true, Margin = new(6, 12, 6, 0) };
    readonly Label txtDesc = new("", Theme.RowTitle) { Stretch = Stretch.Width, Height = 36, Align = At.Middle };
    readonly FillBar bar = new(Style.Blue) { Size = new(420, 34) };
    readonly GachaBoxItem gachaBoxItem = new(cellSize: 92) { Stretch = Stretch.Width, Align = At.Middle, Margin = new(0, 8, 0, 14) };
    readonly Button btnClaim = new("btnClaim", Style.Green, "Common/claim") { Size = new(280, 82), Letters = Theme.Button.Sized(27) };
    DBAchievement? currentAchie;

    public override void Show()
    {
        base.Show();
        UpdateUI(advances: false);
    }

    protected override UiNode Build()
    {
        btnClaim.OnClick = () => ClickClaim().Forget();
        // Answers a tap on the switched-off button: either no chest is left, or this one is not
        // reached yet.
        btnClaim.OnRefused = static () => Toast.showToast(WorldUtils.NextChest == null ? "DailyQuest_Achie/world_chest_all" : "Common/not_reached");
        var rope = new Area(Theme.Plum) { Stretch = Stretch.Width, Height = 10, Margin = new(6, 23, 6, 0), Padding = new(0, 3), Content = [new Area(Theme.Cream) { Stretch = Stretch.Both }] };
        return new PopupFrame("Home/btn_world_chests")
        {
            card,
            new Showcase { Stretch = Stretch.Width, Height = 256, RaysColor = Theme.Dusk, Content = [rope, flagHolder] },
            txtDesc, bar, gachaBoxItem, btnClaim,
        };
    }

    protected override void Enabled()
    {
        base.Enabled();
        StartEvery(LooksEvery, FollowBattle);
    }

    void UpdateUI(bool advances)
    {
        List<DBAchievement> chests = [.. WorldUtils.Chests];
        // When no chest is next, the last one stays on show as claimed. Without any chests the
        // screen is left as it is.
        currentAchie = WorldUtils.NextChest ?? chests.LastOrDefault();
        if (currentAchie == null) return;
        // Seen here, these chests need no announcement by PopupAchievementComplete.
        foreach (DBAchievement seen in chests.Where(WorldUtils.CanReceiveAchievement)) AchievementUtils.SetNoti(seen.achieveId, 1);
        card.SetWorld(ItemWorldAchievement.WorldOf(currentAchie));
        card.ShowStory(false);
        gachaBoxItem.ShowRewards(currentAchie.rewards.Shown());
        HangFlags(chests, chests.IndexOf(currentAchie), advances);
        ShowProgress(currentAchie);
    }

    void HangFlags(List<DBAchievement> chests, int chosen, bool advances)
    {
        // The cast drops places before the first chest along with those past the last: for chosen
        // 0, slot -1 becomes a huge number and fails the comparison. Slot -2 is used only when
        // advancing, for the flag that leaves.
        int[] slots = [.. Enumerable.Range(FirstSlot, LastSlot - FirstSlot + 1).Where(slot => (uint)(chosen + slot) < chests.Count && (advances || slot > FirstSlot))];
        flagHolder.Fill(slots, (ItemWorldAchievement flag, int slot) =>
        {
            flag.Show(chests[chosen + slot]);
            // A flag may still be sliding, and that motion would pull it away from the place set
            // next.
            flag.StopMotions();
            (flag.Position, flag.Scale) = PlaceOf(advances ? slot + 1 : slot);
            // Each flag starts one slot to the right of its goal: the chosen one starts at 172 in
            // side size and reaches 0 in full size.
            if (advances) flag.MoveTo(PlaceOf(slot).Position, AdvanceSeconds, Ease.InOutSine).ScaleTo(PlaceOf(slot).Scale, AdvanceSeconds).InRealTime();
        });

        static (Vector2 Position, Vector2 Scale) PlaceOf(int slot) => (new(slot * FlagsApart, 0), new(slot == 0 ? 1 : SideScale));
    }

    void ShowProgress(DBAchievement chest)
    {
        bool isReady = WorldUtils.CanReceiveAchievement(chest), isReceived = WorldUtils.IsReceived(chest), countsChapters = WorldUtils.CountsChapters(chest);
        string text = isReceived ? "world_chest_all" : isReady ? "world_chest_ready" : countsChapters ? "world_chest_clear" : "world_chest_desc";
        txtDesc.Text = string.Format(LanguageUtils.GetLocalizeShort(text, LanguageCategory.DailyQuest_Achie), chest.value / 60);

        // Capped at the goal, so a long battle cannot overfill the bar. A received chest counts as
        // full whatever the counter says. With 2700 of 3600 seconds the bar is blue and reads
        // "45/60 min".
        int count = isReceived ? chest.value : Math.Min(chest.value, UserData.GetDataInt(chest.variable, 0));
        bar.Fill = count < chest.value ? Style.Blue : Style.Green;
        bar.SetValue(count, chest.value, countsChapters ? null : $"{count / 60}/{chest.value / 60} min");
        (btnClaim.IsOff, btnClaim.Text) = (!isReady, isReceived ? "Common/claimed" : "Common/claim");
    }

    /// <summary>The hero fights on meanwhile.</summary>
    void FollowBattle()
    {
        // Once the button is on, the chest is ready and further fighting changes nothing on this
        // screen.
        if (currentAchie == null || !btnClaim.IsOff) return;
        // The full update also marks the chest as announced; below the goal, progress alone is
        // enough.
        if (WorldUtils.CanReceiveAchievement(currentAchie)) UpdateUI(advances: false);
        else ShowProgress(currentAchie);
    }

    /// <summary>The flags move on once the reward has been seen; until then a second tap meets the same chest.</summary>
    async Task ClickClaim()
    {
        if (currentAchie is not { } chest || !WorldUtils.CanReceiveAchievement(chest)) return;
        // Without a payment there is nothing to show, and the flags stay where they are.
        if (Claiming.Tell(OfflineLogic.ReceiveAchievement(chest)) is not { } paid) return;
        await RewardShower.ShowReward(paid.data);
        // The popup may have been closed while the reward was showing. After the last chest there
        // is nothing to slide to, so the flags are only redrawn.
        if (IsShown) UpdateUI(advances: WorldUtils.NextChest != null);
    }
}
