using Microsoft.Xna.Framework.Input;

namespace Velduran.Engine;

/// <summary>Asks the keyboard and the first game pad what is held.</summary>
sealed class KeyReader
{
    readonly Keys[] pressed = new Keys[256];
    JoystickState pad;

    public void Read(HeldKeys keys)
    {
        KeyboardState keyboard = Keyboard.GetState();
        keyboard.GetPressedKeys(pressed);
        foreach (Keys key in pressed.AsSpan(0, keyboard.GetPressedKeyCount())) keys.See(key);
        if (Joystick.LastConnectedIndex < 0) return;

        // The first answer brings the arrays that later ones fill.
        if (pad.IsConnected) Joystick.GetState(ref pad, 0);
        else pad = Joystick.GetState(0);
        for (int button = 0; pad.IsConnected && button < pad.Buttons.Length; button++)
            if (pad.Buttons[button] == ButtonState.Pressed) keys.See(Key.Pad(button));
    }
}
