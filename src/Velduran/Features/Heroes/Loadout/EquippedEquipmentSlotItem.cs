/*
 * One slot of the loadout, bound to a single kind of gear for its whole life.
 * LoadEquippedEquipment reads the worn piece, draws it through ShowWorn and then sets the signs;
 * it has to be called again after a change, as the slot does not watch the data. Helmets and
 * gloves are read from their own tables, the other kinds through their collection. A tap opens the
 * popup of that kind, or tells what is still needed while the feature is locked.
 */
namespace Velduran;

/// <summary>What the hero wears of one kind of gear; a tap leads to everything of that kind.</summary>
sealed class EquippedEquipmentSlotItem : BaseSlotItem
{
    readonly EquipmentType type;

    public EquippedEquipmentSlotItem(EquipmentType type) : base(108)
    {
        this.type = type;
        // The kind becomes part of the name, for example Loadout_BtnGloves for gloves, so code
        // that finds the slot by name depends on the enum's spelling.
        Name = "Loadout_Btn" + StringCase.FirstCharToUpper(type.ToString());
        OnClick = Open;
    }

    GearCollection? Items => ItemCollection.Of(type);

    /// <summary>Helmets and gloves open late in the game.</summary>
    (GameFeature Feature, GameFeature Opener)? Gate => type switch
    {
        EquipmentType.helmet => (GameFeature.Helmet, GameFeature.SummonHelmet),
        EquipmentType.gloves => (GameFeature.Gloves, GameFeature.Gloves),
        _ => null,
    };

    /// <summary>
    /// A kind without a gate counts as open; for the others the feature itself decides, not the
    /// opener.
    /// </summary>
    bool IsOpen => Gate is not { } gate || GameFeaturesUtils.IsUnlockedFeature(gate.Feature);

    public void LoadEquippedEquipment()
    {
        DBUserProperty? player = DBHelper.GetGameData()?.data;
        switch (type)
        {
            case EquipmentType.helmet:
                DBPlayerHelmet? helmet = DBHelper.GetDBPlayerHelmetByUid(player?.GetEquippedHelmetUid() ?? "");
                // With no helmet worn the namecode is null, and ShowWorn then draws the empty slot
                // and ignores the zeros.
                ShowWorn(helmet?.namecode, helmet?.rarity ?? 0, helmet?.level ?? 0);
                break;
            case EquipmentType.gloves:
                DBPlayerGloves? gloves = DBHelper.GetDBPlayerGlovesByUid(player?.GetEquippedGlovesUid() ?? "");
                ShowWorn(gloves?.name_code, gloves?.rarity ?? 0, gloves?.level ?? 0, gloves?.enhance_level ?? 0);
                break;
            default:
                // Only kinds that have a collection may reach this branch; for another kind Items
                // would be null and the call would throw.
                EquipmentModel? worn = Items!.LoadWorn();
                ShowWorn(worn?.namecode, (int)(worn?.m_Rarity ?? 0), worn?.m_Level ?? 0);
                break;
        }
        ShowSigns();
    }

    void ShowWorn(string? namecode, int rarity, int level, int enhanced = 0)
    {
        if (namecode == null) ShowEmpty("Images/Equipment/Icon/" + type);
        else
        {
            Show($"Images/UI/Gear/{type}/{namecode}", rarity);
            // The enhancement is added only above 0: 3 puts " +3" behind the level, 0 adds
            // nothing. Only gloves pass this value.
            string more = enhanced > 0 ? $" +{enhanced}" : "";
            Tag($"{LanguageUtils.WriteLevel(level)}{more}");
            ShowLock(false);
        }
        // Comes last, so that a locked feature shows its lock even after a worn piece has taken it
        // away.
        if (!IsOpen) ShowLock(true);
    }

    /// <summary>A better piece comes before shards that wait.</summary>
    void ShowSigns()
    {
        // At most one of the two signs is lit: with a better piece at hand the upgrade sign stays
        // off, even if something could also be upgraded.
        bool hasBetter = EquipmentUtils.CanEquipBetterGear(type);
        this.ShowNotice(hasBetter);
        SetUpgradeNoti(!hasBetter && EquipmentUtils.ShouldShowNotiGear(type));
    }

    void Open()
    {
        // Gate has a value here, since IsOpen is false only for a gated kind. The opener is what
        // gets explained: for helmets that is SummonHelmet, although the lock itself depends on
        // Helmet.
        if (!IsOpen) GameFeaturesUtils.ShowGameFeatureUnlockRequire(Gate!.Value.Opener);
        else if (type == EquipmentType.gloves) PopupGloves.getInstance().Show();
        else if (type == EquipmentType.helmet) PopupHelmet.getInstance().Show();
        else if (type == EquipmentType.weapon) PopupWeapon.getInstance().Show();
        else if (type == EquipmentType.armor) PopupArmor.getInstance().Show();
        else PopupBelt.getInstance().Show();
    }
}
