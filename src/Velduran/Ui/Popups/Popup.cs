using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Something that opens over the game and is closed again. It is built once and then only switched on and off; its motions
/// run in real time, also while the game is paused.
/// </summary>
abstract class Popup : Canvas
{
    const float FadeSeconds = 0.12f;

    protected Popup(PopupOrder order = PopupOrder.Transparent) : base("", (int)order) => (Name, Active) = (GetType().Name, false);

    /// <summary>From <see cref="Show"/> to <see cref="Hide"/>; what is still seen fading away is not open any more.</summary>
    public bool IsShown { get; private set; }

    /// <summary>Whether the home screen waits until this is closed before it opens something by itself.</summary>
    protected internal virtual bool isPopupCount => true;

    /// <summary>Remarks stand at the lower edge, unless its buttons do.</summary>
    protected internal virtual bool HasToastsAbove => false;

    /// <summary>What it consists of, usually a <see cref="PopupFrame"/>.</summary>
    protected abstract UiNode Build();

    /// <summary>Opens it over all others of its order. Fill in what it shows after calling this.</summary>
    public virtual void Show()
    {
        PopupManager.getInstance().Tell(this, isOpen: true);
        if (IsShown)
        {
            ComeForward();
            Surprise();
            return;
        }
        Active = false; // it may still be fading away
        (IsShown, IsTouchable, Active) = (true, true, true);
        Surprise();
        this.StopMotions();
        Alpha = AnimShowUI.IsWanted ? 0 : 1;
        this.FadeTo(1, FadeSeconds).InRealTime();
        PlayPopupSound();
    }

    /// <summary>For a player who was here a moment ago and knows where to tap.</summary>
    public void ShowAgain()
    {
        Show();
        Surprise(isKnown: true);
    }

    public virtual void Hide()
    {
        if (!IsShown) return;
        (IsShown, IsTouchable) = (false, false);
        Uncover();
        Below<AnimShowUI>()?.AnimHide();
        this.StopMotions();
        this.FadeTo(0, FadeSeconds).InRealTime().Then.Call(() => Active = false);
        PopupManager.getInstance().Tell(this, isOpen: false);
    }

    /// <summary>Hides it for good: the next time it is built anew.</summary>
    public virtual void RemovePopup()
    {
        Hide();
        Destroy();
    }

    /// <summary>Without fading away.</summary>
    protected void HideAtOnce()
    {
        Hide();
        this.StopMotions();
        Active = false;
    }

    protected virtual void PlayPopupSound() => SoundConfig.getInstance().PlaySoundPopup();

    /// <summary>Nothing beneath an open popup answers the back key.</summary>
    protected override bool BackPressed() => true;

    protected override void Destroyed()
    {
        if (IsShown) PopupManager.getInstance().Tell(this, isOpen: false);
    }

    internal void PutTogether() => Add(Build());
}

/// <summary>
/// The base of all popups: there is one of each kind.
/// <c>sealed class PopupMail : SingletonPopup&lt;PopupMail&gt;</c> is opened with <c>PopupMail.getInstance().Show()</c>.
/// </summary>
abstract class SingletonPopup<T>(PopupOrder order = PopupOrder.Transparent) : Popup(order) where T : SingletonPopup<T>, new()
{
    /// <summary>Built but not shown.</summary>
    public static T getInstance() => SingletonObject<T>.getInstance(static popup => popup.PutTogether());

    public static T? Existing => SingletonObject<T>.Existing;
}
