namespace Velduran;

/// <summary>A stat that gold raises, as the home screen shows it.</summary>
/// <param name="Plate">The rarity whose colour its icon stands on.</param>
sealed record MainStat(HeroMainStat Stat, int Plate)
{
    /// <summary>All digits, and the decimals.</summary>
    const int Full = -1;

    const double LettersFrom = 10_000;

    /// <summary>In their order on the list.</summary>
    public static readonly MainStat[] All =
    [
        new(HeroMainStat.ATK, 6),
        new(HeroMainStat.HP, 1),
        new(HeroMainStat.HPRecovery, 5),
        new(HeroMainStat.ASPD, 2),
        new(HeroMainStat.CritChance, 3),
        new(HeroMainStat.CritDmg, 4),
        new(HeroMainStat.DoubleShotChance, 2),
        new(HeroMainStat.TripleShotChance, 3),
        new(HeroMainStat.ADVATK, 6),
        new(HeroMainStat.NormalEnemyDmg, 4),
    ];

    /// <summary>The stat that such a task wants to see raised, if it is one for stats.</summary>
    public static MainStat? AskedForBy(Enum task) => Deed.StatOf(task) is { } asked ? Array.Find(All, stat => stat.Stat == asked) : null;

    public int MaxLevel => DBHelper.GetMainUpgradeMaxLevel(Stat);

    /// <summary>Another stat must have come so far first: "ATK|120". Without such a row it is open.</summary>
    public (HeroMainStat Stat, int Level) UnlockCondition
    {
        get
        {
            string[] parts = DBHelper.GetConfigString($"main_upgrade_unlock_condition_{Stat}", "").Split('|');
            return parts.Length >= 2 && Word.Of<HeroMainStat>(parts[0]) is { } other && int.TryParse(parts[1], out int level) ? (other, level) : (Stat, 0);
        }
    }

    /// <summary>A stat's value as players read it, in whatever list: a number, a count, or a share of something. Small ones need their decimals, or a level would seem to change nothing.</summary>
    public static string Write(HeroMainStat stat, double value, int digits = 3) => stat switch
    {
        HeroMainStat.HPRecovery when value < 100 => AbbrevationUtils.AbbreviateNumber(value, 1, Full, 3),
        HeroMainStat.ATK or HeroMainStat.HP or HeroMainStat.HPRecovery or HeroMainStat.Power => Readable.Short(value, decimals: digits - 1, digits),
        HeroMainStat.AdditionMaxShovel => Readable.Number(value),
        HeroMainStat.SkillCooldown => $"{value * 100:0.00}%",
        HeroMainStat.ASPD => AbbrevationUtils.AbbreviateNumber(value, digits - 1, 0, digits),
        _ => AbbrevationUtils.AbbreviateNumber(value * 100, digits - 1, value < 0.01 ? Full : 0, digits) + "%",
    };

    public string Write(double value) => Write(Stat, value);

    /// <summary>A value and the next, with more digits where they would look the same.</summary>
    public (string Now, string Next) WriteStep(double now, double next)
    {
        bool isAmount = Stat is HeroMainStat.ATK or HeroMainStat.HP or HeroMainStat.HPRecovery;
        if (isAmount && next < LettersFrom) return Readable.Step(now, next, Write, static value => $"{value:N1}");
        return Readable.Step(now, next, With(digits: 3), With(digits: 4), With(digits: 5));

        Func<double, string> With(int digits) => value => isAmount ? AbbrevationUtils.AbbreviateNumber(value, digits - 1, 0, digits) : Write(Stat, value, digits);
    }
}
