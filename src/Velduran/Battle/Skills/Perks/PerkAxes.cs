using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Axes that circle the hero for a while, and hurt whoever they pass. The row's speed is degrees a second.</summary>
sealed class PerkAxes(Missile axe) : PerkVolley(gap: 0)
{
    /// <summary>World units at size 1.</summary>
    const float Radius = 2.2f;

    protected override Pool MakePool() => axe.Pool<Axe>(6);

    protected override void Strike(int number)
    {
        if (number == 0) sounds.PlaySoundAxe();
        Take<Axe>(HeroMiddle).Circle(Radius * Size, 360f * number / Stat.projectileCount, Math.Min(Stat.duration, Cooldown));
    }

    sealed class Axe : ActiveProjectile
    {
        /// <summary>The circle lies flat, and is seen from a little above.</summary>
        const float Depth = 0.4f, SpreadSeconds = 0.2f;

        Sprite? look;
        float radius, degrees;

        public void Circle(float radius, float degrees, float seconds)
        {
            (this.radius, this.degrees, m_IsPiercing) = (radius, degrees, true);
            StartMove(default, default, BulletFlyType.None, seconds);
        }

        /// <summary>It leaves the hero's hand and returns there.</summary>
        protected override void Steer()
        {
            float age = (float)(Clock.Now - m_StartTime), spread = Math.Clamp(Math.Min(age, m_LifeTime - age) / SpreadSeconds, 0, 1);
            Vector2 way = Directions.FromDegrees(degrees += m_Speed * Clock.StepLength);
            StepTo(m_Hero.m_HitboxCollider.Centre + way * new Vector2(radius, Depth) * spread);
            UpdateRenderOrder(isBehind: way.Y > 0);
        }

        /// <summary>Every meeting is a blow of its own.</summary>
        protected override bool Hit(CharacterBase victim)
        {
            ResetData();
            if (!base.Hit(victim)) return false;
            GamePrefabManager.getInstance().Burst(SkillBursts.Steel, Node.Position);
            return true;
        }

        void UpdateRenderOrder(bool isBehind)
        {
            look ??= Node.Find("look")!.Get<Sprite>()!;
            (look.Layer, look.Order) = isBehind ? (BattleLayer.Shadows, 1) : (BattleLayer.Effects, 0);
        }
    }
}
