namespace Velduran;

/// <summary>What lies behind the gear and the avatar, and what greets a new player.</summary>
static class AccountSample
{
    public static readonly Sample Sample = Sample.OverHome("settings", static () => SamplePlayer.At(1, 3, 5), new()
    {
        ["popup"] = static _ => PopupSettings.getInstance().Show(),
        ["about you"] = static _ => PopupUserInfo.getInstance().Show(),
        ["rating"] = static _ => PopupRate.getInstance().ShowRate(135),
        ["feedback"] = static _ => Sample.WithServer(PopupFeedback.getInstance()),
        ["welcome"] = static _ => PopupWelcome.getInstance().Show(),
    });
}
