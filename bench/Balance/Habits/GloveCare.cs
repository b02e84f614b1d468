/*
 * Equips, dismantles and enhances in that order, reading Owned anew at each step so that it sees
 * what the step before has left.
 */
namespace Velduran.Balance;

/// <summary>Wears the strongest pair, takes the others apart, and enhances it with their thread.</summary>
sealed class GloveCare() : Habit(GameFeature.Gloves, Turn.Spend)
{
    static List<GlovesModel> Owned => DBHelper.GetListDBPlayerGloves().ConvertAll(DBHelper.GetGlovesModelFromPlayerGloves);

    public override bool Look(Visit visit)
    {
        if (Owned.MaxBy(static pair => pair.m_ATK) is not { } best) return false;
        bool isNew = Player.GetEquippedGlovesUid() != best.uid;
        if (isNew) OfflineLogic.DoEquipGloves(best.uid);
        TryEach(Owned.Where(pair => pair.uid != best.uid), OfflineLogic.DoDismantleGloves);
        // Matches only when a single pair remains, so nothing is enhanced while a second one is
        // still owned.
        bool isEnhanced = Repeat(static () => Owned is [var worn] && OfflineLogic.DoEnhanceGloves(worn, OfflineLogic.CheckUpgradeGloves(worn)).success > 0);
        return isNew || isEnhanced;
    }
}
