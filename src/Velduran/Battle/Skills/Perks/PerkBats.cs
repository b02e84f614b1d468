/*
 * Strike takes one bat per number from the pool and calls FlyOut, which resets its state and
 * starts it moving. From then on Steer decides at each step: Hunt while huntsFor lasts, FlyHome
 * after that. Both move through FlyTowards, and the healing waits until a bat that has bitten is
 * back at the hero.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Bats that fly out for the row's duration and bite once a second. Each that has bitten brings the hero the row's part of his health.</summary>
sealed class PerkBats() : PerkVolley(gap: 0.12f)
{
    protected override Pool MakePool() => prefabs.CreateRecyleBin(nameof(PerkBats), 6, static () => new Bat().Node);

    protected override void Strike(int number)
    {
        if (number == 0) sounds.PlaySoundBatArmy();
        Take<Bat>(HeroMiddle + GetRandomDirection() / 2).FlyOut(this, number);
    }

    sealed class Bat : ActiveProjectile
    {
        /// <summary>
        /// Near is wider than the loops, so a bat that circles its prey stays within reach of it.
        /// One that needs more than LongestWayHome to return runs out of lifetime and brings no
        /// health.
        /// </summary>
        const float Size = 0.62f, BiteSeconds = 1, Near = 1.2f, AtHome = 0.4f, LongestWayHome = 3;

        /// <summary>The loops that it flies, and how high above someone's middle.</summary>
        static readonly Vector2 loop = new(0.7f, 0.4f), above = new(0, 0.5f);

        readonly Figure figure = new("effects/bat") { Layer = BattleLayer.Effects };
        PerkBats flock = null!;
        CharacterBase? prey;
        int number;
        float huntsFor, bitesIn;
        bool hasBitten;

        public Bat()
        {
            m_Impact = SkillBursts.RedPop;
            _ = new Node("bat") { this, m_Rigidbody, new Node("look") { figure } };
        }

        public void FlyOut(PerkBats flock, int number)
        {
            (this.flock, this.number, prey, huntsFor, bitesIn, hasBitten) = (flock, number, null, flock.Stat.duration, 0, false);
            StartMove(default, default, BulletFlyType.None, huntsFor + LongestWayHome);
        }

        protected override void Created() => figure.Skeleton.Play(0, "run", loops: true, speed: 2);

        protected override void Steer()
        {
            if ((huntsFor -= Clock.StepLength) > 0) Hunt();
            else FlyHome();
        }

        /// <summary>Without prey it keeps the hero company.</summary>
        void Hunt()
        {
            if (prey == null || !m_Hero.MayHurt(prey)) prey = flock.OpponentFor(number);
            Vector2 middle = (prey ?? m_Hero).m_HitboxCollider.Centre + above;
            // The number gives each bat its own pace and starting angle, so they do not fly as
            // one. With 2 seconds left, bat 1 is at 2 * 325 + 137 = 787 degrees, which is 67.
            FlyTowards(middle + loop * Directions.FromDegrees(huntsFor * (300 + 25 * number) + 137 * number));
            // The countdown stands first so that it runs on at every step of the hunt, even
            // without prey or far from it.
            if ((bitesIn -= Clock.StepLength) > 0 || prey == null || Vector2.Distance(Node.Position, middle) > Near) return;
            ResetData();
            bitesIn = Clock.Anew(bitesIn, BiteSeconds);
            // The wait for the next bite has begun by now, whether or not this one lands. One
            // success is enough for the healing, and more add nothing.
            hasBitten |= Hit(prey);
        }

        void FlyHome()
        {
            Vector2 hero = m_Hero.m_HitboxCollider.Centre;
            FlyTowards(hero);
            if (Vector2.Distance(Node.Position, hero) > AtHome) return;
            if (hasBitten) m_Hero.HealByPart(flock.Stat.hpRatio);
            // Withdraw skips what an end would show, so the pop is made here.
            SpawnImpact(hero);
            Withdraw();
        }

        void FlyTowards(Vector2 place)
        {
            Vector2 way = place - Node.Position;
            // The smaller of the two keeps it from overshooting: at speed 5 and a step of 0.02 it
            // moves 0.1, but only 0.04 if that is all that is left.
            StepTo(Node.Position + way.ToUnit() * Math.Min(way.Length(), m_Speed * Clock.StepLength));
            figure.Node.Scale = new(way.X < 0 ? -Size : Size, Size);
        }
    }
}
