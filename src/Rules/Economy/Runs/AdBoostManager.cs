namespace Velduran;

/// <summary>Whether a boost for a video waits behind a room, and which.</summary>
static class AdBoostManager
{
    const string BoxLine = "AdBoostReward", ExtraLife = "life";

    /// <param name="increaseChanceBoost">The name of a boost that is twice as likely.</param>
    public static DBAdBoost? CanShowAdBoost(DBRoom room, string increaseChanceBoost = "")
    {
        if (DBHelper.GetGameData()!.level < DBHelper.GetConfigInt("adboost_level", 3)) return null;
        foreach (string box in room.gachabox)
            if (DBHelper.GetListGachaBox(box) is [{ item: BoxLine } line] && Dice.Below(10_000) < line.chance && RandomAdBoost(increaseChanceBoost) is { } boost)
                return boost;
        return null;
    }

    /// <summary>The weights are percents; what they leave of a hundred brings none.</summary>
    public static DBAdBoost? RandomAdBoost(string increaseChanceBoost = "") => BoostAt(Dice.Between(1, 100), increaseChanceBoost);

    public static string PictureOf(DBAdBoost boost) => "Images/DunMere/AdBoost/" + boost.name_code;

    /// <summary>It ends with the run; only extra lives are kept.</summary>
    public static void Claim(DBAdBoost boost, int world)
    {
        GameDataManager.getInstance().m_AdBoost = boost;
        if (boost.stat != ExtraLife) return;
        DBHelper.GetGameData()!.revive += boost.GetValue(world);
        OfflineLogic.Keep();
    }

    internal static DBAdBoost? BoostAt(int draw, string increaseChanceBoost)
    {
        foreach (DBAdBoost boost in DBHelper.GetListAdBoost())
            if ((draw -= boost.weight * (boost.name_code == increaseChanceBoost ? 2 : 1)) <= 0) return boost;
        return null;
    }
}
