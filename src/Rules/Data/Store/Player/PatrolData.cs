namespace Velduran;

/// <summary>The heroes on patrol, what they found and when the player last took it.</summary>
sealed class PatrolData
{
    public DateTime last_receive = MyTimeManager.GetTimeNow().time;
    public DateTime last_receive_bonus_patrol = MyTimeManager.GetTimeNow().time;
    public int quick_patrol_time_left_stamina = 3;
    public int quick_patrol_time_left_ad = 1;
    public Dictionary<string, (string type, int count, int rarity)> list_patrol_equipment = [];

    /// <summary>Which of it the next bonus copies, as far as the player has seen that.</summary>
    public Dictionary<string, (string type, int count, int rarity)> list_patrol_bonus = [];

    public Dictionary<string, string> list_assign_heroes = [];
    public Dictionary<string, bool> list_unlock_assign_slots = [];

    public void SetReceiveTime() => SetReceiveTime(MyTimeManager.GetTimeNow().time);
    public void SetReceiveTime(DateTime time) => last_receive = time;
    public void ResetBonusPatrol() => last_receive_bonus_patrol = MyTimeManager.GetTimeNow().time;

    public void ResetPatrol()
    {
        SetReceiveTime();
        ResetBonusPatrol();
    }

    public void AssignHero(string slotId, string heroNameCode) => list_assign_heroes[slotId] = heroNameCode;
    public void UnlockSlot(string slotId, bool isUnlock) => list_unlock_assign_slots[slotId] = isUnlock;

    public int GetCurrentAmountPatrolEquipmentReward() => list_patrol_equipment.Values.Sum(found => found.count);
}
