using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The box that crosses the story's battle until it is caught, or a boss or a dungeon chases it away. There is one at a time.</summary>
sealed class FlyingBoxObject : UiNode, IBattleListener
{
    /// <summary>Its way, from the middle of the upper edge.</summary>
    const float Top = 372, Comes = 400, TurnsRight = 190, TurnsLeft = -175, Leaves = -600;

    const float flyLoopDuration = 10, ComesAfterDefeat = 1, OpensAfterTap = 0.2f;

    readonly BattleController battle;
    readonly FlyingBoxFigure figure = new(pointsPerUnit: 72);
    readonly IconText txtReward = new("icons/currency/gold", "", Theme.Amount.Sized(20), iconSize: 26) { Anchor = At.Bottom };
    readonly TouchArea flyer;
    bool isOpeningDue;

    public FlyingBoxObject(BattleController battle)
    {
        (this.battle, Stretch) = (battle, Stretch.Both);
        Compose(flyer = new("btnFlyingBox")
        {
            Size = new(130, 116), Anchor = At.Top, Active = false, OnClick = OnClickOpenFlyingBox,
            Content = [new UiNode { Stretch = Stretch.Width, Height = 96, Content = [figure] }, txtReward],
        });
    }

    /// <summary>None from the moment that it flies away.</summary>
    public FlyingBox? Flying { get; private set; }

    /// <summary>Not in the dark on the way into a dungeon either.</summary>
    bool IsInStory => battle is { Mode: StoryBattle, ENABLE_TUT: true };

    public bool TryTriggerFlyingBox(FlyingBoxType type)
    {
        if (Flying != null || !IsInStory || FlyingBoxUtils.Launch(type) is not { } box) return false;
        Show(box, opensItself: true);
        return true;
    }

    public bool TryGoldOrRuby() => TryInTurn(FlyingBoxType.Gold) || TryInTurn(FlyingBoxType.Ruby);

    /// <summary>The player lacks something; that brings a box only to one who is stuck before a boss.</summary>
    public void TryWhileStuck(FlyingBoxType type)
    {
        if (battle.m_LoopNormalWave) TryTriggerFlyingBox(type);
    }

    public void Show(FlyingBox box, bool opensItself)
    {
        (Flying, isOpeningDue) = (box, false);
        flyer.StopMotions();
        (flyer.Position, flyer.Alpha, flyer.Scale, flyer.IsTouchable, flyer.Active) = (new(Comes, Top), 1, Vector2.One, true, true);
        figure.Show(box.Type);
        (txtReward.Icon, txtReward.Text) = (FlyingBoxFigure.IconOf(box.Type), FlyingBoxFigure.WriteAmount(box));
        txtReward.Active = box.Type != FlyingBoxType.Cooldown;
        flyer.MoveTo(new(TurnsRight, Top), 1).InRealTime().Then.Call(() => Arrive(opensItself));
        if (SceneHome.instance is { m_CurHomeSubScreen: HomeSubScreen.None }) SoundConfig.getInstance().PlaySoundFlyingBox();
    }

    /// <summary>Once for each box; it flies on behind the popup, and can still be caught afterwards.</summary>
    public bool TryOpenItself()
    {
        if (!isOpeningDue || Flying is not { } box) return false;
        isOpeningDue = false;
        PopupFlyingBox.getInstance().ShowFlyingBox(box);
        return true;
    }

    public void KillFlyingBox()
    {
        if (Flying is not { } box) return;
        (Flying, flyer.IsTouchable) = (null, false);
        FlyingBoxUtils.OnFinishKillFlyingBox(box.Type);
        flyer.StopMotions();
        flyer.MoveTo(new(Leaves, Top), 1.5f, Ease.Linear).InRealTime().Then.Call(() => flyer.Active = false);
        flyer.Begin().Wait(1.2f).FadeTo(0, 0.3f).InRealTime(); // a wide window has no edge to hide behind
    }

    void IBattleListener.BossAnnounced(EnemyNameCode boss, float seconds) => KillFlyingBox();

    void IBattleListener.BattleSpawned()
    {
        if (battle.Mode is StoryBattle) return;
        KillFlyingBox();
        flyer.Active = false;
    }

    void IBattleListener.BattleWon() => TryTriggerFlyingBox(FlyingBoxType.Cooldown);

    void IBattleListener.BattleLost(string reason)
    {
        if (IsInStory && battle.IsLastWave) this.Begin().Wait(ComesAfterDefeat).Call(() => TryGoldOrRuby()).InRealTime();
    }

    protected override void Created()
    {
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_SHORT_OF_RUBY, () => TryWhileStuck(FlyingBoxType.Ruby));
        CharacterBubbleChat.MakeWayFor(flyer);
    }

    bool TryInTurn(FlyingBoxType type) => FlyingBoxUtils.IsFlyingBoxBeingPrioritized(type) && TryTriggerFlyingBox(type);

    void Arrive(bool opensItself)
    {
        flyer.MoveTo(new(TurnsLeft, Top), flyLoopDuration, Ease.Linear).Repeat(swings: true);
        isOpeningDue = opensItself;
        if (opensItself) SceneHome.instance?.StartHomeChecks();
    }

    void OnClickOpenFlyingBox()
    {
        if (Flying is not { } box || !IsInStory) return;
        (isOpeningDue, flyer.IsTouchable) = (false, false);
        SoundConfig.getInstance().PlaySoundClick();
        figure.ScaleTo(1.25f, OpensAfterTap / 2).Then.ScaleTo(1, OpensAfterTap / 2).InRealTime().Then.Call(() =>
        {
            PopupFlyingBox.getInstance().ShowFlyingBox(box);
            KillFlyingBox();
        });
    }
}
