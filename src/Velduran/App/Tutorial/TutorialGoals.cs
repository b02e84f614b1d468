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
            new(12, static () => SceneHome.instance?.skillController.AUTO_SKILL == true),
        ],
        [8] = [new(7, static () => IsDug(0) && IsDug(1))],
        [11] = [new(6, static () => HasSummoned(SummonType.Pet)), new(9, static () => Wears(ItemCollection.Pets))],
        [35] = [new(7, static () => DBHelper.GetGameData()?.data?.GetEquippedGlovesUid() != "")],
        [145] = [new(10, static () => DBHelper.GetGameData()?.data?.list_owned_relic.Count > 0)],
        [38] = [new(5, static () => HasSummoned(SummonType.Helmet)), new(11, static () => HelmetUtils.GetEquippedHelmet() != null)],
        [32] = [new(11, ItemCollection.Weapons.IsWellEquipped)],
    };

    /// <summary>Single steps that the screen cannot tell to be done.</summary>
    public static bool IsNeedless(int tutorialId, int step) => (tutorialId, step) switch
    {
        (3, 1 or 2) => DBHelper.GetGameData()?.data?.GetMainUpgradeLevel(HeroMainStat.ATK) > step,
        (8, 4) => IsDug(0),
        (8, 6) => IsDug(1),
        (26, 7) => !InGameBase.IsBossWaiting,
        (39, 3) => PopupCollectionBook.Existing is { IsShown: true } book && book.GetTheTutBtn() == null,
        _ => false,
    };

    public static bool Has(int tutorialId) => parts.ContainsKey(tutorialId);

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
    static bool HasSummoned(SummonType type) => DBHelper.GetGameData()?.data?.GetSummonTotalPoint(type.ToString()) > 0;

    static bool IsDug(int grave) => DBHelper.GetGameData()?.data?.graveyard_data?.board_data.ElementAtOrDefault(grave)?.is_dig == true;

    static bool Wears(ItemCollection items) => items.Worn.Count > 0;
}
