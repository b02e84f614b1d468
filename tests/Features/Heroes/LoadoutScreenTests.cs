/*
 * Drives the home scene by tapping named buttons and checks both the stored player and the
 * fighting hero, pets and skills. A test usually prepares the player's data first, then calls
 * Begin, which unlocks features and loads the scene, and then walks through the pages with Tap.
 * Data changed after Begin is not announced to the screens by itself, so such tests open the page
 * afterwards or trigger an update. The constructor provides the player and the item orders that
 * the tests index into.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The loadout as a player uses it, over a running battle.</summary>
public sealed class LoadoutScreenTests : ScreenTest
{
    readonly DBUserProperty player;
    readonly string[] weapons, skills, pets;

    public LoadoutScreenTests()
    {
        player = OfflineMgr.InitData("").data!;
        (weapons, skills, pets) = ([.. ItemCollection.Weapons.Order], [.. ItemCollection.Skills.Order], [.. ItemCollection.Pets.Order]);
    }

    static HeroController Hero => InGameBase.instance!.m_Hero;

    /// <summary>
    /// The welcome is marked as shown beforehand so that it does not cover the buttons. Features
    /// are unlocked before the scene loads, and MainUpgrade is added to whatever the test asks for.
    /// </summary>
    void Begin(params GameFeature[] open)
    {
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        foreach (GameFeature feature in open.Append(GameFeature.MainUpgrade)) GameFeaturesUtils.Unlock(feature);
        SceneConfig.LoadScene(new SceneHome());
        Wait(0.2f);
    }

    void Tap(string name)
    {
        // Failing here names the button that was missing or covered, instead of letting a later
        // check fail for an unclear reason. The wait afterwards lets the page react before the
        // next step.
        Assert.True(Tap(stage.Root, name), $"{name} cannot be tapped.");
        Wait(0.3f);
    }

    /// <summary>
    /// Uses the popup that already exists and does not create one, so the popup must have been
    /// opened before.
    /// </summary>
    static Button ButtonOf<T>(string name) where T : SingletonPopup<T>, new() => (Button)SingletonPopup<T>.Existing!.Find(name)!;

    [Fact]
    public void A_better_weapon_is_put_on_raised_and_felt_in_the_running_battle()
    {
        player.SetEquipmentLevel(weapons[0], 1);
        player.SetEquipmentLevel(weapons[8], 1);
        player.SetEquipmentShard(weapons[8], 12);
        player.SetEquippedEquipment("weapon", weapons[0]);
        Begin(GameFeature.Shop);
        double before = Hero.m_HeroDataCurrent.m_Dmg;

        Tap("Home_BtnLoadout");
        Tap("Loadout_BtnWeapon");
        Tap("weaponSlotItem0"); // the best stands first
        Tap("Weapon_BtnEquip");
        double worn = Hero.m_HeroDataCurrent.m_Dmg;
        Assert.Equal(weapons[8], player.GetEquippedEquipment("weapon"));
        Assert.True(worn > before);
        Assert.True(ButtonOf<PopupWeapon>("Weapon_BtnEquip").IsOff);

        Tap("Weapon_BtnEnhance");
        // One tap spends as many shards as it can: 12 pay for two levels at 5 each, which leads
        // from level 1 to 3 and leaves 2.
        Assert.Equal((3, 2), (player.GetEquipmentLevel(weapons[8], true), player.GetEquipmentShard(weapons[8])));
        Assert.True(Hero.m_HeroDataCurrent.m_Dmg > worn);
        // The 2 shards left do not pay for another level.
        Assert.True(ButtonOf<PopupWeapon>("Weapon_BtnEnhance").IsOff);
        Tap("Weapon_BtnClose");
        Assert.False(PopupWeapon.Existing!.IsShown);
    }

    [Fact]
    public void With_nothing_worn_the_strongest_piece_is_shown_and_stands_first_of_its_rarity()
    {
        foreach (string weapon in weapons[..4]) player.SetEquipmentLevel(weapon, weapon == weapons[0] ? 2 : 1);
        Begin(GameFeature.Shop);
        PopupWeapon.getInstance().Show();
        CollectionCell first = PopupWeapon.Existing!.Below<CollectionGrid>()!.Cells.First();
        // Level 2 does not lift the first weapon over the fourth, which is a better kind and
        // therefore both leads the grid and is selected.
        Assert.Equal((weapons[3], true), (first.Item.namecode, first.IsSelected));

        player.SetEquipmentLevel(weapons[4], 1);
        player.SetEquipmentLevel(weapons[0], ItemCollection.Weapons.TopLevel);
        PopupWeapon.getInstance().Show();
        // Strength decides here and not the kind: the first weapon at its top level beats the
        // fifth at level 1.
        Assert.Equal(weapons[0], PopupWeapon.Existing.Below<ItemDetails>()!.Item.namecode);
    }

    /// <summary>
    /// Only one place is open, so the second skill has to push out the first. The bar of the battle
    /// must follow the stored choice at each step.
    /// </summary>
    [Fact]
    public void Skills_fill_the_bar_and_the_last_one_must_make_room()
    {
        foreach (string skill in skills[..3]) player.SetSkillLevel(skill, 1);
        Begin(GameFeature.Shop, GameFeature.SummonSkill);
        SkillController bar = SceneHome.instance!.skillController;
        Tap("Home_BtnLoadout");
        Tap("TabNameLoadoutSkill");

        Tap("SkillSlotItem0");
        Tap("SkillStat_BtnEquip");
        Assert.Equal(skills[0], bar.m_ListSkill[0].m_SkillModel?.namecode);

        Tap("SkillSlotItem1");
        Tap("SkillStat_BtnEquip");
        // Equip alone changes nothing while the bar is full; the player must still tap the place
        // that is to be given up.
        Assert.Equal([skills[0]], player.equiped_skill.Values);
        Finger.Tap(SceneHome.instance!.Below<SkillEquipedSlot>()!);
        Wait(0.1f);
        Assert.Equal([skills[1]], player.equiped_skill.Values);
        Assert.Equal(skills[1], bar.m_ListSkill[0].m_SkillModel?.namecode);

        // A skill in use may not be taken off, so the next Equip is refused. Once the skills are
        // reset, the same button on the still open page takes it off.
        bar.ActiveSkill(0);
        Tap("SkillSlotItem1");
        Tap("SkillStat_BtnEquip");
        Assert.Equal([skills[1]], player.equiped_skill.Values);
        bar.ResetAllSkill();
        Tap("SkillStat_BtnEquip"); // what was refused is still open
        Assert.Empty(player.equiped_skill);
    }

    [Fact]
    public void Belts_can_be_looked_at_before_one_is_owned()
    {
        Begin(GameFeature.Shop);
        Tap("Home_BtnLoadout");
        Tap("Loadout_BtnBelt");
        // Tap only demands that the button can be reached. With no belt owned, nothing may be put
        // on.
        Tap("Belt_BtnEquip");
        Assert.Equal("", player.GetEquippedEquipment("belt"));
    }

    [Fact]
    public void A_pet_that_is_put_on_fights_at_once()
    {
        player.SetPetLevel(pets[2], 3);
        Begin(GameFeature.SummonPet);
        Tap("Home_BtnPet");
        Tap("PetSlotItem0");
        Tap("PetStat_BtnEquip");
        // Looks at the first fighting pet in the battle itself, since the stored choice alone
        // would not show that the pet has joined.
        PetController? fighting = SceneHome.instance!.Below<PetBattleManager>()!.m_ListPets[0];
        Assert.Equal((pets[2], 3), (fighting?.m_PetModel.namecode, fighting?.m_PetModel.m_Level));
    }

    [Fact]
    public void Another_hero_takes_over_in_the_middle_of_a_fight()
    {
        Begin(GameFeature.Shop);
        // Unlocking takes 80 shards, so 5 of these 85 must remain.
        DBHelper.SetHeroShard("Ninja", 85);
        Wait(3);
        Tap("Home_BtnLoadout");
        Tap("BtnChangeHero");
        Tap("ItemHeroNinja");
        Tap("btnUnlock");
        Assert.True(PopupUnlockHero2.Existing!.IsShown);
        // The back key is pressed until the popup has gone, since one press need not be enough to
        // close it. The loop has no other end.
        while (PopupUnlockHero2.Existing.IsShown)
        {
            stage.Interface.GoBack();
            Wait(0.3f);
        }
        Assert.Equal(5, DBHelper.GetHeroShard("Ninja"));
        Tap("btnEquip");
        // Equipping also closes the page, so the player is back in the battle with the new hero.
        Assert.Equal(("Ninja", HomeSubScreen.None), (Hero.m_HeroData.m_NameCode, SceneHome.instance!.m_CurHomeSubScreen));
        Wait(1);
        Assert.True(Hero.IS_ALIVE);
    }

    [Fact]
    public void A_missing_hero_leads_to_the_crate_that_holds_them_all()
    {
        Begin(GameFeature.Shop);
        foreach (string step in (string[])["Home_BtnLoadout", "BtnChangeHero", "ItemHeroWitch", "btnFind"]) Tap(step);
        Assert.Equal(HomeSubScreen.Shop, SceneHome.instance!.m_CurHomeSubScreen);
        // Both lists are sorted because their order does not matter. The Knight is left out, and a
        // hero who is missing from the crate, has no weight or is listed twice makes the
        // comparison fail.
        Assert.Equal(
            DBHelper.GetListHeroConfigs().Select(hero => hero.hero_name_code).Except(["Knight"]).Order(),
            DBHelper.GetListGachaBox("HeroCrate").Where(line => line is { item: "Hero", weight: > 0 }).Select(line => line.tag).Order());
    }

    [Fact]
    public void A_level_of_the_hero_costs_material_and_raises_the_attack()
    {
        player.hero_material = 3;
        Begin(GameFeature.Shop, GameFeature.HeroLevelup);
        double before = Hero.m_HeroDataCurrent.m_Dmg;
        Tap("Home_BtnLoadout");
        Tap("btnLevelUp");
        DBPlayerHero knight = DBHelper.GetDBPlayerHeroByNameCode("Knight")!;
        // One unit of material buys the level, so 3 become 2.
        Assert.Equal((2, 2), (knight.level, player.hero_material));
        Assert.Equal(2, Hero.m_HeroData.m_Level);
        Assert.True(Hero.m_HeroDataCurrent.m_Dmg > before);
    }

    [Fact]
    public void Everything_rises_with_one_tap_and_the_result_is_shown()
    {
        player.SetPetLevel(pets[0], ItemCollection.Pets.TopLevel);
        player.SetPetShard(pets[0], 11);
        player.SetPetLevel(pets[1], 1);
        player.SetPetShard(pets[1], 5);
        Begin(GameFeature.SummonPet);
        Tap("Home_BtnPet");
        Tap("BtnEnhanceAllPet");
        Wait(0.5f);
        Assert.True(PopupFuse.Existing is { IsShown: true });
        Tap("btnOk");
        Assert.True(PopupEnhance.Existing is { IsShown: true });
        // The finished pet's 11 shards make two fusions of 5 and leave 1. The next pet gains those
        // 2 on top of its 5, pays 5 for level 2 and keeps 2.
        Assert.Equal((1, 2, 2), (player.GetPetShard(pets[0]), player.GetPetLevel(pets[1], true), player.GetPetShard(pets[1])));
    }

    [Fact]
    public void What_fills_an_empty_place_is_seen_in_full_colour()
    {
        player.SetEquipmentLevel(weapons[0], 1);
        Begin(GameFeature.Shop);
        Tap("Home_BtnLoadout");
        Tap("Loadout_BtnWeapon");
        Tap("Weapon_BtnEquip");
        Picture worn = ArtStore.Shared.Get($"Images/UI/Gear/weapon/{weapons[0]}");
        // Single also demands that the weapon's picture is drawn exactly once in the place, so a
        // second, tinted copy would fail.
        Assert.Equal(Microsoft.Xna.Framework.Color.White, ImagesOn(stage.Root.Find("Loadout_BtnWeapon")!).Single(image => image.Picture == worn).Color);

        // Gathers the images of the whole tree under a node, children before the node itself.
        static IEnumerable<Image> ImagesOn(Node node) => node.Children.SelectMany(ImagesOn).Concat(node is Image image ? [image] : []);
    }

    [Fact]
    public void After_a_hero_who_cannot_rise_any_more_the_next_one_can()
    {
        // The finished hero is a clone, so raising it to the last level and promotion leaves the
        // player's own knight able to rise.
        HeroModel knight = DBHelper.GetCurrentHero()!, finished = knight.Clone();
        (finished.m_Level, finished.m_Promotion) = (200, 5);
        // The same row shows both heroes, since a button hidden for the first must come back for
        // the second.
        var row = new HeroLevelRow(static () => { });
        row.Show(finished.CalcStats());
        Assert.False(row.Find("btnLevelUp")!.Active);
        row.Show(knight.CalcStats());
        Assert.True(row.Find("btnLevelUp")!.Active);
    }

    /// <summary>
    /// At level 100 the hero needs a promotion. Missing crests open the popup, missing gold alone
    /// does not, and with both at hand the promotion rises to 1.
    /// </summary>
    [Theory]
    [InlineData(0, 1e30, true, 0)]
    [InlineData(99, 0, false, 0)]
    [InlineData(99, 1e30, false, 1)]
    public void A_promotion_sends_for_crests_only_when_crests_are_missing(int crests, double gold, bool isSent, int promotion)
    {
        DBPlayerHero knight = DBHelper.GetListPlayerHeroes()[0];
        knight.level = 100;
        DBHelper.SavePlayerHero(knight);
        // Crests and gold are set after the scene has loaded but before the page opens, so the
        // page builds its button from them.
        Begin(GameFeature.Shop);
        (player.hero_upgrade, DBHelper.GetGameData()!.gold) = (crests, gold);

        Tap("Home_BtnLoadout");
        Tap("btnEvolve");
        Assert.Equal((isSent, promotion), (PopupNotEnoughResource2.Existing is { IsShown: true }, DBHelper.GetCurrentHero()!.m_Promotion));
        Assert.False(HeroUtils.CanGrow(DBHelper.GetCurrentHero()!), "without sparks there is nothing more to do");
    }

    [Fact]
    public void A_held_button_spends_no_more_than_the_last_level_asks_for()
    {
        DBPlayerHero knight = DBHelper.GetListPlayerHeroes()[0];
        (knight.level, knight.promotion, player.hero_material) = (199, 5, 1000);
        DBHelper.SavePlayerHero(knight);
        Begin(GameFeature.Shop, GameFeature.HeroLevelup);
        Tap("Home_BtnLoadout");
        Tap("Loadout_BtnHeroes");
        // Each unit of material is worth 30 points and a begun unit counts whole, so a need of 100
        // points would take 4.
        int needed = (int)Math.Ceiling(DBHelper.GetHeroUpgradeExpAt(200) / 30d);
        // A step of 256 is offered, but the answer must be what was really used, and only that may
        // leave the stock of 1000.
        Assert.Equal(needed, ((HoldUpgradeButton)ButtonOf<PopupChangeHero>("btnUpgrade")).OnHoldClicked(256));
        Assert.Equal((200, 1000 - needed), (DBHelper.GetListPlayerHeroes()[0].level, player.hero_material));
    }

    [Theory]
    [InlineData(1, 3, "until the sparks run out")]
    [InlineData(99, 500, "until the promotion takes its place")]
    public void A_held_button_asks_for_nothing_more_when_it_is_let_go(int level, int sparks, string why)
    {
        // Crests and gold would pay for a promotion, so a stray tap on the button that replaces
        // this one would show in the result.
        DBPlayerHero knight = DBHelper.GetListPlayerHeroes()[0];
        (knight.level, player.hero_material, player.hero_upgrade, DBHelper.GetGameData()!.gold) = (level, sparks, 99, 1e30);
        DBHelper.SavePlayerHero(knight);
        Begin(GameFeature.Shop, GameFeature.HeroLevelup);
        Tap("Home_BtnLoadout");
        Wait(1);
        UiNode button = (UiNode)stage.Root.Find("btnLevelUp")!;
        // The place is fixed once, because at level 100 the button gives way to another and the
        // finger must stay where it was.
        Microsoft.Xna.Framework.Vector2 place = button.Place.Apply(button.Size / 2);
        for (int frame = 0; frame < 300; frame++)
        {
            // Frames 0 to 203 are one long press with a drift of up to 2 units. After that each
            // ten frames hold one short tap of four frames.
            Finger.See(place + new Microsoft.Xna.Framework.Vector2(frame % 3, 0), isDown: frame < 200 || frame % 10 < 4); // a trembling hand that then taps
            Wait(0.02f);
            // With the sparks used up a fresh tap could rightly ask for more, so this case ends
            // with the first release.
            if (frame == 200 && level == 1) break;
        }
        Finger.See(place, isDown: false);
        Wait(0.3f);
        // Sparks must have been spent, or the test would also pass if the button had never
        // reacted.
        Assert.Equal((false, 0, true), (PopupNotEnoughResource2.Existing is { IsShown: true }, DBHelper.GetCurrentHero()!.m_Promotion, player.hero_material < sparks));
        Assert.True(player.hero_upgrade == 99, why);
    }

    [Fact]
    public void Gold_that_the_battle_earns_meanwhile_lights_the_promotion()
    {
        DBPlayerHero knight = DBHelper.GetListPlayerHeroes()[0];
        knight.level = 100;
        DBHelper.SavePlayerHero(knight);
        (player.hero_upgrade, player.hero_material) = (99, 1);
        Begin(GameFeature.Shop, GameFeature.HeroLevelup);
        Tap("Home_BtnLoadout");
        Tap("Loadout_BtnHeroes");
        Button promote = ButtonOf<PopupChangeHero>("btnEvolve");
        // Crests and level suffice already, so gold is the only thing the button is waiting for.
        Assert.True(promote.IsOff);
        DBHelper.GetGameData()!.gold = 1e30;
        // The open popup is not touched, so it has to pick up the new gold from this update on its
        // own.
        UIHeader.getInstance().UpdateUI(); // as after every enemy
        Assert.False(promote.IsOff);
    }

    [Fact]
    public void Who_lacks_sparks_is_led_to_the_deals_while_the_castle_is_closed()
    {
        Begin(GameFeature.Shop, GameFeature.HeroLevelup);
        Tap("Home_BtnLoadout");
        Tap("Loadout_BtnHeroes");
        Tap("btnUpgrade");
        Tap("btnGoTo");
        // Following the way must close the hero popup as well as the one about missing sparks, or
        // the deals would stay covered.
        Assert.Equal(0, PopupManager.getInstance().m_PopupShowCount);
        Assert.True(stage.Scene.Find("DailyDeal3") is { IsAwake: true });
    }

    [Fact]
    public void A_better_piece_far_down_is_brought_into_sight_and_the_hand_comes_once()
    {
        foreach (string weapon in weapons.Take(8)) player.SetEquipmentLevel(weapon, 1);
        // The fourth weapon is the strongest through its level, though its kind places it below
        // four others in the grid.
        player.SetEquipmentLevel(weapons[3], ItemCollection.Weapons.TopLevel);
        player.SetEquipmentShard(weapons[3], 5);
        UserData.SetDataInt("tut_Shop", 1);
        Begin(GameFeature.Shop);
        PopupWeapon popup = PopupWeapon.getInstance();
        foreach (bool isFirst in (bool[])[true, false])
        {
            popup.Show();
            Wait(1.5f);
            // The hand appears on the first showing only. The cell must be in reach on both, as
            // the tap below checks.
            Assert.Equal(isFirst, popup.Below<HandGuide>()!.IsShown);
            Assert.True(Finger.Tap(popup.Below<CollectionGrid>()!.CellOf(weapons[3])!));
            if (isFirst) Tap("Weapon_BtnClose");
        }
        Tap("Weapon_BtnFuse");
        // Five shards of a weapon at its top level become one shard of the next kind.
        Assert.Equal((0, 1), (player.GetEquipmentShard(weapons[3]), player.GetEquipmentShard(weapons[4])));
    }

    [Theory]
    [InlineData("the back key")]
    [InlineData("btnCancel")]
    public void The_choice_of_a_place_can_be_left_and_the_page_stays_open(string way)
    {
        foreach (string pet in pets.Take(2)) player.SetPetLevel(pet, 1);
        // The first place is taken, so equipping the second pet has to ask which one should make
        // room.
        player.equiped_pet[0] = pets[0];
        Begin(GameFeature.SummonPet);
        Tap("Home_BtnPet");
        CollectionTab page = stage.Scene.Below<UIPet>()!;
        page.OnClickEquip(ItemCollection.Pets.Load(pets[1])!);
        Wait(0.3f);
        if (way == "btnCancel") Tap(way);
        else stage.Interface.GoBack();
        Wait(0.5f);
        // Only the choice may close. If the back key reached the page behind it, the page would no
        // longer be awake.
        Assert.Equal((false, true), (page.Find("replace")!.Active, page.IsAwake));
    }
}
