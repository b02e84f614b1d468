using Velduran.Engine;

namespace Velduran;

/// <summary>One stat that gold raises: what it is worth now, what it would be worth, and the price.</summary>
sealed class MainUpgradeItem : ListRow
{
    const float FlashSeconds = 0.5f;

    readonly BaseSlotItem icon;
    readonly Label lbLevel;
    readonly ValueChange values;
    readonly Label requirement;
    readonly Image btnMax, flash;
    double price;
    int level, maxLevel;
    bool isUnlocked;

    public MainUpgradeItem(MainStat stat) : this(stat, new BaseSlotItem(66) { IsTouchable = false }) { }

    MainUpgradeItem(MainStat stat, BaseSlotItem icon) : base(icon, $"Stats/{stat.Stat}", height: 82)
    {
        (Stat, this.icon) = (stat, icon);
        icon.Show($"icons/stats/{stat.Stat}", stat.Plate);
        Beside = lbLevel = new("", Theme.Note);
        Below = values = new("", "");
        btnUpgrade = new($"btnLevelUp{stat.Stat}", Style.Yellow, "icons/currency/gold")
        {
            Stretch = Stretch.Both, Letters = Theme.Button.Sized(24), OnClick = () => DoUpgrade(1), OnHoldClicked = BuyUpTo, OnRefused = Refuse,
            CostsNothing = true, // that anybody would miss: every fight brings gold
        };
        requirement = new("", Theme.Note) { Stretch = Stretch.Both, Lines = 3, Align = At.Middle };
        btnMax = new Stamp("ui/max") { Anchor = At.Middle, Height = 44 };
        Right = new UiNode { Size = new(168, 73), Content = [btnUpgrade, requirement, btnMax] };
        flash = new("ui/panel_row") { Stretch = Stretch.Both, Color = Theme.Gold, Alpha = 0 };
        Insert(0, flash);
    }

    public HoldUpgradeButton btnUpgrade { get; }

    public MainStat Stat { get; }

    public bool IsMax => maxLevel > 0 && level >= maxLevel;

    /// <summary>Takes over what the player's record says.</summary>
    public void LoadData()
    {
        level = Player?.GetMainUpgradeLevel(Stat.Stat) ?? 1;
        maxLevel = Stat.MaxLevel;
        price = DBHelper.GetMainUpgradePriceByLevel(Stat.Stat, level + 1);
        CheckUnlock();
        UpdateUI();
    }

    /// <summary>A row that is open stays so.</summary>
    public void CheckUnlock()
    {
        if (isUnlocked) return;
        (HeroMainStat other, int needed) = Stat.UnlockCondition;
        isUnlocked = other == Stat.Stat || needed < 1 || Player?.GetMainUpgradeLevel(other) >= needed;
        if (!isUnlocked) requirement.Text = string.Format(Text("unlock_at"), needed, Text(other.ToString()));
        icon.ShowLock(!isUnlocked);
        requirement.Active = !isUnlocked;
        ShowRightEnd();

        static string Text(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.Stats);
    }

    public void UpdateUI()
    {
        lbLevel.Text = LanguageUtils.WriteLevel(level);
        (string now, string next) = IsMax ? (Stat.Write(ValueAt(level)), "") : Stat.WriteStep(ValueAt(level), ValueAt(level + 1));
        values.WriteNow($"{now}");
        values.WriteNext($"{next}");
        btnUpgrade.Text = Readable.Price(price);
        ShowRightEnd();
        ShowWhetherAffordable();
    }

    /// <summary>Asked after every kill, so it changes nothing as long as the answer stays the same.</summary>
    public void ShowWhetherAffordable()
    {
        bool isTooDear = !CanUpgrade();
        if (btnUpgrade.IsOff != isTooDear) btnUpgrade.IsOff = isTooDear;
        if (isTooDear && !IsMax) SceneHome.instance?.flyingBox.TryWhileStuck(FlyingBoxType.Gold);
    }

    /// <summary>Several levels cost no more than the last of them. False when the player cannot pay that.</summary>
    public bool DoUpgrade(int levels)
    {
        if (!isUnlocked || IsMax) return false;
        if (OfflineLogic.UpgradeMainStat(Stat.Stat, level, levels, maxLevel).success == 0) return false;
        // The list has heard of it by now, and this row shows its new level.
        ShowAnimLevelUp();
        SoundConfig.getInstance().PlaySoundEnhance();
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPGRADE_MAINSTAT);
        UIHeader.getInstance().UpdateUI();
        return true;
    }

    /// <summary>Skills hasten the hero for seconds, and a lower number afterwards would look like a lost level: so of speed only what training gives is shown.</summary>
    double ValueAt(int level) => Stat.Stat == HeroMainStat.ASPD
        ? DBHelper.GetMainUpgradeValueByLevel(Stat.Stat, level)
        : GameDataManager.getInstance().m_HeroMainStat.GetHeroMainStatAt(Stat.Stat, level);

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    bool CanUpgrade() => !IsMax && DBHelper.GetGameData()?.gold >= price;

    /// <summary>As many of the levels as there is gold for, in halves.</summary>
    int BuyUpTo(int levels)
    {
        int before = level;
        for (; levels >= 1; levels /= 2)
            if (DoUpgrade(levels)) return level - before;
        if (IsMax) return 0;
        OfflineLogic.OfferGoldBox(price);
        Refuse();
        return 0;
    }

    static void Refuse() => Toast.showToast($"ErrorCode/{ErrorCode.MAIN_UPGRADE_NOT_ENOUGH_GOLD}", 1);

    void ShowRightEnd()
    {
        btnUpgrade.Active = isUnlocked && !IsMax;
        btnMax.Active = isUnlocked && IsMax;
    }

    void ShowAnimLevelUp()
    {
        flash.StopMotions();
        (flash.Alpha, flash.Scale) = (1, new(1.01f));
        flash.ScaleTo(1, 0.15f).InRealTime();
        flash.FadeTo(0, FlashSeconds).InRealTime();
    }
}
