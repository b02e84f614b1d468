namespace Velduran;

/// <summary>A stat that gold raises, as the home screen shows it.</summary>
/// <param name="Plate">The rarity whose colour its icon stands on.</param>
/// <param name="Quest">The quest that asks for its levels, if one does.</param>
sealed record MainStat(HeroMainStat Stat, int Plate, QuestQueueType Quest = QuestQueueType.None, ChallengeQuestType? Challenge = null)
{
    /// <summary>All digits, and the decimals.</summary>
    const int Full = -1;

    /// <summary>In their order on the list.</summary>
    public static readonly MainStat[] All =
    [
        new(HeroMainStat.ATK, 6, QuestQueueType.EnhanceATK, ChallengeQuestType.ENHANCE_ATK),
        new(HeroMainStat.HP, 1, QuestQueueType.EnhanceHP, ChallengeQuestType.ENHANCE_HP),
        new(HeroMainStat.HPRecovery, 5, QuestQueueType.EnhanceHPReco, ChallengeQuestType.ENHANCE_HP_RECOVERY),
        new(HeroMainStat.ASPD, 2, QuestQueueType.EnhanceASPD, ChallengeQuestType.ENHANCE_ASPD),
        new(HeroMainStat.CritChance, 3, QuestQueueType.EnhanceCriticalHitChance, ChallengeQuestType.ENHANCE_CRITICAL_HIT_CHANCE),
        new(HeroMainStat.CritDmg, 4, QuestQueueType.EnhanceCriticalHitDamage, ChallengeQuestType.ENHANCE_CRITICAL_HIT_DAMAGE),
        new(HeroMainStat.DoubleShotChance, 2, QuestQueueType.EnhanceDoubleShot),
        new(HeroMainStat.TripleShotChance, 3, QuestQueueType.EnhanceTripleShot),
        new(HeroMainStat.ADVATK, 6),
        new(HeroMainStat.NormalEnemyDmg, 4),
    ];

    /// <summary>The stat that such a quest wants to see raised, if it is one for stats.</summary>
    public static MainStat? AskedForBy(QuestQueueType quest) => Array.Find(All, stat => stat.Quest == quest && quest != QuestQueueType.None);

    public string Name => LanguageUtils.GetLocalizeShort(Stat.ToString(), LanguageCategory.Stats);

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
        HeroMainStat.ATK or HeroMainStat.HP or HeroMainStat.HPRecovery or HeroMainStat.Power => Readable.Short(value, decimals: 2, digits),
        HeroMainStat.AdditionMaxShovel => Readable.Number(value),
        HeroMainStat.SkillCooldown => $"{value * 100:0.00}%",
        HeroMainStat.ASPD => AbbrevationUtils.AbbreviateNumber(value, 2, 0, digits),
        _ => AbbrevationUtils.AbbreviateNumber(value * 100, 2, value < 0.01 ? Full : 0, digits) + "%",
    };

    public string Write(double value) => Write(Stat, value);

    /// <summary>A value and the next, with more digits where they would look the same.</summary>
    public (string Now, string Next) WriteStep(double now, double next) =>
        Readable.Step(now, next, Write, value => Write(Stat, value, digits: 5), value => Stat is HeroMainStat.ATK or HeroMainStat.HP or HeroMainStat.HPRecovery ? $"{value:N1}" : Write(value));

    public static string WritePrice(double price) =>
        price < 10_000 ? $"{Math.Truncate(price):N0}" : NumberHelper.ToStringScientific(price, 0, roundNumber: true);

    /// <summary>Whoever counts levels of this stat hears how high it is.</summary>
    public void Report(int level)
    {
        if (Quest != QuestQueueType.None) QuestQueueUtils.RecordSetQuestQueue(Quest, level);
        if (Challenge is { } challenge) Challenge7DaysUtils.RecordChallengeQuest(challenge, level);
    }
}
