/*
 * Shows the wave, the rank and the bonuses exactly as the caller passes them to Show. It holds no
 * battle and subscribes to nothing, so a bonus won later appears at the next Show, which fills the
 * three parts that Build has framed.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What the wheel has given in this march so far.</summary>
sealed class PopupChallengeBalrogGloveBonus : SingletonPopup<PopupChallengeBalrogGloveBonus>
{
    readonly ChallengeBalrogGloveStatus gloveStatus = new() { Anchor = At.Middle };
    readonly ChallengeBalrogProgress progress = new(every: 53);
    readonly PanelGearBonus panelGloveBonus = new("Balrog/no_bonus");

    public void Show(int wave, IReadOnlyList<GloveBonusModel> listBonus, ItemRarity rarity)
    {
        Show();
        gloveStatus.SetGloveRank(rarity);
        progress.SetUI(wave);
        panelGloveBonus.LoadGloveBonus(listBonus);
    }

    protected override UiNode Build() => new PopupFrame("Balrog/bonuses_won")
    {
        new Showcase { Stretch = Stretch.Width, Height = 200, Content = [gloveStatus] }, progress, panelGloveBonus,
    };
}
