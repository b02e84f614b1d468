using static Velduran.GameFeature;

namespace Velduran;

/// <summary>The parts of the home screen that have buttons.</summary>
enum HomeArea
{
    /// <summary>The bar along the lower edge.</summary>
    Tabs,
    /// <summary>Blue round buttons at the right edge.</summary>
    Daily,
    /// <summary>Dark round buttons beside those, for what runs for a while.</summary>
    Running,
    /// <summary>Beside the quest, with room for three icons.</summary>
    Plate,
    /// <summary>Tiles of the menu; locked ones keep their place.</summary>
    Menu,
    /// <summary>Gold tiles in the menu's tray.</summary>
    Offers,
}

/// <summary>
/// The arrangement of the home screen: every button, in the order in which they stand in their area. What a button does is
/// told by the <see cref="HomeFeature"/> that names it.
/// </summary>
sealed class HomePlace
{
    static readonly List<HomePlace> all = [];

    public static readonly HomePlace
        LoadoutTab = new(HomeArea.Tabs, SummonGear, "Home_BtnLoadout", "loadout", "Home/tab_loadout")
        {
            Holds = [Loadout, Skill, HeroLevelup, Helmet, Gloves, Mastery, Relic, Trait],
        },
        PetTab = new(HomeArea.Tabs, SummonPet, "Home_BtnPet", "pet", "Home/tab_pet") { Holds = [Pet] },
        DungeonTab = new(HomeArea.Tabs, BossRaid, "Home_BtnDungeon", "dungeon", "Home/tab_dungeon")
        {
            Holds = [Dungeon, .. DungeonKind.All.Select(static kind => kind.Feature)],
        },
        CastleTab = new(HomeArea.Tabs, Graveyard, "Home_BtnCastle", "castle", "Home/tab_castle") { Holds = [Castle, Research, Alchemy] },
        ShopTab = new(HomeArea.Tabs, Shop, "Home_BtnShop", "shop", "Home/tab_shop") { Holds = [Summon, SummonGear, SummonSkill, SummonPet, SummonHelmet] };

    public static readonly HomePlace
        Quests = new(HomeArea.Daily, DailyMission, "Home_BtnQuest", "quest", "Home/btn_quests") { Holds = [WeeklyMission, Achievement] },
        Patrol = new(HomeArea.Daily, GameFeature.Patrol, "Home_BtnPatrol", "patrol", "GameFeatures/Patrol") { Holds = [QuickPatrol] },
        Events = new(HomeArea.Daily, SpecialEvent, "btnSpecialEvent", "special_event", "GameFeatures/SpecialEvent") { Holds = [Monopoly, WhackAMole, DizOzev, GrowthJournal] },
        Pass = new(HomeArea.Running, BattlePass, "btnBattlePass", "battle_pass", "Home/btn_pass"),
        Fair = new(HomeArea.Running, SeasonEvent, "BtnSeasonEvent", "season_event", "Home/btn_fair"),
        Rookie = new(HomeArea.Running, BeginnerChallenge, "btnBeginnerChallenge", "beginner_challenge", "Home/btn_rookie"),
        Blessings = new(HomeArea.Plate, Favour, "btnFavour", "favour", "GameFeatures/Favour");

    public static readonly HomePlace
        Arena = new(HomeArea.Menu, GameFeature.Arena, "btnArena", "arena", "GameFeatures/Arena"),
        DailyEvent = new(HomeArea.Menu, GameFeature.DailyEvent, "btnDailyEvent", "daily_event", "GameFeatures/DailyEvent"),
        Ranking = new(HomeArea.Menu, GameFeature.Ranking, "btnRanking", "ranking", "Home/btn_ranking"),
        Talents = new(HomeArea.Menu, None, "btnTalent", "talent", "Home/btn_talents"),
        Mail = new(HomeArea.Menu, GameFeature.Mail, "btnMail", "mail", "GameFeatures/Mail"),
        DailyReward = new(HomeArea.Menu, GameFeature.DailyReward, "btnDailyReward", "daily_reward", "GameFeatures/DailyReward"),
        WeeklyGift = new(HomeArea.Menu, None, "btnWeeklyGift", "weekly_gift", "DailyReward/weekly_gift_title"),
        WorldChests = new(HomeArea.Menu, None, "btnChapterChest", "chapter_chest", "Home/btn_world_chests"),
        CollectionBook = new(HomeArea.Menu, GameFeature.CollectionBook, "btnCollectionBook", "collection_book", "GameFeatures/CollectionBook"),
        AdRewards = new(HomeArea.Menu, GameFeature.AdRewards, "btnAdRewads", "ad_rewards", "GameFeatures/AdRewards"),
        GiftCode = new(HomeArea.Menu, None, "btnGiftCode", "gift_code", "Home/btn_gift_code"),
        Trials = new(HomeArea.Menu, None, "btnTrials", "trials", "Challenge/title"),
        FreeRubies = new(HomeArea.Menu, None, "btnAdsRuby", "free_ruby", "Home/btn_free_rubies"),
        Settings = new(HomeArea.Menu, None, "menu_settings", "settings", "Settings/title");

    public static readonly HomePlace
        Offer = new(HomeArea.Offers, None, "btnHomeOffer", "offer", "Home/btn_offer") { ShortText = "Home/btn_offer" },
        AdHero = new(HomeArea.Offers, OfferAds, "btnAdHero", "ad_hero", "GameFeatures/OfferAds") { ShortText = "Home/btn_ad_hero" },
        PiggyBank = new(HomeArea.Offers, GameFeature.PiggyBank, "btnPiggyBank", "piggy_bank", "GameFeatures/PiggyBank") { ShortText = "Home/btn_piggy" },
        GrowthFund = new(HomeArea.Offers, GameFeature.GrowthFund, "btnGrowthFund", "growth_fund", "GameFeatures/GrowthFund"),
        RemoveAds = new(HomeArea.Offers, GameFeature.RemoveAds, "btnRemoveAds", "", "GameFeatures/RemoveAds")
        {
            Icon = "icons/currency/remove_ads", ShortText = "Home/btn_no_ads",
        },
        FairStalls = new(HomeArea.Offers, SeasonEvent, "btnSeasonEventOffer", "season_offer", "SeasonEvent/season_event_offer_title"),
        HiddenTreasure = new(HomeArea.Offers, None, "btnHiddenTreasure", "hidden_treasure", "Home/btn_treasure") { ShortText = "Home/btn_treasure" };

    HomePlace(HomeArea area, GameFeature feature, string name, string icon, string text)
    {
        (Area, Feature, Name, Icon, Text) = (area, feature, name, "icons/features/" + icon, text);
        all.Add(this);
    }

    public static IReadOnlyList<HomePlace> All => all;

    public HomeArea Area { get; }

    /// <summary>Its lock; <see cref="None"/> for a place that has none.</summary>
    public GameFeature Feature { get; }

    /// <summary>Of its button, for tutorials.</summary>
    public string Name { get; }

    public string Icon { get; private init; }

    public string Text { get; }

    /// <summary>An offer that has one also takes turns on the gold button beside the menu's.</summary>
    public string? ShortText { get; private init; }

    /// <summary>Further features that are found in there.</summary>
    public GameFeature[] Holds { get; private init; } = [];

    public bool IsInMenu => Area is HomeArea.Menu or HomeArea.Offers;

    public static HomePlace[] In(HomeArea area) => [.. all.Where(place => place.Area == area)];

    /// <summary>Where a feature is found. That may not be the place that it unlocks: pets are summoned in the shop.</summary>
    public static HomePlace? Of(GameFeature feature) =>
        feature == None ? null : all.Find(place => place.Holds.Contains(feature)) ?? all.Find(place => place.Feature == feature);

    public override string ToString() => Name;
}
