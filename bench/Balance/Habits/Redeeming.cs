/*
 * Redeems the code through the popup itself, from day 2 on, unless the diary already lists the
 * gift code as used.
 */
using Velduran.Engine;

namespace Velduran.Balance;

/// <summary>Types in the code from the king's letter.</summary>
sealed class Redeeming() : Habit(HomePlace.GiftCode, Turn.Take)
{
    const string Code = "SANDWICH";

    public override bool Look(Visit visit)
    {
        if (visit.Appointment.Day == 1 || visit.Diary.HasUsed(HomePlace.GiftCode)) return false;
        var popup = PopupGiftCode.getInstance();
        popup.Show();
        // The text has to be in the field before the click.
        popup.Below<TextField>()!.Text = Code;
        ((TouchArea)popup.Find("btnRedeem")!).Click();
        return true;
    }
}
