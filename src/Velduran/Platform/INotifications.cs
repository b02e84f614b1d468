using Velduran.Engine;

namespace Velduran;

/// <summary>Reminders that the device shows at their time, also when the game is closed.</summary>
interface INotifications
{
    /// <summary>A reminder that waits under the same id is replaced.</summary>
    void Schedule(int id, string title, string text, DateTime time);
}

/// <summary>A desktop program cannot remind anyone after it was closed, and says so once to whoever reads the log.</summary>
sealed class NoNotifications : INotifications
{
    bool wasTold;

    public void Schedule(int id, string title, string text, DateTime time)
    {
        if (!wasTold) Log.Info("Reminders are not available on this device.");
        wasTold = true;
    }
}
