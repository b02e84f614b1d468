/*
 * Closes a march with its wave, its gloves and the bonuses won, and gives the caller a task to
 * wait on until the player leaves. Show first asks, which yields that task, then fills the parts
 * and returns it. The gloves are only displayed here, nothing is granted.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>How far the march came, and the gloves that it has paid; they are the player's already.</summary>
sealed class PopupChallengeBalrogResult : AskingPopup<PopupChallengeBalrogResult, bool>
{
    readonly ChallengeBalrogProgress progress = new(every: 53);
    readonly GearStage stage = new();
    readonly PanelGearBonus panelGloveBonus = new("Loadout/no_bonuses");
    readonly Label remark = new("", Theme.Note.Sized(20));

    /// <summary>
    /// ShowAsync hands its task out without a result, so this answer does not reach the caller.
    /// </summary>
    protected override bool WhenClosed => false;

    public static Task ShowAsync(int current_wave, DBPlayerGloves gloves, IReadOnlyList<GloveBonusModel> listBonus) => getInstance().Show(current_wave, gloves, listBonus);

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundClaimReward();

    protected override UiNode Build() => new PopupFrame(hasClose: false)
    {
        Gap = 10,
        Content =
        [
            Banner.OverFrame(new Banner("Balrog/result_title")),
            progress, stage, panelGloveBonus,
            remark,
            new Button("btnOk", Style.Green, "Common/ok") { Size = new(260, 88), Letters = Theme.Button.Sized(30), IsBack = true, OnClick = Hide },
        ],
    };

    protected override void Created() => Add(new BattlePause());

    Task Show(int wave, DBPlayerGloves gloves, IReadOnlyList<GloveBonusModel> listBonus)
    {
        Task closed = Ask();
        progress.SetUI(wave);
        // Reaching the full number of waves counts as a win; one wave less already gives the text
        // for a loss.
        remark.Text = wave < ChallengeBalrogProgress.Waves ? "Balrog/result_lost" : "Balrog/result_desc";
        stage.Show(GearPiece.Of(DBHelper.GetGlovesModelFromPlayerGloves(gloves)));
        stage.Celebrate();
        panelGloveBonus.LoadGloveBonus(listBonus);
        return closed;
    }
}
