/*
 * Lays out a card about one hero and refills it whenever Show gets a model. The constructor builds
 * and places the nodes once; Show then sets their content and visibility, and moves only the bonus
 * line. An owned hero gets its level, star and attack bonus there, an unowned one a hint from
 * WayTo. Celebrate plays over whatever was shown last, and the info button opens the popup
 * declared at the end.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A hero on a stage: who it is, how far it has come, and what its level adds to every hit.</summary>
sealed class HeroDetails : Showcase
{
    readonly AnimHeroUI figure = new(pointsPerUnit: 112) { Position = new(6, 6), Size = new(200, 200) };
    readonly Image letter = new(Rarity.Letter(0)) { Size = new(29, 40), Position = new(216, 20) };
    readonly Label name = new("", Theme.Title.Sized(27)) { Position = new(256, 20), Size = new(262, 40) };
    readonly Label level = new("", Theme.Warm.Sized(22)) { Position = new(216, 72), Size = new(130, 34) };
    readonly Image heroClass = new("ui/lock") { Size = new(44), Position = new(12, 12) };
    readonly Star promotion = new(size: 26) { Position = new(352, 76), IsTouchable = false };
    readonly FillBar exp = new(Style.Blue) { Position = new(214, 116), Size = new(300, 36), Letters = Theme.Amount.Sized(20) };
    readonly Label bonus = new("", Theme.Amount.Sized(20)) { Position = new(216, 156), Size = new(254, 48), Lines = 2 };
    readonly InfoButton info = new("btnLevelupInformation") { Anchor = At.LowerRight, Position = new(-12, -8), Size = new(44) };

    public HeroDetails()
    {
        (Stretch, Height, RaysAt) = (Stretch.Width, 216, new(0.2f, 0.5f));
        info.OnClick = static () => PopupLevelupHeroInformation.getInstance().Show();
        Compose(figure, heroClass, letter, name, level, promotion, exp, bonus, info);
    }

    /// <summary>False where something else shows the experience.</summary>
    public bool HasBar { get; init; } = true;

    /// <param name="hero">With its stats.</param>
    public void Show(HeroModel hero)
    {
        figure.ShowOwnHero(hero.m_NameCode);
        letter.Show(Rarity.Letter((int)hero.m_Rarity));
        heroClass.Show("Images/UI/Alchemy/Fragments/fragment_" + hero.m_Class);
        name.Text = "Hero/" + hero.m_NameCode;
        level.Text = hero.m_IsUnlock ? LanguageUtils.WriteLevel(hero.m_Level) : "Hero/Unowned";
        promotion.Active = hero.m_IsUnlock;
        promotion.ChangeStar(hero.m_Promotion);

        HeroLevelUpStatus status = OfflineLogic.CheckLevelUpStatus(hero);
        // An unowned hero gets the bar only once it has a shard: 0 shards hide it, 1 shows it.
        exp.Active = HasBar && (hero.m_IsUnlock || status.current_shard > 0);
        // Follows HasBar and not exp.Active: without a bar the text moves up 32 points into the
        // gap, but it stays at 156 when the bar is hidden just for this hero.
        bonus.Position = new(216, HasBar ? 156 : 124);
        if (status.hero_status == HeroStatus.Unlock) exp.ShowShards(status.current_shard, status.shard_require);
        else exp.ShowShards(status.current_exp, status.require_exp);
        bonus.Text = hero.m_IsUnlock
            ? $"{LanguageUtils.GetLocalizeShort("short_ATK", LanguageCategory.Loadout)} <color=lime>{ItemEffect.WriteShare(hero.m_BonusDmgLevelUp)}</color>"
            : WayTo(hero.m_NameCode);
    }

    /// <summary>
    /// The order matters: the login hint wins while the seven days run. Once they are over, the
    /// same hero is tested against the alchemy list like any other, and the general hint is left
    /// for the rest.
    /// </summary>
    static string WayTo(string hero) =>
        hero == GameConfigManager.CF_LOGIN_DAY_7_HERO_NAMECODE && !DBHelper.IsLogin7DaysOver() ? "Hero/unlock_hero_guide_login"
        : DBHelper.GetListHeroAlchemy().Exists(called => called.m_NameCode == hero) ? "Hero/unlock_hero_guide_alchemy"
        : "Hero/unlock_hero_guide";

    public void Celebrate()
    {
        SoundConfig.getInstance().PlaySoundPowerUp();
        // Motions stop before the position is reset, so a call in the middle of a hop starts again
        // from the resting place set in the field, which must stay the same as here.
        figure.StopMotions();
        figure.Position = new(6, 6);
        figure.MoveTo(new(6, -18), 0.12f).Then.MoveTo(new(6, 6), 0.15f, Ease.InQuad).InRealTime();
        level.Swell(1.3f);
    }
}

sealed class PopupLevelupHeroInformation() : PopupInformation<PopupLevelupHeroInformation>("Loadout/level_up",
    ("icons/currency/hero_material", "Loadout/info_material"), ("icons/stats/ATK", "Loadout/info_level"),
    ("icons/currency/hero_upgrade", "Loadout/info_crests"), ("icons/features/loadout", "Loadout/info_team"));
