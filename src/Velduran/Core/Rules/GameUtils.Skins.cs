using Velduran.Engine;

namespace Velduran;

static partial class GameUtils
{
    /// <summary>The hero for a screen: in the skin that the player has chosen, else in the given one, else in the hero's own.</summary>
    public static Figure LoadHeroAvatar(HeroModel hero, string skinNameCode = "")
    {
        string skin = DBHelper.GetSkinByNameCode(DBHelper.GetUserSkin(hero.m_NameCode))?.name_code
            ?? (skinNameCode != "" ? skinNameCode : hero.m_SkinNameCode);
        return new($"Prefabs/UI/HeroAvatar/{hero.m_NameCode}/{(skin is "" or "default" ? hero.m_NameCode : skin)}") { InRealTime = true };
    }
}
