/*
 * Offers each page of the test panel, and a few tools, as named samples over the home scene. The
 * names of the panel's pages come from PopupTestPanel.Pages, so a new page joins by itself.
 */
namespace Velduran;

/// <summary>The test panel, page by page, and the tools that it opens.</summary>
static class TestPanelSample
{
    public static readonly Sample Sample = Sample.OverHome("panel", static () => SamplePlayer.At(1, 3, 5).data!.is_tester = 1, new(
    [
        .. PopupTestPanel.Pages.Keys.Select(static layout => Page($"{layout}", () => Open(layout))),
        Page("button", static () => UITestGame.getInstance().Show()),
        Page("test map", static () => InGameBase.instance!.IS_TEST_MAP = true),
        Page("summon", static () => PopupAutoSummon.getInstance().Show()),
        Page("bouncing bullet", static () => BouncingBullet.getInstance().Show()),
    ]));

    /// <summary>
    /// The two strings pick pages of the sample above by name, so they have to change along with
    /// the names there.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Tools, "Test rigs", Sample, "summon", "bouncing bullet");

    static KeyValuePair<string, Action<SceneHome>> Page(string name, Action open) => new(name, _ => open());

    static void Open(PopupTestPanel.LayoutTest layout)
    {
        // The panel turns to its main page when it is shown, so the wanted one is chosen
        // afterwards.
        UITestGame.getInstance().Expand();
        PopupTestPanel.getInstance().ShowLayoutTest(layout);
    }
}
