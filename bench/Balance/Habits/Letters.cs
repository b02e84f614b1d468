namespace Velduran.Balance;

/// <summary>Empties the mailbox when its dot shows.</summary>
sealed class Letters() : Habit(GameFeature.Mail, Turn.Take)
{
    public override bool Look(Visit visit) => MailUtils.ShouldNoticeMail() && MailUtils.ClaimAll().success > 0;
}
