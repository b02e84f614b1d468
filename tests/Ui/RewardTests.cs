/*
 * Plays through the pages that show rewards, heroes and chests, with the taps and the clock of
 * ScreenTest. A typical test starts a page, keeps its task without awaiting it, lets frames pass
 * with Wait, taps nodes by name and then checks page, task and rubies together. The order matters:
 * a page needs its frames before its buttons can be judged, and a task that waits for a tap would
 * hang the test if it were awaited first. Two table-driven tests stand beside these and check the
 * text, picture and name of rewards without opening a page.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public class RewardPageTests : ScreenTest
{
    readonly DBGameData player;

    public RewardPageTests() => player = OfflineMgr.InitData("");

    /// <summary>
    /// The codes become dictionary keys, so the same code given twice throws. The rarity is read
    /// from the equipment table, and a code that is missing there ends in a null reference, since
    /// the exclamation mark only quiets the compiler.
    /// </summary>
    static BaseRewardData Shards(params string[] codes) =>
        new() { shards = codes.ToDictionary(code => code, code => ("weapon", 1, DBHelper.GetDBEquipmentByNameCode(code)!.rarity)) };

    /// <summary>
    /// Rubies are rounded to whole numbers with halves going to the even side, so 2.5 gives 2 and
    /// 3.5 gives 4. Gold keeps its fraction. Large amounts take a letter, as 12,000 becomes 12.0A,
    /// while 999,999 rubies are still written out. A count of zero shows nothing, and some kinds
    /// ignore their count: seven pet boxes show 1.
    /// </summary>
    [Theory]
    [InlineData("ruby", 2.5, "2")]
    [InlineData("ruby", 3.5, "4")]
    [InlineData("ruby", 999_999.4, "999,999")]
    [InlineData("ruby", 1_000_000, "1B")]
    [InlineData("ruby", 0, "")]
    [InlineData("gold", 12.5, "12.5")]
    [InlineData("gold", 12_000, "12.0A")]
    [InlineData("summon_box_pet", 7, "1")]
    [InlineData("remove_ads", 1, "")]
    public void Amounts_fit_on_a_card(string type, double count, string shown) =>
        Assert.Equal(shown, RewardLook.CountOf(new() { type = Enum.Parse<RewardType>(type), count = count }));

    [Fact]
    public void Whatever_the_tables_pay_has_a_picture_a_name_and_a_story()
    {
        // A kind that needs no more than its type is taken straight from the enum, so a new member
        // is tested without a change here. Shard, hero, skin, key, alchemy_fragment,
        // mini_event_token and material are left out because they mean something only with a name
        // code, and get their rows below.
        List<ItemRewardData> rewards = [.. Enum.GetValues<RewardType>().Except([RewardType.shard, RewardType.hero, RewardType.skin, RewardType.key, RewardType.alchemy_fragment, RewardType.mini_event_token, RewardType.material, RewardType.token]).Select(type => new ItemRewardData { type = type })];
        rewards.AddRange(DBHelper.GetList<DBEquipment>().Select(item => new ItemRewardData { type = RewardType.shard, subValue = item.type, e_name_code = item.name_code }));
        rewards.AddRange(DBHelper.GetListDBPet().Select(pet => new ItemRewardData { type = RewardType.shard, subValue = "pet", e_name_code = pet.namecode }));
        rewards.AddRange(DBHelper.GetListDBSkill().Select(skill => new ItemRewardData { type = RewardType.shard, subValue = "skill", e_name_code = skill.namecode }));
        rewards.AddRange(DBHelper.GetListHeroConfigs().Select(hero => new ItemRewardData { type = RewardType.hero, e_name_code = hero.hero_name_code }));
        rewards.AddRange(DBHelper.GetList<DBSkin>().Select(skin => new ItemRewardData { type = RewardType.skin, e_name_code = skin.name_code }));
        // These rows are made by GetListItems instead of by hand, so whatever it turns a random
        // offer into must have a picture and a name as well.
        rewards.AddRange(new OfferData { EnableRandom = true, skins = { ["drawn"] = 1 }, alchemy_fragments = { ["Archer"] = 1 } }.GetListItems());
        rewards.AddRange(Enum.GetNames<KeyKind>().Select(key => new ItemRewardData { type = RewardType.key, e_name_code = key }));
        rewards.AddRange(new[] { "Archer", "Assassin", "Warrior", "Magician" }.Select(hero => new ItemRewardData { type = RewardType.alchemy_fragment, e_name_code = hero }));
        rewards.AddRange(new[] { "weapon", "armor", "belt", "boots", "helmet", "gloves", "random" }.Select(kind => new ItemRewardData { type = RewardType.material, e_name_code = kind }));
        rewards.AddRange(new[] { "Monopoly", "WhackAMole", "DizOzev" }.Select(fair => new ItemRewardData { type = RewardType.mini_event_token, e_name_code = fair }));

        // Assert.Multiple runs all the checks and gathers their failures, so one run lists each
        // reward that lacks something instead of stopping at the first.
        Assert.Multiple([.. rewards.Select(reward => (Action)(() =>
        {
            string what = $"{reward.type} {reward.subValue} {reward.e_name_code}";
            Assert.True(ArtStore.Shared.Find(RewardLook.Of(reward).Picture) != null, $"{what} has no picture {RewardLook.Of(reward).Picture}");
            // An underscore betrays a raw code such as old_sword_1 that was shown in place of a
            // translated name.
            Assert.True(reward.GetRewardName() is { Length: > 0 } name && !name.Contains('_'), $"{what} is called {reward.GetRewardName()}");
            Assert.True(!reward.GetInfo().Contains("info_"), $"{what} is explained as {reward.GetInfo()}");
        }))]);
    }

    [Fact]
    public void One_tap_turns_all_cards_the_next_one_goes_on_to_new_heroes()
    {
        Wait(0.02f);
        var data = Shards("old_sword_1", "ember_sword");
        (data.gold, data.unlock_heros) = (100, [new() { hero_name_code = "Ninja" }, new() { hero_name_code = "Witch" }]);
        data.heroes = new() { ["Ninja"] = 1, ["Witch"] = 1 }; // their own pages are to show them
        // The task is kept and not awaited, because it ends only after the taps further down.
        Task shown = RewardShower.ShowReward(data);
        Wait(0.1f);
        PopupChestOpen2 page = PopupChestOpen2.getInstance();
        var table = page.Below<CardTable<RewardCard>>()!;
        // Two shards and the gold make three cards. Five would mean that the heroes had been dealt
        // as cards too.
        Assert.Equal((3, false), (table.Cards.Count(), table.IsAllOpen));

        // The first tap only opens the cards and must leave the page standing. The second one
        // closes it.
        Assert.True(Tap(page, "page"));
        Assert.True(table.IsAllOpen && page.IsShown);
        Assert.True(Tap(page, "page"));
        Wait(0.3f);
        Assert.False(page.IsShown);

        // The heroes come one after the other on the same popup, and the task has to stay open
        // until the last of them is confirmed.
        for (int hero = 0; hero < 2; hero++)
        {
            Assert.False(shown.IsCompleted);
            Assert.True(Tap(PopupUnlockHero2.getInstance(), "btnOk"));
            Wait(0.3f);
        }
        Assert.True(shown.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_reward_that_comes_while_the_last_one_flies_away_is_seen_too()
    {
        Wait(0.02f);
        UIHeader.getInstance().Show();
        PopupChestOpen2 page = PopupChestOpen2.getInstance();
        int touches = 0;
        // This area fills the screen beneath the page, so a tap that the page lets through is
        // counted in touches.
        stage.Scene.Add(new Canvas("home") { new TouchArea { Stretch = Stretch.Both, OnClick = () => touches++ } });
        Task first = RewardShower.ShowReward(new() { gold = 100 });
        Wait(0.1f);
        // No time passes between these three taps. Each must still land on the page, even when an
        // earlier one has already sent it on its way.
        for (int tap = 0; tap < 3; tap++) Assert.True(Tap(page, "page"));
        Assert.Equal((0, true), (touches, page.IsShown));

        // The second reward arrives while the page is still up from the first. Half a second later
        // the first task must be over, the second still waiting, and the page shown for it.
        Task second = RewardShower.ShowReward(new() { ruby = 100 });
        Wait(0.5f);
        Assert.Equal((true, false, true), (first.IsCompleted, second.IsCompleted, page.IsShown));
        Assert.True(Tap(page, "page"));
        Wait(0.5f);
        Assert.True(second.IsCompleted);
    }

    [Fact]
    public void A_reward_that_cannot_be_shown_is_reported_and_blocks_nothing()
    {
        ExpectError("A reward could not be shown");
        Wait(0.02f);
        // The null shards make the reveal fail. The task must end nevertheless, or whoever awaits
        // a reward would wait forever.
        Task shown = PopupChestOpen2.ShowAnimRevealAsync(new() { shards = null! });
        Wait(0.5f);
        Assert.Equal((true, false), (shown.IsCompleted, PopupChestOpen2.getInstance().IsShown));
        session.Restart();
        // The log has to name the method that failed, not just carry the message, and it is read
        // only after the restart.
        Assert.Contains("PopOneItemAndShow", File.ReadAllText(Path.Combine(session.Folder, "events.log")));
    }

    [Fact]
    public void Large_summons_go_on_by_themselves_until_the_rubies_run_out()
    {
        // This makes 5,000 rubies. The first summon takes 600 and two large ones take 1,500 each,
        // which leaves 1,400, too little for a third.
        player.ruby = 600 + 2 * 1500 + 1400;
        var summons = new List<int>();
        // The function hands itself to the page as the callback for the next summon, so the page
        // drives the repetition and the list records the amounts it asked for.
        void Summon(int amount)
        {
            summons.Add(amount);
            player.ruby -= amount == 35 ? 1500 : 600;
            PopupReward.ShowAnimReveal(SummonType.Gear, Shards("old_sword_1", "camp_axe", "ember_sword"), Summon);
        }
        Summon(11);
        PopupReward page = PopupReward.getInstance();
        Wait(0.1f);
        // So early in the reveal both buttons receive the tap, yet neither may summon or close.
        Assert.True(Tap(page, "btnSummon11") && Tap(page, "btnClose"));
        Assert.True(summons.Count == 1 && page.IsShown);

        page.Below<Toggle>()!.Click();
        Wait(12);
        Assert.Equal([11, 35, 35], summons);
        // The toggle must have switched itself off when the rubies ran out, otherwise the page
        // would still count as summoning.
        Assert.False(page.Below<Toggle>()!.IsOn);
        Assert.True(Tap(page, "btnClose"));
        Assert.False(page.IsShown);
    }

    [Theory]
    [InlineData("Knight", null, "chosen again it is nobody")]
    [InlineData("Ninja", "Knight", "not the player's: stays as it was")]
    [InlineData("Witch", "Witch", "another one")]
    [InlineData("", "Knight", "closed")]
    public async Task A_hero_is_chosen_for_a_task(string tapped, string? expected, string why)
    {
        Wait(0.02f);
        DBHelper.AddNewItem(new DBPlayerHero { uid = "w", hero_name_code = "Witch", level = 2 });
        // Knight is the present choice and Pirate is barred, so Pirate gets no item in the list.
        // Witch is added to the player's heroes just before, which is what sets her apart from
        // Ninja.
        Task<HeroModel?> choice = PopupSelectHeroes.SelectPlayerHeroesAsync(DBHelper.GetHeroByNameCode("Knight"), ["Pirate"]);
        Wait(0.3f);
        PopupSelectHeroes popup = PopupSelectHeroes.getInstance();
        Assert.Null(popup.Find("ItemHeroPirate"));
        Assert.True(tapped == "" ? Tap(popup, "btnClose") : Tap(popup, "ItemHero" + tapped) && Tap(popup, "btnOk"));
        Wait(0.02f);
        // Checked before the await, because no frames pass during it and an open task would hang
        // the test.
        Assert.True(choice.IsCompleted);
        Assert.True((await choice)?.m_NameCode == expected, why);
    }

    [Theory]
    [InlineData("btnReceive", 5)]
    [InlineData("btnClose", 0)]
    public void The_thanks_for_an_advertisement_are_paid_once_and_only_when_taken(string tapped, int paid)
    {
        Wait(0.02f);
        double before = player.ruby;
        Task over = PopupInterRewards.ShowReward("open_game");
        Wait(0.3f);
        Assert.True(Tap(PopupInterRewards.getInstance(), tapped));
        // The same button must not take a second tap, or the rubies could be paid twice.
        Assert.False(Tap(PopupInterRewards.getInstance(), tapped));
        Wait(2);
        // After btnClose there may be no reward page at all, hence the null check. If one is
        // there, it is closed so that the task can end.
        PopupChestOpen2.Existing?.Hide();
        Wait(0.1f);
        Assert.Equal((true, before + paid), (over.IsCompletedSuccessfully, player.ruby));
    }

    [Fact]
    public async Task A_small_chest_offers_its_ways_on_once_it_is_open()
    {
        Wait(0.02f);
        Task<OpenNextAction> next = PopupChestOpen.ShowAnimRevealAsync("", new() { gold = 100, showBtnChange = true });
        PopupChestOpen popup = PopupChestOpen.getInstance();
        Wait(0.3f);
        // After 0.3 s the chest is still opening and its button is out of reach. Two seconds later
        // it can be tapped, while btnGotoChest stays off because only showBtnChange was asked for.
        Assert.False(Tap(popup, "btnChange"));
        Wait(2);
        Assert.True(!popup.Find("btnGotoChest")!.Active && Tap(popup, "btnChange"));
        Wait(0.02f);
        Assert.True(next.IsCompleted);
        Assert.Equal(OpenNextAction.ChangeItem, await next);
    }
}
