/*
 * Plays a long list of game actions on one temporary save and checks after each that the hero's
 * stats in memory equal those a fresh start works out from what was saved. The constructor pays in
 * the goods and builds the list without running it; the first test then runs it from top to
 * bottom, one frame for each entry. What one rule leaves behind stays for the next, so moving or
 * dropping an entry can starve later ones. The second test tries the sources of the stats one at a
 * time. Both compare the text that Stats makes.
 */
using static Velduran.HeroMainStat;

namespace Velduran.Tests;

/// <summary>Whatever a rule gives or takes, the hero is at once what the next start makes of him, even if the game is killed after that frame.</summary>
public sealed class StatRuleTests : IDisposable
{
    readonly TemporarySession session = new();

    /// <summary>In this order: some need what others have brought.</summary>
    readonly (string Name, Action Rule)[] rules;

    /// <summary>
    /// The order matters: Player reads the record that InitData prepares, and the goods must be
    /// paid in before a rule spends them. The lambdas look up heroes, gloves and helmets only when
    /// they run, so they see what earlier rules have done.
    /// </summary>
    public StatRuleTests()
    {
        OfflineMgr.InitData("");
        Player.SetUnlockedFeature(GameFeature.Favour);
        GameDataManager.getInstance().LoadHeroMainStat();
        // Three helmets, as the fusion takes three; two pairs of gloves, so that one is still
        // owned after the better one is taken apart.
        OfflineLogic.Pay(new OfferData
        {
            gold = 1e15, ruby = 100_000, hero_material = 100_000, hero_upgrade = 1_000, research_material = 100_000, relic_material = 1e9, trait_material = 1_000,
            gloves_material = 10_000, helmet_material = 10_000, mastery_point_common = 50, mastery_point_promotion = 50,
            gloves = [new() { level = 5, rarity = ItemRarity.Rare }, new() { level = 1, rarity = ItemRarity.Common }],
            helmet = [.. Enumerable.Repeat(new HelmetOfferItem { level = 1, rarity = ItemRarity.Rare }, 3)],
        }, "test");
        // Picked once, from the table and not from what the player owns: the first four pets above
        // Legendary, in the order of the table.
        string[] rarePets = [.. DBHelper.GetListDBPet().Where(static pet => pet.rarity > (int)ItemRarity.Legendary).Select(static pet => pet.namecode).Take(4)];
        // Each entry has to move at least one stat by itself, or the test reports it. The tester's
        // shortcuts for heroes, skills and pets therefore stand after the single steps of their
        // kind, which might find nothing left to change behind them.
        rules =
        [
            ("training", () => Train(ATK)),
            ("training of the advanced attack", () => Train(ADVATK)),
            ("a tester's training", () => TestValue.All.SelectMany(static page => page.Values).First(static value => value.Name == "HP").TrySet("70")),

            ("a hero rises", () => RaiseHero("Knight", 20_000)),
            ("a hero is promoted", () => OfflineLogic.Evolve(OfflineLogic.CheckEvolveStatus(Hero("Knight")), Hero("Knight"))),
            ("a hero is granted", () => OfflineLogic.Pay(new OfferData { heroes = { ["Ninja"] = 1 } }, "test")),
            ("a hero who does not fight rises", () => RaiseHero("Ninja", 3_000)),
            ("another hero fights", () => OfflineLogic.DoEquipHero(Hero("Ninja"))),
            ("a hero is called", () =>
            {
                // Exactly the shards that GetHeroShardUnlock asks for, set before
                // CheckLevelUpStatus judges the hero.
                DBHelper.SetHeroShard("Pirate", DBHelper.GetHeroShardUnlock());
                OfflineLogic.UnlockHero(OfflineLogic.CheckLevelUpStatus(Hero("Pirate")), Hero("Pirate"));
            }),
            ("a tester's hero level", () => OfflineLogic.LevelOfHero("Ninja").TrySet("90")),
            ("a tester's heroes", OfflineLogic.UnlockAllHeroes),

            ("gear is granted", () => GrantShards("camp_axe", "weapon")),
            ("gear is enhanced", () => OfflineLogic.DoEnhanceEquipment("camp_axe")),
            ("gear is put on", () => OfflineLogic.DoEquipEquipment(EquipmentType.weapon, "camp_axe")),
            ("all gear is enhanced", () => EnhanceAll("weapon", static () => OfflineLogic.DoEnhanceAllEquipment(EquipmentType.weapon))),
            ("gear is fused", () => Fuse(DBHelper.GetEquipmentByType("armor")[0].name_code, "armor", static name => OfflineLogic.DoFuseEquipment(EquipmentType.armor, name))),
            ("gear is taken off", () => OfflineLogic.DoEquipEquipment(EquipmentType.weapon, "")),
            ("a tester's gear", () => OfflineLogic.UnlockAllGear(EquipmentType.belt)),
            ("skills are summoned", () => OfflineLogic.GetSummonSkillShard(1, 11, 100)),
            ("a skill is enhanced", () => Enhance("axe", "skill", OfflineLogic.DoEnhanceSkill)),
            ("all skills are enhanced", () => EnhanceAll("skill", OfflineLogic.DoEnhanceAllSkill)),
            ("a skill is fused", () => Fuse(DBHelper.GetListDBSkill()[^2].namecode, "skill", OfflineLogic.DoFuseSkill)),
            ("a tester's skills", OfflineLogic.UnlockAllSkills),
            ("a box of pets", () => OfflineLogic.Pay(new OfferData { summon_box_pet = 20 }, "test")),
            ("a pet is enhanced", () => Enhance("fox", "pet", OfflineLogic.DoEnhancePet)),
            ("all pets are enhanced", () => EnhanceAll("pet", OfflineLogic.DoEnhanceAllPet)),
            ("a pet is fused", () => Fuse(DBHelper.GetListDBPet()[^2].namecode, "pet", OfflineLogic.DoFusePet)),
            ("a tester's pets", OfflineLogic.UnlockAllPets),
            ("a set of the collection book", () => OfflineLogic.DoEnhanceCollectionBook(DBHelper.GetListDBCollectionBook().First(static set => new CollectionBookItemModel(set).can_enhance).namecode)),

            ("mastery", () => OfflineLogic.DoLevelUpMastery(MasteryUtils.NodesOf(MasteryType.Common)[0])),
            ("mastery is forgotten", () => OfflineLogic.DoResetMastery(MasteryType.Common)),
            ("talents", () =>
            {
                // The status is asked for anew before each purchase, since the one before has
                // moved the player on.
                for (int bought = 0; bought < 4; bought++) OfflineLogic.DoUpgrade(OfflineLogic.CheckUpgradeStatus());
            }),
            ("a research is done", () =>
            {
                BeginResearch();
                // The clock has to pass the end of the research before it can be completed.
                session.Calendar.Skip(TimeSpan.FromDays(9));
                OfflineLogic.DoCompleteResearch();
            }),
            ("a research is skipped", () =>
            {
                // Here the clock stands still, and DoSkipResearch ends the research instead.
                BeginResearch();
                OfflineLogic.DoSkipResearch();
            }),

            ("a relic is found", () => OfflineLogic.DoSummonRelic()),
            ("a relic is enhanced", () => OfflineLogic.DoEnhanceRelic(Player.list_owned_relic.Keys.First())),
            ("a relic is put on", () => WearRelic("crimson_necklace")),
            ("it makes way for the necklace of four rare pets", () => WearRelic("ancient_necklace")),
            ("the fourth of them comes along", () =>
            {
                // Index counts from 0, so the pets go to places 0 to 3. The necklace is already
                // on, so it is the pets that must move the stats.
                foreach ((int place, string pet) in rarePets.Index()) OfflineLogic.DoEquipPet(place, pet);
            }),
            ("and leaves", () => OfflineLogic.DoEquipPet(0, "")),
            ("traits change", () => OfflineLogic.DoSummonTrait(TraitUtils.OpenSlots)),

            ("gloves are put on", () => OfflineLogic.DoEquipGloves(BestGloves.uid)),
            ("gloves are enhanced", () => OfflineLogic.DoEnhanceGloves(BestGloves, OfflineLogic.CheckUpgradeGloves(BestGloves))),
            ("gloves are taken apart", () => OfflineLogic.DoDismantleGloves(BestGloves)),
            ("a helmet is put on", () => OfflineLogic.DoEquipHelmet(BestHelmet.m_Uid)),
            ("a helmet is enhanced", () => OfflineLogic.DoEnhanceHelmet(BestHelmet, OfflineLogic.CheckUpgradeHelmet(BestHelmet))),
            ("a helmet is enhanced to the top", () => OfflineLogic.DoEnhanceHelmetMaxLevel(BestHelmet, OfflineLogic.CheckUpgradeHelmet(BestHelmet))),
            ("three helmets are fused", () =>
            {
                // There must be three helmets in the list, or the indexes throw.
                List<DBPlayerHelmet> three = DBHelper.GetListDBPlayerHelmet();
                OfflineLogic.DoFuseHelmet(three[0], three[1], three[2]);
            }),
            ("a helmet is taken off", () => OfflineLogic.DoEquipHelmet("")),

            ("a blessing", () => OfflineLogic.ClaimFavour(FavourType.kratos)),
            ("it ends", () =>
            {
                // The clock goes first, so that CountDown finds the hour gone.
                session.Calendar.Skip(TimeSpan.FromHours(1));
                FavourUtils.CountDown(isBeat: true);
                DBHelper.SaveSoon(); // time that passes may wait for the next save
            }),
            ("videos raise the VIP level", () =>
            {
                for (int video = 0; video < 10; video++) GameTracking.TrackRewardAds();
                DBHelper.SaveSoon(); // with what the video pays
            }),
            ("a flying box", () => OfflineLogic.GetFlyingBoxCooldownReward()),
            ("its time is over", () =>
            {
                // The hour is handed over directly, without the calendar. It outlasts the buff,
                // which a flying box sets to 15 minutes.
                FlyingBoxUtils.CountDownCooldownBuff(TimeSpan.FromHours(1));
                DBHelper.SaveSoon();
            }),
        ];
    }

    /// <summary>
    /// Looked up at each use, so a rule writes to the record that is current then. InitData must
    /// have run before.
    /// </summary>
    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    /// <summary>
    /// Worked out at each use from the stored gloves; the highest m_ATK wins, so after the
    /// dismantling it means another pair. With no gloves MaxBy gives null.
    /// </summary>
    static GlovesModel BestGloves => DBHelper.GetListDBPlayerGloves().ConvertAll(DBHelper.GetGlovesModelFromPlayerGloves).MaxBy(static pair => pair.m_ATK)!;

    /// <summary>
    /// The first that GetOwned lists, with no comparison made here; without a helmet the index
    /// throws.
    /// </summary>
    static HelmetModel BestHelmet => HelmetUtils.GetOwned()[0];

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Two things count against a rule: it changes no stat, or memory and a fresh start disagree.
    /// Both are gathered and asserted at the end, so one run names all the rules concerned. A rule
    /// that throws, as Enhance does when it is refused, ends the run at once.
    /// </summary>
    [Fact]
    public void Every_rule_leaves_the_hero_as_the_next_start_makes_him()
    {
        List<string> wrong = [];
        string before = Stats();
        foreach ((string name, Action rule) in rules)
        {
            DBHelper.BeginFrame();
            rule();
            // No save is forced here: only what the rule itself has made due is written. A rule
            // that asks for no save shows up as a difference below.
            DBHelper.SaveWhatIsDue();
            // Read before See, whose callback loads the stats anew.
            string held = Stats();
            // Without a change the comparison below would prove nothing, as a save from before the
            // rule would give the same stats.
            if (held == before) wrong.Add($"{name}: changes nothing");
            // Static, so it can carry nothing over from this method; the stats must be loaded
            // before Stats reads them.
            string next = AfterKill.See(session, static () =>
            {
                GameDataManager.getInstance().LoadHeroMainStat();
                return Stats();
            });
            // Names only the lines that the next start has and memory lacks. If memory holds ATK
            // 120 and the next start finds ATK 130, the message says ATK 130.
            if (held != next) wrong.Add($"{name}: {string.Join(", ", next.Split('\n').Except(held.Split('\n')))}");
            before = held;
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>One that stands under no stat would be shown and paid for, and do nothing.</summary>
    [Fact]
    public void Every_source_raises_a_stat()
    {
        HeroMainStatModel hero = GameSession.Current.Get<HeroMainStatModel>();
        // GetFields without flags returns public fields only. Those that are null or of another
        // type fail the type test, and sums ending in _total are passed over. What remains are the
        // names of sources without effect, so a failure lists them.
        Assert.Empty(typeof(HeroMainStatModel).GetFields().Where(field => field.GetValue(hero) is MainStatModel source && !field.Name.EndsWith("_total") && !Counts(source)).Select(static field => field.Name));

        // Puts 77 into the source, has all stats worked out again and looks whether the text of
        // Stats has changed.
        bool Counts(MainStatModel source)
        {
            (string before, double value) = (Stats(), source.value);
            source.value = 77;
            hero.UpdateStatWithoutNoti(Enum.GetValues<HeroMainStat>());
            // A source that no longer holds 77 was itself written by the update, so it is a result
            // of other values and passes.
            bool counts = source.value != 77 || Stats() != before;
            // Put back and worked out again, so that the next field is tried on an unchanged hero.
            source.value = value;
            hero.UpdateStatWithoutNoti(Enum.GetValues<HeroMainStat>());
            return counts;
        }
    }

    /// <summary>With the skill that the gloves make stronger. What was added up in another order may differ in the last digits.</summary>
    static string Stats()
    {
        HeroMainStatModel hero = GameSession.Current.Get<HeroMainStatModel>();
        // Sorted by stat, so the order of the dictionary does not matter. G10 keeps ten
        // significant digits: 1234567.890123 and 1234567.890199 both read 1234567.89.
        return string.Join('\n', hero.hero_main_stat.OrderBy(static stat => stat.Key).Select(static stat => $"{stat.Key} {stat.Value:G10}")) + $"\n{hero.gloves_skill_boost}";
    }

    /// <summary>
    /// Searches more than the heroes already won: Pirate is found here before he is called.
    /// </summary>
    static HeroModel Hero(string name) => DBHelper.GetAllPlayersHeroModels().Find(hero => hero.m_NameCode == name)!;

    /// <summary>The button saves when it is let go.</summary>
    static void Train(HeroMainStat stat)
    {
        // Counted as for ASPD in TransactionTests, where 1 and 256 lead to level 257, this goes
        // from 1 to 10.
        OfflineLogic.UpgradeMainStat(stat, 1, 9, 0);
        DBHelper.SaveSoon();
    }

    /// <summary>
    /// The last argument is thirty times the material: 20,000 for the Knight go with 600,000, and
    /// 3,000 for the Ninja with 90,000.
    /// </summary>
    static void RaiseHero(string name, int material) =>
        OfflineLogic.LevelUp(OfflineLogic.CheckLevelUpStatus(Hero(name)), Hero(name), material, 30 * material);

    /// <summary>
    /// Goes through Pay like any offer, so it serves both as a rule of its own and as the supply
    /// for Enhance and EnhanceAll.
    /// </summary>
    static void GrantShards(string item, string kind, int count = 100) => OfflineLogic.Pay(new OfferData { shards = { [item] = (kind, count, 0) } }, "test");

    /// <summary>
    /// The answer is checked too, so a refusal is not mistaken for a rule without effect.
    /// </summary>
    static void Enhance(string item, string kind, Func<string, BaseResponse> rule)
    {
        GrantShards(item, kind);
        Assert.Equal(1, rule(item).success);
    }

    static void EnhanceAll(string kind, Func<BaseResponse> rule)
    {
        // The keys are copied first, because each grant pays into the player's collections while
        // the loop runs. The kind must be a name in EquipmentType, in the same case.
        foreach (string item in OfflineLogic.CollectionOf(Player, Enum.Parse<EquipmentType>(kind)).owned.Keys.ToArray()) GrantShards(item, kind);
        Assert.Equal(1, rule().success);
    }

    /// <summary>The next one is new.</summary>
    static void Fuse(string item, string kind, Func<string, BaseResponse> rule)
    {
        // Written straight into the player's own collections, so that nothing has to be earned
        // before the fusion. Callers choose an item with another after it: the first armour, the
        // last skill or pet but one.
        var (owned, shards) = OfflineLogic.CollectionOf(Player, Enum.Parse<EquipmentType>(kind));
        (owned[item], shards[item]) = (1000, 100);
        Assert.Equal(1, rule(item).success);
    }

    static void WearRelic(string relic)
    {
        // The level is set directly, so the relic need not be found first. Its class in the table
        // decides the place where it is worn.
        Player.SetRelicLevel(relic, 9);
        OfflineLogic.DoEquipRelic(DBHelper.GetDBRelicByNamecode(relic)!.relic_class, relic);
    }

    static void BeginResearch()
    {
        // Takes what is open at this moment, so a second call moves on once the first research is
        // done. First throws if nothing is open.
        DBResearch next = CastleResearchUtils.OpenLevels.First();
        Assert.Equal(1, OfflineLogic.DoResearch(next.type, next.level).success);
    }
}
