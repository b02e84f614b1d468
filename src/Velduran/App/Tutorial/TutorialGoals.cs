namespace Velduran;

/// <summary>
/// What the parts of a tutorial lead to. A part whose goal is reached is left out: nobody is shown what they have done, and
/// after a restart the tutorial goes on where it makes sense.
/// </summary>
static class TutorialGoals
{
    /// <param name="End">The step after this part; the next part begins there.</param>
    readonly record struct Part(int End, Func<bool> IsReached);

    static readonly Dictionary<int, Part[]> parts = new()
    {
        [1] =
        [
            new(5, static () => HasSummoned(SummonType.Gear)),
            new(14, ItemCollection.Weapons.IsWellEquipped),
            new(22, ItemCollection.Armor.IsWellEquipped),
        ],
        [4] =
        [
            new(6, static () => HasSummoned(SummonType.Skill)),
            new(10, static () => Wears(ItemCollection.Skills)),
            new(14, static () => SceneHome.instance?.skillController.AUTO_SKILL == true),
        ],
        [8] = [new(7, static () => IsDug(0) && IsDug(1))],
        [11] = [new(6, static () => HasSummoned(SummonType.Pet)), new(9, static () => Wears(ItemCollection.Pets))],
        [35] = [new(7, static () => Player?.GetEquippedGlovesUid() != "")],
        [145] = [new(10, static () => Player?.list_owned_relic.Count > 0)],
        [38] = [new(5, static () => HasSummoned(SummonType.Helmet)), new(11, static () => HelmetUtils.GetEquippedHelmet() != null)],
        [32] = [new(11, ItemCollection.Weapons.IsWellEquipped)],
        [17] = [new(6, static () => IsDone(GameMode.BossRaid))],
        [18] = [new(5, static () => IsDone(GameMode.GoldRush))],
        [29] = [new(5, static () => IsDone(GameMode.FallenWarrior))],
        [34] = [new(5, static () => IsDone(GameMode.TyrantDragon))],
        [25] = [new(6, static () => Player?.mastery_level.Count > 0)],
        [57] = [new(6, static () => Player?.equipped_trait.Count > 0)],
        [81] = [new(6, static () => Player is { researching_perk: not null } or { research_level.Count: > 0 })],
        [82] = [new(7, static () => Player?.alchemy_receive_daily_luminous == true)],
    };

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <summary>Single steps that the screen cannot tell to be done.</summary>
    public static bool IsNeedless(int tutorialId, int step) => (tutorialId, step) switch
    {
        (3, 1 or 2) => Player?.GetMainUpgradeLevel(HeroMainStat.ATK) > step,
        (5, 0) => DBHelper.IsX2Speeding(),
        (4, 11) => SceneHome.instance?.skillController is { AUTO_SKILL: true } or { m_ListSkill: [{ CanCast: false }, ..] }, // just used
        (8, 4) => IsDug(0),
        (8, 6) => IsDug(1),
        (26, 7) => !InGameBase.IsBossWaiting,
        (39, 3) => PopupCollectionBook.Existing is { IsShown: true } book && book.GetTheTutBtn() == null,
        _ => false,
    };

    public static bool Has(int tutorialId) => parts.ContainsKey(tutorialId);

    public static bool AreReached(int tutorialId) => parts.GetValueOrDefault(tutorialId, []).All(static part => part.IsReached());

    /// <summary>The step to go on with instead of this one, if a part begins here that nobody needs any more.</summary>
    public static int PassReached(int tutorialId, int step)
    {
        int begin = 0;
        foreach (Part part in parts.GetValueOrDefault(tutorialId, []))
        {
            if (step == begin && part.IsReached()) step = part.End;
            begin = part.End;
        }
        return step;
    }

    /// <summary>Quests give the first piece of each kind, so owning one does not tell.</summary>
    static bool HasSummoned(SummonType type) => Player?.GetSummonTotalPoint(type.ToString()) > 0;

    static bool IsDone(GameMode dungeon) => DungeonKind.Of(dungeon).IsDone(level: 1);

    static bool IsDug(int grave) => Player?.graveyard_data?.board_data.ElementAtOrDefault(grave)?.is_dig == true;

    static bool Wears(ItemCollection items) => items.Worn.Count > 0;
}
