/*
 * Builds one page of small cells, grouped in rows by kind. Build sets up the skill and the two
 * stat cells itself and gets the others from helpers that create a cell, fill it through its
 * method and return it. Line puts such cells into a row. The gear is looked up in the equipment
 * table, while the other cells are given their data directly, and several of them answer a tap
 * with a toast.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The small cells of lists: gear, looks, medals, rewards and stats.</summary>
static class SlotSamples
{
    public static UiNode Build()
    {
        var skill = new IconSkill { OnClickSkill = static tapped => Toast.showToast($"{tapped.m_NameCode}") };
        skill.SetSkill(new(HeroSkill.NameCode.Grenade, coolDown: 4), "icons/skills/DemolitionGrenade");
        var stat = new ItemRewardStat();
        // nameof gives the text "ATK" and lets the compiler catch a renamed stat.
        stat.SetStat(nameof(HeroMainStat.ATK), "+5%");
        var counted = new StatsItem();
        counted.SetStat("Default/quest_complete", "128");
        counted.SetBGColor(Theme.TabText);

        return Gallery.Page(
            new Ribbon("Slots"),
            Line(Gear(null), Gear(ItemRarity.Rare), Gear(ItemRarity.Epic, hasGold: true), Gear(ItemRarity.Legendary, hasGold: false)),
            Line(SkinReward("Skin_Knight_Gold"), SkinReward("Skin_Knight_Night"), SkinReward("Skin_Witch_Candy"), skill),
            Line(Element(static element => element.SetElement(1, 12, hide: false)), Element(static element => element.SetMedal(3, hide: false))),
            Line(Reward(new() { type = RewardType.shard, subValue = "pet", e_name_code = "fox", count = 5, rarity = ItemRarity.Epic }, glows: true),
                Reward(new() { type = RewardType.summon_box_skill, count = 10 }), Reward(new() { type = RewardType.ruby, count = 50, hide_bg = true }), stat),
            Line(Medal("ranking", "Common/Complete", isWon: true), Medal("arena", "Default/longest_survived", isWon: true), Medal("ranking_silver", "Default/complete_room", isWon: false)),
            Compared(new("attack", 1100, "gear", 0) { displayType = SupportDataDisplayType.Better }, Theme.Red),
            Compared(new("crit_chance", 1.2345f, "gear", 0) { displayType = SupportDataDisplayType.Worse }, Theme.Gold),
            Compared(new("range", 12.5f, "weapon", 0), Theme.SkyBlue), counted);
    }

    /// <summary>
    /// Takes cells of different types as nodes, so gear, skins and the skill can stand in the same
    /// row.
    /// </summary>
    static Row Line(params Node[] cells) => new(gap: 26) { Margin = new(0, 4), Content = cells };

    /// <summary>
    /// Makes an empty slot for a null rarity and otherwise one with the first weapon of that
    /// rarity. The hasGold flag has three states: null leaves out the power-up, true and false show
    /// it with and without enough gold.
    /// </summary>
    static BasicSlotItem Gear(ItemRarity? rarity, bool? hasGold = null)
    {
        // An empty slot passes no item, so the handler checks for null before it reads the code.
        var slot = new BasicSlotItem { ActionClickEquipment = static item => Toast.showToast(item == null ? "Default/coming_soon" : "Equipment/" + item.m_NameCode) };
        // A null rarity equals no number, so Find then returns null, just as it does when the
        // table has no such weapon.
        DBEquipment? row = DBHelper.GetListEquipment().Find(item => item.rarity == (int?)rarity && item.type == nameof(EquipmentType.weapon));
        // The rarity is unwrapped only when a row was found, which a null rarity rules out.
        slot.SetEquipmentModel(row == null ? null : new() { m_NameCode = row.name_code, m_Type = EquipmentType.weapon, m_Rarity = rarity!.Value, m_Level = 7 }, EquipmentType.armor);
        if (hasGold != null) slot.ShowPowerUp(true, hasGold.Value);
        return slot;
    }

    static ItemHeroSkin SkinReward(string code)
    {
        var tile = new ItemHeroSkin();
        tile.ShowSkinReward(code);
        return tile;
    }

    /// <summary>
    /// The caller passes the filling step, because an element can be set either as an element or as
    /// a medal and the two calls take different values.
    /// </summary>
    static HeroElement Element(Action<HeroElement> fill)
    {
        var element = new HeroElement();
        fill(element);
        return element;
    }

    static ItemReward Reward(ItemRewardData reward, bool glows = false)
    {
        var cell = new ItemReward();
        cell.SetData(reward, glows);
        return cell;
    }

    /// <summary>
    /// The name is kept in the data and is also what the toast shows on a tap. isWon decides
    /// whether the medal counts as unlocked.
    /// </summary>
    static MedalItem Medal(string code, string name, bool isWon)
    {
        var cell = new MedalItem { OnClickMedal = static medal => Toast.showToast(medal.name) };
        cell.SetMedal(new() { name_code = code, name = name, isUnlocked = isWon });
        return cell;
    }

    /// <summary>
    /// The colour is given separately from the data, so it does not follow from displayType: the
    /// row marked Better is red and the one marked Worse is gold.
    /// </summary>
    static ItemSupport Compared(ItemSupportData stat, Color colour)
    {
        var row = new ItemSupport();
        row.SetValue(stat, colour);
        return row;
    }
}
