/*
 * Checks that picture names resolve to packaged drawings, and what is shown when they do not.
 * ArtStore is asked in two ways: Find answers null for a name without a drawing, while Get and
 * GetFigure fall back to another member of the same family. The first test relies on the strict
 * way to uncover gaps, and the others pin down which substitute each family uses.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The names that the code puts together, against the packaged drawings.</summary>
public class PictureFamiliesTests
{
    /// <summary>
    /// Each row holds a pattern and what is put into its gap: "Images/UI/btn_{0}" with "blue" asks
    /// for "Images/UI/btn_blue". Rows built from Enum.GetNames grow with their enum, so a new
    /// EquipmentType needs a drawing in three families before the test passes again. "None" is
    /// taken out of the two enums where it needs no drawing.
    /// </summary>
    public static TheoryData<string, string[]> Families => new()
    {
        { "Images/UI/btn_{0}", ["blue", "red", "green", "yellow", "orange", "purple", "gray"] },
        { "Images/UI/star_{0}", ["active", "inactive"] },
        { "Images/UI/HeroFrame/Frame_{0}", Enum.GetNames<ItemRarity>() },
        { "Images/UI/Common/Rarity_letter/{0}", Enum.GetNames<ItemRarity>() },
        { "Images/UI/Common/Item_Box/itembox_{0}", ["silver", "green", "blue", "purple", "yellow", "emerald", "red"] },
        { "Images/Dunmere/Element/{0}", ["element_1", "ic_element_5", "medal", "hero_medal_bg"] },
        { "Images/Dunmere/Common/key_{0}", ["silver", "gold", "BossRaid"] },
        { "Images/Equipment/Icon/{0}", Enum.GetNames<EquipmentType>() },
        { "Images/Equipment/Icon/ic_{0}", Enum.GetNames<EquipmentType>() },
        { "Images/UI/EquipmentType/MiniIcon/icon_{0}", Enum.GetNames<EquipmentType>() },
        { "Images/UI/MainStat/icon_stat_{0}", [.. Enum.GetNames<HeroMainStat>().Except(["None"])] },
        { "Images/UI/Relic/RelicClass/relic_class_{0}", ["Mask", "Fossil", "Treasure", "Book", "Statue", "Necklace", "Core"] },
        { "Images/UI/Alchemy/Fragments/fragment_{0}", [.. Enum.GetNames<HeroClass>().Except(["None"])] },
        { "Images/Equipment/{0}", ["Crossbow", "Crossbow_1", "Crossbow_golden", "Weapon/IronMace", "Weapon/IronMace_2", "WeaponIngame/IronMace"] },
        { "Images/Character/Heroes/Shards/shard_{0}", ["Knight"] },
        { "Prefabs/Gameplay/Characters/Heroes/Witch/{0}", ["Witch", "DestructiveMagic", "icon_passive_witch"] },
        { "Prefabs/UI/{0}", ["Enemy/orc1", "Pet/fox", "Tutorial/character_Ninja", "Character/Heroes/Ninja", "HeroAvatar/Knight/Skin_Knight_Gold"] },
        { "Images/Shop/Offer/{0}", ["Icon/ic_offer_default", "ItemBG/bg_anything"] },
    };

    /// <summary>
    /// This has to ask Find, since Get would answer a missing member with its substitute and hide
    /// the gap.
    /// </summary>
    [Theory, MemberData(nameof(Families))]
    public void Every_member_is_drawn(string family, string[] members) =>
        Assert.DoesNotContain(members, member => ArtStore.Shared.Find(string.Format(family, member)) == null);

    /// <summary>
    /// Both halves matter: the player sees something fitting, yet the name stays recognisable as
    /// missing. Find is asked after Get, so it also shows that handing out a substitute does not
    /// enter it under the missing name.
    /// </summary>
    [Theory]
    [InlineData("Images/UI/Pet/unicorn", "pets/white_chicken")]
    [InlineData("Images/UI/Skill/sneeze", "icons/skills/magic_coin")]
    [InlineData("Images/UI/HeroFrame/Frame_9", "ui/frame_Common")]
    [InlineData("Images/UI/Common/Item_Box/itembox_pink", "ui/itembox_silver")]
    [InlineData("Images/UI/MainStat/icon_stat_Luck", "icons/stats/ATK")]
    [InlineData("Images/UI/Mastery/MasteryIcon/mastery_Luck", "icons/stats/ATK")]
    [InlineData("Images/Characters/Heroes/HeroUniqueSkill/Nap", "icons/skills/Pointless")]
    [InlineData("Images/UI/EquipmentType/MiniIcon/icon_cape", "icons/gear/weapon_1_a")]
    [InlineData("Images/UI/Relic/RelicIcon/Book/relic_diary", "icons/relics/priest_mask")]
    [InlineData("Images/UI/Relic/RelicClass/relic_class_Spoon", "icons/relics/warrior_mask")]
    [InlineData("Images/UI/Alchemy/Fragments/fragment_cook", "icons/essences/archer")]
    [InlineData("Images/Equipment/Weapon/Ladle", "icons/gear/weapon_1_c")]
    [InlineData("Images/Equipment/WeaponIngame/Ladle", "icons/gear/weapon_1_c")]
    [InlineData("Prefabs/Gameplay/Characters/Enemy/EnemyBullet/e_bullet_pea", "characters/shots/e_bullet_flower1")]
    public void What_is_not_drawn_is_shown_by_another_of_its_family_but_still_counts_as_missing(string name, string drawing)
    {
        Assert.Equal(drawing, ArtStore.Shared.Get(name).Name);
        Assert.Null(ArtStore.Shared.Find(name));
    }

    /// <summary>
    /// The substitute is as near as possible: an unknown skin of the Ninja still gives the Ninja,
    /// while an unknown hero gives the Knight. An unknown enemy gives orc1, whether it is named by
    /// its prefab or by its animation data.
    /// </summary>
    [Theory]
    [InlineData("Prefabs/UI/Pet/unicorn", "pets/white_chicken")]
    [InlineData("Prefabs/UI/Character/Heroes/Cook", "characters/Knight")]
    [InlineData("Prefabs/UI/Tutorial/character_Cook", "characters/Knight")]
    [InlineData("Prefabs/UI/HeroAvatar/Ninja/Skin_Apron", "characters/Ninja")]
    [InlineData("Prefabs/GamePlay/Characters/Enemy/turnip1", "characters/orc1")]
    [InlineData("Anim/Characters/Enemy/turnip1/turnip1_SkeletonData", "characters/orc1")]
    public void So_is_a_figure(string name, string figure) => Assert.Equal(figure, ArtStore.Shared.GetFigure(name).Name);
}
