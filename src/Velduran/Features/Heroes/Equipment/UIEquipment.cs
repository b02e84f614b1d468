/*
 * Puts the current hero's stage above the bag. Show and two notifications lead to
 * OnReloadEquipment, which redraws the stage and the notice on the heroes button. The bag listens
 * for its own changes, so it is built here and not kept.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero who fights, its single items and the bag, as a page that opens over any scene.</summary>
sealed class UIEquipment() : SingletonPopup<UIEquipment>(PopupOrder.FullScreen)
{
    readonly EquipmentStage stage = new() { Stretch = Stretch.Width, Height = 480 };
    readonly Button m_BtnHeroes = new("btnHeroes", Style.Orange, "Loadout/heroes") { Stretch = Stretch.Both };

    public override void Show()
    {
        // Has to come first, because OnReloadEquipment does nothing until the popup counts as
        // shown.
        base.Show();
        UIHeader.getInstance().ShowOnlyMoney();
        OnReloadEquipment();
    }

    public override void Hide()
    {
        // Asked before base.Hide, while IsShown still tells whether the page was open. The full
        // header returns only over the home scene.
        if (IsShown && SceneHome.instance != null) UIHeader.getInstance().Show();
        base.Hide();
    }

    public void OnReloadEquipment()
    {
        // Notifications also arrive while the page is hidden; they can be passed over, as Show
        // draws everything anew.
        if (!IsShown || DBHelper.GetCurrentHero() is not { } hero) return;
        stage.Show(hero);
        m_BtnHeroes.ShowNotice(EquipmentUtils.ShouldShowNotiLevelUpHero());
    }

    protected override UiNode Build()
    {
        m_BtnHeroes.OnClick = OnSelectTabHero;
        var btnBack = new Button("btnBack", Style.Blue, "Common/back") { Stretch = Stretch.Both, IsBack = true, OnClick = Hide };
        return new EquipmentPage([stage], [new PanelListEquipments()], [btnBack, m_BtnHeroes]);
    }

    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_HERO, OnReloadEquipment);
        NotificationCenter.AddObserver(this, GameEvent.SKIN_UPDATE, OnReloadEquipment);
    }

    void OnSelectTabHero() => PopupHeroes.getInstance().Show();
}
