/*
 * Shows one set of the collection book as a row: stat and bonus above, the set's things below.
 * LoadCollection fills the row from a model and keeps it for the button's handlers. A successful
 * click on the button loads the row again, plays the effects and posts OnUpdateCollectionBook, on
 * which PopupCollectionBook renews its totals.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The row of one set: its bonus now and next, and its things with the level that each must reach.</summary>
sealed class CollectionBookItem : Panel
{
    readonly Image statIcon = new("ui/lock") { Size = new(54) };
    readonly Label title = new("", Theme.RowTitle.Sized(22)) { Stretch = Stretch.Width };
    readonly Label bonus = new("", Theme.Note.Sized(18)) { Stretch = Stretch.Width };
    readonly Stamp maximum = new("ui/max") { Height = 48, Margin = new(8, 0) };
    readonly Row slots = new(gap: 12) { Anchor = At.Top, Position = new(0, 10) };
    /// <summary>
    /// Assigned only in LoadCollection, which must therefore run before CanEnhance or a click reads
    /// it.
    /// </summary>
    CollectionBookItemModel set;

    public CollectionBookItem() : base("ui/panel_row")
    {
        (Stretch, Height, Padding) = (Stretch.Width, 232, new(12, 10, 12, 16));
        // While the set cannot rise the button stays in view but off, and a tap leads to Explain.
        // At the last level it gives way to the maximum stamp.
        btnEnhance = new("", Style.Green, "Loadout/enhance") { Size = new(132, 62), Letters = Theme.ButtonSmall, OnClick = OnClickEnhance, OnRefused = Explain };
        var words = new Column(gap: 0) { Stretch = Stretch.Width, Content = [title, bonus] };
        Compose(
            new Row(gap: 8) { Stretch = Stretch.Width, Height = 66, Anchor = At.Top, Content = [statIcon, words, btnEnhance, maximum] },
            new Panel("ui/album_page") { Stretch = Stretch.Width, Height = 136, Anchor = At.Bottom, Blocks = false, Content = [slots] });
    }

    public Button btnEnhance { get; }

    public bool CanEnhance => set.can_enhance;

    public void LoadCollection(CollectionBookItemModel model)
    {
        set = model;
        string name = LanguageUtils.GetLocalizeShort(set.namecode, LanguageCategory.CollectionBook);
        // The value at the goal level is added only when the set can rise now; otherwise the bonus
        // stands alone.
        string next = set.can_enhance ? $" <color=#2f8a2c>» {ItemEffect.WriteShare(set.ValueAt(set.Goal))}</color>" : "";
        title.Text = Write("set_level", name, set.level);
        bonus.Text = $"{LanguageUtils.GetLocalizeShort($"{set.main_stat}", LanguageCategory.Stats)} {ItemEffect.WriteShare(set.stat_value)}{next}";
        statIcon.Show($"icons/stats/{set.main_stat}");
        (btnEnhance.Name, btnEnhance.Active, btnEnhance.IsOff, maximum.Active) = ("BtnEnhance_" + set.namecode, !set.IsFull, !set.can_enhance, set.IsFull);
        btnEnhance.ShowNotice(set.can_enhance);
        // The icon stays dimmed while active_level is 0, the same state in which Explain asks for
        // the whole set.
        statIcon.Color = set.active_level > 0 ? Color.White : Theme.Locked;
        slots.Fill(set.items, (CollectionBookSlotItem slot, string item) => slot.LoadItem(set, item));
    }

    static string Write(string text, params object[] values) => string.Format(LanguageUtils.GetLocalizeShort(text, LanguageCategory.CollectionBook), values);

    void OnClickEnhance()
    {
        // A refused raise ends here, before any sound, motion or notification.
        if (OfflineLogic.DoEnhanceCollectionBook(set.namecode).success == 0) return;
        SoundConfig.getInstance().PlaySoundEnhanceAll();
        LoadCollection(set);
        statIcon.PopIn(delay: 0);
        // The things jump one after the other: the first at once, the third after 0.12 seconds.
        // Slots that are not active are left out and take no turn.
        foreach (var (place, slot) in slots.Children.OfType<CollectionBookSlotItem>().Where(static slot => slot.Active).Index()) slot.Cheer(place * 0.06f);
        NotificationCenter.PostNotification(this, NotificationKey.OnUpdateCollectionBook);
    }

    /// <summary>
    /// At active_level 0 the player is told to collect everything, after that which level all
    /// things must reach.
    /// </summary>
    void Explain() => Toast.showToast(set.active_level == 0 ? "CollectionBook/collect_all" : Write("raise_all", set.Goal));

    /// <summary>One thing of a set: dark until it is owned, its level red while it holds the set back.</summary>
    sealed class CollectionBookSlotItem() : BaseSlotItem(108)
    {
        public void LoadItem(CollectionBookItemModel set, string namecode)
        {
            // Any type but skill and pet counts as gear, which covers two collections; the
            // weapons' order decides which of them holds the thing.
            ItemCollection kind = set.type switch
            {
                CollectionBookItemModel.Skill => ItemCollection.Skills,
                CollectionBookItemModel.Pet => ItemCollection.Pets,
                _ => ItemCollection.Weapons.Order.Contains(namecode) ? ItemCollection.Weapons : ItemCollection.Armor,
            };
            // A name code that its collection cannot load leaves the slot as it was.
            if (kind.Load(namecode) is not { } item) return;
            int level = set.LevelOf(namecode);
            string text = Write("item_level", level, set.Goal);
            Show(kind.PictureOf(item), (int)item.m_Rarity);
            ShowLock(level == 0);
            // The level is coloured while below the goal: with a goal of 5, a 3 is coloured and a
            // 5 is plain. Level 0 also gets the lock.
            Tag($"{(level < set.Goal ? $"<color=#ff806c>{text}</color>" : text)}");
            OnClick = () => PopupTooltip.ShowInfo(kind.TextOf(item), this);
        }

        public void Cheer(float delay) => this.Begin().Wait(delay).ScaleTo(1.15f, 0.1f).Then.ScaleTo(1, 0.25f, Ease.OutBack).InRealTime();
    }
}
