/*
 * Registers named sample scenes for the relics, each of which changes the player's data or opens a
 * popup over the home scene. The scenes that differ in how many relics are owned go through
 * OpenWith, which rewrites the relics, announces the change and then goes to the page. Besides
 * these, each caster of an active relic skill gets an entry of its own through WearOnly. They all
 * work on the one shared game data.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The relics of a player who lacks only the last two; "--open relics/amber_stone" shows one at work.</summary>
static class RelicSample
{
    public static readonly Sample Sample = Sample.OverHome("relics", MakePlayer, new(RelicActiveSkillModel.Casters.Select(static relic =>
        KeyValuePair.Create<string, Action<SceneHome>>(relic.ToString(), _ => WearOnly(relic))))
    {
        ["shrine"] = static _ => OpenWith(All - 2),
        ["first"] = static _ => OpenWith(relics: 0),
        ["few"] = static _ => OpenWith(relics: 6),
        ["all"] = static _ => OpenWith(All),
        ["summon"] = static _ => PopupRelicSummon.ShowAsync(Model(RelicNamecode.magic_box) with { level = 1 }).Forget(),
        ["detail"] = static _ => PopupRelicDetail.getInstance().Show(Model(RelicNamecode.sage_book)),
        ["top level"] = static _ => PopupRelicDetail.getInstance().Show(Model(RelicNamecode.priest_mask)),
        ["not found"] = static _ => PopupRelicDetail.getInstance().Show(Model(RelicNamecode.ice_dragon_scale)),
        ["catalogue"] = static _ => OpenCatalogue(),
        ["shortage"] = static _ => UILoadoutRelic.OfferMaterial(),
    });

    static int All => DBHelper.GetListDBRelic().Count;

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static void MakePlayer()
    {
        SamplePlayer.At(1, 7, 5, GameFeature.Relic);
        Own(All - 2);
    }

    /// <summary>
    /// Both lists are cleared first, so a scene with few relics keeps none from a fuller one. The
    /// relics are then taken in the order of the database list.
    /// </summary>
    static void Own(int relics)
    {
        Player.list_owned_relic.Clear();
        Player.GetCurrentRelicLoadout()!.equipped_relic.Clear();
        foreach (DBRelic relic in DBHelper.GetListDBRelic().Take(relics))
        {
            // Levels fall as the id rises: with six relics, id 1 gets 100, id 2 gets 6 and id 6
            // gets 2.
            Player.SetRelicLevel(relic.namecode, relic.id == 1 ? 100 : relics + 2 - relic.id);
            Player.SetEquippedRelic(relic.relic_class, relic.namecode);
        }
        // Enough for one summon at the current price with some left over: a cost of 200 gives 230
        // + 30 = 260.
        Player.relic_material = Math.Round(RelicUtils.GetRelicSummonCost() * 1.15) + 30;
    }

    static void OpenWith(int relics)
    {
        Own(relics);
        RelicUtils.TellChange();
        GameFeaturesUtils.GoToFeature(GameFeature.Relic);
    }

    static void OpenCatalogue()
    {
        PopupRelicCatalogue catalogue = PopupRelicCatalogue.getInstance();
        catalogue.Show();
        ((TouchArea)catalogue.Find("RelicClassTreasure")!).Click();
    }

    /// <summary>
    /// The dictionary is replaced as a whole, so the other classes wear nothing, while relics
    /// already owned stay owned.
    /// </summary>
    static void WearOnly(RelicNamecode relic)
    {
        Player.SetRelicLevel(relic.ToString(), 100);
        Player.GetCurrentRelicLoadout()!.equipped_relic = new() { [Model(relic).Config.relic_class] = relic.ToString() };
        RelicUtils.TellChange();
    }

    static RelicModel Model(RelicNamecode relic) => RelicUtils.GetRelicModel(relic.ToString())!;
}
