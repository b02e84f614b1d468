/*
 * Shows one total of GameDataManager's main stats and follows it through the stat event. The first
 * value after the row is enabled is written at once; later changes count up or down from the last
 * target.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>How strong the hero is in one stat, with everything that adds to it. It counts up to what it has become.</summary>
sealed class StatTotal : TouchArea
{
    const float CountSeconds = 0.4f;

    readonly HeroMainStat stat;
    readonly Label value = new("", Theme.RowTitle.Sized(28));
    /// <summary>
    /// The last target, not the number on the screen. NaN means that nothing has been written since
    /// the row was enabled.
    /// </summary>
    double shown = double.NaN;

    public StatTotal(HeroMainStat stat) : base("total" + stat)
    {
        this.stat = stat;
        (Stretch, Height) = (Stretch.Both, 88);
        Compose(new Panel("ui/panel_row")
        {
            Stretch = Stretch.Both, Blocks = false,
            Content =
            [
                new Row(gap: 10)
                {
                    Stretch = Stretch.Both, Padding = new(20, 0, 22, 6),
                    Content = [new Image($"icons/stats/{stat}") { Size = new(58) }, new Label($"Loadout/short_{stat}", Theme.Note.Sized(20)) { Stretch = Stretch.Width }, value],
                },
            ],
        });
    }

    protected override void Created() =>
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, _ =>
        {
            if (IsAwake) UpdateUI();
        });

    protected override void Enabled()
    {
        shown = double.NaN;
        UpdateUI();
    }

    void UpdateUI()
    {
        double from = shown, to = GameDataManager.getInstance().m_HeroMainStat.GetHeroMainStat(stat);
        // NaN equals nothing, so the first value gets through. An unchanged total leaves a running
        // count alone.
        if (from == to) return;
        shown = to;
        this.StopMotions();
        // From 100 to 200, half the way writes 150. A change to 300 at that moment starts at 200,
        // as the target was stored beforehand.
        if (double.IsNaN(from)) Write(to);
        else this.Begin().Count(0, 1, CountSeconds, part => Write(from + (to - from) * part)).InRealTime();
    }

    void Write(double number) => value.Text = Readable.Short(number);
}
