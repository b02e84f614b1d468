using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.RelicNamecode;

namespace Velduran;

/// <summary>A worn relic that casts: at its first chance, and then every so many seconds or whenever it is reset. It has one cast at a time.</summary>
sealed class RelicActiveSkillModel
{
    const float Never = float.PositiveInfinity, SignSeconds = 0.9f, SignSize = 1.3f;
    const int NoPlaceInBar = -1;

    /// <summary>The ice scale draws its skill anew for every cast, and the statue has one of its own.</summary>
    static readonly Dictionary<RelicNamecode, SkillNameCode> skills = new()
    {
        [bonded_mask] = SkillNameCode.magic_ball,
        [demons_mask] = SkillNameCode.magic_coin,
        [thundercaller_stick] = SkillNameCode.lightning_strike,
        [amber_stone] = SkillNameCode.meteorite,
        [summoning_book] = SkillNameCode.bat_army,
        [energy_statue] = SkillNameCode.None,
        [ice_dragon_scale] = SkillNameCode.None,
    };

    SkillActiveController? cast;
    int use;
    float m_Cooldown, m_CurrentCooldown, secondsLeft;

    public RelicActiveSkillModel(RelicNamecode relic)
    {
        Relic = relic;
        UpdateRelicModel();
    }

    public static IReadOnlyCollection<RelicNamecode> Casters => skills.Keys;

    public RelicNamecode Relic { get; }

    /// <summary>A cast that has gone back to its pool may serve someone else by now.</summary>
    SkillActiveController? Running => cast?.Uses == use ? cast : null;

    /// <summary>Takes over the level that the relic has now.</summary>
    public void UpdateRelicModel()
    {
        m_Cooldown = Relic is thundercaller_stick or summoning_book or energy_statue ? Never : (float)RelicUtils.WornValue(Relic);
        (Running as RelicSkill_energy_statue)?.UpdateBuff();
    }

    /// <param name="caster">The hero while he has someone to cast at; a cast that is due waits for that.</param>
    public void Update(float seconds, HeroController? caster)
    {
        if (cast != null && (secondsLeft -= seconds) <= 0) RemoveSkillObj();
        if (m_Cooldown <= 0 || (m_CurrentCooldown -= seconds) > 0 || caster == null) return;
        m_CurrentCooldown = Clock.Anew(m_CurrentCooldown, m_Cooldown);
        SpawnSkill(caster);
    }

    /// <summary>What is cast ends, and the next cast is due.</summary>
    public void ResetSkill()
    {
        RemoveSkillObj();
        m_CurrentCooldown = 0;
    }

    /// <summary>Nothing is left on the field. The statue goes along with the hero, and the swarm comes anew.</summary>
    public void ClearField()
    {
        if (Relic == summoning_book) ResetSkill();
        else if (Relic != energy_statue) RemoveSkillObj();
    }

    public void RemoveSkillObj()
    {
        Running?.StopSkill();
        cast = null;
    }

    void SpawnSkill(HeroController hero)
    {
        RemoveSkillObj();
        if (Relic == energy_statue) cast = RelicSkill_energy_statue.Spawn(new() { m_Duration = Never }, hero, NoPlaceInBar);
        else if (MakeSkill() is { } skill)
        {
            cast = SkillUtils.SpawnSkill(skill, hero, NoPlaceInBar);
            ShowSign(hero);
        }
        (use, secondsLeft) = (cast?.Uses ?? 0, cast?.m_SkillModel.m_Duration ?? 0);
    }

    /// <summary>As strong as the player's skill of that name, but a copy: the bar's stays as it is.</summary>
    SkillModel? MakeSkill()
    {
        SkillModel? skill = Relic != ice_dragon_scale ? DBHelper.GetSkillModelByNamecode(skills[Relic].ToString())
            : DBHelper.GetListDBSkillByRarity((int)ItemRarity.Mythic) is { Count: > 0 } mythic ? DBHelper.GetSkillModelByNamecode(Dice.Pick(mythic))
            : null;
        if (Relic == thundercaller_stick) skill?.m_Strikes = 1;
        if (Relic == summoning_book) skill?.m_Duration = Never;
        return skill;
    }

    /// <summary>The relic rises over the hero for a moment, so that the player knows where the skill has come from.</summary>
    void ShowSign(HeroController hero)
    {
        Vector2 place = hero.Node.Position + new Vector2(Anywhere.Between(-0.3f, 0.3f), 2.4f);
        Prop sign = Prop.Show($"icons/relics/{Relic}", place, SignSeconds);
        sign.Node.Scale = Vector2.Zero;
        sign.Node.ScaleTo(SignSize, 0.25f, Ease.OutBack).MoveTo(place + new Vector2(0, 0.5f), SignSeconds);
        sign.Look.Begin().Wait(SignSeconds / 2).FadeTo(0, SignSeconds / 2, Ease.InQuad);
    }
}
