/*
 * Draws one map section with its picture, name and padlock, and decides whether a tap opens it.
 * UpdateUI works out the lock from the configuration and the player's level and stores it in
 * isLock, which Click then reads. SetSelected changes only size and opacity.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A part of the map that opens at a level of the player. One for which the configuration names none stays locked.</summary>
sealed class ItemMapSection : TouchArea
{
    const string AlwaysOpen = "campaign";
    const int UsualLevel = 8;

    readonly string name_code;
    readonly Column look;
    readonly LockIcon imgLock = new(52) { Anchor = At.Top, Position = new(0, 26) };

    public ItemMapSection(string name_code, string picture) : base(name_code)
    {
        this.name_code = name_code;
        look = new() { Width = 150, Content = [new Image(picture) { Size = new(104) }, new Label("Default/" + name_code, Theme.Amount.Sized(20))] };
        Compose(look, imgLock);
    }

    public bool ignore_lock { get; init; }

    public bool isLock { get; private set; }

    public Action<string>? OnClickSection { get; set; }

    (bool found, int value) UnlockLevel => DBHelper.GetGameConfigInt(name_code + "_unlock_level", UsualLevel);

    /// <summary>
    /// Created runs this once; after the level changes it must be called again, or taps go by the
    /// old lock.
    /// </summary>
    public void UpdateUI()
    {
        var (found, level) = UnlockLevel;
        // With a configured level of 10, level 9 is locked and level 10 open. Missing game data
        // compares as false and so locks too.
        isLock = !ignore_lock && name_code != AlwaysOpen && !(found && DBHelper.GetGameData()?.level >= level);
        (imgLock.Active, look.Alpha) = (isLock, isLock ? 0.5f : 1);
    }

    /// <param name="nameCode">Of the section that is chosen now, which may be another.</param>
    public void SetSelected(string nameCode)
    {
        bool isSelected = nameCode == name_code;
        // Overwrites the opacity from UpdateUI, so whichever of the two runs last decides it.
        look.Alpha = isSelected ? 1 : 0.3f;
        this.StopMotions();
        if (IsAwake) this.ScaleTo(isSelected ? 1.2f : 1, 0.1f).InRealTime();
        else Scale = new(isSelected ? 1.2f : 1);
    }

    public override void Click()
    {
        // A locked section explains itself with its own text, into which the needed level is
        // formatted, or with the general notice if that text is empty.
        if (!isLock) OnClickSection?.Invoke(name_code);
        else if (LanguageUtils.GetLocalizeString("lock_" + name_code, "") is { Length: > 0 } why) Toast.showToast(string.Format(why, UnlockLevel.value));
        else Toast.ShowComingSoon();
    }

    protected override void Created() => UpdateUI();
}
