namespace Velduran.Balance;

/// <summary>Raises and promotes whichever hero is furthest behind.</summary>
sealed class HeroCare() : Habit(GameFeature.HeroLevelup, Turn.Spend)
{
    public override bool Look(Visit visit) => Repeat(static () => DBHelper.GetListUnlockedHero().OrderBy(static hero => hero.m_Level).Any(Raise));

    static bool Raise(HeroModel hero) => OfflineLogic.CheckLevelUpStatus(hero) switch
    {
        { hero_status: HeroStatus.Promotion } => HeroUtils.CanGrow(hero) && HeroUtils.Evolve(hero),
        var status => HeroUtils.LevelUp(hero, HeroUtils.CountMaterialForLevel(status)),
    };
}
