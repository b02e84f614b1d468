namespace Velduran;

/// <summary>Numbered slots in which heroes work for the player, each for a share by its rarity. The first ones are free, the others sold.</summary>
/// <param name="heroes">Name codes by the key of their slot, as the player's record keeps them; "" where one has left.</param>
readonly struct HeroPosts(Dictionary<string, string> heroes, Dictionary<string, bool> bought, int freeSlots, Func<ItemRarity, float> shareOf)
{
    /// <summary>The name codes of all who are at work.</summary>
    public IEnumerable<string> Busy => heroes.Values.Where(static hero => hero != "");

    /// <summary>0.35 is 35 % more.</summary>
    public double Share => Busy.Sum(ShareOf);

    public static string KeyOf(int slot) => $"Slot-{slot}";

    public bool IsOpen(int slot) => slot < freeSlots || bought.GetValueOrDefault(KeyOf(slot));

    /// <summary>They are sold one after the other, to whoever has a hero more than there are places for: one who adds something.</summary>
    public bool IsForSale(int slot) => !IsOpen(slot) && (slot == 0 || IsOpen(slot - 1)) && HasSomebodyLeft;

    public string HeroOf(int slot) => heroes.GetValueOrDefault(KeyOf(slot), "");

    /// <summary>Through decimal, so that the float 0.05 is a twentieth of any heap of gold.</summary>
    public double ShareOf(string hero) => DBHelper.GetHeroConfigByNameCode(hero) is { } row ? (double)(decimal)shareOf((ItemRarity)row.rarity) : 0;

    /// <summary>False for a slot that is shut, and for a hero who is not the player's or works in another.</summary>
    /// <param name="hero">"" empties the slot.</param>
    public bool Assign(int slot, string hero)
    {
        if (!IsOpen(slot) || hero != "" && hero != HeroOf(slot) && (!IsOwned(hero) || Busy.Contains(hero))) return false;
        heroes[KeyOf(slot)] = hero;
        return true;
    }

    /// <summary>A game loaded from the server may lack a hero who was at work here.</summary>
    public void ClearLostHeroes()
    {
        foreach (var (key, _) in heroes.Where(static post => post.Value != "" && !IsOwned(post.Value)).ToList()) heroes[key] = "";
    }

    bool HasSomebodyLeft
    {
        get
        {
            HeroPosts posts = this;
            return DBHelper.GetListPlayerHeroes().Count(hero => posts.ShareOf(hero.hero_name_code) > 0) > freeSlots + bought.Values.Count(static isOpen => isOpen);
        }
    }

    static bool IsOwned(string hero) => DBHelper.GetHeroFromPlayerHero(DBHelper.GetDBPlayerHeroByNameCode(hero)) is { m_IsUnlock: true };
}
