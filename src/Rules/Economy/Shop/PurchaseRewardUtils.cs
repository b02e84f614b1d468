/*
 * Turns the reward row of a bought article into delayed tasks, one for each entry that its type
 * selects. An article without a row, or a type other than the three, brings none.
 */
namespace Velduran;

/// <summary>The presents that follow a payment. Nothing is granted here: the server sends them as letters.</summary>
static class PurchaseRewardUtils
{
    const int First = 0, AnyOne = 1, OneAfterAnother = 2;

    public static void UpdatePurchase(string iap_id)
    {
        if (DBHelper.GetPurchaseReward(iap_id) is not { } row) return;
        string[] entries = row.reward_list.Split(',');
        switch (row.type)
        {
            case First:
                GetReward(entries[0], row.delay);
                break;
            case AnyOne:
                GetReward(Dice.Pick(entries), row.delay);
                break;
            case OneAfterAnother:
                // The delay grows with the place, from 0: with a delay of 10, three entries wait
                // 0, 10 and 20.
                foreach ((int place, string entry) in entries.Index()) GetReward(entry, row.delay * place);
                break;
        }
    }

    static void GetReward(string entry, int delay)
    {
        SimpleLog.Log("Reward delay", entry, delay);
        // A new uid for each task keeps equal entries apart.
        TaskCreator.AddTaskUpdatePurchaseReward(new() { rewards = GachaManager.GetBPOffer(entry), delay = delay, uid = Guid.NewGuid().ToString() });
    }
}
