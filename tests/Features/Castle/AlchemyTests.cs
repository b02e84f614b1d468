/*
 * Tests the alchemy workshop of the castle: the daily luminous, the shop, the exchange of
 * fragments, the cauldron and the tutorial. Some tests call OfflineLogic and DBHelper directly,
 * others open the workshop through Enter and tap its buttons. Begin has to come first in nearly
 * all of them, as it sets the clock and a player who has the feature. AfterKill.See reads a value
 * as it stands after the game was killed, which shows that it had been saved.
 */
namespace Velduran.Tests;

public sealed class AlchemyTests : CastleScreenTest
{
    /// <summary>
    /// Pays the heroes as an offer would, so a hero the player already owns turns into fragments.
    /// Names must differ within one call, or ToDictionary throws; doubling a hero takes two calls.
    /// </summary>
    static void Hire(params string[] heroes) => OfflineLogic.Pay(new OfferData { heroes = heroes.ToDictionary(hero => hero, _ => 1) }, "test");

    /// <summary>
    /// Ids count up from 90,000 in each call, so a second call would use the same ids again.
    /// </summary>
    static void Configure(params (string Name, string Value)[] values) =>
        DBHelper.SaveConfigs<DBGameConfig>([.. values.Select((each, index) => new DBGameConfig { id = 90_000 + index, name = each.Name, value = each.Value })]);

    void Begin()
    {
        // Noon leaves exactly twelve hours to midnight, which the test of the open workshop relies
        // on.
        session.Calendar.Set(GameTime.Today.AddHours(12));
        SamplePlayer.At(1, 3, 10, GameFeature.HeroLevelup, GameFeature.Alchemy);
    }

    void Enter(AlchemyTab tab)
    {
        OpenHome();
        GameFeaturesUtils.GoToFeature(GameFeature.Alchemy);
        Wait(0.3f);
        Touch($"TabNameAlchemy{tab}");
    }

    /// <summary>Taps through whatever presents a reward.</summary>
    void ReturnToWorkshop()
    {
        Wait(1);
        for (int taps = 0; PopupManager.getInstance().Topmost is not PopupCastleAlchemy; taps++)
        {
            // Fails the test when a popup can't be closed, where the loop would otherwise run on.
            Assert.InRange(taps, 0, 20);
            stage.Interface.GoBack();
            Wait(0.7f);
        }
    }

    void Pick(string slot, HeroClass fragment)
    {
        Touch(slot);
        Touch($"AlchemyCard{fragment}", thenWait: 0.1f);
        Touch("btnSelect");
    }

    /// <summary>
    /// The rows reveal what each hero adds to the base of 100: with Pirate 130 becomes 140, so he
    /// brings 10, which leaves 5 for Engineer in the row of 115. Ninja adds nothing.
    /// </summary>
    [Theory]
    [InlineData("", 100)]
    [InlineData("Ninja", 100)]
    [InlineData("Engineer Pirate", 115)]
    [InlineData("Engineer Snowy Vampire", 130)]
    [InlineData("Engineer Pirate Vampire Snowy", 140)]
    public void Heroes_at_the_cauldron_raise_the_luminous_by_their_rarities(string heroes, int luminous)
    {
        Begin();
        // An empty row must give no names at all; a plain split would yield one empty name to
        // hire.
        string[] hired = heroes.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        Hire(hired);
        // The longest row fills slots 0 to 3, so they have to be open before the heroes are
        // assigned.
        OfflineLogic.UnlockAlchemyAssignHeroSlot(3);
        foreach (var (slot, hero) in hired.Index()) OfflineLogic.AssignHero(DBHelper.AlchemyPosts, slot, hero);
        Assert.Equal(luminous, AfterKill.See(session, () => OfflineLogic.ReceiveDailyLuminous().data!.luminous));
    }

    /// <summary>
    /// In single precision 0.45 lies slightly below its value, so cutting off the fraction could
    /// give 144 in place of 145. With assigning switched off, the list is read by the number of
    /// heroes: one gives 122, and three run past its end and get the last entry, 141.
    /// </summary>
    [Theory]
    [InlineData("1", "Engineer", 145, "0.45 is not quite that in single precision")]
    [InlineData("0", "Engineer", 122, "by the number of heroes")]
    [InlineData("0", "Engineer Ninja Pirate", 141, "the last entry serves for more")]
    public void The_luminous_follows_the_configuration(string assigns, string heroes, int luminous, string why)
    {
        Begin();
        Hire(heroes.Split(' '));
        DBHelper.AlchemyPosts.Assign(0, "Engineer");
        Configure(("cf_alchemy_enable_assign_hero", assigns), ("alchemy_bonus_Legendary", "0.45"), ("daily_luminus_by_hero", "100|122|141"));
        // The reason stands on both sides only so that a failure prints it.
        Assert.Equal((luminous, why), (DBHelper.GetAlchemyDailyLuminous(), why));
    }

    [Fact]
    public void Every_offer_pays_what_the_shelf_shows()
    {
        Begin();
        // Enough that no price stands in the way of a purchase.
        Player.luminous = 100_000;
        for (int day = 0; day < 12; day++)
        {
            DBHelper.RefreshAlchemyShop();
            Assert.Equal([0, 1, 2, 3, 4, 5], Player.alchemy_daily_shop.Select(offer => offer.slot));
            // The rarity shown on the shelf must be the rarity of the shard that is paid out.
            foreach (AlchemyShopModel offer in Player.alchemy_daily_shop.Where(offer => offer.rewardData!.type == RewardType.shard))
                Assert.Equal((int)offer.rewardData!.rarity, OfflineLogic.BuyAlchemyShopItem(offer).data!.shards[offer.rewardData.e_name_code].rarity);
        }
        static string Shelves() => string.Join(' ', Player.alchemy_daily_shop.Select(offer => $"{offer.rewardData!.item_type}:{offer.rewardData.name_code}:{offer.is_sold}"));
        OfflineLogic.RefreshAlchemyShop();
        Assert.Equal(Shelves(), AfterKill.See(session, Shelves));
    }

    [Fact]
    public void Neither_a_refresh_nor_a_clock_set_back_gives_or_swallows_a_day()
    {
        Begin();
        static bool Claims()
        {
            // The new day has to be noticed before the claim, or the luminous would still count as
            // taken.
            GameUtils.CheckNewDay();
            return OfflineLogic.ReceiveDailyLuminous().success > 0;
        }
        Assert.Equal((true, false), (Claims(), Claims()));
        session.Calendar.Skip(TimeSpan.FromDays(1));
        // A refresh before the first claim of the day must not use that claim up.
        OfflineLogic.RefreshAlchemyShop();
        Assert.True(Claims());
        // A shop time 30 days ahead is what a clock set back leaves behind. Nothing is given at
        // once, but one day later the claim works again, without a wait for those 30 days.
        Player.last_alchemy_shop_time = GameTime.Now.AddDays(30);
        Assert.False(Claims());
        session.Calendar.Skip(TimeSpan.FromDays(1));
        Assert.True(Claims());
    }

    [Fact]
    public void Midnight_in_the_open_workshop_brings_new_goods_and_the_luminous_once_more()
    {
        Begin();
        Enter(AlchemyTab.Item);
        Touch("BtnAlchemyShopItem0");
        Assert.Equal(Written.Of("Alchemy/not_enough_luminous"), Remark);
        Touch("Alchemy_BtnLuminous");
        Touch("Alchemy_BtnClaim");
        ReturnToWorkshop();
        // The long wait lets the ad run to its end.
        Touch("btnRefreshAd", thenWait: 7);
        Assert.Null(TutorialTarget.Find("btnRefreshAd"));
        Touch("btnRefreshIAP");
        Touch("PopupMessage/btnRight");
        // Exactly the price, so that the purchase must succeed and leave 0.
        Player.luminous = Player.alchemy_daily_shop[0].price;
        Touch("BtnAlchemyShopItem0");
        ReturnToWorkshop();
        // The refresh by ad and the one by purchase both count, which makes 2; the next attempt is
        // refused without asking for confirmation.
        Assert.Equal((0, 2, null), (Player.luminous, Player.alchemy_refresh_shop_count, TutorialTarget.Find("BtnAlchemyShopItem0")));
        Touch("btnRefreshIAP");
        Assert.Equal((Written.Of("ErrorCode/2800"), false), (Remark, PopupMessage.Existing is { IsShown: true }));

        session.Calendar.Skip(TimeSpan.FromHours(12));
        Wait(0.6f);
        Assert.All(["BtnAlchemyShopItem0", "btnRefreshAd"], name => Assert.NotNull(TutorialTarget.Find(name)));
        // The second round finds nothing more to claim: the balance was 0 before midnight and ends
        // at 100, not 200.
        for (int tries = 0; tries < 2; tries++)
        {
            Touch("Alchemy_BtnLuminous");
            Touch("Alchemy_BtnClaim", thenWait: 0.1f);
            ReturnToWorkshop();
        }
        Assert.Equal(100, AfterKill.See(session, () => Player.luminous));
    }

    [Fact]
    public void Essences_of_doubled_heroes_are_exchanged_and_call_the_witch()
    {
        Begin();
        Player.SetAlchemyFragment("Magician", 190);
        foreach (string hero in DBHelper.AlchemyHeroes.Except(["Witch", "Snowy", "Ninja"])) Hire(hero);
        Hire("Ninja");
        Hire("Ninja");
        // The second Ninja came as Assassin fragments; their number is read here and not assumed.
        int doubled = Player.GetAlchemyFragment("Assassin");
        Enter(AlchemyTab.Hero);
        Touch("btnCraftHero");
        Assert.Equal(Written.Of("Alchemy/not_enough_fragment"), Remark);

        Touch("TabNameAlchemyExchange");
        Pick("slotWanted", HeroClass.Assassin);
        // The same class on both sides is refused.
        Pick("slotExchange", HeroClass.Assassin);
        Touch("btnExchange");
        Assert.Equal(Written.Of("Alchemy/select_wanted"), Remark);
        Pick("slotWanted", HeroClass.Magician);
        Touch("btnAdd");
        // The first exchange trades a small amount and the second all that is left. Five fragments
        // make one, so the remainder of the division by 5 stays behind.
        foreach (string amount in new[] { "btnSub", "btnMax" })
        {
            Touch(amount);
            Touch("btnExchange");
            ReturnToWorkshop();
        }
        Assert.Equal((doubled % 5, 190 + doubled / 5), (Player.GetAlchemyFragment("Assassin"), Player.GetAlchemyFragment("Magician")));

        Touch("TabNameAlchemyHero");
        Touch("btnCraftHero", thenWait: 0.1f);
        // The kill comes right after the tap, while the reward is still on show. The witch must be
        // home already, which leaves Snowy as the only hero to craft.
        Assert.Equal(["Snowy"], AfterKill.See(session, () => DBHelper.GetListHeroAlchemy().ConvertAll(hero => hero.m_NameCode)));
        ReturnToWorkshop();
        Assert.Null(TutorialTarget.Find("PopupCastleAlchemy/btnLeft"));
    }

    /// <summary>
    /// One tap trades 5 fragments for 1, as chosen by the panel itself. In the first row the third
    /// class falls from 140 to 135 and the fourth rises from 175 to 176.
    /// </summary>
    [Theory]
    [InlineData("35 0 140 175", "35 0 135 176", "the witch lacks the fewest")]
    [InlineData("180 150 0 170", "181 145 0 170", "now it is the archer, and what the witch needs stays")]
    [InlineData("9 3 8 200", "9 3 8 200", "with every hero at home nothing is wasted", "Witch", "Snowy")]
    public void The_exchange_begins_with_what_the_next_hero_lacks(string held, string left, string why, params string[] heroes)
    {
        Begin();
        Hire([.. DBHelper.AlchemyHeroes.Except(["Witch", "Snowy"]), .. heroes]);
        // The numbers follow the order of AlchemyPanel.Classes, both here and when they are read
        // back.
        foreach (var (index, count) in held.Split(' ').Index()) Player.SetAlchemyFragment($"{AlchemyPanel.Classes[index]}", int.Parse(count));
        Enter(AlchemyTab.Exchange);
        Touch("btnExchange");
        string now = string.Join(' ', AlchemyPanel.Classes.Select(AlchemyPanel.Held));
        Assert.True(now == left, $"{why}: {now}");
    }

    [Fact]
    public void The_cauldron_is_paid_at_once_and_left_only_when_it_has_thrown()
    {
        Begin();
        Player.hero_stone = 19;
        Enter(AlchemyTab.Fragment);
        Touch("btnCraft10", thenWait: 0.3f);
        // Ten throws cost 10 of the 19 stones and bring 50 fragments, all of it saved 0.3 seconds
        // after the tap.
        Assert.Equal((9, 50), AfterKill.See(session, () => (Player.hero_stone, Player.alchemy_fragments.Values.Sum())));
        Touch("PopupAlchemyFragmentCraftResult/btnClose", thenWait: 1);
        // The tap on close came while the cauldron was still throwing and had no effect; the next
        // one works.
        Assert.True(PopupAlchemyFragmentCraftResult.Existing!.IsShown);
        Touch("PopupAlchemyFragmentCraftResult/btnClose");
        Touch("btnCraft10");
        Assert.Equal((Written.Of("Alchemy/not_enough_hero_stone"), 9), (Remark, Player.hero_stone));
    }

    [Fact]
    public void The_hand_leads_to_the_first_luminous()
    {
        SamplePlayer.At(2, 2, 5, GameFeature.HeroLevelup);
        // Moves the story on from where the sample player stands, before the home screen opens and
        // the tutorial can begin.
        Player.current_story_mode_chapter.MoveTo(2, 2, 6);
        OpenHome();
        Assert.Equal(["Home_BtnCastle", "Castle_BtnAlchemy", "Alchemy_BtnLuminous", "Alchemy_BtnClaim"], FollowTutorial());
        Assert.Equal(100, Player.luminous);
    }
}
