using Velduran.Engine;

namespace Velduran;

/// <summary>For developers: on a hero's node it lists every perk that the tables know, also those that no run offers yet.</summary>
sealed class TestPerk : Component
{
    public List<string> m_ListPerk { get; } = [];

    public static List<PerkModel> GetAllConfigPerks() => DBHelper.GetListPerkModels();

    /// <summary>The run has it at once, whatever it would need first and however many it has.</summary>
    /// <param name="level">Its highest if not told.</param>
    public static void Grant(string nameCode, int level = PerkModel.MostLevels)
    {
        GameDataManager run = GameDataManager.getInstance();
        PerkModel perk = GameDataManager.GetPerkData(nameCode) ?? throw new ArgumentException($"There is no perk '{nameCode}'.");
        List<PerkModel> owned = perk.IsActiveKind ? run.m_ListPerks : run.m_ListPassivePerks;
        perk.currentStacking = perk.HasLevels ? level : 1;
        owned.RemoveAll(other => other.m_PerkName == perk.m_PerkName);
        if (perk.m_Category != PerkCategory.Supply) owned.Add(perk);
        InGameManager.getInstance().m_Hero?.ApplyPerk(perk);
    }

    /// <summary>As many as a run can hold, and those that keep the fight busiest.</summary>
    public static void GrantTwelve()
    {
        PerkType[] fullest =
        [
            PerkType.BoltRain, PerkType.AxeCarousel, PerkType.PepperBomb, PerkType.SnowToss, PerkType.StormCloud, PerkType.BatFriends,
            PerkType.QuickBoots, PerkType.SharpEdge, PerkType.CoolHead, PerkType.LongArms, PerkType.BigHeart, PerkType.Chamomile,
        ];
        GameDataManager.getInstance().m_ListPerks.Clear();
        foreach (PerkType kind in fullest) Grant(kind.ToString());
    }

    public void LoadData()
    {
        m_ListPerk.Clear();
        if (Get<HeroController>() != null) m_ListPerk.AddRange(GetAllConfigPerks().Select(perk => perk.m_PerkName.ToString()));
    }

    protected override void Enabled() => LoadData();
}
