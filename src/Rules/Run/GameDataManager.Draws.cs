namespace Velduran;

// The perks that the run can offer, and which of them it does. Draws hand out the catalogue's own objects and change nothing that is owned.
sealed partial class GameDataManager
{
    const int CardsOfChoice = 3, ChoicesWithoutPassives = 2;

    /// <summary>What can be offered in the worlds that the player has seen.</summary>
    public readonly List<PerkModel> m_ListAllPerks = [];

    /// <summary>Without super perks, and without the weapons that the hero does not carry.</summary>
    List<PerkModel> m_ListAllPerksCanSelect = [];

    /// <summary>Who carries nothing shoots; whatever has no perk of its own counts as a sword.</summary>
    public WeaponType HeroWeapon => m_CurHero?.m_Weapon?.m_NameCode is { Length: > 0 } name ? Word.Of<WeaponType>(name) ?? WeaponType.OldSword : WeaponType.Crossbow;

    static int? SkillLimit => getInstance().Field?.Hero?.m_SkillLimit;

    /// <summary>A copy; nothing for a name that the tables do not know.</summary>
    public static PerkModel? GetPerkData(string nameCode) => DBHelper.GetPerkModelByNameCode(nameCode);

    /// <summary>It has a place among the run's weapons and skills, at whatever level.</summary>
    public static bool CheckIsFullStack(PerkModel perk) => getInstance().m_ListPerks.Exists(owned => owned.m_NameCode == perk.m_NameCode);

    public static string GetPerkImg(PerkType perkType) => $"Images/Perk/{perkType}";

    /// <summary>Up to three cards: a super perk first where one is ready, otherwise a weapon or skill. When nothing is left, the potion.</summary>
    public static List<PerkModel> GetRandomPerkForLevelUp()
    {
        if (SkillLimit is not { } limit) return [];
        GameDataManager run = getInstance();
        List<PerkModel> pool = run.Candidates(limit), supers = run.ReadySuperPerks(), cards = [];
        if (run.m_PerkSelectTimes < ChoicesWithoutPassives) pool.RemoveAll(perk => !perk.IsActiveKind);

        List<PerkModel> first = supers.Count > 0 ? supers : pool.FindAll(perk => perk.IsActiveKind);
        if (first.Count > 0) Take(first);
        while (cards.Count < CardsOfChoice && pool.Count + supers.Count > 0) Take(pool.Count > 0 ? pool : supers);
        return cards.Count > 0 ? cards : run.AllInCatalogue(PerkType.HealingPotion);

        void Take(List<PerkModel> from)
        {
            cards.Add(Dice.Pick(from));
            pool.Remove(cards[^1]);
            supers.Remove(cards[^1]);
        }
    }

    /// <summary>Each as likely as its weight in that world.</summary>
    public static List<PerkModel> GetRandomPerkForLevelUp(int worldId, int count, List<PerkModel> excludeList) => PerkUtils.RandomPerkByChance(
        getInstance().RefreshListPerks().Where(perk => !excludeList.Exists(excluded => excluded.m_NameCode == perk.m_NameCode)), worldId, count);

    /// <summary>The wheel only raises what is owned, or merges it.</summary>
    public static List<PerkModel> GetPerkForLuckyWheel() => [.. getInstance().Candidates(limit: 0), .. getInstance().ReadySuperPerks()];

    public static List<PerkModel> GetPerkForLuckyWheelGold() => getInstance().AllInCatalogue(PerkType.Gold100, PerkType.Gold1000);

    /// <summary>All that the run could still gain.</summary>
    public static List<PerkModel> GetAllPossiblePerk()
    {
        GameDataManager run = getInstance();
        return SkillLimit is { } limit
            ? [.. run.Candidates(limit), .. run.m_ListAllPerks.Where(perk => perk.m_Category == PerkCategory.Supply), .. run.ReadySuperPerks()] : [];
    }

    /// <summary>The plain weapons, without the one that the run has.</summary>
    public static List<PerkModel> GetAllWeaponPerk()
    {
        PerkType? carried = getInstance().m_ListPerks.Find(perk => perk.m_Category == PerkCategory.Weapon)?.m_PerkName;
        return SkillLimit == null ? [] : GetAllPerkCanSelect().FindAll(perk => perk is { m_Category: PerkCategory.Weapon, IsSuper: false } && perk.m_PerkName != carried);
    }

    /// <summary>The whole catalogue.</summary>
    public static List<PerkModel> GetAllPerkCanSelect()
    {
        getInstance().RefreshListPerks();
        return [.. getInstance().m_ListAllPerks];
    }

    public static List<PerkModel> GetRandomPerkList(int count)
    {
        PerkModel[] all = [.. GetAllPerkCanSelect()];
        Dice.Shuffle<PerkModel>(all);
        return [.. all.Take(count)];
    }

    /// <summary>What comes with gear or with a hero is never offered.</summary>
    public void LoadAllPerksData()
    {
        m_ListAllPerks.Clear();
        m_ListAllPerks.AddRange(DBHelper.GetListPerkModelsForActUnlock(Math.Max(UserData.GetBestWorld(), m_CurWorld))
            .Where(perk => !perk.m_IsFromEquipment && !perk.m_IsHeroUnique).DistinctBy(perk => perk.m_PerkName));
    }

    /// <summary>What every draw starts from.</summary>
    public List<PerkModel> RefreshListPerks()
    {
        if (m_ListAllPerks.Count == 0) LoadAllPerksData();
        string weapon = HeroWeapon.ToString();
        return m_ListAllPerksCanSelect = m_ListAllPerks.FindAll(perk => perk.m_PerkCondition.Count == 0 && (perk.m_Category != PerkCategory.Weapon || perk.m_NameCode == weapon));
    }

    public PerkModel? InCatalogue(PerkType kind) => m_ListAllPerks.Find(perk => perk.m_PerkName == kind);

    List<PerkModel> AllInCatalogue(params PerkType[] kinds) => [.. kinds.Select(InCatalogue).OfType<PerkModel>()];

    /// <summary>Weapons and skills, then passive perks: owned ones that can rise, and new ones while their list holds fewer than the limit.</summary>
    List<PerkModel> Candidates(int limit)
    {
        RefreshListPerks();
        return [.. m_ListAllPerksCanSelect.Where(perk => perk.HasLevels && IsCandidate(perk)).OrderBy(perk => !perk.IsActiveKind)];

        bool IsCandidate(PerkModel perk) => Owned(perk.m_PerkName) is { } owned ? !owned.IsAtTop
            : ListOf(perk).Count < limit && !(perk.IsActiveKind && OwnsOrOutgrew(perk.m_PerkName));
    }

    List<PerkModel> ReadySuperPerks() =>
        AllInCatalogue([.. m_ListPerks.Where(perk => !perk.IsSuper && perk.IsAtTop).SelectMany(perk => perk.m_ListUpgrade).Distinct()]).FindAll(CanAddPerk);
}
