/*
 * Offers sample scenes of the mastery tab: each prepares a player with MakePlayer, goes to the tab
 * and taps one named control.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The trees of a player with some points to spend: "--open mastery/apprentice".</summary>
static class MasterySample
{
    public static readonly Sample Sample = Sample.OverHome("mastery", MakePlayer, new()
    {
        ["apprentice"] = static home => Open(home, "MasteryItemCommon2"),
        ["locked"] = static home => Open(home, "MasteryItemCommon3"),
        ["master"] = static home => Open(home, "Mastery_TabPromotion"),
        ["reset"] = static home => Open(home, "Mastery_BtnReset"),
    });

    static void MakePlayer()
    {
        DBGameData record = SamplePlayer.At(1, 4, 5, GameFeature.HeroLevelup, GameFeature.Mastery);
        DBUserProperty player = record.data!;
        (record.ruby, player.mastery_point_common, player.mastery_point_promotion) = (2350, 7, 3);
        // Levels in both trees give the reset scene something to refund; with none spent, the tab
        // would show a toast instead of its question.
        player.mastery_level = new() { ["common_0"] = 5, ["common_1"] = 5, ["common_2"] = 3, ["promotion_0"] = 10, ["promotion_1"] = 4 };
    }

    static void Open(SceneHome home, string tapped)
    {
        // The tab has to be opened first, since its nodes exist only once their tree is built.
        // They are numbered from zero, so "MasteryItemCommon2" is the third.
        home.GoToFeature(GameFeature.Mastery);
        ((TouchArea)home.Find(tapped)!).Click();
    }
}
