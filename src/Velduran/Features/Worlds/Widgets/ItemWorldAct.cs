/*
 * Presents a world either with a button to enter it or darkened under a lock with a reason.
 * SetWorld fills all texts and then applies both switches, ShowLock and ShowInfo, which can also
 * be called alone later without setting the world again. Entering is left to the owner through
 * enterWorldAction.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The card of a world with the button that enters it, or the lock that says why not.</summary>
sealed class ItemWorldAct : Panel
{
    static readonly Color shut = new(0.3f, 0.3f, 0.3f);

    readonly ItemWorld anim = new() { Width = 488, IsTouchable = false };
    readonly Label txtName = new("", Theme.RowTitle.Sized(26));
    readonly Label txtStory = new("", Theme.Body) { Stretch = Stretch.Width, Lines = 4, Align = At.Middle };
    readonly Label txtLockMsg = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };
    readonly Image img_lock = new("ui/lock") { Width = 96, Anchor = At.Middle };
    readonly Button m_BtnEnter = new("btnEnter", Style.Orange, "Default/enter") { Size = new(240, 72) };
    readonly Column m_ChapInfo;
    DBWorldConfig? _worldConfig;

    public ItemWorldAct() : base("ui/panel_row")
    {
        (Stretch, Padding) = (Stretch.Width, new(20, 18, 20, 24));
        // The action is looked up at the tap, not here, since an init property is set only after
        // the constructor. SetWorld must have run before a tap, or the world is null.
        m_BtnEnter.OnClick = () => enterWorldAction?.Invoke(_worldConfig!);
        m_ChapInfo = new(gap: 4) { Stretch = Stretch.Width, Content = [txtName, txtStory] };
        Compose(new Column(Theme.Gap) { Stretch = Stretch.Width, Content = [new UiNode { anim, img_lock }, m_ChapInfo, txtLockMsg, m_BtnEnter] });
    }

    public Action<DBWorldConfig>? enterWorldAction { get; init; }

    public void SetWorld(DBWorldConfig world, bool isLocked = false, bool showInfo = true)
    {
        // Hides the labels on the picture itself; this panel shows name and story in its own
        // labels below.
        anim.SetWorldAnimOnly(_worldConfig = world);
        (txtName.Text, txtStory.Text) = (ItemWorld.NameOf(world), $"ChapStory/story_chap_{world.index}");
        // Set for open worlds too, so that a later ShowLock(true) finds the right reason.
        txtLockMsg.Text = world.type == DBWorldConfig.Endless ? "Default/endless_lock_msg" : "Default/world_lock_msg";
        ShowLock(isLocked);
        ShowInfo(showInfo);
    }

    /// <summary>
    /// Lock and button exclude each other: exactly one of them is active.
    /// </summary>
    public void ShowLock(bool isLocked) =>
        (txtLockMsg.Active, img_lock.Active, m_BtnEnter.Active, anim.Color) = (isLocked, isLocked, !isLocked, isLocked ? shut : Color.White);

    /// <summary>
    /// Without name and story, the picture shrinks to 0.8 of its size.
    /// </summary>
    public void ShowInfo(bool isShown) => (m_ChapInfo.Active, anim.Scale) = (isShown, new(isShown ? 1 : 0.8f));
}
