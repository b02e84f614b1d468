/*
 * Advances the game in fixed steps and decides at each glance on one thing to do, from what the
 * screen and the record show. PlayUntil alternates Wait and Look; Look deals with lessons, popups
 * and open pages first and leaves the rest to Act, which serves the current quest, the gear or the
 * training. Deeds that should strengthen the hero compare Strength before and after the tap. The
 * running game is reached through its static instances, so OpenGame has to come before anything
 * else.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>
/// Plays the real game by taps, as someone new to it would: follows the hand, does the quests, summons what they ask for,
/// and puts on and raises whatever the red signs lead to. Whatever should make the hero stronger is checked in the battle.
/// </summary>
sealed class TappingPlayer
{
    const float Glance = 0.5f;
    const int MostTapsInARow = 8, CallsBossAgainAfter = 60, EntersDungeonAgainAfter = 150;

    /// <summary>How long an answer may take: a page that opens, a popup, a list that glides.</summary>
    const float Answer = 0.3f;

    /// <summary>A pixel where nothing answers.</summary>
    static readonly Microsoft.Xna.Framework.Vector2 battlefield = new(300, 520);

    /// <summary>
    /// Times on the stage clock, in seconds, before which the boss or a dungeon is not tried again.
    /// </summary>
    double callsBossAt, entersDungeonAt;

    static Stage Stage => GameSession.Current.Stage;

    static SceneHome Home => SceneHome.instance!;

    static HeroController Hero => InGameBase.instance!.m_Hero;

    static DBGameData Record => DBHelper.GetGameData()!;

    public static int Quest => Record.data!.quest_queue.current_quest_index;

    /// <summary>
    /// Level 1 counts as nothing, so this is the number of upgrades made and not the sum of the
    /// levels.
    /// </summary>
    public static int Upgrades => MainStat.All.Sum(stat => Record.data!.GetMainUpgradeLevel(stat.Stat) - 1);

    /// <summary>All that the running battle knows of the player's strength.</summary>
    static double Strength =>
        Hero.m_HeroData.m_Dmg + Hero.m_HeroData.m_MaxHP + Home.Below<PetBattleManager>()!.m_ListPets.Sum(pet => pet?.m_Atk ?? 0)
        + Home.skillController.m_ListSkill.Sum(skill => skill.m_SkillModel?.m_Level ?? 0);

    public void OpenGame()
    {
        Stage.Open(new SceneSplash());
        // The home scene creates the instance that nearly all the other members rely on, so play
        // may not go on before it exists.
        Answers.PlayUntil(() => SceneHome.instance != null);
        Wait(Glance);
    }

    /// <summary>
    /// Advances in whole steps, so it may run slightly past the time asked for. Saves that fall due
    /// are made after each step, as the stage is driven from here.
    /// </summary>
    public void Wait(float seconds)
    {
        for (float time = 0; time < seconds; time += Clock.StepLength)
        {
            Stage.Advance(Clock.StepLength);
            DBHelper.SaveWhatIsDue();
        }
    }

    /// <summary>
    /// Asks for the goal before each glance, so a goal already reached costs no time. The limit
    /// counts stage time: 2 minutes are 120 seconds of the game, however fast the test runs.
    /// </summary>
    public void PlayUntil(Func<bool> isReached, float minutes)
    {
        double end = Stage.Clock.Now + minutes * 60;
        while (!isReached())
        {
            Assert.True(Stage.Clock.Now < end, $"After {minutes} minutes the player stands at quest {Quest}, in chapter {QZGameLog.GetChapterTracking()}.");
            Wait(Glance);
            Look();
        }
    }

    /// <summary>
    /// Demands that the tap is felt, and otherwise names what lies over the middle of the button.
    /// Where a tap may rightly go unfelt, the code calls Finger.Tap itself.
    /// </summary>
    public void Tap(string name)
    {
        var target = (UiNode)Stage.Root.Find(name)!;
        Assert.True(Stage.Interface.Finger.Tap(target), $"At quest {Quest} {name} cannot be tapped: above it lies {Stage.Interface.Hit(target.Place.Apply(target.Size / 2))}.");
        Wait(Answer);
    }

    /// <summary>Closes whatever is open.</summary>
    public void ReturnToBattle()
    {
        while (PopupManager.getInstance().m_PopupShowCount > 0 || Home.m_CurHomeSubScreen != HomeSubScreen.None)
        {
            // One step back at a time, with a wait for it to take effect before the loop looks
            // again.
            Stage.Interface.GoBack();
            Wait(Answer);
        }
    }

    /// <summary>A tap that must be felt in the running battle.</summary>
    public void Strengthen(string deed, string name)
    {
        // Strength has to be read before the tap and again after the wait inside Tap; a deed that
        // leaves it equal fails too.
        double before = Strength;
        Tap(name);
        Assert.True(Strength > before, $"{deed}: the battle knows nothing of it.");
    }

    /// <summary>
    /// The order matters: a lesson with a target in reach comes before popups, since its target may
    /// lie in one. A lesson without a target is moved on by a tap on empty ground, but only when no
    /// popup is open. In a dungeon nothing is done, and the battle runs on.
    /// </summary>
    void Look()
    {
        if (PopupTutorialMask.m_IsShowing && PopupTutorialMask.getInstance().Target is { IsAwake: true } target) Stage.Interface.Finger.Tap(target);
        else if (PopupManager.getInstance().m_PopupShowCount > 0 || PopupUnlockNewFeature.Existing is { IsShown: true }) Stage.Interface.GoBack();
        else if (PopupTutorialMask.m_IsShowing) Stage.Interface.Finger.Tap(battlefield);
        else if (Home.m_CurHomeSubScreen != HomeSubScreen.None) Stage.Interface.GoBack();
        else if (!IsInDungeon && DBHelper.GetCurrentDBQuestQueue() is { } quest) Act(quest);
    }

    /// <summary>
    /// The first case that fits wins, and a case whose price, keys or waiting time is not met falls
    /// through to the next. So a quest that cannot be served now still leaves the player caring for
    /// gear or training.
    /// </summary>
    void Act(DBQuestQueue quest)
    {
        if (QuestQueueUtils.IsComplete(quest)) Tap("btnQuestQueue");
        else if (GameFeaturesUtils.GetListNewFeatureUnlock().Count > 0) Train(); // its lesson comes soon
        else if (QuestQueueUtils.GetFeature(quest) is { } feature && SummonUtils.KindOf(feature) is { } type && Record.ruby >= GameConfigManager.CF_PRICE_SUMMON_11) Summon(type);
        else if (DungeonFor(quest) is { Keys: > 0 } dungeon && Stage.Clock.Now > entersDungeonAt) Enter(dungeon);
        else if (EquipmentUtils.ShouldShowNotiGear() || EquipmentUtils.ShouldShowNotiLevelUpHero()) CareForHero();
        else if (EquipmentUtils.ShouldShowNotiSkill()) CareFor(ItemCollection.Skills, () => OpenLoadout("Skill"));
        else if (EquipmentUtils.ShouldShowNotiPet()) CareFor(ItemCollection.Pets, () => Tap("Home_BtnPet"));
        else Train();
    }

    /// <summary>
    /// A missing battle controller fails the pattern too and so counts as a dungeon, which keeps
    /// the player from acting until the story battle is there.
    /// </summary>
    static bool IsInDungeon => InGameBase.instance!.m_BattleController is not { Mode: StoryBattle, ENABLE_TUT: true };

    static DungeonKind? DungeonFor(DBQuestQueue quest) => Array.Find(DungeonKind.All, kind => kind.Feature == QuestQueueUtils.GetFeature(quest) && kind.IsOpen);

    /// <summary>Who loses trains for a while before the next try.</summary>
    void Enter(DungeonKind dungeon)
    {
        // Set on entering and not on losing: who enters at 1000 seconds may try again after 1150,
        // whatever the outcome.
        entersDungeonAt = Stage.Clock.Now + EntersDungeonAgainAfter;
        Tap("btnQuestQueue");
        Tap($"{dungeon.Mode}_BtnPlay");
    }

    /// <summary>Shards of what is owned already make nobody stronger yet.</summary>
    void Summon(SummonType type)
    {
        Tap("btnQuestQueue");
        // Read after the shop has opened and just before the summon, so that the tap alone
        // explains a difference. Strength must rise exactly when something new is owned.
        var (owned, strength) = (CountOwned(), Strength);
        Tap($"Shop_BtnSummon{type}11");
        Assert.Equal(CountOwned() > owned, Strength > strength);
    }

    static int CountOwned() => ((ItemCollection[])[ItemCollection.Weapons, ItemCollection.Armor, ItemCollection.Skills, ItemCollection.Pets]).Sum(items => items.LoadOwned().Count());

    /// <summary>The page remembers its last tab; that one feels no tap.</summary>
    public void OpenLoadout(string tab)
    {
        Tap("Home_BtnLoadout");
        Stage.Interface.Finger.Tap((UiNode)Home.Find("TabNameLoadout" + tab)!);
        Wait(Answer);
    }

    void CareForHero()
    {
        OpenLoadout("Hero");
        LevelUpHero();
        CareForGear(ItemCollection.Weapons, "Weapon", static () => PopupWeapon.getInstance().FindBestEquipmentByRarity(default));
        CareForGear(ItemCollection.Armor, "Armor", static () => PopupArmor.getInstance().FindBestEquipmentByRarity(default));
    }

    /// <summary>A spark at a tap; the last one brings the level.</summary>
    void LevelUpHero()
    {
        // Stops before the first spark unless there is material for all of them. With 5 sparks,
        // four are plain taps and the fifth must be felt in the battle.
        int sparks = HeroUtils.CountMaterialForLevel(OfflineLogic.CheckLevelUpStatus(DBHelper.GetCurrentHero()!));
        if (DBHelper.GetGameData()!.data!.hero_material < sparks) return;
        for (int spark = 1; spark < sparks; spark++) Tap("btnLevelUp");
        Strengthen("level up", "btnLevelUp");
    }

    /// <summary>
    /// Opens the popup only if there is something to wear or to raise. The better piece is passed
    /// as a function because it can be looked up only once the popup is open.
    /// </summary>
    void CareForGear(GearCollection items, string popup, Func<UiNode> findBetter)
    {
        if (items.IsWellEquipped() && !items.CanGrowAny()) return;
        Tap("Loadout_Btn" + popup);
        if (!items.IsWellEquipped())
        {
            Tap(findBetter().Name);
            Strengthen("equip " + items.Name, popup + "_BtnEquip");
        }
        EnhanceAll(items);
        Tap(popup + "_BtnClose");
    }

    void CareFor(ItemCollection items, Action open)
    {
        open();
        // Something must be left to wear as well as a place for it. The search then passes the
        // worn cells: with 0 and 1 worn, it taps 2.
        if (items.LoadOwned().Count() > items.Worn.Count && items.FindFreePlace() >= 0)
        {
            int place = 0;
            while (Home.Find($"{items.Name}SlotItem{place}") is CollectionCell { Item.m_Equiped: true }) place++;
            Tap($"{items.Name}SlotItem{place}");
            Strengthen("equip " + items.Name, items.Name + "Stat_BtnEquip");
        }
        EnhanceAll(items);
    }

    void EnhanceAll(ItemCollection items)
    {
        if (!items.CanGrowAny()) return;
        Strengthen("enhance " + items.Name, "BtnEnhanceAll" + items.Name);
        // Gives the results of enhancing and fusing time to appear, so that the loop below finds
        // and closes them.
        Wait(2);
        while (PopupEnhance.Existing is { IsShown: true } || PopupFuse.Existing is { IsShown: true }) Stage.Interface.GoBack();
    }

    /// <summary>What the quest asks for, otherwise attack, or health when that lags behind.</summary>
    void Train()
    {
        MainUpgradeController stats = Home.mainUpgradeController;
        for (int taps = 0; taps < MostTapsInARow; taps++)
        {
            // Chosen anew at each tap, because the price has changed since the last. Among the
            // first four rows attack counts at a third of its price: at 300 it weighs 100, which
            // beats another stat at 120 but loses to one at 90.
            MainUpgradeItem row = stats.listUpgradeItems.FirstOrDefault(item => item.Stat.Stat == Deed.StatOf(Record.data!.quest_queue.type))
                ?? stats.listUpgradeItems.Take(4).MinBy(static item => PriceOf(item.Stat.Stat) / (item.Stat.Stat == HeroMainStat.ATK ? 3 : 1))!;
            // Compares the full price, not the weighed one, and stops instead of turning to a
            // cheaper row.
            if (PriceOf(row.Stat.Stat) > Record.gold) break;
            stats.ScrollToItem(row);
            Stage.Interface.Finger.Tap(row.btnUpgrade);
        }
        // As long as the waves do not loop, the time is pushed ahead. Once they do, the boss is
        // called when 60 seconds have passed since training last saw them not looping.
        if (!InGameBase.instance!.m_BattleController.m_LoopNormalWave) callsBossAt = Stage.Clock.Now + CallsBossAgainAfter;
        else if (Stage.Clock.Now > callsBossAt) Stage.Interface.Finger.Tap(Home.uiBattleStatus.btnAttackBoss);
    }

    /// <summary>
    /// The price of the next level, hence the + 1.
    /// </summary>
    static double PriceOf(HeroMainStat stat) => DBHelper.GetMainUpgradePriceByLevel(stat, Record.data!.GetMainUpgradeLevel(stat) + 1);
}
