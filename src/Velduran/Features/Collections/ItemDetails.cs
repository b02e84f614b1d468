/*
 * Keeps one loaded item of a collection and draws it as picture, texts, effect rows and three
 * buttons. Show swaps the item and turns the plate; Renew loads the same item again and celebrates
 * a higher level. Enhancing and fusing do not redraw anything themselves: the collection posts its
 * reload event, and the observer set in Created calls Renew. Equipping is handed to the owner
 * through OnClickEquip.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// One item in full: its picture on a stage, what it does now and after its shards were used, and what can be done with it.
/// The same for gear, pets and skills.
/// </summary>
sealed class ItemDetails : Column
{
    /// <summary>
    /// One half of the turn; closing and opening again take 0.2 seconds together.
    /// </summary>
    const float TurnSeconds = 0.1f;

    readonly ItemCollection items;
    /// <summary>
    /// The f makes this a division of floats, about 0.76; between whole numbers it would be 0.
    /// </summary>
    readonly BaseSlotItem plate = new(178, iconPart: 136 / 178f) { Position = new(16, 19), IsTouchable = false };
    readonly Image letter = new(Rarity.Letter(0)) { Size = new(29, 40), Position = new(216, 34) };
    readonly Label name = new("", Theme.Title.Sized(27)) { Position = new(256, 34), Size = new(262, 40) };
    readonly Label level = new("", Theme.Warm.Sized(22)) { Position = new(216, 90), Size = new(140, 34) };
    readonly Label rarity = new("", Theme.Title.Sized(19)) { Position = new(356, 90), Size = new(156, 34), Align = At.Right };
    readonly FillBar shards = new(Style.Blue) { Position = new(214, 134), Size = new(300, 36), Letters = Theme.Amount.Sized(20) };
    readonly Row tags = new(gap: 6) { Position = new(214, 177), Height = 28 };
    readonly EffectRow[] effects;
    readonly ItemDescription description = new();
    readonly Button btnEquip, btnEnhance, btnFuse;

    /// <param name="name">Begins the names of the buttons, which tutorials look for.</param>
    public ItemDetails(ItemCollection items, string name) : base(gap: 10)
    {
        (this.items, Item) = (items, items.LoadAll().First());
        Stretch = Stretch.Width;
        btnEquip = NewButton(name + "_BtnEquip", Style.Blue, "Common/equip", ClickEquip);
        // Item is read at the click, not here, so the button acts on whatever is shown by then.
        // The result can be dropped because success comes back as the reload event.
        btnEnhance = NewButton(name + "_BtnEnhance", Style.Orange, "Loadout/enhance", () => items.Enhance(Item.namecode));
        btnFuse = NewButton(name + "_BtnFuse", Style.Purple, "Common/fuse", () => items.Fuse(Item.namecode));
        // An owned item that is refused here is already worn, which the button's own text says, so
        // the empty reason shows no toast.
        btnEquip.OnRefused = () => Explain(Item.m_Unlocked ? "" : "not_owned");
        // The order matters: an item not owned is told so before its level or shards are looked
        // at. The number goes along with each reason, and a text without a slot for it ignores it.
        btnEnhance.OnRefused = () => Explain(!Item.m_Unlocked ? "not_owned" : Item.IsAtTop ? "is_top" : "needs_shards", Item.m_RequireShard);
        btnFuse.OnRefused = ExplainFuse;
        // The rows are built once from the collection's effects and only refilled later, so the
        // number and kinds of effects must not depend on the item.
        effects = [.. items.Effects.Select(static effect => new EffectRow(effect))];
        Compose(
            new Showcase { Stretch = Stretch.Width, Height = 216, RaysAt = new(0.2f, 0.5f), Content = [plate, letter, this.name, level, rarity, shards, tags] },
            new Column(gap: 4) { Stretch = Stretch.Width, Content = [.. effects, description] },
            new Row(gap: 11) { Stretch = Stretch.Width, Height = 84, Margin = new(0, 4, 0, 0), Content = [btnEquip, btnEnhance, btnFuse] });
    }

    public required Action<CollectionModel> OnClickEquip { get; init; }

    /// <summary>
    /// Starts as the first of the order, so it is never null; a collection without items makes the
    /// constructor throw. It is replaced by a newly loaded model in Renew.
    /// </summary>
    public CollectionModel Item { get; private set; }

    /// <summary>Another item turns over to it.</summary>
    public void Show(CollectionModel item)
    {
        // Must be compared before Item is overwritten, or no item would ever count as another.
        bool isOther = Item.namecode != item.namecode;
        Item = item;
        UpdateUI();
        // A turn that was cut short leaves the plate narrow, so its motions end and its full size
        // returns before anything new begins.
        plate.StopMotions();
        plate.Scale = Vector2.One;
        if (!isOther || !plate.IsAwake)
        {
            ShowPlate();
            return;
        }
        // The picture changes when the width is 0 and nobody can see the swap. The texts have
        // changed already, in UpdateUI.
        plate.Begin().ScaleTo(new Vector2(0, 1), TurnSeconds, Ease.InQuad).Then.Call(ShowPlate).Then.ScaleTo(Vector2.One, TurnSeconds).InRealTime();
    }

    /// <summary>It may have changed meanwhile.</summary>
    public void Renew()
    {
        int before = Item.m_Level;
        // An item that can no longer be loaded stays as it was.
        Item = items.Load(Item.namecode) ?? Item;
        UpdateUI();
        // Equipping and fusing lead here too, so only a higher level gets sound and motion: from 4
        // to 6 does, from 4 to 4 merely refreshes.
        if (Item.m_Level <= before || !IsAwake) return;
        SoundConfig.getInstance().PlaySoundEnhance();
        level.Swell(1.3f);
        plate.ScaleTo(1.12f, 0.08f).Then.ScaleTo(1, 0.25f, Ease.OutBack).InRealTime();
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_COLLECTION, news =>
    {
        // All collections post the same event, so the sender tells whether this one has changed.
        if (news.sender == items && IsAwake) Renew();
    });

    void ClickEquip() => OnClickEquip(Item);

    void ExplainFuse()
    {
        // At the top with enough shards, what still holds fusing back is being the last of the
        // order, which has no next item to turn into.
        if (!Item.IsAtTop) Explain("fuses_at_top", items.TopLevel);
        else Explain(Item.CanFuse() ? "is_finest" : "needs_shards", CollectionModel.ShardsToFuse);
    }

    /// <summary>Why a button is gray.</summary>
    static void Explain(string why, int number = 0)
    {
        if (why != "") Toast.showToast(string.Format(LanguageUtils.GetLocalizeShort(why, LanguageCategory.Loadout), number));
    }

    void ShowPlate()
    {
        plate.Show(items.PictureOf(Item), (int)Item.m_Rarity);
        plate.ShowLock(!Item.m_Unlocked);
    }

    void UpdateUI()
    {
        letter.Show(Rarity.Letter((int)Item.m_Rarity));
        name.Text = items.TextOf(Item);
        level.Text = LanguageUtils.WriteLevel(Item.m_Level);
        rarity.Text = $"Default/{Item.m_Rarity}";
        rarity.Style = rarity.Style.In(Rarity.Color((int)Item.m_Rarity));
        shards.ShowShards(Item.m_Shard, Item.m_RequireShard);
        tags.Fill(items.TagsOf(Item), static (ItemTag view, string tag) => view.Text = tag);

        // Loaded once for all rows. Without a grown item the rows show only the present value, and
        // without a rival they hide the comparison.
        CollectionModel? grown = items.LoadGrown(Item), worn = items.LoadRival(Item);
        foreach (EffectRow effect in effects) effect.Show(Item, grown, worn);
        description.Show(items.DescriptionOf(Item), items.CooldownOf(Item));
        UpdateButton();
    }

    void UpdateButton()
    {
        // With a single place a worn item can only be replaced, so its button is off; with several
        // the same button takes it off.
        bool canTakeOff = items.Places > 1;
        btnEquip.Text = !Item.m_Equiped ? "Common/equip" : canTakeOff ? "Common/unequip" : "Common/equipped";
        btnEquip.Style = Item.m_Equiped ? Style.Sand : Style.Blue;
        btnEquip.IsOff = !Item.m_Unlocked || Item.m_Equiped && !canTakeOff;
        // Marks the item only if it is the one suggested; collections that suggest nothing never
        // show this sign.
        btnEquip.ShowNotice(items.FindBetter()?.namecode == Item.namecode);

        btnEnhance.IsOff = !Item.CanUpgrade();
        btnEnhance.ShowNotice(Item.CanUpgrade());
        // Asks the collection rather than the item, since only the collection knows which is the
        // last of the order.
        btnFuse.IsOff = !items.CanFuse(Item);
    }

    static Button NewButton(string name, Style style, string text, Action click) =>
        new(name, style, text) { Stretch = Stretch.Both, Letters = Theme.Button.Sized(24), OnClick = click };
}
