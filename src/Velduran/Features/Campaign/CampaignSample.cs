/*
 * Opens the hand-built campaign level for inspection, in one of several prepared states or as a
 * fresh play with its lessons. Open builds a SceneCampaign and adds an opener that looks the page
 * up and runs its action on that scene; a name without an entry leaves the scene as it is.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The hand-built level: "--open campaign/level".</summary>
static class CampaignSample
{
    static readonly OrderedDictionary<string, Action<SceneCampaign>> pages = new()
    {
        ["level"] = static _ => { },
        ["hold_device"] = static scene => scene.Start(HoldDeviceAtStart(scene)),
        ["game_over"] = static scene => scene.StartAfter(1.2f, scene.m_Hero.DoDie),
    };

    public static readonly Sample Sample = new("campaign", () => pages.Keys, Open) { Player = static () => SamplePlayer.At(1, 3, 5) };

    public static readonly BackRoom Room = new(Wing.Scenes, "Campaign scene", Sample),
        LessonRoom = new(Wing.Scenes, "Campaign lessons", ("once more", PlayAnew));

    static SceneCampaign Open(string page)
    {
        var scene = new SceneCampaign();
        scene.Add(new Sample.Opener(() => pages.GetValueOrDefault(page)?.Invoke(scene)));
        return scene;
    }

    static void PlayAnew()
    {
        CampaignLevel.Forget();
        SceneConfig.LoadScene(new SceneCampaign());
    }

    /// <summary>The lesson that follows it needs its zones, also where it was learnt before.</summary>
    static IEnumerator<Wait> HoldDeviceAtStart(SceneCampaign scene)
    {
        foreach (TutTrigger zone in scene.Below<CampaignLevel>()!.Children.OfType<TutTrigger>()) zone.m_Collider.IsOn = true;
        // ShowTut_HoldDevice pauses the game, so it is held back until the hero has crossed the
        // start line and StartMission has handed him over.
        yield return Wait.Until(() => scene.m_IsStartMission);
        InGameTutorialController.getInstance().ShowTut_HoldDevice();
    }
}
