/*
 * Checks that a GameSession makes one instance of each service, keeps it apart from other sessions
 * and disposes of it at the end. Creating a session makes it the current one, and Get creates a
 * service on first use. The small nested classes are such services, built to show one property
 * each. One test also plays a headless frame.
 */
namespace Velduran.Tests;

public class GameSessionTests
{
    sealed class Counter : IDisposable
    {
        public int Value;
        public bool Ended;
        public void Dispose() => Ended = true;
    }

    [Fact]
    public void Each_session_has_its_own_state_also_on_worker_threads()
    {
        using var first = new GameSession("first");
        first.Get<Counter>().Value = 1;
        // The worker thread gets the session of the code that started it.
        Assert.Equal(1, Task.Run(() => GameSession.Current.Get<Counter>().Value).Result());

        using var second = new GameSession("second");
        Assert.Equal(0, GameSession.Current.Get<Counter>().Value);
    }

    [Fact]
    public void The_end_of_a_session_ends_its_services()
    {
        Counter counter;
        // Leaving the using block ends the session; only then is the counter checked.
        using (var session = new GameSession("")) counter = session.Get<Counter>();
        Assert.True(counter.Ended);
        Assert.Throws<InvalidOperationException>(() => GameSession.Current);
    }

    [Fact]
    public void Without_a_window_a_frame_waits_for_answers_and_the_calendar_goes_with_it()
    {
        using var sessions = new Sessions("", new() { Headless = true });
        DateTime begun = GameTime.UtcNow;
        Task<int> answer = BackgroundWork.Run(static async () =>
        {
            await Task.Delay(100);
            return 1;
        });
        // The answer takes 100 ms of real time, and this one frame has to wait for it. The
        // calendar moves by the 0.5 s of the frame, not by the time waited.
        GameLoop.PlayFrame(sessions.Current, 0.5f);
        Assert.True(answer.IsCompleted);
        Assert.Equal(begun.AddSeconds(0.5), GameTime.UtcNow);
    }

    sealed class Link<T>
    {
        public Link()
        {
            // Ends the chain. Each constructor asks for a Link around its own type, so the type's
            // name grows until it passes 3000 characters.
            if (typeof(T).ToString().Length > 3000) return;
            // Built by reflection because the type grows at each step. Get is thus entered again
            // while an outer Get is still constructing.
            typeof(GameSession).GetMethod("Get")!.MakeGenericMethod(typeof(Link<Link<T>>)).Invoke(GameSession.Current, null);
        }
    }

    [Fact]
    public void A_state_that_needs_many_others_is_still_made_once()
    {
        using var session = new GameSession("");
        Assert.Same(session.Get<Link<int>>(), session.Get<Link<int>>());
    }

    sealed class Writer : IDisposable
    {
        /// <summary>
        /// Fetched in the constructor, so the counter is finished before the writer, and the writer
        /// must be disposed of first.
        /// </summary>
        readonly Counter paper = GameSession.Current.Get<Counter>();
        public void Dispose() => Assert.False(paper.Ended);
    }

    [Fact]
    public void A_service_ends_before_those_it_was_made_with()
    {
        using var session = new GameSession("");
        // The assertion sits in Writer.Dispose, which runs when the session ends after this line.
        session.Get<Writer>();
    }
}
