/*
 * Checks how observers are added, told and removed, through both notification centers and the bus
 * class itself. Most tests let the observers write into one list, whose order shows who was told
 * and when. The session is made anew for each test, so no observer is left over from another.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class EventBusTests : IDisposable
{
    readonly GameSession session = new("");
    readonly List<string> told = [];

    public void Dispose() => session.Dispose();

    Node Observer(string name, Action? also = null)
    {
        var observer = new Node(name);
        // The name is noted before the extra action runs, so an observer that throws still appears
        // in the list.
        NotificationCenter.AddObserver(observer, "event", () => { told.Add(name); also?.Invoke(); });
        return observer;
    }

    [Fact]
    public void Observers_may_come_go_fail_and_post_while_they_are_told()
    {
        // Declared before it has a node because the first observer's action needs it; the node is
        // assigned before anything is posted.
        Node? third = null;
        Observer("first", () =>
        {
            // The third is removed before its turn and is not told. The newcomer joins during the
            // round and is not told in it, while the inner post is delivered at once, before
            // "second".
            NotificationCenter.RemoveObserver(third!, "event");
            Observer("newcomer");
            NotificationCenter.PostNotification(null, "inner");
        });
        NotificationCenter.AddObserver(new Node(), "inner", () => told.Add("inner"));
        Observer("second", () => throw new InvalidOperationException("on purpose"));
        third = Observer("third");
        Observer("last");

        NotificationCenter.PostNotification(null, "event");
        Assert.Equal(["first", "inner", "second", "last"], told);
    }

    [Fact]
    public void An_observer_stands_once_under_a_name_and_leaves_with_its_end()
    {
        Node twice = Observer("twice");
        // The same node under the same name is not added again, and the first handler stays:
        // "again" never appears.
        NotificationCenter.AddObserver(twice, "event", () => told.Add("again"));
        NotificationCenter.PostNotification(null, "event");
        twice.Destroy();
        NotificationCenter.PostNotification(null, "event");
        // Posting a name without observers does nothing and does not throw.
        NotificationCenter.PostNotification(null, "nobody listens");
        Assert.Equal(["twice"], told);
    }

    [Fact]
    public void Handlers_get_what_was_posted()
    {
        Notification? got = null;
        NotificationCenter.AddObserver(new Node(), "event", news => got = news);
        NotificationCenter.PostNotification(this, "event", new Dictionary<string, object> { ["amount"] = 5 });
        Assert.Equal((this, "event", 5), (got!.sender, got.name, got.data!["amount"]));
    }

    [Fact]
    public void A_callback_added_twice_is_called_twice_until_one_is_taken_back()
    {
        void Callback(IReadOnlyDictionary<string, object>? data) => told.Add("called");
        IngameNotificationCenter.AddObserver("event", Callback);
        IngameNotificationCenter.AddObserver("event", Callback);
        IngameNotificationCenter.PostNotification("event");
        IngameNotificationCenter.RemoveObserver("event", Callback);
        IngameNotificationCenter.PostNotification("event");
        // Here the same callback counts twice, unlike a node above: two calls from the first post
        // and one after a single removal make 3.
        Assert.Equal(3, told.Count);
    }

    [Fact]
    public void Whoever_is_gone_is_not_kept_until_the_next_news()
    {
        var bus = new EventBus<int>();
        var gone = new Node();
        bus.Add("rare", gone, gone, static _ => { });
        gone.Destroy();
        // Nothing is posted in between. Once another observer is added under the name, the
        // destroyed node must no longer be found.
        bus.Add("rare", this, null, static _ => { });
        Assert.False(bus.Has("rare", gone));
    }
}
