/*
 * Spoils copies of the game's real tables and checks what the database build says about them. The
 * constructor copies the content into a temporary folder, Change replaces one piece of text in a
 * table, and BuildDatabase runs the job that makes the database. Faults in the content are
 * expected all together in one report, while a row that does not fit its table stops the build. A
 * further test holds the formulas built into the game to the same rules as those in the
 * configuration.
 */
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Velduran.Tests;

/// <summary>Breaks copies of the real content and reads what the build says to it.</summary>
public sealed class TablesStepTests : IDisposable
{
    readonly string sources = Directory.CreateTempSubdirectory("velduran-").FullName;

    public TablesStepTests()
    {
        // The content is found from the place of this source file, so the tests need the source
        // tree on the machine they run on.
        string content = Path.Combine(Path.GetDirectoryName(Here())!, "../../content");
        foreach (string folder in (string[])["tables", "text", "rooms", "art"])
            foreach (string file in Directory.GetFiles(Path.Combine(content, folder), "*", SearchOption.AllDirectories))
            {
                string copy = Path.Combine(sources, Path.GetRelativePath(content, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                if (file.EndsWith(".svg")) File.WriteAllText(copy, ""); // tables know drawings by their names alone
                else File.Copy(file, copy);
            }
        File.Copy(Path.Combine(content, "pictures.json"), Path.Combine(sources, "pictures.json"));
    }

    public void Dispose() => Directory.Delete(sources, recursive: true);

    /// <summary>
    /// Each entry gives a table, the text to find, its replacement and a part of the expected
    /// message. All of them are applied to one set of copies, so an entry must not remove text that
    /// a later one looks for, nor move rows whose line numbers are expected. Values are taken from
    /// the real tables, so a change of content or prices may call for a change here.
    /// </summary>
    [Fact]
    public void Every_mistake_is_told_at_once_with_file_row_and_reason()
    {
        (string File, string Right, string Wrong, string Told)[] mistakes =
        [
            ("DBPet", "\"id\": 2,", "\"id\": 1,", "DBPet.json: line 3: id 1 is taken by line 2"),
            ("DBRelic", "\"warrior_mask\", \"unlock", "\"priest_mask\", \"unlock", "DBRelic.json: line 3: the name priest_mask is taken by line 2"),
            ("DBRelic", "\"feathers\", \"relic", "\"leathers\", \"relic", "RelicNamecode: 'feathers' is no DBRelic"),
            ("DBHelmetBonus", "0.05 + 0.002*level", "0.05 + 0.002*lvl", "DBHelmetBonus.json: line 2: formular: \"0.05 + 0.002*lvl\" uses lvl, but only knows level"),
            ("DBGameConfig", "0.02 + 0.0025*(level-1)", "0.02 + 0.0025*(level-1", "gear_owned_effect: Formula"),
            ("DBTrait", "\"trait_type\": \"ATK\"", "\"trait_type\": \"Atk\"", "DBTrait.json: line 2: trait_type: 'Atk' is no HeroMainStat"),
            ("DBDailyQuest", "\"item_type\": \"ruby\"", "\"item_type\": \"rubies\"", "rewards: there is no reward 'rubies'"),
            ("DBChallengeMode", "\"name_code\": \"blue_cat\", ", "", "DBChallengeMode.json: line 4: rewards: pet_shard needs a name_code"),
            ("DBPet", "\"white_chicken\"", "\"white_chick\"", "there is no text Pet/white_chick"),
            ("DBEnemy", "\"orc1\"", "\"ork1\"", "there is no drawing characters/ork1"),
            ("DBShopItem", "\"chest_rare\"", "\"chest_square\"", "there is no picture Images/Shop/chest_square"),
            ("DBGameConfig", "Shop_unlock_by_quest_queue", "Shops_unlock_by_quest_queue", "there is no feature 'Shops'"),
            ("DBGameConfig", "crit_damage\", \"value\": \"0.5", "crit_damage\", \"value\": \"0.4", "hero_main_stat_crit_damage must be the same curve as main_upgrade_value_CritDmg, line "),
            ("DBGameConfig", "\"cf_knockback_force\", \"value\": \"600\"", "\"hero_main_stat_aspd\", \"value\": \"1 + level\"", "DBGameConfig.json: line 3: hero_main_stat_aspd needs the same curve under main_upgrade_value_ASPD"),
            ("DBGameConfig", "\"max_world\"", "\"most_worlds\"", "DBGameConfig needs a value 'max_world'"),
            ("DBShopItem", "\"iap_id\": \"offer_helper\", \"multiple\": 2", "\"iap_id\": \"offer_helper\", \"multiple\": 4", "is worth 2.8 times its price, not 4"),
            ("DBGachaBox", "\"boxId\": \"RubyPack6\", \"item\": \"Ruby\", \"min\": 45000", "\"boxId\": \"RubyPack6\", \"item\": \"Ruby\", \"min\": 20000", "each of 20000 rubies costs more than one of 12000"),
            ("DBGachaBox", "\"SkipAdsToken\", \"min\": 50", "\"SkipAdsToken\", \"min\": 100", "holds what is worth 600 rubies, for 800"), // as much as no videos at all
            ("DBShopItem", "\"price\": 400, \"icon\": \"skip_ads_3\"", "\"price\": 800, \"icon\": \"skip_ads_3\"", "holds what is worth 600 rubies, for 800"),
            ("DBChallengePeriod", "\"item_type\": \"ruby\"", "\"item_type\": \"gold\"", "must pay ruby and challenge_token"),
        ];
        foreach (var (file, right, wrong, _) in mistakes) Change(file, right, wrong);
        // A file name that belongs to no table is a mistake of its own, and no entry of the list
        // could make it, since Change needs a file that exists.
        File.WriteAllText(Path.Combine(sources, "tables", "DBWish.json"), "[]");

        // The type must be AggregateException itself, which shows that the build gathers its
        // faults and does not stop at the first.
        string told = string.Join('\n', Assert.Throws<AggregateException>(BuildDatabase).InnerExceptions.Select(fault => fault.Message));
        // Looks for each reason anywhere in the joined text. Further messages do no harm, because
        // one mistake can lead to several.
        Assert.All([.. mistakes.Select(static mistake => mistake.Told), "DBWish.json: is no table"], reason => Assert.Contains(reason, told));
    }

    /// <summary>
    /// These mistakes concern the reading of a row: an unknown column, a value of the wrong type,
    /// and a series formula that uses a name no loop defines.
    /// </summary>
    [Theory]
    [InlineData("DBPet", "\"aspd\": 1", "\"speed\": 1", "DBPet.json: line 2: DBPet has no speed.")]
    [InlineData("DBPet", "\"aspd\": 1", "\"aspd\": \"fast\"", "DBPet.json: line 2: aspd: fast is no Single.")]
    [InlineData("DBHeroUpgrade.series", "\"=k\"", "\"=q\"", "DBHeroUpgrade.series.json: line 2, k = 1: \"=q\" uses q, which is no loop.")]
    public void A_row_that_does_not_fit_its_table_is_refused(string file, string right, string wrong, string told)
    {
        Change(file, right, wrong);
        Exception fault = Assert.ThrowsAny<Exception>(BuildDatabase);
        // The full text of the exception is searched and not just its message, so the reason is
        // also found when it sits in an inner exception.
        Assert.Contains(told, fault.ToString());
    }

    [Fact]
    public void Every_formula_that_the_game_has_built_in_may_also_stand_in_the_configuration()
    {
        // Collects the formulas by reflection from the two assemblies, so a new one is checked
        // without being listed here. It sees static fields that are not public and hold one
        // formula or an array of them. A formula kept in a public field or another kind of
        // collection would be missed.
        ConfigFormula[] formulas = [.. typeof(ConfigFormula).Assembly.GetTypes().Concat(typeof(Screens).Assembly.GetTypes())
            .SelectMany(type => type.GetFields(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .SelectMany(field => field.FieldType == typeof(ConfigFormula) ? [(ConfigFormula)field.GetValue(null)!]
                : field.FieldType == typeof(ConfigFormula[]) ? (ConfigFormula[])field.GetValue(null)! : [])];
        // Guards the next check, which would pass without testing anything if the search found no
        // formulas.
        Assert.NotEmpty(formulas);
        Assert.Empty(formulas.Where(formula => formula.BuiltIn != "").SelectMany(formula => GameConfigCheck.FaultsOf(formula.Key, formula.BuiltIn)));
    }

    void Change(string table, string right, string wrong)
    {
        string path = Path.Combine(sources, "tables", $"{table}.json"), text = File.ReadAllText(path);
        // Replaces the first occurrence alone, so a text that stands in many rows spoils just the
        // first of them. The line numbers in the expected messages rely on that.
        int place = text.IndexOf(right, StringComparison.Ordinal);
        // Stops with the name of the table when the real content has changed, so that the entry
        // here can be brought up to date.
        Assert.True(place >= 0, $"{table} no longer holds {right}");
        File.WriteAllText(path, string.Concat(text.AsSpan(0, place), wrong, text.AsSpan(place + right.Length)));
    }

    void BuildDatabase() =>
        TablesStep.Jobs(sources).Single(job => job.Output.EndsWith(".db")).Make(Path.Combine(sources, "built.db"));

    /// <summary>
    /// The compiler puts in the path of the calling file, so the method has to be called without an
    /// argument.
    /// </summary>
    static string Here([CallerFilePath] string file = "") => file;
}
