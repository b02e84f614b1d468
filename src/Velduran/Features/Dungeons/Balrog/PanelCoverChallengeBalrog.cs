/*
 * Follows a running Balrog battle through its events. OnStartBattle takes the battle, subscribes
 * to it and resets the wave, the glove rank and the texts; after that the wave event moves the
 * progress, and the bonus event stamps the gloves and rewrites both labels. The texts and the tap
 * handlers read the stored battle, so OnStartBattle has to run before them.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Under the march: its waves, and the gloves so far. A tap on those lists their bonuses.</summary>
sealed class PanelCoverChallengeBalrog : Column
{
    readonly ChallengeBalrogProgress progress = new();
    readonly ChallengeBalrogGloveStatus gloveStatus = new(size: 150);
    readonly Label txtLevel = new("", Theme.RowTitle.Sized(24)) { Stretch = Stretch.Width };
    readonly Label txtNewest = new("", Theme.Gain.Sized(21)) { Stretch = Stretch.Width, Lines = 2 };
    ChallengeBalrogBattle march = null!;
    /// <summary>
    /// Null until the first bonus of the march comes, and WriteTexts then shows the no_bonus text.
    /// </summary>
    GloveBonusModel? newest;

    public PanelCoverChallengeBalrog() : base(gap: 4)
    {
        (Stretch, Align) = (Stretch.Both, At.Middle);
        Compose(progress, new Row(Theme.Inset)
        {
            Stretch = Stretch.Width, Padding = new(8, 0),
            Content =
            [
                new TouchArea("btnGloveStatus") { OnClick = ShowGloveStat, Content = [gloveStatus] },
                new Column(gap: 4) { Stretch = Stretch.Width, Content = [txtLevel, txtNewest] },
                new InfoButton("btnGloveBonus") { OnClick = ShowGloveStat },
            ],
        });
    }

    public void OnStartBattle(ChallengeBalrogBattle battle)
    {
        march = battle;
        march.OnWave += progress.SetUI;
        march.OnGloveBonus += ShowTooltipReward;
        // The battle reports later waves through OnWave; the starting state has to be set by hand.
        progress.SetUI(0);
        gloveStatus.SetGloveRank(march.Gloves.Grade);
        newest = null;
        WriteTexts();
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, () =>
    {
        if (IsAwake) WriteTexts();
    });

    void WriteTexts()
    {
        // This line is joined from an already localized word and a number, which is why a change
        // of language has to run WriteTexts again.
        txtLevel.Text = $"{LanguageUtils.GetLocalizeShort("glove_lv", LanguageCategory.Balrog)} {march.Gloves.Level}";
        txtNewest.Text = newest == null ? "Balrog/no_bonus" : GlovesUtils.GetGloveBonusDesc(newest);
    }

    /// <summary>Beside the gloves until the next one comes, so that no bubble hides the fight.</summary>
    void ShowTooltipReward(GloveBonusModel bonus)
    {
        gloveStatus.Stamp(march.Gloves.Grade);
        newest = bonus;
        WriteTexts();
        gloveStatus.PopIn(delay: 0);
    }

    void ShowGloveStat() => PopupChallengeBalrogGloveBonus.getInstance().Show(march.Battle.current_wave_index, march.Gloves.Bonuses, march.Gloves.Grade);
}
