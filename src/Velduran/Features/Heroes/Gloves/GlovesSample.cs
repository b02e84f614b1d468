/*
 * Sets up a player with twelve pairs of gloves and opens PopupGloves in three states: with a pair
 * worn, with none worn and with none owned. MakePlayer prepares the data, and the last two states
 * change it through ShowAfter.
 */
namespace Velduran;

/// <summary>The gloves of a player who has been to the Ember Lord a few times.</summary>
static class GlovesSample
{
    public static readonly Sample Sample = Sample.OverHome("gloves", MakePlayer, new()
    {
        ["worn"] = static _ => PopupGloves.getInstance().Show(),
        ["none worn"] = static _ => ShowAfter(DBHelper.GetGameData()!.data!.RemoveEquippedGloves),
        ["none owned"] = static _ => ShowAfter(static () => OfflineLogic.DoDismantleAllGloves()),
    });

    static void MakePlayer()
    {
        DBUserProperty player = BalrogSample.MakePlayer(heroes: 1).data!;
        for (int number = 0; number < 12; number++)
        {
            // The first pair gets no bonus, the next one at most, and so on, so lists of many
            // lengths can be seen.
            var bonuses = GlovesUtils.GetAllGloveBonusModelByLevel(number + 1).Where(static bonus => !bonus.RaisesGrade).TakeLast(number);
            DBPlayerGloves gloves = GlovesUtils.CreatePlayerGloves(number + 1, (ItemRarity)(number % 7), [.. bonuses.Select(static bonus => (bonus.stat, bonus.value))])!;
            // Only pairs 4 and 8 end up enhanced, by 4 and 8; the 0 of the first changes nothing.
            gloves.enhance_level = number % 4 == 0 ? number : 0;
            DBHelper.AddNewItem(gloves);
            if (number == 8) player.SetEquippedGloves(gloves.uid);
        }
        player.gloves_material = 240;
        GameFeaturesUtils.Unlock(GameFeature.Gloves);
    }

    static void ShowAfter(Action change)
    {
        // The change comes first so that the popup opens on the new state.
        change();
        PopupGloves.getInstance().Show();
    }
}
