using System.Collections.Concurrent;
using Tmds.DBus.Protocol;

namespace Velduran.Tests;

/// <summary>The game and a small desktop talk over a real connection; nothing has to be installed for it.</summary>
public sealed class BusNotificationsTests
{
    [Fact]
    public void The_desktop_shows_replaces_and_closes_and_a_click_calls_the_game()
    {
        using var pair = new PairedBus();
        var desktop = new SmallDesktop(pair.Second);
        int calls = 0;
        using var notifications = new BusNotifications(() => pair.First, () => Interlocked.Increment(ref calls));
        Until(() => notifications.IsAvailable);

        notifications.Show(1017, "The patrol is back", "Tired <b>feet</b> & full bags");
        notifications.Show(1019, "Research finished!", "");
        notifications.Show(1017, "The patrol is back again", "");
        Until(() => desktop.Heard.Count == 3);
        Assert.Equal(["0 The patrol is back: Tired &lt;b>feet&lt;/b> &amp; full bags", "0 Research finished!: ", "1 The patrol is back again: "], desktop.Heard);

        desktop.Click(77); // another program's
        desktop.Click(2);
        Until(() => calls == 1);
        notifications.Withdraw();
        Until(() => desktop.Heard.Count == 5);
        Assert.Equal(["closed 1", "closed 2"], desktop.Heard.Skip(3));
        Assert.Equal(1, calls);
    }

    [Theory]
    [InlineData(null), InlineData("nonsense"), InlineData("unix:path=nobody-listens-here")]
    public void Without_a_bus_nothing_is_shown_and_nobody_waits(string? address)
    {
        using var notifications = new BusNotifications(() => new DBusConnection(address!), () => Assert.Fail("Nobody clicked."));
        notifications.Show(1, "Hello", "");
        notifications.Withdraw();
        Assert.False(notifications.IsAvailable);
    }

    static void Until(Func<bool> isSo) => Assert.True(SpinWait.SpinUntil(isSo, TimeSpan.FromSeconds(20)));

    sealed class SmallDesktop : IPathMethodHandler
    {
        const string Service = "org.freedesktop.Notifications";

        readonly DBusConnection bus;
        uint last;

        public SmallDesktop(DBusConnection bus) => (this.bus = bus).AddMethodHandler(this);

        public ConcurrentQueue<string> Heard { get; } = [];

        public string Path => "/org/freedesktop/Notifications";

        public bool HandlesChildPaths => false;

        public void Click(uint number)
        {
            using MessageWriter writer = bus.GetMessageWriter();
            writer.WriteSignalHeader(null, Path, Service, "ActionInvoked", "us");
            writer.WriteUInt32(number);
            writer.WriteString("default");
            bus.TrySendMessage(writer.CreateMessage());
        }

        public ValueTask HandleMethodAsync(MethodContext call)
        {
            Reader said = call.Request.GetBodyReader();
            switch (call.Request.MemberAsString)
            {
                case "GetCapabilities":
                    using (MessageWriter answer = call.CreateReplyWriter("as"))
                    {
                        answer.WriteArray((string[])["body", "body-markup"]);
                        call.Reply(answer.CreateMessage());
                    }
                    break;
                case "Notify":
                    said.ReadString();
                    uint replaced = said.ReadUInt32();
                    said.ReadString();
                    Heard.Enqueue($"{replaced} {said.ReadString()}: {said.ReadString()}");
                    using (MessageWriter answer = call.CreateReplyWriter("u"))
                    {
                        answer.WriteUInt32(replaced > 0 ? replaced : ++last);
                        call.Reply(answer.CreateMessage());
                    }
                    break;
                case "CloseNotification":
                    Heard.Enqueue($"closed {said.ReadUInt32()}");
                    using (MessageWriter answer = call.CreateReplyWriter(null)) call.Reply(answer.CreateMessage());
                    break;
            }
            return default;
        }
    }
}
