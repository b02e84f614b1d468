namespace Velduran;

/// <summary>So many shards of a hero, on the plate of its rarity.</summary>
sealed class HeroShard() : BaseSlotItem(82, iconPart: 0.8f)
{
    public void SetHero(string name_code, int count, bool hideCount)
    {
        Show("Images/Characters/Heroes/HeroIcon/" + name_code, DBHelper.GetHeroConfigByNameCode(name_code)?.rarity ?? 0);
        Tag($"{(hideCount ? "" : count)}");
    }
}
