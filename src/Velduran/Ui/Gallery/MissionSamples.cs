/*
 * Builds a page with three mission tasks, one in each of three quest states, and two buttons that
 * try the speed offer and the countdown after a pause. The countdown button works through the
 * shared InGameManager, while the ResumeCountdown is added to the page itself.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What goes with a mission: its stars, the offer of speed, and the end of a pause.</summary>
static class MissionSamples
{
    public static UiNode Build()
    {
        UiNode page = Gallery.Page(
            new Ribbon("Mission"),
            Star("Beat the boss", StarInGame.QuestState.Finish), Star("Never get hit", StarInGame.QuestState.Fail), Star("Win within a minute", StarInGame.QuestState.Able),
            new Row(gap: 8)
            {
                new Button("open_SpeedUp", Style.Blue, "Speed up") { Width = 280, OnClick = async () => Toast.showToast($"{await PopupSpeedUp.ShowAsync()}") },
                new Button("open_Countdown", Style.Blue, "Countdown") { Width = 280, OnClick = CountDown },
            });
        page.Add(new ResumeCountdown());
        return page;
    }

    /// <summary>
    /// The description and the state are set by separate calls on the new star, so a helper is
    /// needed to use it inside the page expression.
    /// </summary>
    static StarInGame Star(string task, StarInGame.QuestState state)
    {
        var star = new StarInGame();
        star.SetQuestData(new() { m_RequirementDesc = task });
        star.SetQuestState(state);
        return star;
    }

    static void CountDown()
    {
        // The game is paused first so that there is a pause for ResumeGame(3) to end.
        InGameManager.getInstance().PauseGame();
        InGameManager.getInstance().ResumeGame(3);
    }
}
