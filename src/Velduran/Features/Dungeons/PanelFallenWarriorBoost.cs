/*
 * Shows the boosts of a Fallen Warrior battle as they are won. OnStartBattle empties the six
 * places and hooks AddBoost to the battle, which then passes each boost with its wave. AddBoost
 * fills the place of that wave, names the boost below the row and plays a sound.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The blessings of the running level, a place for each wave, and in words the newest.</summary>
sealed class PanelFallenWarriorBoost : Column
{
    const int Places = 6;

    readonly FallenWarriorBoostItem[] listBoostItem = [.. Enumerable.Range(0, Places).Select(static _ => new FallenWarriorBoostItem())];
    readonly Label newest = new("", Theme.RowTitle) { Stretch = Stretch.Width, Height = 34, Align = At.Middle };

    public PanelFallenWarriorBoost() : base(gap: 18)
    {
        (Stretch, Align) = (Stretch.Both, At.Middle);
        Compose(new Row(gap: 12) { Content = listBoostItem }, newest);
    }

    public void OnStartBattle(FallenWarriorBattle battle)
    {
        foreach (FallenWarriorBoostItem place in listBoostItem) place.Clear();
        newest.Text = "Dungeon/boost_to_come";
        // Assigned, not added, so the battle reports to this panel alone and a handler set earlier
        // is replaced.
        battle.Boosted = AddBoost;
    }

    void AddBoost(FallenWarriorBoostModel boost, int wave)
    {
        // Waves count from zero, so 0 to 5 have a place. From wave 6 on the whole step is skipped,
        // the text and the sound as well.
        if (wave >= Places) return;
        listBoostItem[wave].SetBoost(boost);
        string name = LanguageUtils.GetLocalizeShort("boost_" + boost.namecode, LanguageCategory.Dungeon);
        newest.Text = $"{name}: <color=#2f8a2c>{LanguageUtils.GetLocalizeShort(boost.boost_type.ToString(), LanguageCategory.Stats)} {Share(boost)}</color>";
        SoundConfig.getInstance().PlaySoundPowerUp();
    }

    static string Share(FallenWarriorBoostModel boost) => ItemEffect.WriteShare(boost.value);

    sealed class FallenWarriorBoostItem : UiNode
    {
        const float Side = 84;

        readonly BaseSlotItem boostDisplay = new(Side) { IsTouchable = false };

        public FallenWarriorBoostItem()
        {
            Size = new(Side);
            Compose(new Panel("ui/panel_dark") { Stretch = Stretch.Both, Content = [new Label("?", Theme.Warm.Sized(30)) { Anchor = At.Middle, Alpha = 0.4f }] }, boostDisplay);
        }

        /// <summary>
        /// Hides the slot, which uncovers the question mark lying beneath it.
        /// </summary>
        public void Clear() => boostDisplay.Active = false;

        public void SetBoost(FallenWarriorBoostModel boost)
        {
            boostDisplay.Active = true;
            boostDisplay.Show($"Images/UI/MainStat/icon_stat_{boost.boost_type}", (int)ItemRarity.Rare);
            boostDisplay.Tag($"{Share(boost)}");
            // Ends a motion still running from an earlier boost, so that two do not pull at the
            // scale while it shrinks from 1.5 to 1.
            boostDisplay.StopMotions();
            boostDisplay.Scale = new(1.5f);
            boostDisplay.ScaleTo(1, 0.5f, Ease.OutBack).InRealTime();
        }
    }
}
