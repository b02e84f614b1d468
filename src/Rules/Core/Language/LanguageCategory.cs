/*
 * Supplies the word that LanguageUtils puts before the slash, taken from the member's name by
 * ToString, so a renamed member no longer finds its texts. GetLocalizeShort logs a missing text
 * only if that word parses here.
 */
namespace Velduran;

/// <summary>The first half of every text's name: "Shop/buy" is "buy" of <see cref="Shop"/>.</summary>
enum LanguageCategory
{
    Default, Perk, Tutorial, Home, Talent, Challenge, Common, BeginnerChallenge, Equipment, Hero, Stats, Pet, Skill, Shop,
    PerkEquipment, ErrorCode, Ingame, DailyQuest_Achie, GameFeatures, Currency, ChapStory, Info_Item, DailyEvent, BattlePass,
    GrowthFund, BonusLevelEvolve, DailyReward, SeasonEvent, AdRewards, Favour, Castle, Graveyard, Research, Mastery, Relic,
    Dungeon, PushNoti, Gloves, MiniEvent, Alchemy, Ranking, Arena, Enemy, BattleConversation, Helmet, Balrog, Challenge7Days,
    Settings, Mail, Patrol, Trait, Loadout, CollectionBook, GrowthJournal,
}
