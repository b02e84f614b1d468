namespace Velduran.Balance;

/// <summary>Sends the hero who hits hardest into the field, raises and promotes him, and the others in the order in which they fall below a quarter of his level.</summary>
sealed class HeroCare() : Habit(GameFeature.HeroLevelup, Turn.Spend)
{
    const int LevelsToOneOfOthers = 4;

    public override bool Look(Visit visit)
    {
        HeroModel strongest = HeroUtils.Strongest!;
        if (strongest.m_NameCode != Player.current_hero_name_code) HeroUtils.Equip(strongest).Forget();
        return Repeat(static () => DBHelper.GetListUnlockedHero()
            .OrderBy(static hero => hero.m_NameCode == Player.current_hero_name_code ? hero.m_Level : hero.m_Level * LevelsToOneOfOthers).Any(Raise));
    }

    static bool Raise(HeroModel hero) => OfflineLogic.CheckLevelUpStatus(hero) switch
    {
        { hero_status: HeroStatus.Promotion } => HeroUtils.CanGrow(hero) && HeroUtils.Evolve(hero),
        var status => HeroUtils.LevelUp(hero, HeroUtils.CountMaterialForLevel(status)),
    };
}
