/*
 * Plays one hand-built level, from the hero's run-in to his death. The constructor creates the
 * hero, the level and the controls; FirstFrame stops his control and sends him to the right while
 * the camera rests on a still node. When he reaches the zone at the start line, StartMission hands
 * him over and lets the camera follow. His death opens UIGameOver, whose replay leads to the
 * equipment scene.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A hand-built level: the player's hero runs in, is handed over at the start, and is steered until he falls.</summary>
sealed class SceneCampaign : Node
{
    static readonly Vector2 m_HeroStartPos = new(-5.5f, 0);

    readonly InGameManager game = InGameManager.getInstance();
    readonly GameCameraController m_CameraController = new();
    readonly HandControls m_UIHeroControl = new(grenades: 3);
    readonly ColliderZoneController m_TriggerDetectHero = new() { Position = new(CampaignLevel.StartLine, 0) };

    /// <summary>The camera rests on it during the run-in.</summary>
    readonly Node m_ClockCameraCollider = new("camera lock");

    public SceneCampaign() : base(nameof(SceneCampaign))
    {
        // Comes first, because the level and the node added below need him. LoadHero also puts him
        // in game.m_Hero, where InGameTutorialController finds him.
        m_Hero = LoadHero();
        m_TriggerDetectHero.m_OnHeroJoinZone = StartMission;
        m_UIHeroControl.Add(new Button("btnLeave", Style.Blue, "Campaign/home") { Size = new(140, 64), Margin = Theme.Inset, IsBack = true, OnClick = OnClickHome });
        Add(m_TriggerDetectHero);
        Add(new CampaignLevel(m_Hero));
        Add(m_ClockCameraCollider);
        Add(m_CameraController.Node);
        Add(m_Hero.Node);
        Add(m_UIHeroControl);
    }

    public HeroController m_Hero { get; }

    public bool m_IsStartMission { get; private set; }

    public void StartMission()
    {
        // The handover counts once. The flag also releases whoever waits for the start, such as
        // the campaign sample.
        if (m_IsStartMission) return;
        (m_IsStartMission, m_TriggerDetectHero.m_Collider.IsOn) = (true, false);
        m_Hero.StartControl();
        m_CameraController.m_CameraFollow.StartFollow(m_Hero.Node);
    }

    public static void OnClickHome() => SceneHome.Open(nameof(SceneCampaign));

    /// <summary>The next try is prepared among heroes and gear.</summary>
    public static void OnClickReplay() => SceneEquipment.Open();

    protected override void Created() => m_CameraController.StartFollow(m_ClockCameraCollider);

    protected override void FirstFrame()
    {
        UIHeader.ForceHide();
        SoundConfig.getInstance().PlayMusicGamemode();
        game.STAND_STILL = false;
        m_UIHeroControl.Steer(m_Hero);
        // The controls are tied to him and then stopped, so that the player does not steer during
        // the run-in; StartMission starts them again.
        m_Hero.StopControl();
        m_Hero.DoAutoMove(MoveDirect.Right);
    }

    protected override void Destroyed()
    {
        UIGameOver.Existing?.Hide();
        GuideText.ForceHideGuideText();
    }

    HeroController LoadHero()
    {
        GameDataManager run = GameDataManager.getInstance();
        run.LoadHeroMainStat();
        HeroController hero = game.m_Hero = new(run.m_CurHero!.Clone());
        hero.Node.Position = m_HeroStartPos;
        hero.m_OnDie += OnHeroDie;
        return hero;
    }

    static void OnHeroDie()
    {
        GuideText.ForceHideGuideText();
        UIGameOver.getInstance().OnReplay = OnClickReplay;
        UIGameOver.getInstance().Show();
    }
}
