using Velduran.Engine;

namespace Velduran;

/// <summary>A stat of the hero or of an item: its sign, its name and its value.</summary>
sealed class StatsItem : Panel
{
    readonly Image icon = new("icons/stats/ATK") { Size = new(40) };
    readonly Image padlock = new("ui/lock") { Size = new(24, 28), Active = false };
    readonly Label name = new("", Theme.Body) { Stretch = Stretch.Width }, value = new("", Theme.RowTitle);

    public StatsItem() : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 66);
        Compose(new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(14, 4, 18, 8), Content = [icon, name, padlock, value] });
    }

    public void SetStat(HeroMainStat stat, double value) => SetStat("Images/UI/MainStat/icon_stat_" + stat, "Stats/" + stat, MainStat.Write(stat, value));

    public void SetStat(string sign, string name, string value)
    {
        SetStat(name, value);
        icon.Show(sign);
        icon.Active = true;
    }

    /// <summary>Anything else that has a value; it has no sign.</summary>
    public void SetStat(string name, string value) => (this.name.Text, this.value.Text, icon.Active) = (name, value, false);

    /// <summary>Dark, with a lock, until the item is good enough for it.</summary>
    public void SetUnlock(bool isUnlocked)
    {
        padlock.Active = !isUnlocked;
        name.Alpha = value.Alpha = isUnlocked ? 1 : 0.5f;
    }
}
