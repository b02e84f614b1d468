/*
 * Opens the defeat popup with a fixed hero, enemy and land, in variants with and without a step
 * back and with a newly won hero.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What a player is told after a lost fight.</summary>
static class DefeatSample
{
    public static readonly Sample Sample = Sample.OverHome("defeat", static () => SamplePlayer.At(1, 3, 5), new()
    {
        ["boss"] = static _ => Show(stepsBack: false),
        ["wave"] = static _ => Show(stepsBack: true),
        ["bench"] = static _ => ShowWithHeroOnBench(),
    });

    static void ShowWithHeroOnBench()
    {
        // Both steps precede Show, because the popup picks its suggestion once, while it opens.
        GameFeaturesUtils.Unlock(GameFeature.HeroLevelup);
        OfflineLogic.Pay(GachaManager.OpenGachaBox("HeroBomber"), "sample");
        Show(stepsBack: false);
    }

    static void Show(bool stepsBack) => PopupDefeated.getInstance().Show("Knight", "goblin1", ArtStore.Shared.Maps[0], stepsBack);
}
