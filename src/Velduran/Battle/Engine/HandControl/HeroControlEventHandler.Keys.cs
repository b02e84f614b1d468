/*
 * Polls keys once a frame and turns them into the same calls that touch makes. EveryFrame picks
 * the keyboard or the PS4 reader by input type; with the other types nothing is read here. Both
 * readers hand their keys to FireWith and then CastWith.
 */
using Microsoft.Xna.Framework.Input;
using Velduran.Engine;

namespace Velduran;

// Fires and casts with the keyboard or a game pad.
sealed partial class HeroControlEventHandler
{
    /// <summary>
    /// The outer index is the skill slot, the inner lists hold interchangeable keys: E and NumPad1
    /// both work slot 0.
    /// </summary>
    static readonly Key[][]
        skillKeys = [[Keys.E, Keys.NumPad1, Keys.D1, Key.MouseMiddle], [Keys.R, Keys.NumPad2, Keys.D2, Key.MouseRight]],
        skillButtons = [[Key.Pad(4)], [Key.Pad(5)]];

    HeldKeys HeldKeys => Stage.Interface.Keys;

    protected override void EveryFrame()
    {
        if (m_InputType == InputType.PC_Keyboard) UpdateInputKeyBoard();
        else if (m_InputType == InputType.PS4_GamePad) UpdateInputPS4();
    }

    /// <summary>Who aims by hand has that hand on the mouse.</summary>
    void UpdateInputKeyBoard()
    {
        FireWith(m_ToggleAutoAim.IsOn ? Keys.Space : Key.MouseLeft);
        CastWith(skillKeys);
    }

    void UpdateInputPS4()
    {
        if (Constants.SHOW_LOG && HeldKeys.AnyWentDown)
            foreach (Key key in HeldKeys.Held) SimpleLog.Log($"Press key: {key}");
        FireWith(Key.Pad(0), Key.Pad(11));
        CastWith(skillButtons);
    }

    void FireWith(params ReadOnlySpan<Key> keys)
    {
        // A press is looked at first, so a release seen in the same frame is passed over.
        if (HeldKeys.WentDown(keys)) OnTouchShootStart();
        else if (HeldKeys.WentUp(keys)) OnTouchShootEnd();
    }

    /// <summary>One thing a frame: the earlier skill wins.</summary>
    void CastWith(Key[][] keysOfSlots)
    {
        // Stops at the shorter list, so a hero with fewer skill buttons than key rows is fine.
        for (int slot = 0; slot < Math.Min(keysOfSlots.Length, m_BtnSkills.Count); slot++)
        {
            if (HeldKeys.WentDown(keysOfSlots[slot])) m_BtnSkills[slot].DoPrepareSkill();
            else if (HeldKeys.WentUp(keysOfSlots[slot])) m_BtnSkills[slot].DoActiveSkill();
            else continue;
            return;
        }
    }
}
