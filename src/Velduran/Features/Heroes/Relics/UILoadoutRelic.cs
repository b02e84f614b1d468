/*
 * Lays out the relic page: the shrine with the material on top, a row with the total effect and
 * the count, and the buttons for catalogue and summon. UpdateUI redraws all of it from the
 * player's data, on reload and money events and when the page is enabled. SummonRelic runs the
 * logic first and then plays flare, popup and welcome in turn. Meanwhile isSummoning keeps
 * UpdateUI from touching the pedestals, which would give the new relic away.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The shrine with the relics that are worn, what all of them are worth, and the way to the next one.</summary>
sealed class UILoadoutRelic : UiNode
{
    public const string MaterialIcon = "icons/currency/relic_material";

    readonly RelicShrine shrine = new();
    readonly CurrencyPill txtRelicMaterial = new("Relic_Material", MaterialIcon) { HasPlus = false, Position = new(38, 18) };
    readonly Label txtOwnedEffect = new("", Theme.Gain.Sized(26)), txtObtainRelic = new("", Theme.RowTitle.Sized(26)) { Stretch = Stretch.Width, Align = At.Right };
    readonly CostButton btnSummon;
    readonly Button btnCatalogue;
    /// <summary>
    /// True from the tap until the summon popup is done. It turns away a second tap and holds back
    /// the redraw of the shrine.
    /// </summary>
    bool isSummoning;

    public UILoadoutRelic()
    {
        Stretch = Stretch.Both;
        // A refused tap runs the same handler, so a player who is short of material gets the
        // answer from the summon logic instead of silence.
        btnSummon = new("Relic_BtnSummon", "Common/summon") { Stretch = Stretch.Both, Letters = Theme.Button.Sized(30), OnClick = OnClickSummonRelic, OnRefused = OnClickSummonRelic };
        btnCatalogue = new("Relic_BtnCatalogue", Style.Blue, "Relic/catalogue") { Height = 104, OnClick = static () => PopupRelicCatalogue.getInstance().Show() };
        Panel worth = NewPlate("icons/stats/ATK", new Label("Common/owned_effect", Theme.Note.Sized(19)) { Stretch = Stretch.Width }, txtOwnedEffect);
        Panel count = NewPlate(GameFeaturesUtils.GetFeatureImage(GameFeature.Relic), txtObtainRelic);
        (count.Stretch, count.Width) = (Stretch.Height, 204);
        Compose(new Column(gap: 12)
        {
            Stretch = Stretch.Both,
            Content =
            [
                new UiNode { Stretch = Stretch.Both, Content = [shrine, txtRelicMaterial] },
                new Row(gap: 8) { Stretch = Stretch.Width, Height = 88, Padding = new(16, 0), Content = [worth, count] },
                new Row(gap: 12) { Stretch = Stretch.Width, Height = 130, Padding = new(16, 10, 16, 16), Content = [btnCatalogue, btnSummon] },
            ],
        });
    }

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    /// <summary>The material is not enough: says so, and where there is more.</summary>
    public static void OfferMaterial()
    {
        Toast.showToast("Loadout/not_enough_material");
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(RelicUtils.GetMaterialRequest());
    }

    /// <summary>
    /// Both events lead to the same full redraw, since the material decides the look of the summon
    /// button and the relics decide everything else.
    /// </summary>
    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_RELIC, UpdateUI);
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateUI);
    }

    protected override void Enabled() => UpdateUI();

    static Panel NewPlate(string icon, params UiNode[] texts) => new("ui/panel_row")
    {
        Stretch = Stretch.Both,
        Content = [new Row(gap: 10) { Stretch = Stretch.Both, Padding = new(18, 0, 20, 6), Content = [new Image(icon) { Size = new(54) }, .. texts] }],
    };

    void UpdateUI()
    {
        // Events that arrive while the page is not awake are dropped here; Enabled calls UpdateUI
        // again and makes up for them.
        if (!IsAwake) return;
        int owned = Player.list_owned_relic.Count, all = DBHelper.GetListDBRelic().Count;
        txtRelicMaterial.Write($"{Readable.Number(Player.relic_material)}");
        txtObtainRelic.Write($"{owned}/{all}");
        txtOwnedEffect.Text = ItemEffect.WriteShare(Player.GetSumRelicOwnedEffect());

        double price = RelicUtils.GetRelicSummonCost();
        // With the last relic owned there is nothing to summon: the button goes, and the catalogue
        // button stretches over the row instead of keeping its width of 220.
        btnSummon.Active = owned < all;
        btnSummon.ShowCost(MaterialIcon, Readable.Number(price), price <= Player.relic_material);
        btnSummon.ShowNotice(!btnSummon.IsOff);
        (btnCatalogue.Stretch, btnCatalogue.Width) = btnSummon.Active ? (Stretch.None, 220) : (Stretch.Width, 0);
        // The numbers above may change during a summon, but the pedestals wait; Welcome reloads
        // them at the end.
        if (!isSummoning) shrine.LoadRelicTable();
    }

    /// <summary>The relic is paid for and kept before anything is seen; the shrine shows it only after the popup.</summary>
    void OnClickSummonRelic() => SummonRelic().Forget();

    /// <summary>
    /// The order matters: the result is settled in the data first, so the animation only tells what
    /// has already happened.
    /// </summary>
    async Task SummonRelic()
    {
        if (isSummoning) return;
        // Set before the logic runs, so that a reload event raised by it finds the shrine already
        // held back.
        isSummoning = true;
        RelicSummonResponse response = OfflineLogic.DoSummonRelic();
        if (response.success == 0)
        {
            // No animation follows a failure, so the flag is released here; otherwise each later
            // tap would return at once.
            isSummoning = false;
            if (response.error_code == ErrorCode.RELIC_NOT_ENOUGH_MATERIAL) OfferMaterial();
            else Toast.showToast($"ErrorCode/{response.error_code}");
            return;
        }
        // Looked up after the summon, so the model describes the relic as it is now owned, and
        // Welcome can tell whether it is worn.
        RelicModel relic = RelicUtils.GetRelicModel(response.namecode)!;
        // Held through the flare and the popup, and let go below once the popup has closed.
        UntoldPrize.Hold(new());
        shrine.Flare();
        await CallFuncDelay.RealSeconds(RelicShrine.FlareSeconds);
        await PopupRelicSummon.ShowAsync(relic);
        isSummoning = false;
        UntoldPrize.LetGo();
        // If the player has left the page meanwhile, no welcome is played; Enabled loads the
        // shrine on return.
        if (IsAwake) shrine.Welcome(relic);
    }
}
