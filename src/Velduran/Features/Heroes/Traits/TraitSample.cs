/*
 * Equips a player with five traits and opens the trait pages. MakePlayer fills the slots first; a
 * page then goes to the trait feature, opens the synergy table or unfolds a row of the catalogue.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The traits of a player who has been very lucky.</summary>
static class TraitSample
{
    public static readonly Sample Sample = Sample.OverHome("traits", MakePlayer, new()
    {
        ["lucky"] = static _ => Open(),
        ["empty"] = static _ =>
        {
            // Emptied before the page opens, so that it is drawn without traits.
            DBHelper.GetGameData()!.data!.equipped_trait.Clear();
            Open();
        },
        ["chances"] = static _ => Unfold("TraitRates"),
        ["catalogue"] = static _ => Unfold("TraitsCritDmg"),
        ["synergy"] = static _ => PopupTraitSynergyInfo.getInstance().Show(),
    });

    static void MakePlayer()
    {
        DBUserProperty player = SamplePlayer.At(1, 3, 5, GameFeature.Trait).data!;
        player.trait_material = 1240;
        // The place in the list is the slot, and the first two slots, which hold the SSS traits,
        // are locked.
        foreach ((int slot, string namecode) in ((string[])["ATK_SSS", "HP_SSS", "CritDmg_A", "GoldObtain_D", "SkillDmg_B"]).Index())
        {
            player.SetTrait(slot, namecode);
            player.SetTraitLock(slot, slot < 2);
        }
    }

    static void Open() => GameFeaturesUtils.GoToFeature(GameFeature.Trait);

    static void Unfold(string row)
    {
        // The catalogue is shown before the row is looked up by the name of its Fold; a name that
        // no row has fails here.
        PopupTraitCatalogue.getInstance().Show();
        ((TouchArea)PopupTraitCatalogue.getInstance().Find(row)!).Click();
    }
}
