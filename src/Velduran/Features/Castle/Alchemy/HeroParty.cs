/*
 * Shows a row of heroes who hop in turn between two confetti cannons. Invite fills the row, and
 * Enabled starts the loop that fires both cannons every four real seconds. Each Guest repeats its
 * own hop, set off by its number.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Heroes who are all there at last, and hop for joy one after the other.</summary>
sealed class HeroParty : UiNode
{
    const float Apart = 180, Pause = 4;

    readonly Row guests = new() { Anchor = At.Bottom };
    readonly ConfettiCannon left = new() { Anchor = At.Left }, right = new() { Anchor = At.Right };

    /// <summary>Their feet stand on its lower edge.</summary>
    public HeroParty() => Compose(guests, left, right);

    public void Invite(IEnumerable<string> heroes) => guests.Fill(heroes.Index(), static (Guest guest, (int Number, string Name) hero) => guest.Show(hero.Name, hero.Number));

    protected override void Enabled() => Start(Cheer());

    IEnumerator<Wait> Cheer()
    {
        while (true)
        {
            left.Fire();
            right.Fire();
            yield return Wait.RealSeconds(Pause);
        }
    }

    sealed class Guest : UiNode
    {
        const float Hop = 46, UpSeconds = 0.22f, DownSeconds = 0.4f, Turn = 0.55f;

        readonly AnimHeroUI figure = new(pointsPerUnit: 165) { Size = Vector2.Zero, Anchor = At.Bottom };

        public Guest()
        {
            (Width, Height) = (Apart, 10);
            Compose(figure);
        }

        public void Show(string hero, int number)
        {
            figure.ShowOwnHero(hero);
            // An earlier hop repeats without end, so it is stopped and the feet are put back on
            // the ground before a new one begins.
            figure.StopMotions();
            figure.Position = Vector2.Zero;
            // Guest 2 first hops after 1.1 seconds, guest 1 after 0.55. A hop lasts 0.62, so one
            // is just landing as the next takes off.
            figure.Begin().Wait(number * Turn).MoveTo(new(0, -Hop), UpSeconds, Ease.OutQuad).Then.MoveTo(Vector2.Zero, DownSeconds, Ease.OutBounce).Wait(3 * Turn).InRealTime().Repeat();
        }
    }
}
