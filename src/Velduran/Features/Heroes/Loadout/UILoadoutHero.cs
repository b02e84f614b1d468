/*
 * Arranges the current hero on a stage between columns of equipment slots, with two stat totals
 * and the next level below. UpdateHero calculates the hero's stats afresh and hands the result to
 * the parts, while LoadAllEquippedEquipmentSlot refreshes the slots. Both run when the page is
 * enabled and again on events, which WhenSeen lets through only while the page is awake. The hero
 * of the last update stays in currentHero for the info popup.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero in battle with all it wears, what that makes of it, and its next level.</summary>
sealed class UILoadoutHero : UiNode
{
    static readonly EquipmentType[] left = [EquipmentType.weapon, EquipmentType.helmet, EquipmentType.gloves], right = [EquipmentType.armor, EquipmentType.belt];

    readonly HeroStage stage = new();
    readonly Ribbon name = new("", shortest: 340) { Anchor = At.Top, Position = new(0, 14) };
    readonly LevelPlate level = new(112, 40, 20) { Anchor = At.Top, Position = new(0, 92) };
    /// <summary>
    /// The left kinds must come first, because the constructor cuts the array at left.Length:
    /// indices 0 to 2 go to the left column, 3 and 4 to the right one, above the skill.
    /// </summary>
    readonly EquippedEquipmentSlotItem[] slots = [.. left.Concat(right).Select(static type => new EquippedEquipmentSlotItem(type))];
    readonly BaseSlotItem skill = new(108, iconPart: 0.66f) { Name = "Loadout_BtnSkill" };
    readonly RoundButton m_BtnChangeHero = new("Loadout_BtnHeroes", "icons/gear/helmet_Knight", "Loadout/heroes", size: 80) { Anchor = At.LowerRight, Position = new(-30, -14) };
    readonly RoundButton btnOutfit = new("Loadout_BtnOutfit", "icons/features/outfit", "Equipment/outfit", size: 80) { Anchor = At.LowerLeft, Position = new(30, -14) };
    readonly HeroLevelRow nextLevel;
    /// <summary>
    /// Null until UpdateHero has found a hero; ShowInfo opens nothing before that.
    /// </summary>
    HeroModel? currentHero;

    public UILoadoutHero()
    {
        Stretch = Stretch.Both;
        stage.BtnChangeHero.OnClick = m_BtnChangeHero.OnClick = OnClickChangeCharacter;
        skill.OnClick = ShowInfo;
        btnOutfit.OnClick = static () => PopupOutfits.getInstance().Show();
        // Created here because a field initializer cannot pass an instance method such as
        // Celebrate.
        nextLevel = new(Celebrate);
        StatTotal attack = new(HeroMainStat.ATK) { OnClick = ShowInfo }, health = new(HeroMainStat.HP) { OnClick = ShowInfo };
        Compose(new Column(gap: 12)
        {
            Stretch = Stretch.Both,
            Content =
            [
                new UiNode
                {
                    Stretch = Stretch.Both,
                    Content =
                    [
                        stage, UILoadout.Edge(At.Top), UILoadout.Edge(At.Bottom), name, level, btnOutfit, m_BtnChangeHero,
                        NewColumn(slots[..left.Length], At.UpperLeft, 16), NewColumn([.. slots[left.Length..], skill], At.UpperRight, -16),
                    ],
                },
                new Row(gap: 8) { Stretch = Stretch.Width, Height = 88, Padding = new(16, 0), Content = [attack, health] },
                new UiNode { Stretch = Stretch.Width, Padding = new(16, 0, 16, 16), Content = [nextLevel] },
            ],
        });
    }

    /// <summary>Takes over the hero as it is now, or the one who has taken its place.</summary>
    public void UpdateHero()
    {
        // Without a current hero the page and currentHero stay as they were.
        if (DBHelper.GetCurrentHero()?.CalcStats() is not { } hero) return;
        currentHero = hero;
        stage.Show(hero);
        name.Text = "Hero/" + hero.m_NameCode;
        name.Sign = Rarity.Letter((int)hero.m_Rarity);
        level.Show(hero.m_Level);
        nextLevel.Show(hero);
        m_BtnChangeHero.ShowNotice(EquipmentUtils.ShouldShowNotiLevelUpHero());
        btnOutfit.ShowNotice(DBHelper.ShouldShowSkinNoti());

        // Every hero that can be current needs a config under its name code; a missing one fails
        // here, after the upper parts are already updated.
        HeroUniqueSkillData unique = DBHelper.GetHeroConfigByNameCode(hero.m_NameCode)!.unique_skill;
        skill.Show(DBHelper.LoadIconHeroSkill(unique.skill_name), (int)hero.m_Rarity);
        // The level of the unlock itself is enough: with level_unlock 50, a hero of level 49 sees
        // the lock and one of level 50 does not.
        skill.ShowLock(hero.m_Level < unique.level_unlock);
    }

    public void LoadAllEquippedEquipmentSlot()
    {
        foreach (EquippedEquipmentSlotItem slot in slots) slot.LoadEquippedEquipment();
    }

    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_HERO, WhenSeen(UpdateHero));
        NotificationCenter.AddObserver(this, GameEvent.SKIN_UPDATE, WhenSeen(UpdateHero));
        // The joined actions run in this order, slots first and then the hero with newly
        // calculated stats. Each checks for itself whether the page is awake.
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_COLLECTION, WhenSeen(LoadAllEquippedEquipmentSlot) + WhenSeen(UpdateHero));
        NotificationCenter.AddObserver(this, GameEvent.EVENT_UNLOCK_FEATURE, WhenSeen(LoadAllEquippedEquipmentSlot));
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_HIDE_UI_CHANGE_HERO, WhenSeen(UpdateHero));
    }

    protected override void Enabled()
    {
        // Catches up on whatever WhenSeen dropped while the page was not awake.
        LoadAllEquippedEquipmentSlot();
        UpdateHero();
    }

    /// <summary>
    /// The position is an offset from the anchor, so the right column needs a negative x to move
    /// inwards: 16 on the left, -16 on the right.
    /// </summary>
    static Column NewColumn(IEnumerable<UiNode> cells, Vector2 anchor, float x) =>
        new(gap: 48) { Anchor = anchor, Position = new(x, 156), Content = cells };

    /// <summary>
    /// Asks at the time of the event, not at registration, so one observer serves through every
    /// change between awake and asleep.
    /// </summary>
    Action WhenSeen(Action update) => () =>
    {
        if (IsAwake) update();
    };

    void OnClickChangeCharacter() => PopupChangeHero.getInstance().Show();

    void ShowInfo()
    {
        if (currentHero != null) PopupHeroInfo.getInstance().Show(currentHero);
    }

    /// <summary>
    /// Only sound and motion; the new level and stats reach the page through UpdateHero.
    /// </summary>
    void Celebrate()
    {
        SoundConfig.getInstance().PlaySoundPowerUp();
        stage.Celebrate();
        level.Swell(1.2f);
    }
}
