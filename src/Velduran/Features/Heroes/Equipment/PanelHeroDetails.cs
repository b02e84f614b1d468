/*
 * Builds its ribbon, level plate and two stat plates once in the constructor; SetHero only refills
 * them, so one panel can serve hero after hero. Name, rarity sign and level are read from the hero
 * as passed, attack and health from what HeroUtils.AsInBattle makes of it.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Lies over a hero's stage: name and level above, attack and health at its feet.</summary>
sealed class PanelHeroDetails : UiNode
{
    readonly Ribbon txtHeroName = new("", shortest: 320) { Anchor = At.Top, Position = new(0, 10) };
    readonly LevelPlate txtLevel = new(104, 34, 19) { Anchor = At.Top, Position = new(0, 80) };
    readonly IconText txtDmg = NewStat(HeroMainStat.ATK), txtHp = NewStat(HeroMainStat.HP);
    readonly Row stats;

    public PanelHeroDetails()
    {
        Stretch = Stretch.Both;
        stats = new(gap: 10) { Anchor = At.Bottom, Position = new(0, -12), Content = [OnPlate(txtDmg), OnPlate(txtHp)] };
        Compose(txtHeroName, txtLevel, stats);
    }

    /// <summary>One who is not the player's has only a name.</summary>
    public void SetHero(HeroModel hero)
    {
        // Only attack and health are read from this. Both are floored before they are shortened,
        // so 99.9 is handed on as 99.
        HeroModel ready = HeroUtils.AsInBattle(hero);
        (txtHeroName.Text, txtHeroName.Sign) = ("Hero/" + hero.m_NameCode, Rarity.Letter((int)hero.m_Rarity));
        // The texts are written even while hidden, so none is out of date when the next hero is
        // unlocked.
        txtLevel.Active = stats.Active = hero.m_IsUnlock;
        txtLevel.Show(hero.m_Level);
        (txtDmg.Text, txtHp.Text) = (Readable.Short(Math.Floor(ready.m_Dmg)), Readable.Short(Math.Floor(ready.m_MaxHP)));
    }

    static IconText NewStat(HeroMainStat stat) => new($"icons/stats/{stat}", "", Theme.Amount.Sized(22), iconSize: 34) { Anchor = At.Middle };

    static Panel OnPlate(IconText stat) => new("ui/panel_tooltip") { Size = new(156, 46), Blocks = false, Content = [stat] };
}
