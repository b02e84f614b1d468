/*
 * Offers trials of reward popups and shows a large reward as a grid of cells. Trials holds the
 * actions, and Build turns them into buttons and adds the grid. Few, Many and Purse are the sample
 * contents; they are properties that create a new object on each read, so a popup that changes its
 * reward does not alter the next trial. OpenChest and Summon pass themselves on to their popups,
 * which can start another round through them.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What the player gets, and how it is celebrated.</summary>
static class RewardSamples
{
    /// <summary>
    /// The rewards are read inside the lambdas, so they are created on the click and not when the
    /// table is built.
    /// </summary>
    public static readonly (string Title, Action Open)[] Trials =
    [
        ("Few", () => RewardShower.ShowReward(Few).Forget()), ("Many", () => RewardShower.ShowReward(Many).Forget()),
        ("From a chest", () => RewardShower.ShowReward(Few, "ChestGold").Forget()),
        ("New hero", () => RewardShower.ShowReward(new() { unlock_heros = [new() { hero_name_code = "Ninja", promotion = 3 }] }, disableChest: true).Forget()),
        ("Summon 11", () => Summon(11)), ("Summon 35", () => Summon(35)), ("Small chest", () => OpenChest("ChestGold").Forget()),
        ("Level", () => PopupPlayerLevelUp.OpenAsync(12, Purse)), ("Thanks", Thank),
        ("In the world", () => PopupTooltipItemReward.ShowInfo(Purse, Vector2.Zero)),
    ];

    public static UiNode Build()
    {
        var cells = new Grid(columns: 5, gap: 14);
        cells.Fill(BaseRewardData.GetListItemRewardData(Many, false), (ItemReward cell, ItemRewardData reward) => cell.SetData(reward));

        var contents = new Button("open_Contents", Style.Blue, "Contents");
        // The tooltip is placed by the button, so the handler is attached after the button has
        // been created.
        contents.OnClick = () => PopupTooltipItemReward.ShowInfo(Purse, contents);
        return Gallery.Page(new Ribbon("Rewards"), Gallery.Trials(Trials), contents, cells);
    }

    /// <summary>
    /// Shows the chest, waits for the popup's result and writes it in a toast. When the popup asks
    /// for another chest, the callback starts a new run with that type, without this run waiting
    /// for it.
    /// </summary>
    static async Task OpenChest(string type)
    {
        ChestResultData held = ChestResultData.GetChestResultData(Few);
        (held.disableGoToChest, held.showBtnChange) = (false, true);
        Toast.showToast($"{await PopupChestOpen.ShowAnimRevealAsync("rewards", held, type, static next => OpenChest(next).Forget())}");
    }

    static void Thank()
    {
        // Offline data is made only when none is loaded, so a player already in memory is not
        // replaced.
        if (DBHelper.GetGameData() == null) OfflineMgr.InitData("");
        PopupInterRewards.ShowReward("gallery").Forget();
    }

    static void Summon(int amount)
    {
        var drawn = new BaseRewardData();
        List<DBEquipment> gear = DBHelper.GetList<DBEquipment>();
        for (int i = 0; i < amount; i++)
        {
            // The first draw covers the whole list and the later ones its first half. With 40
            // pieces the limits are 40 and 20. Multiplying before dividing keeps the integer
            // division from giving 0 for the half.
            DBEquipment item = gear[Dice.Below(gear.Count * (i == 0 ? 4 : 2) / 4)];
            // A piece not drawn yet yields a default tuple with count 0, so it starts at 1.
            // Repeats raise the count of one entry, so there may be fewer entries than draws,
            // while the counts add up to the amount.
            int count = drawn.shards.GetValueOrDefault(item.name_code).count + 1;
            drawn.shards[item.name_code] = (item.type, count, item.rarity);
        }
        // Summon itself is the callback, so the popup can ask for a further draw with an amount of
        // its choice.
        PopupReward.ShowAnimReveal(SummonType.Gear, drawn, Summon);
    }

    static OfferData Purse => new() { gold = 500, ruby = 20, keys = { ["gold"] = 1 } };

    static BaseRewardData Few => new()
    {
        gold = 12_000, ruby = 150, exp = 800, keys = { ["BossRaid"] = 2 },
        shards = { ["ember_sword"] = ("weapon", 1, 4), ["axe"] = ("skill", 3, 3) },
    };

    static BaseRewardData Many => new()
    {
        gold = 1_250_000, ruby = 2500, hero_material = 40, hero_upgrade = 3, research_material = 5, graveyard_shovel = 2, bp_token = 30, luminous = 7,
        keys = { ["gold"] = 1 }, material = { ["weapon"] = 20 }, alchemy_fragments = { ["Archer"] = 12 },
        shards = { ["dawn_wings"] = ("weapon", 1, 6), ["fox"] = ("pet", 2, 2), ["old_sword_1"] = ("weapon", 4, 0) },
    };
}
