using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A skill under the finger, with charges that come back one by one. It acts at a touch; an aimed one when the finger leaves.</summary>
sealed class BtnSkill : HeroControlBtn
{
    static readonly TextStyle large = Theme.Title.Sized(24), small = Theme.Amount.Sized(19);
    static readonly Vector2 besideIcon = new(38, -34);

    readonly SkillSlot slot;
    readonly Label m_LbCountTime = new("", large) { Anchor = At.Middle, Active = false };
    readonly Label m_LbCharge = new("", Theme.Amount) { Anchor = At.Bottom, Position = new(0, 12) };
    readonly CountDownProgress m_Progress = new() { INCREASE = false };
    bool CAN_ACTIVE = true;

    /// <param name="icon">The name of a picture.</param>
    public BtnSkill(HeroSkill skillData, string icon)
        : this(skillData, new SkillSlot { IsTouchable = false }, new VirtualJoystick("stick", JoystickKind.Fixed) { IsSeen = false }) => slot.Show(icon);

    BtnSkill(HeroSkill skillData, SkillSlot slot, VirtualJoystick stick) : base($"btnSkill{skillData.m_NameCode}", slot, stick)
    {
        (this.slot, m_Joystick, m_SkillData, m_CurCharge, m_CountUseSkill) = (slot, stick, skillData.Clone(), skillData.m_Charge, skillData.m_Charge);
        (Size, slot.Anchor, stick.Anchor, stick.Size) = (new(96), At.Middle, At.Middle, new(96));
        (stick.OnStart, stick.OnEnd) = (TouchStarts, TouchEnds);
        (m_Progress.OnCounting, m_Progress.OnCountDownFinish) = (UpdateTimeCount, () => ChangeCharges(+1));
        Add(m_LbCountTime);
        Add(m_LbCharge);
        Add(m_Progress);
        ChangeCharges(0);
    }

    public HeroSkill m_SkillData { get; }
    public VirtualJoystick m_Joystick { get; }

    /// <summary>Charges that are ready.</summary>
    public int m_CurCharge { get; private set; }

    /// <summary>It acts as often as it has charges, and never again.</summary>
    public bool IS_ONE_TIME { get; init; }

    /// <summary>Uses that a one-time button has left.</summary>
    public int m_CountUseSkill { get; private set; }

    public bool IS_ENABLE { get; set; } = true;
    public Action? OnPrepareSkill { get; set; }
    public Action? OnActiveSkill { get; set; }

    bool IsUsedUp => IS_ONE_TIME && m_CountUseSkill < 1;

    /// <summary>Charges that come back are worth nothing beyond the last use.</summary>
    int MostCharges => IS_ONE_TIME ? m_CountUseSkill : m_SkillData.m_Charge;

    public bool CanActive() => IS_ENABLE && CAN_ACTIVE && m_CurCharge > 0 && !IsUsedUp;

    public void SetCanActive(bool canActive) => (CAN_ACTIVE, slot.Color) = (canActive, canActive && !IsUsedUp ? Color.White : Theme.Locked);

    public void DoPrepareSkill()
    {
        if (CanActive()) OnPrepareSkill?.Invoke();
    }

    public void DoActiveSkill()
    {
        if (!CanActive()) return;
        if (IS_ONE_TIME) m_CountUseSkill--;
        OnActiveSkill?.Invoke();
        if (IsUsedUp) slot.Color = Theme.Locked;
        m_BtnFX.DoAnimActive();
    }

    /// <summary>What is missing then begins to come back.</summary>
    public void ChangeCharges(int by)
    {
        m_CurCharge = Math.Clamp(m_CurCharge + by, 0, MostCharges);
        m_LbCharge.Active = m_SkillData.m_Charge > 1;
        if (m_CurCharge > 0) m_LbCharge.Write($"{m_CurCharge}/{m_SkillData.m_Charge}");
        else m_LbCharge.Write($"<color=#ff4e42>0</color>/{m_SkillData.m_Charge}");
        if (m_CurCharge < MostCharges) StartCoolDown(1);
    }

    /// <summary>One that runs already goes on as it is.</summary>
    /// <param name="percentStart">The part of the time that is left.</param>
    public void StartCoolDown(float percentStart)
    {
        if (!IsUsedUp) m_Progress.StartCountDown(m_SkillData.m_CoolDown, percentStart);
    }

    public void ResetControl()
    {
        m_Joystick.ResetControl();
        m_Joystick.IsSeen = false;
    }

    void TouchStarts()
    {
        m_Joystick.IsSeen = m_SkillData.m_RequireJoystick && CanActive();
        DoPrepareSkill();
        if (!m_SkillData.m_RequireAim) DoActiveSkill();
    }

    void TouchEnds()
    {
        m_Joystick.IsSeen = false;
        if (m_SkillData.m_RequireAim) DoActiveSkill();
    }

    /// <summary>While a charge is left, the next one is counted small beside the icon.</summary>
    void UpdateTimeCount(float left)
    {
        float part = left > 0 ? 1 - left / m_SkillData.m_CoolDown : 1;
        bool canWait = m_CurCharge > 0;
        if (canWait) slot.ShowUse(part);
        else slot.ShowCharge(part, secondsLeft: null);
        (m_LbCountTime.Active, m_LbCountTime.Style, m_LbCountTime.Position) = (left > 0, canWait ? small : large, canWait ? besideIcon : default);
        if (left < 1) m_LbCountTime.Write($"{left:0.#}");
        else m_LbCountTime.Write($"{left:0}");
    }
}
