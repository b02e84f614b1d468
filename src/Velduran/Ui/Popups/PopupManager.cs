namespace Velduran;

/// <summary>Knows which popups are open. The home screen listens to it: it opens things by itself only when none is left.</summary>
sealed class PopupManager
{
    const float ComesBackAfter = 0.1f;

    readonly List<Popup> open = [];
    Popup? wayBack;

    public static PopupManager getInstance() => GameSession.Current.Get<PopupManager>();

    /// <summary>The open ones that the home screen waits for.</summary>
    public int m_PopupShowCount => open.Count(static popup => popup.isPopupCount);

    /// <summary>Also one that the home screen does not wait for.</summary>
    public bool IsAnyOpen => open.Count > 0;

    /// <summary>The last opened of those.</summary>
    public Popup? Topmost => open.FindLast(static popup => popup.isPopupCount);

    /// <summary>Pages that cover everything but the header.</summary>
    public int CountPopupFullShowing() => open.Count(static popup => popup.Order < (int)PopupOrder.UIHeader);

    /// <summary>Before it is seen, at every <see cref="Popup.Show"/>.</summary>
    public event Action<Popup>? Opening;

    public event Action<Popup>? Closed;

    /// <summary>Closes everything for what a popup leads to. It is there again once that is closed, unless the player goes elsewhere from there.</summary>
    public void MakeWay(Popup from, Action goOn)
    {
        HideAll();
        wayBack = from;
        ComeBackSoon();
        goOn();
    }

    /// <summary>The player has gone elsewhere.</summary>
    public void ForgetWayBack() => wayBack = null;

    /// <summary>Closes those that the home screen waits for, from the top down.</summary>
    public void HideAll(Popup? but = null)
    {
        ForgetWayBack();
        foreach (Popup popup in open.Where(popup => popup.isPopupCount && popup != but).Reverse().ToList()) popup.Hide();
    }

    internal void Tell(Popup popup, bool isOpen)
    {
        if (isOpen) Opening?.Invoke(popup);
        open.Remove(popup);
        if (isOpen) open.Add(popup);
        else
        {
            Closed?.Invoke(popup);
            ComeBackSoon();
        }
    }

    /// <summary>What closes itself often opens the next thing, such as a reward.</summary>
    void ComeBackSoon()
    {
        if (wayBack != null) CallFuncDelay.CallFunc(ComesBackAfter, realtime: true, ComeBack);
    }

    void ComeBack()
    {
        if (m_PopupShowCount > 0 || wayBack is not { } from) return;
        wayBack = null;
        from.ShowAgain();
    }
}
