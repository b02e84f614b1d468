/*
 * Make looks a perk up in a table of factories and returns a new skill, or null if the perk has no
 * entry. HeroPerks calls it the first time a hero needs that perk, attaches the result to him and
 * keeps it, so a skill is built once per hero and perk. Damage, counts and cooldowns are not set
 * here: they come later, through SetSkill.
 */
namespace Velduran;

/// <summary>Which kind of skill each weapon and active perk is, and how it looks and sounds. How strong it is stands in its row.</summary>
static class PerkKinds
{
    /// <summary>
    /// Base looks that several perks share. A stronger perk changes its look using "with", which
    /// makes a copy, so the base stays as it is for the others. Changing a base therefore changes
    /// each perk built on it, except where that perk sets the same property itself.
    /// </summary>
    static readonly Missile
        beam = new("effects/sword_of_light") { Size = 0.8f, Trail = SkillStreams.GoldTail, Impact = SkillBursts.GoldPop },
        bolt = new("effects/bolt") { Radius = 0.2f, Impact = SkillBursts.Steel },
        spark = new("effects/magic_ball") { Size = 0.55f, Spin = 360, Trail = SkillStreams.VioletTail, Impact = SkillBursts.VioletPop },
        star = new("effects/star") { Spin = 500, Glow = SkillLights.Gold, Trail = SkillStreams.StarTail, Impact = SkillBursts.GoldPop },
        snowball = new("effects/snowball") { Size = 1.1f, Trail = SkillStreams.IceTail, Impact = SkillBursts.SnowPop },
        axe = new("effects/axe") { Radius = 0.45f, Size = 0.85f, Spin = -900 };

    /// <summary>
    /// Functions and not finished skills, because a skill holds its own hero, node and cooldown and
    /// cannot serve two heroes. A new active perk needs an entry here; without one HeroPerks logs a
    /// warning and the perk does nothing.
    /// </summary>
    static readonly Dictionary<PerkType, Func<HeroActiveSkill>> kinds = new()
    {
        [PerkType.OldSword] = () => new PerkSlash("icons/perks/OldSword", sounds => sounds.PlaySoundPerkSlash()),
        [PerkType.KingsSword] = () => new PerkSlash("icons/perks/KingsSword", sounds => sounds.PlaySoundPerkSlash()) { Impact = SkillBursts.GoldPop },
        [PerkType.IronMace] = () => new PerkSlash("icons/perks/IronMace", sounds => sounds.PlaySoundAxeImpact()) { Impact = SkillBursts.Stomp },
        [PerkType.ThunderMace] = () => new PerkSlash("icons/perks/ThunderMace", sounds => sounds.PlaySoundLightningStrike()) { Impact = SkillBursts.SwordImpact, Shakes = true },

        [PerkType.SwordOfLight] = () => new PerkShot(beam, sounds => sounds.PlaySoundPiercingArrow()),
        [PerkType.DawnBlade] = () => new PerkShot(beam with { Size = 1.1f, Glow = SkillLights.Fire, Trail = SkillStreams.FireTail }, sounds => sounds.PlaySoundPiercingArrow()),
        [PerkType.Crossbow] = () => new PerkShot(bolt, sounds => sounds.PlaySoundPerkBolt()),
        [PerkType.BoltRain] = () => new PerkShot(bolt with { Radius = 0.35f, Trail = SkillStreams.IceTail }, sounds => sounds.PlaySoundPerkBolt()) { Rains = true },
        [PerkType.MagicStaff] = () => new PerkShot(spark, sounds => sounds.PlaySoundMagicBall()) { Seeks = true },
        [PerkType.StarStaff] = () => new PerkShot(star, sounds => sounds.PlaySoundMagicBall()) { Seeks = true },
        [PerkType.SnowToss] = () => new PerkShot(snowball, sounds => sounds.PlaySoundPerkSnow()),

        [PerkType.SpinningAxe] = () => new PerkAxes(axe),
        [PerkType.AxeCarousel] = () => new PerkAxes(axe with { Size = 1, Trail = SkillStreams.GoldTail }),
        [PerkType.PepperBomb] = () => new PerkBombs(),
        [PerkType.StormCloud] = () => new PerkLightning(),
        [PerkType.BatFriends] = () => new PerkBats(),
    };

    /// <summary>Nothing for a perk that is no skill.</summary>
    public static HeroActiveSkill? Make(PerkType perk) => kinds.GetValueOrDefault(perk)?.Invoke();
}
