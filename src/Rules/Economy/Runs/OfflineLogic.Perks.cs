/*
 * Takes rubies for rerolling the offered perks or claiming them all. Both go through SpendOnPerks
 * and differ only in the location that the deduction is booked under.
 */
namespace Velduran;

/// <summary>Rubies spent on the perks that a battle offers.</summary>
static partial class OfflineLogic
{
    /// <summary>Whether the rubies are there; nothing is spent.</summary>
    public static BaseResponse CheckRubyReroll(int ruby_require) =>
        RefuseWithoutRuby<BaseResponse>(ruby_require, ErrorCode.NOT_ENOUGH_RUBY) ?? new() { success = 1 };

    public static BaseResponse DoRerollRuby(int count, int ruby_require) => SpendOnPerks("reroll", count, ruby_require);

    public static BaseResponse DoClaimAllPerksRuby(int count, int ruby_require) => SpendOnPerks("claim_all_perks", count, ruby_require);

    /// <summary>
    /// The check comes first, so a refusal goes back with nothing taken or kept. The count does not
    /// multiply the price; it only goes along as a detail.
    /// </summary>
    static BaseResponse SpendOnPerks(string location, int count, int ruby_require)
    {
        BaseResponse answer = CheckRubyReroll(ruby_require);
        if (answer.success == 0) return answer;
        DBHelper.DecreaseRuby(Record, ruby_require, location, new() { ["count"] = count.ToString() });
        Keep();
        return answer;
    }
}
