using Velduran.Engine;

namespace Velduran;

/// <summary>The hero in battle in numbers: the own skill, what it adds to all battles, and every stat.</summary>
sealed class PopupHeroInfo : SingletonPopup<PopupHeroInfo>
{
    readonly LoadoutHeroSkill heroSkill = new();
    PopupFrame frame = null!;

    public void Show(HeroModel hero)
    {
        Show();
        frame.Title = "Hero/" + hero.m_NameCode;
        heroSkill.Show(hero);
    }

    protected override UiNode Build() => frame = new()
    {
        FrameHeight = 980, Gap = 12,
        Content = [heroSkill, new Label("Loadout/stats", Theme.RowTitle) { Stretch = Stretch.Width }, new LoadoutHeroStat()],
    };
}
