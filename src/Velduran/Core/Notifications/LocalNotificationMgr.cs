using Velduran.Engine;

namespace Velduran;

/// <summary>Hands reminders to the device, unless the player has switched them off.</summary>
static class LocalNotificationMgr
{
    public sealed class State
    {
        public INotifications Device { get; set; } = new NoNotifications();
    }

    public static bool IsAvailable => GameSession.Current.Get<State>().Device is not NoNotifications;

    public static void SendNotification(int noti_id, string title, string msg, int delayMinutes)
    {
        if (!GameSetting.getInstance().NOTIFICATION) return;
        try { GameSession.Current.Get<State>().Device.Schedule(noti_id, title, msg, GameTime.Now.AddMinutes(delayMinutes)); }
        catch (Exception error) { Log.Error("A reminder could not be set", error); } // the game goes on without it
    }
}
