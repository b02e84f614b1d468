/*
 * Keeps a statue beside the hero and, after eight seconds of charging, gives him the relic's ASPD
 * bonus. Spawn takes a cast from the pool and starts it, Act runs the charge, and EveryFrame holds
 * the statue in place. SetCharged switches sparks and bonus together, and UpdateBuff alone writes
 * the bonus into the stats. Disabled takes it back, so the bonus ends with the cast.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A small statue floats behind the hero and gathers light; once it is charged he strikes faster for good.</summary>
sealed class RelicSkill_energy_statue : SkillActiveController
{
    const float ChargeSeconds = 8, Size = 1.25f, Bob = 0.07f;

    static readonly Vector2 behindHero = new(-1.15f, 1.9f);

    readonly Sprite look = new("icons/relics/energy_statue") { Layer = BattleLayer.Effects };
    readonly Node sparks = new("sparks") { new Stream(SkillStreams.Energy) { Layer = BattleLayer.Effects, Order = 1 } };
    readonly Node statue = new("statue");
    bool isCharged;

    /// <summary>
    /// The sine moves the height by 0.07 either way: at Elapsed 0 the statue is 1.9 above the hero,
    /// at about 0.79 seconds 1.97.
    /// </summary>
    Vector2 Place => HeroPosition + behindHero + new Vector2(0, Bob * MathF.Sin(2 * Elapsed));

    public static SkillActiveController Spawn(SkillModel model, HeroController hero, int slot)
    {
        Pool statues = GamePrefabManager.getInstance().CreateRecyleBin("relic_energy_statue", 1, static () => new Node("skill") { new RelicSkill_energy_statue() });
        var cast = statues.Take(default).Get<RelicSkill_energy_statue>()!;
        cast.StartSkill(model, hero, slot);
        return cast;
    }

    /// <summary>To what the relic gives at its level now.</summary>
    public void UpdateBuff()
    {
        // While it still charges this is 0, so a relic that gains a level meanwhile gives nothing
        // until Act calls SetCharged(true).
        double value = isCharged ? RelicUtils.WornValue(RelicNamecode.energy_statue) : 0;
        if (value == stats.ASPD_relic_energy_statue.value) return;
        stats.ASPD_relic_energy_statue.value = value;
        stats.UpdateStatWithoutNoti(HeroMainStat.ASPD);
    }

    protected override void Created()
    {
        statue.Add(new Node("look") { look });
        statue.Add(sparks);
        Node.Add(statue);
    }

    /// <summary>It outlasts battles, and with them the hero for whom it was cast.</summary>
    protected override void EveryFrame()
    {
        if (game.m_Hero is { } hero && hero != m_Hero)
        {
            m_Hero = hero;
            statue.Jump(Place);
        }
        else statue.Position = Place;
    }

    /// <summary>However it ends.</summary>
    protected override void Disabled()
    {
        // The tint takes all eight seconds, so a cast that ends early still has it running.
        look.StopMotions();
        SetCharged(false);
    }

    protected override IEnumerator<Wait> Act()
    {
        SetCharged(false);
        statue.Jump(Place);
        (look.Node.Scale, look.Color) = (Vector2.Zero, Theme.Locked);
        look.Node.ScaleTo(Size, 0.3f, Ease.OutBack);
        look.TintTo(Color.White, ChargeSeconds, Ease.InQuad);
        yield return At(ChargeSeconds);

        SetCharged(true);
        look.Node.ScaleTo(Size * 1.4f, 0.1f).Then.ScaleTo(Size, 0.3f, Ease.OutBack);
        prefabs.Burst(SkillBursts.Lightning, Place);
        sounds.PlaySoundFury();
    }

    void SetCharged(bool isOn)
    {
        // UpdateBuff reads isCharged, so the flag has to be set first.
        isCharged = sparks.Active = isOn;
        UpdateBuff();
    }
}
