/*
 * Checks pets in the story, the bonus they give together with a relic, and their own shots. Equip
 * writes only to the player's data; the pets on the field follow when Begin builds a battle or
 * UpdatePetSlot is called for that slot. The tests of the story run on StoryStage, while those of
 * the shots place a single pet beside the hero of a Battlefield.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class PetTests : StoryStage
{
    PetBattleManager Pets => Stage.Scene.Below<PetBattleManager>()!;

    static void Equip(int slot, string pet)
    {
        Player.data!.SetPetLevel(pet, 1);
        Player.data.equiped_pet[slot] = pet;
    }

    [Fact]
    public void Pets_take_the_field_and_leave_it_as_the_player_chooses()
    {
        Equip(0, "fox");
        Equip(3, "eagle");
        // The pet in slot 9 must not appear, neither at the start nor when that slot is updated
        // below.
        Equip(9, "bat");
        Begin();
        // Empty slots hold null, and OfType skips them, so the two pets are compared without the
        // gaps between them.
        Assert.Equal([PetNameCode.fox, PetNameCode.eagle], Pets.m_ListPets.OfType<PetController>().Select(pet => pet.m_PetModel.m_NameCode));

        PetController fox = Pets.m_ListPets[0]!;
        Equip(0, "red_cat");
        Pets.UpdatePetSlot(0);
        Player.data!.RemovePetEquiped(3);
        Pets.UpdatePetSlot(3);
        Pets.UpdatePetSlot(9);
        Assert.Equal([PetNameCode.red_cat], Pets.m_ListPets.OfType<PetController>().Select(pet => pet.m_PetModel.m_NameCode));
        Assert.True(fox.IsGone);
    }

    [Fact]
    public void Four_rare_pets_make_the_wearer_of_the_necklace_stronger()
    {
        // Takes the first four pets whose rarity lies above Legendary.
        string[] rare = [.. DBHelper.GetListDBPet().Where(pet => pet.rarity > (int)ItemRarity.Legendary).Select(pet => pet.namecode).Take(4)];
        for (int slot = 0; slot < rare.Length; slot++) Equip(slot, rare[slot]);
        Player.data!.SetEquippedRelic(5, "ancient_necklace");
        foreach (string relic in (string[])["ancient_necklace", "shield_necklace"]) Player.data.SetRelicLevel(relic, 1);
        Begin();
        HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
        Assert.Equal(0.5, stats.atk_relic_ancient_necklace.value, 1e-9);
        Battle.SpawnBattle(new ChallengeBalrogBattle(1));
        // This battle has no pet on the field, yet the bonus stays: it depends on what is equipped
        // and not on who fights.
        Assert.Equal((0.5, null), (stats.atk_relic_ancient_necklace.value, Pets.m_ListPets[0]));

        // Both relics go into the same slot 5. Changing to the shield takes the bonus away and
        // changing back restores it, without a new battle.
        foreach ((string relic, double share) in new[] { ("shield_necklace", 0), ("ancient_necklace", 0.5) })
        {
            Assert.Equal(1, OfflineLogic.DoEquipRelic(5, relic).success);
            Assert.Equal(share, stats.atk_relic_ancient_necklace.value, 1e-9);
        }

        // Emptying one slot leaves three rare pets, and the bonus falls to 0 rather than to a
        // smaller share.
        OfflineLogic.DoEquipPet(0, "");
        Assert.Equal(0, stats.atk_relic_ancient_necklace.value);
    }
}

public sealed class PetShotTests : Battlefield
{
    /// <summary>
    /// The pet has 2 shots a second times the haste: in ten seconds that is 2 * 1.5 * 10 = 30, or
    /// 100 with haste 5. The lower bounds leave room for lost time.
    /// </summary>
    [Theory]
    [InlineData(1.5, 27, 30)]
    [InlineData(5, 80, 100)]
    public void A_pet_shoots_at_its_own_pace_with_its_share_of_the_heros_attack(double haste, int least, int most)
    {
        LetOthersFight();
        EnemyController enemy = Send(3, hp: 1e9, EnemyAttackType.None);
        Play(1);
        Hero.UpdateHeroMainStat(HeroMainStat.SkillDmg, 5); // nothing of it is the pet's
        GameDataManager.getInstance().m_HeroMainStat.pet_ASPD_total.value = haste;
        var fox = new PetController(new() { m_NameCode = PetNameCode.fox, m_ASPD = 2, m_AtkRatio = 0.4 }, Hero, new(-1, 0));
        Hero.Node.Add(fox.Node);

        double before = enemy.m_HP;
        Play(10);
        // A shot deals 0.4 of the hero's 100, so dividing by 40 gives the number of shots. If the
        // skill bonus of 5 counted, the number would go over the upper bound.
        Assert.InRange((before - enemy.m_HP) / 40, least, most);
    }
}
