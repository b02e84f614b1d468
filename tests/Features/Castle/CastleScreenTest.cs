using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A player at the castle, on a home screen where nothing opens by itself.</summary>
public abstract class CastleScreenTest : ScreenTest
{
    private protected static DBGameData Record => DBHelper.GetGameData()!;

    private protected static DBUserProperty Player => Record.data!;

    private protected static string Remark => SingletonObject<Toast>.Existing?.Below<Label>()!.Text ?? "";

    private protected void OpenHome()
    {
        HomeFeatures.Replace(HomeFeatures.All.Select(entry => entry with { OpensItself = null }));
        stage.Open(new SceneHome());
        Wait(0.1f);
    }

    private protected void Touch(string name, float thenWait = 0.6f) => Press(name, thenWait);

    /// <summary>Does what the running tutorial shows, to its end; answers what the hand pointed at.</summary>
    private protected List<string> FollowTutorial()
    {
        List<string> shown = [];
        Answers.PlayUntil(() => PopupTutorialMask.m_IsShowing);
        for (int step = 0; step < 20 && PopupTutorialMask.m_IsShowing; step++)
        {
            Wait(1.5f);
            if (PopupTutorialMask.Existing!.Target is { } target)
            {
                shown.Add(target.Name);
                Finger.Tap(target);
            }
            else Finger.Tap(Microsoft.Xna.Framework.Vector2.One);
            Wait(0.1f);
        }
        return shown;
    }
}
