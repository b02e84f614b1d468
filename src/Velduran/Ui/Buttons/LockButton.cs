using Velduran.Engine;

namespace Velduran;

/// <summary>A button or tab that can be locked: then it is gray, bears a padlock and only refuses.</summary>
class LockButton : Button
{
    readonly LockIcon lockImg = new() { Anchor = At.UpperRight, Position = new(4, -8), Active = false };

    public LockButton(string name, Style style, string text = "") : base(name, style, text) => Compose(lockImg);

    public void ShowLock(bool isLock) => IsOff = lockImg.Active = isLock;
}
