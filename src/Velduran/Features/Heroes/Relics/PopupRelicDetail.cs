/*
 * Shows the relics of one class, with one chosen to be equipped or enhanced. Show(RelicModel)
 * settles the class and the index, and UpdateUI then reads the list anew and redraws card, row and
 * buttons from it. Arrows, row items, successful actions and money changes all come back to
 * UpdateUI. The rules for equipping and enhancing lie in OfflineLogic; this popup asks them and
 * shows the result.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The relics of one class: the chosen one in full, to be put on or raised.</summary>
sealed class PopupRelicDetail : SingletonPopup<PopupRelicDetail>
{
    readonly RelicCard card;
    readonly Row listRelicItem = new(gap: 20) { Height = 132, Align = At.Top, Padding = new(0, 8, 0, 0) };
    readonly CurrencyPill txtRelicMaterial = new("RelicDetail_Material", UILoadoutRelic.MaterialIcon, width: 140) { HasPlus = false, Anchor = At.LowerRight, Position = new(-16, -12) };
    readonly Button btnEquip;
    readonly EnhanceButton btnEnhance;
    PopupFrame frame = null!;
    List<RelicModel> relics = [];
    RelicClass currentRelicClass;
    int chosen;

    public PopupRelicDetail()
    {
        // Made in the constructor because the arrows' click handlers use this instance, which a
        // field initialiser may not do.
        card = new(NewStep("RelicDetail_BtnPrev", "ui/arrow_left", At.Left, -1), NewStep("RelicDetail_BtnNext", "ui/arrow_right", At.Right, 1), txtRelicMaterial);
        btnEquip = new("RelicDetail_BtnEquip", Style.Blue) { Stretch = Stretch.Both, Letters = Theme.Button.Sized(26), OnClick = OnClickEquip, OnRefused = ExplainEquip };
        btnEnhance = new() { Stretch = Stretch.Both, OnClick = OnClickEnhance, OnRefused = ExplainEnhance };
    }

    /// <summary>
    /// Can be read only once UpdateUI has filled the list and while the index lies within it.
    /// </summary>
    RelicModel Chosen => relics[chosen];

    public void Show(RelicModel relic)
    {
        Show();
        currentRelicClass = relic.relic_class;
        frame.Title = $"Relic/{currentRelicClass}";
        // Compared by namecode, so a model with an outdated level still finds its place. The relic
        // has to be in its class's list: FindIndex would otherwise give -1, which Chosen cannot
        // read.
        chosen = RelicUtils.GetRelicModels(currentRelicClass).FindIndex(each => each.namecode == relic.namecode);
        UpdateUI();
    }

    protected override UiNode Build() => frame = new PopupFrame
    {
        Gap = 12, Content = [card, listRelicItem, new Row(gap: 12) { Stretch = Stretch.Width, Height = 96, Content = [btnEquip, btnEnhance] }],
    };

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, () =>
    {
        // While hidden there is nothing to redraw; the next Show reads everything anew.
        if (IsShown) UpdateUI();
    });

    /// <summary>
    /// Steps round in a ring. Of 5 relics, back from 0 gives (0 - 1 + 5) % 5 = 4 and on from 4
    /// gives 10 % 5 = 0; without the added count, the step back would stay at -1. The offset also
    /// follows the sign, 20 inwards from either side.
    /// </summary>
    RoundButton NewStep(string name, string icon, Vector2 side, int by) =>
        new(name, icon, size: 62) { Anchor = side, Position = new(-20 * by, 0), OnClick = () => SetSelectRelic((chosen + by + relics.Count) % relics.Count) };

    void SetSelectRelic(int index)
    {
        chosen = index;
        UpdateUI();
        card.Bump();
    }

    void UpdateUI()
    {
        // The choice is kept as an index across reloads, so the models must come in the same order
        // each time.
        relics = RelicUtils.GetRelicModels(currentRelicClass);
        listRelicItem.Fill(Enumerable.Range(0, relics.Count), (RelicItem item, int index) =>
        {
            item.SetRelic(relics[index]);
            item.SetSelected(index == chosen);
            item.SetUpgradeNoti(relics[index].CanEnhance);
            (item.Name, item.OnClick) = ($"RelicItem{index}", () => SetSelectRelic(index));
        });

        RelicUpgradeStatus status = OfflineLogic.CheckUpgradeRelic(Chosen.Config);
        // Does not ask whether the material suffices: an owned relic at level 4 previews level 5
        // even when the player cannot pay yet. The "with" makes a copy, so the listed relic keeps
        // its level.
        bool canRise = Chosen.IsOwned && status.relic_status == RelicStatus.LevelUp;
        card.Show(Chosen, canRise ? Chosen with { level = Chosen.level + 1 } : null);
        txtRelicMaterial.Write($"{Readable.Number(DBHelper.GetGameData()!.data!.relic_material)}");
        (btnEquip.Text, btnEquip.IsOff) = (Chosen.IsWorn ? "Common/equipped" : "Common/equip", Chosen.IsWorn || !Chosen.IsOwned);
        btnEnhance.Show(Chosen.IsOwned ? status : null);
    }

    void OnClickEnhance()
    {
        // A success of 0 means nothing was done, so there is neither sound nor swelling.
        if (OfflineLogic.DoEnhanceRelic(Chosen.namecode).success == 0) return;
        SoundConfig.getInstance().PlaySoundEnhance();
        ShowChange();
    }

    void OnClickEquip()
    {
        if (OfflineLogic.DoEquipRelic((int)currentRelicClass, Chosen.namecode).success == 0) return;
        SoundConfig.getInstance().PlaySoundEquip();
        ShowChange();
    }

    void ShowChange()
    {
        UpdateUI();
        card.Bump();
    }

    void ExplainEquip()
    {
        // The button is also off for a worn relic, but then its text already says so and no toast
        // comes.
        if (!Chosen.IsOwned) Toast.showToast("Loadout/not_owned");
    }

    void ExplainEnhance()
    {
        // Ownership is asked first, then the top level; what remains is answered with the offer of
        // material.
        if (!Chosen.IsOwned) Toast.showToast("Loadout/not_owned");
        else if (OfflineLogic.CheckUpgradeRelic(Chosen.Config).relic_status == RelicStatus.Promotion) Toast.showToast("Loadout/is_top");
        else UILoadoutRelic.OfferMaterial();
    }

    /// <summary>The next level with its price, again and again while it is held.</summary>
    sealed class EnhanceButton : HoldClickableButton
    {
        readonly CostLine price = new();

        public EnhanceButton() : base("RelicDetail_BtnEnhance", Style.Green)
        {
            Letters = Theme.Button.Sized(26);
            Add(price);
        }

        /// <param name="status">None for a relic that is not found yet.</param>
        public void Show(RelicUpgradeStatus? status)
        {
            // Without a status the comparisons with null are false: the text stays "enhance", the
            // button is off and the price hidden.
            Text = status?.relic_status == RelicStatus.Promotion ? "Common/max" : "Loadout/enhance";
            IsOff = status is not { can_upgrade: true };
            price.Active = status?.relic_status == RelicStatus.LevelUp;
            price.Show(UILoadoutRelic.MaterialIcon, Readable.Number(status?.material_require ?? 0), !IsOff);
            this.ShowNotice(!IsOff);
        }
    }
}
