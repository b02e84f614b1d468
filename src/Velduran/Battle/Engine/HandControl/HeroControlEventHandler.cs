using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The controls with which a player steers a hero by hand: a stick to run, one to fire, and skills. They only say what
/// is wanted; whoever sets their actions does it. See <see cref="HeroController.SetHeroControl"/>.
/// </summary>
sealed partial class HeroControlEventHandler : UiNode
{
    public enum InputType { MobileTouch, PS4_GamePad, Xbox_GamePad, PC_Keyboard }

    const float JumpLit = 75 / 255f, JumpDim = 50 / 255f;

    readonly FillBar reload = new(Style.Yellow) { Size = new(110, 18), Anchor = At.Bottom, Position = new(0, 26), Active = false };
    readonly Image m_BtnJumpDisplay = new("ui/arrow_up") { Anchor = At.Top };
    readonly Toggle m_ToggleAutoAim = new("toggleAutoAim") { IsOn = true };
    HeroController? m_Hero;

    /// <param name="skills">In the order of their keys.</param>
    public HeroControlEventHandler(params BtnSkill[] skills) : base("controls")
    {
        m_BtnSkills = skills;
        m_MoveJoystick = new("stickMove", KindOf(GameSetting.getInstance().JOYSTICK_TYPE)) { Size = new(300, 340) };
        m_FireJoystick = m_CurJoystickAttack = new("stickFire", JoystickKind.Fixed) { Icon = "icons/stats/ATK" };
        m_BtnMove = new("btnMove", m_BtnJumpDisplay, m_MoveJoystick) { Anchor = At.LowerLeft };
        m_BtnFire = new("btnFire", m_FireJoystick, reload);
        (m_FireJoystick.OnStart, m_FireJoystick.OnEnd) = (OnTouchShootStart, OnTouchShootEnd);
        (Stretch, Padding) = (Stretch.Both, new(Theme.Edge));
        Compose(m_BtnMove, new Column(gap: 24)
        {
            Anchor = At.LowerRight, Align = At.Middle, Margin = new(0, 0, 24, 86),
            Content =
            [
                new Row(gap: Theme.IconGap) { Align = At.Middle, Content = [new Label("Ingame/auto_aim", Theme.Amount), m_ToggleAutoAim] },
                new Row(gap: 24) { Content = skills },
                m_BtnFire,
            ],
        });
        InActiveBtnJumpDisplay();
        SetupSkillButtons();
    }

    /// <summary>The hero plays by himself: the stick is not read.</summary>
    public bool IS_AUTO { get; init; }

    /// <summary>It lies beside the controls, not on them: it is still seen when they have left.</summary>
    public BloodScreen? m_BloodScreen { get; init; }

    public InputType m_InputType { get; private set; }
    public VirtualJoystick m_MoveJoystick { get; }
    public VirtualJoystick m_FireJoystick { get; }

    /// <summary>What aims now: the fire stick, or that of the skill that is being prepared.</summary>
    public VirtualJoystick m_CurJoystickAttack { get; private set; }

    public HeroControlBtn m_BtnMove { get; }
    public HeroControlBtn m_BtnFire { get; }

    /// <summary>Where the move stick points, with length 1; none while it rests.</summary>
    public Vector2 m_AxisVector { get; private set; }

    /// <summary>In every step, one of the two.</summary>
    public Action? ActionMove, ActionMoveEnd;

    /// <summary>For a layout with a button for each direction in place of the stick.</summary>
    public Action? ActionMoveLeft, ActionMoveRight, ActionMoveUp, ActionMoveDown, ActionMoveHorizontalEnd, ActionMoveVerticalEnd;

    public Action? ActionShootStart, ActionShootEnd;

    /// <summary>Whoever casts the skill calls the action, and a charge is taken.</summary>
    public Action<HeroSkill, Action>? ActionActiveSkill;

    public Action<HeroSkill>? ActionPrepareSkill;

    public bool IsAutoAim() => IS_AUTO || m_ToggleAutoAim.IsOn;

    /// <summary>Whose wounds are shown from now on.</summary>
    public void SetHero(HeroController hero)
    {
        m_Hero?.m_OnHitted -= OnHitted;
        m_Hero = hero;
        hero.m_OnHitted += OnHitted;
        m_BloodScreen?.ResetOpacity();
        SetInputType(InputType.MobileTouch);
    }

    /// <summary>The sticks are only there for fingers.</summary>
    public void SetInputType(InputType inputType)
    {
        if (IS_AUTO) return;
        m_InputType = inputType;
        ShowBtnMove(inputType == InputType.MobileTouch);
        ShowBtnFire(inputType == InputType.MobileTouch);
    }

    public void StartControl() => Enable(true);

    public void StopControl()
    {
        Enable(false);
        ResetControl();
    }

    /// <summary>As if no finger had ever been on them.</summary>
    public void ResetControl()
    {
        m_MoveJoystick.ResetControl();
        m_FireJoystick.ResetControl();
        m_CurJoystickAttack = m_FireJoystick;
        foreach (BtnSkill button in m_BtnSkills) button.ResetControl();
    }

    public void ResetCallback()
    {
        ActionMove = ActionMoveEnd = ActionShootStart = ActionShootEnd = null;
        ActionMoveLeft = ActionMoveRight = ActionMoveUp = ActionMoveDown = ActionMoveHorizontalEnd = ActionMoveVerticalEnd = null;
        (ActionActiveSkill, ActionPrepareSkill) = (null, null);
    }

    public void OnTouchMoveLeft() => OnTouchMove(ActionMoveLeft);

    public void OnTouchMoveRight() => OnTouchMove(ActionMoveRight);

    public void OnTouchMoveUp() => OnTouchMove(ActionMoveUp);

    public void OnTouchMoveDown() => OnTouchMove(ActionMoveDown);

    public void OnTouchMoveHorizontalEnd() => ActionMoveHorizontalEnd?.Invoke();

    public void OnTouchMoveVerticalEnd() => ActionMoveVerticalEnd?.Invoke();

    public void ShowBtnMove(bool isShow) => m_BtnMove.Active = isShow;

    public void ShowBtnFire(bool isShow) => m_BtnFire.Active = isShow;

    /// <param name="slot">From 0.</param>
    public void ShowBtnSkill(int slot, bool isShow) => m_BtnSkills[slot].Active = isShow;

    public void ShowAllControlBtn(bool isShow)
    {
        ShowBtnFire(isShow);
        ShowBtnMove(isShow);
        m_ToggleAutoAim.Parent!.Active = isShow;
        for (int slot = 0; slot < m_BtnSkills.Count; slot++) ShowBtnSkill(slot, isShow);
    }

    /// <param name="prg">From 0 to 1; a loaded weapon shows no bar.</param>
    public void SetReloadProgress(float prg) => (reload.Part, reload.Active) = (prg, prg < 1);

    public void ActiveBtnJumpDisplay() => (m_BtnJumpDisplay.Scale, m_BtnJumpDisplay.Alpha) = (new(1.2f), JumpLit);

    public void InActiveBtnJumpDisplay() => (m_BtnJumpDisplay.Scale, m_BtnJumpDisplay.Alpha) = (Vector2.One, JumpDim);

    protected override void PhysicsStep()
    {
        if (IS_AUTO) return;
        m_AxisVector = m_MoveJoystick.Axis.ToUnit();
        if (m_AxisVector == default) ActionMoveEnd?.Invoke();
        else OnTouchMove(ActionMove);
    }

    static JoystickKind KindOf(int setting) => setting switch { 0 => JoystickKind.Fixed, 2 => JoystickKind.Dynamic, _ => JoystickKind.Floating };

    void Enable(bool isOn)
    {
        Active = isOn;
        foreach (BtnSkill button in m_BtnSkills) button.IS_ENABLE = isOn;
    }

    void OnTouchMove(Action? move)
    {
        move?.Invoke();
        m_BtnMove.m_BtnFX.DoAnimEnd();
    }

    void OnTouchShootStart()
    {
        ActionShootStart?.Invoke();
        m_BtnFire.m_BtnFX.DoAnimActive();
    }

    void OnTouchShootEnd() => ActionShootEnd?.Invoke();

    void OnHitted(DamModel hit) => m_BloodScreen?.DoHitted();
}
