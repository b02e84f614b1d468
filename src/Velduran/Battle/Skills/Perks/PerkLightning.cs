/*
 * Nothing flies here: Strike hurts a random opponent at once, and the bolt is only a picture
 * stretched from him to the cloud. Strike sets flash to 1, and Animate lets it fall to 0, which
 * drives both the bolt's fading and the cloud's swelling. One bolt sprite serves all strikes, so
 * the gap between them equals the time of a flash.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A cloud that goes ahead of the hero, and strikes whoever it likes.</summary>
sealed class PerkLightning() : PerkVolley(gap: FlashSeconds)
{
    const float FlashSeconds = 0.22f, CloudSize = 1.5f, BoltWidth = 0.6f;

    /// <summary>From the hero's feet.</summary>
    static readonly Vector2 home = new(2.4f, 3.5f);

    readonly Sprite bolt = new("effects/lightning_strike") { Layer = BattleLayer.Effects, Alpha = 0 };
    readonly Node cloud = new("cloud") { new Sprite("effects/storm_cloud") { Layer = BattleLayer.Effects, Order = 1 } };

    /// <summary>From 1 at a strike to 0.</summary>
    float flash;

    public override void StopSkill()
    {
        base.StopSkill();
        flash = 0;
    }

    protected override void LoadPrefabs()
    {
        Node.Add(new Node("bolt") { bolt });
        Node.Add(cloud);
    }

    protected override void Strike(int number)
    {
        if (OpponentsInSight() is not { Count: > 0 } all) return;
        CharacterBase victim = Dice.Pick(all);
        Vector2 place = victim.m_HitboxCollider.Centre, toCloud = HeroPosition + cloud.Position - place;
        bolt.Node.Jump(place - HeroPosition);
        // Stretches the picture from the victim up to the cloud: for a distance of 4, with 64
        // points per unit and an origin at 128, the scale is 4 * 64 / 128 = 2. Odd strikes are
        // mirrored for variety.
        bolt.Node.Scale = new(number % 2 == 0 ? BoltWidth : -BoltWidth, toCloud.Length() * bolt.Picture.PointsPerUnit / bolt.Picture.Origin.Y);
        (bolt.Node.Rotation, flash) = (toCloud.ToDegrees() - 90, 1);
        prefabs.Burst(SkillBursts.Lightning, place, size: 0.7f);
        sounds.PlaySoundPerkZap();
        victim.DoHittedByEnemies(m_Hero.GenSkillHit(Stat.dmgRatio));
    }

    /// <summary>It bobs, and swells with every bolt.</summary>
    protected override void Animate()
    {
        flash = Math.Max(0, flash - Clock.Delta / FlashSeconds);
        // Fully visible until flash falls below a third, then it fades.
        bolt.Alpha = Math.Min(1, 3 * flash);
        cloud.Position = Ahead(home) + Directions.FromDegrees((float)(Clock.Now * 90 % 360)) * new Vector2(0.25f, 0.1f);
        cloud.Scale = new(CloudSize * (1 + 0.18f * flash));
    }
}
