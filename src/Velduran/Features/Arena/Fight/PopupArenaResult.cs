/*
 * Shows a result that is handed in complete: banner, both sides and the reward cells. Show passes
 * the result on to the two ArenaResultPlayerItem with opposite signs, so one stands in the light
 * and the other in the shade. Closing runs through Hide, which also starts the way to the home
 * scene.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Who has won, and what the fight has paid; that is the player's already. However it is closed, the way leads home.</summary>
sealed class PopupArenaResult : SingletonPopup<PopupArenaResult>
{
    readonly Banner animWin = new("Ingame/victory"), animDefeated = new("Ingame/defeat", isVictory: false);
    readonly ArenaResultPlayerItem player1 = new(PlayTeam.Team_A), player2 = new(PlayTeam.Team_B);
    readonly Row panelReward = new(gap: 16) { Anchor = At.Middle };
    readonly Label comfort = new("Arena/comfort", Theme.Note.Sized(20)) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };

    public void Show(bool is_win, ArenaPlayerData player, ArenaPlayerData opponent, BaseRewardData? reward)
    {
        (animWin.Active, animDefeated.Active, comfort.Active) = (is_win, !is_win, !is_win);
        // Comes after the banners are switched, because PlayPopupSound picks victory or defeat by
        // animWin.Active; opened earlier, the popup could play the sound of the last fight.
        Show();
        player1.Show(player, hasWon: is_win);
        player2.Show(opponent, hasWon: !is_win);
        ShowReward(BaseRewardData.GetListItemRewardData(reward, false));
    }

    public override void Hide()
    {
        // Hiding a popup that is not up must not start the way home, so a second call ends here.
        if (!IsShown) return;
        base.Hide();
        SceneArena.GoToMainBattle();
    }

    protected override void PlayPopupSound()
    {
        if (animWin.Active) SoundConfig.getInstance().PlaySoundVictory();
        else SoundConfig.getInstance().PlaySoundPopupDefeat();
    }

    protected override UiNode Build() => new PopupFrame(hasClose: false)
    {
        Gap = 12,
        Content =
        [
            Banner.OverFrame(animWin, animDefeated),
            new Showcase
            {
                Stretch = Stretch.Width, Height = 300,
                Content = [player1, player2, new Versus { Width = 130, Anchor = At.Middle, Position = new(0, -40) }],
            },
            new Panel("ui/panel_row") { Stretch = Stretch.Width, Height = 144, Content = [panelReward] },
            comfort,
            new Button("btnClose", Style.Green, "Common/ok") { Size = new(260, 88), Letters = Theme.Button.Sized(30), IsBack = true, OnClick = Hide },
        ],
    };

    void ShowReward(List<ItemRewardData> rewards)
    {
        // Counts the cells as they are filled, to let them pop in one after another: at 0.25,
        // 0.37, 0.49 seconds and so on. Being local, it starts from zero at each showing.
        int shown = 0;
        panelReward.Fill(rewards, (ItemReward cell, ItemRewardData reward) =>
        {
            cell.SetData(reward);
            cell.PopIn(delay: 0.25f + 0.12f * shown++);
        });
    }
}
