namespace Velduran;

/// <summary>A look that a hero can wear.</summary>
sealed class HeroSkin
{
    public const string Default = "default";

    public string m_Name = "";
    public string m_NameCode = "";
    public int m_Price;
    public bool m_IsUnlock;
    public string m_HeroNameCode = "";
    public string m_HeroName = "";

    /// <summary>The look that every hero is born with.</summary>
    public static HeroSkin DefaultOf(HeroModel hero) => new()
    {
        m_Name = Default, m_NameCode = Default, m_IsUnlock = true,
        m_HeroName = hero.m_Name, m_HeroNameCode = hero.m_NameCode,
    };

    public HeroSkin Clone() => (HeroSkin)MemberwiseClone();
}
