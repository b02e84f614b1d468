/*
 * Draws one talent as a pennant with icon, level plate and padlock, and plays the light effects of
 * the draw. SetUpgrade reads the player's level and sets the whole look from it; it has to run
 * before ShowInfo and ShowAnimLevelUp, which work on the NameCode it stores. The light layer is
 * shared by the highlight, the confirmation and the level-up, so each of them first stops what ran
 * on it before, and SetUpgrade puts it out.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A talent on its pennant: a shadow until it is learnt, and gold at its highest level.</summary>
sealed class ItemUpgrade : Pressable
{
    readonly Image cloth = new("talents/pennant_locked") { Stretch = Stretch.Both };
    readonly Image light = new("talents/light") { Stretch = Stretch.Both, Alpha = 0 };
    readonly Image icon = new("ui/lock") { Size = new(62), Anchor = At.Top, Position = new(0, 31) };
    readonly Image padlock = new("ui/lock") { Size = new(34, 40), Anchor = At.Top, Position = new(0, 124) };
    readonly Label txtUpgradeName = new("", Theme.Amount.Sized(17)) { Size = new(108, 46), Lines = 2, Align = At.Middle, Anchor = At.Top, Position = new(0, 118) };
    readonly Label txtLevel = new("", Theme.Amount.Sized(17)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(6, 0, 6, 2) };

    public ItemUpgrade()
    {
        Size = new(146, 192);
        var plate = new Panel("ui/panel_tooltip") { Size = new(60, 28), Anchor = At.Top, Position = new(0, 92), Blocks = false, Content = [txtLevel] };
        Compose(Look = new() { Stretch = Stretch.Both, Content = [cloth, light, icon, plate, padlock, txtUpgradeName] });
    }

    protected override UiNode Look { get; }

    public string NameCode { get; private set; } = "";

    /// <summary>
    /// A pennant without a click handler, such as the large one in PopupUpgradeTalent, does not
    /// light up.
    /// </summary>
    protected override bool LightsUp => OnClick != null;

    /// <summary>"Attack +4%"; nothing for a talent that raises no stat.</summary>
    public static string WriteBonus(string upgrade_name, int level) => Word.Of<HeroMainStat>(upgrade_name) is { } stat
        ? $"{LanguageUtils.GetLocalizeShort(upgrade_name, LanguageCategory.Stats)} {ItemEffect.WriteShare(UpgradeUtils.BonusOf(stat, level))}"
        : "";

    /// <summary>As the player has it now.</summary>
    public void SetUpgrade(string upgrade_name)
    {
        int level = UpgradeUtils.LevelOf(upgrade_name);
        // A talent is full when it is learnt and no entry exists for the level above: at level 3
        // the lookup asks for level 4, and null means full. Level 0 is ruled out first, so an
        // unlearnt talent keeps the locked cloth.
        bool isLearnt = level > 0, isFull = isLearnt && DBHelper.GetUpgradeAt(upgrade_name, level + 1) == null;
        (NameCode, Name) = (upgrade_name, "ItemUpgrade" + upgrade_name);
        cloth.Show(isFull ? "talents/pennant_full" : isLearnt ? "talents/pennant" : "talents/pennant_locked");
        icon.Show("Images/Upgrade/" + upgrade_name);
        (icon.Color, padlock.Active, txtUpgradeName.Active) = (isLearnt ? Color.White : Theme.Locked * 0.6f, !isLearnt, isLearnt);
        (txtUpgradeName.Text, txtLevel.Text) = ("Talent/" + upgrade_name, isFull ? "Common/max" : $"{level}");
        // The confirmation swings without end, so it must be stopped before the alpha is cleared,
        // or it would light the pennant again.
        light.StopMotions();
        light.Alpha = 0;
    }

    public void ShowInfo()
    {
        // The level is read afresh and not taken from the label, which shows a word instead of a
        // number at the maximum. At level 0 the tooltip keeps the talent's name and effect back.
        int level = UpgradeUtils.LevelOf(NameCode);
        string description = LanguageUtils.GetLocalizeShort(NameCode + "_desc", LanguageCategory.Talent), bonus = WriteBonus(NameCode, level);
        if (level == 0) PopupTooltip.ShowInfo("Talent/unknown", this);
        else PopupTooltip.ShowInfo(bonus == "" ? description : $"{description}\n<color=lime>{bonus}</color>", this, "Talent/" + NameCode);
    }

    /// <summary>The running light passes.</summary>
    public void ShowAnimHighlight() => Shine().Wait(0.12f).FadeTo(0, 0.25f);

    /// <summary>The light has stopped here.</summary>
    public void ShowAnimConfirm() => Shine().FadeTo(0.2f, 0.12f).Repeat(swings: true);

    /// <summary>It has a level more than it shows; for its first the pennant turns over.</summary>
    public void ShowAnimLevelUp()
    {
        // Read before SetUpgrade, which hides the padlock once the talent has a level; afterwards
        // a first level could not be told from a later one.
        bool isNew = padlock.Active;
        SetUpgrade(NameCode);
        // SetUpgrade has just put the light out; from here it stays at full until another call
        // changes it.
        light.Alpha = 1;
        icon.PopIn(delay: 0.1f);
        Look.StopMotions();
        (Look.Scale, Look.Color) = (isNew ? new(0, 1) : new(1.25f), Color.White);
        // The width grows from 0 for a new talent, which looks like a turn; a known one shrinks
        // from 1.25 back to 1.
        Look.ScaleTo(1, 0.45f, Ease.OutBack).InRealTime();
    }

    /// <summary>
    /// Stops the running effect and starts at full light, so a caller adds just the fade it wants
    /// to the motion returned.
    /// </summary>
    Motion Shine()
    {
        light.StopMotions();
        light.Alpha = 1;
        return light.Begin().InRealTime();
    }
}
