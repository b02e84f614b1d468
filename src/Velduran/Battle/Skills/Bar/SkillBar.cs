/*
 * Lays out the skill places in a row and the auto switch at the right. The buttons do not own the
 * state of the fight: in each frame they read it from the SkillController, so changes made
 * elsewhere show by themselves. Clicks go back to the controller, or tell the player what unlocks
 * the feature, or ask through OnEmpty for a skill to be chosen.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The skills of the hero under the battle, and the switch that lets them cast themselves.</summary>
sealed class SkillBar : UiNode
{
    public SkillBar(SkillController skills) : base("skill bar")
    {
        Stretch = Stretch.Width;
        var row = new Row(gap: 6) { Position = new(12, 0) };
        // The buttons hold OfferSkills and not OnEmpty itself, so OnEmpty may be set after the bar
        // is built.
        for (int slot = 0; slot < skills.m_ListSkill.Length; slot++)
            row.Add(new BtnEquippedSkill(skills, slot) { OnEmpty = OfferSkills });
        Add(row);
        Add(new Column(gap: 0) { Anchor = At.UpperRight, Position = new(-18, 4), Content = [new Label("AUTO", Theme.Warm), new BtnAutoSkill(skills)] });
    }

    /// <summary>The player wants to fill an empty place.</summary>
    public Action? OnEmpty { get; set; }

    /// <summary>Nobody is led away from a dungeon by a slip of the finger.</summary>
    void OfferSkills()
    {
        if (InGameBase.instance is { m_BattleController.Mode: StoryBattle }) OnEmpty?.Invoke();
    }

    sealed class BtnAutoSkill : Toggle
    {
        readonly SkillController skills;
        readonly Image iconLock = Badges.Badge("lock", 34, At.Left, outwards: -8);

        public BtnAutoSkill(SkillController skills) : base("BtnAutoSkill", skills.SetAutoSkill)
        {
            this.skills = skills;
            Add(iconLock);
        }

        public override void Click()
        {
            if (skills.CanBeAuto) base.Click();
            else GameFeaturesUtils.ShowGameFeatureUnlockRequire(SkillController.GateOf(0));
        }

        protected override void EveryFrame()
        {
            iconLock.Active = !skills.CanBeAuto;
            // The controller decides: a change made there, without a click, turns the switch too.
            if (IsOn != skills.AUTO_SKILL) IsOn = skills.AUTO_SKILL;
        }
    }

    /// <summary>The ring runs out while the skill lasts, and fills again until it can be cast anew.</summary>
    sealed class BtnEquippedSkill : SkillSlot
    {
        readonly SkillController skills;
        readonly int slot;
        readonly Image iconLock = Badges.Badge("lock", 34, At.Middle, outwards: 0);
        /// <summary>
        /// Null differs from None too, so the first frame draws an empty place as well.
        /// </summary>
        SkillNameCode? shown;
        bool invites;

        public BtnEquippedSkill(SkillController skills, int slot) : base($"skill_{slot}")
        {
            (this.skills, this.slot, CostsNothing) = (skills, slot, true);
            Add(iconLock);
        }

        public Action? OnEmpty { get; init; }

        EquippedSkill Skill => skills.m_ListSkill[slot];

        public override void Click()
        {
            base.Click();
            // The lock is asked first, since a locked place may be empty too. Whether a filled one
            // can be cast now is left to ActiveSkill.
            if (!Skill.m_IsUnlock) GameFeaturesUtils.ShowGameFeatureUnlockRequire(SkillController.GateOf(slot));
            else if (Skill.m_SkillModel == null) OnEmpty?.Invoke();
            else skills.ActiveSkill(slot);
        }

        protected override void EveryFrame()
        {
            SkillNameCode code = Skill.m_SkillModel?.m_NameCode ?? SkillNameCode.None;
            if (shown != code) Show((shown = code) == SkillNameCode.None ? null : $"Images/UI/Skill/{code}");
            iconLock.Active = !Skill.m_IsUnlock;
            bool isFree = Skill.m_IsUnlock && code == SkillNameCode.None;
            if (invites != isFree) this.ShowNotice(invites = isFree);
            if (code == SkillNameCode.None) return;
            // In use the ring follows the part left, from 1 to 0. In the pause it fills: with 3 of
            // 12 seconds left, PartLeft is 0.25 and the ring 0.75. A ready skill has PartLeft 0
            // and so a full ring.
            if (Skill.m_CurrentSkillState == SkillState.Using) ShowUse(Skill.PartLeft);
            else ShowCharge(1 - Skill.PartLeft, Skill.SecondsLeft);
        }
    }
}
