/*
 * Sets up a sample player with helmets and names the scenes in which the helmet popups can be
 * looked at. MakePlayer fills the database with a fixed spread of rarities and levels, and each
 * scene then opens a popup over the home screen. The fusion scenes press the real buttons by name,
 * so they depend on the names given in PopupHelmet and PopupHelmetFusion.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The helmets of a player who has summoned for a few weeks.</summary>
static class HelmetSample
{
    public static readonly Sample Sample = Sample.OverHome("helmets", MakePlayer, new()
    {
        ["worn"] = static _ => PopupHelmet.getInstance().Show(),
        ["fusion"] = static _ => Fuse(),
        ["fusion picked"] = static _ => Fuse("BtnFuseHelmet2", "BtnFuseHelmet3", "BtnFuseHelmet4"),
        ["fused"] = static _ => Fuse("BtnFuseHelmet2", "BtnFuseHelmet3", "BtnFuseHelmet4", "Fusion_BtnFuse"),
        ["summoned"] = static _ => PopupReward.ShowAnimReveal(SummonType.Helmet, OfflineLogic.GetSummonHelmet(1, 10, 0).data!, static _ => { }),
        ["guide"] = static _ => PopupHelmetGuide.getInstance().Show(),
        ["none owned"] = static _ =>
        {
            // The sample player starts with helmets, so they are deleted before the popup opens
            // and reads what is owned.
            DBHelper.DeletePlayerHelmetIds(DBHelper.GetListDBPlayerHelmet().ConvertAll(static helmet => helmet.uid));
            PopupHelmet.getInstance().Show();
        },
    });

    static void MakePlayer()
    {
        DBUserProperty player = SamplePlayer.At(1, 3, 5, GameFeature.SummonHelmet, GameFeature.DailyMission).data!;
        List<DBHelmet> kinds = DBHelper.GetListDBHelmet();
        // Each entry is a rarity and its index is the helmet's number: 17 helmets, with four of
        // rarity 2 at numbers 2 to 5, enough for a fusion of three equal ones.
        foreach ((int number, int rarity) in ((int[])[6, 4, 2, 2, 2, 2, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0]).Index())
        {
            // Number 0 is given 140. The others fall by 4 each, 28 for number 1 and 24 for number
            // 2, and Math.Max holds them at 1 from number 8 on, where 32 - 32 would give 0.
            DBPlayerHelmet helmet = HelmetUtils.CreateRandomPlayerHelmet(number == 0 ? 140 : Math.Max(1, 32 - number * 4), (ItemRarity)rarity)!;
            // The random kind is replaced by a fixed one so that the scenes look alike each time;
            // the remainder wraps round when there are fewer kinds than helmets.
            helmet.namecode = kinds[(number + 7) % kinds.Count].name_code;
            DBHelper.AddNewItem(helmet);
            if (number == 2) player.SetEquippedHelmet(helmet.uid);
        }
        (player.helmet_material, player.helmet_summon_material) = (85, 40);
    }

    /// <summary>
    /// Taps run in order after the popup is open. "Helmet_BtnFuse" must come first, because the
    /// BtnFuseHelmet cells are only named once the fusion popup has drawn its list. A name that is
    /// not found fails here with an exception, so renaming a button breaks the scene at once.
    /// </summary>
    static void Fuse(params string[] taps)
    {
        PopupHelmet.getInstance().Show();
        foreach (string name in taps.Prepend("Helmet_BtnFuse")) ((TouchArea)TutorialTarget.Find(name)!).Click();
    }
}
