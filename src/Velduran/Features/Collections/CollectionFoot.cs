using Velduran.Engine;

namespace Velduran;

/// <summary>Under a collection: what it is worth as a whole, one button that raises everything, and the way to more.</summary>
sealed class CollectionFoot : Row
{
    readonly ItemCollection items;
    readonly Label sum = new("", Theme.Gain.Sized(20)) { Stretch = Stretch.Width, Align = At.Middle };
    readonly Button btnEnhanceAll;
    readonly HandGuide hand = new();

    public CollectionFoot(ItemCollection items) : base(gap: 14)
    {
        this.items = items;
        (Stretch, Height, Align) = (Stretch.Width, 84, At.Middle);
        btnEnhanceAll = new($"BtnEnhanceAll{items.Name}", Style.Yellow, "Loadout/enhance_all")
        {
            Stretch = Stretch.Both, Letters = Theme.Button.Sized(26), OnClick = OnClickEnhanceAll, OnRefused = TellWhereFrom,
        };
        Compose(
            new Column(gap: 2) { Width = 152, Padding = new(10, 0, 0, 0), Align = At.Middle, Content = [new Label("Loadout/owned", Theme.Note) { Align = At.Middle }, sum] },
            new UiNode { Stretch = Stretch.Both, Content = [btnEnhanceAll, hand] });
        if (items.Summons != GameFeature.None)
            Compose(new Button($"BtnSummon{items.Name}", Style.Purple, icon: GameFeaturesUtils.GetFeatureImage(items.Summons)) { Size = new(118, 76), Letters = Theme.Button.Sized(44), OnClick = OnClickSummon });
    }

    /// <summary>What a click did, once it has been seen in the collection itself.</summary>
    public required Action<ItemCollection.Growth> OnGrown { get; init; }

    /// <summary>Before the player is taken to the shop.</summary>
    public Action? OnLeave { get; init; }

    /// <summary>The first time that the button has something to do after the guided start, a hand points it out.</summary>
    /// <param name="preference">Remembers that on this device.</param>
    public void ShowHandOnce(string preference)
    {
        if (btnEnhanceAll.IsOff || PopupTutorialMask.m_IsShowing || !TutorialMgr.IsTutorialOpened("Shop") || GamePlayerPrefs.GetInt(preference, 0) > 0) return;
        GamePlayerPrefs.SetInt(preference, 1);
        hand.ShowHand(btnEnhanceAll);
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_COLLECTION, UpdateUI);

    protected override void Enabled() => UpdateUI();

    void UpdateUI()
    {
        if (!IsAwake) return;
        string stat = LanguageUtils.GetLocalizeShort("short_" + items.MainStat, LanguageCategory.Loadout);
        sum.Text = $"{stat} {ItemEffect.WriteShare(items.SumOfOwned())}";
        bool canGrow = items.CanGrowAny();
        btnEnhanceAll.IsOff = !canGrow;
        btnEnhanceAll.ShowNotice(canGrow);
    }

    void OnClickEnhanceAll()
    {
        if (items.EnhanceAll() is { } growth) OnGrown(growth);
    }

    /// <summary>There are no shards to use.</summary>
    void TellWhereFrom() => Toast.showToast(items.Summons == GameFeature.None ? "Loadout/belts_from_quests" : "Loadout/nothing_to_enhance");

    void OnClickSummon()
    {
        OnLeave?.Invoke();
        GameFeaturesUtils.GoToFeature(items.Summons);
    }
}
