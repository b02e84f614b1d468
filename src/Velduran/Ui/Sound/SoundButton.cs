using Velduran.Engine;

namespace Velduran;

enum ButtonSoundType { Click, Tab, TabIngame, HomeTab, Buy, None }

/// <summary>Says how the button on its node sounds; a button without it clicks.</summary>
sealed class SoundButton(ButtonSoundType type) : Component
{
    readonly ButtonSoundType type = type;

    /// <summary>For whoever hears of all clicks.</summary>
    public static void Play(Node button)
    {
        SoundConfig sounds = SoundConfig.getInstance();
        switch (button.Get<SoundButton>()?.type)
        {
            case ButtonSoundType.Tab: sounds.PlaySoundPopup(); break;
            case ButtonSoundType.TabIngame or ButtonSoundType.HomeTab: sounds.PlaySoundHomeTab(); break;
            case ButtonSoundType.Buy: sounds.PlaySoundBuy(); break;
            case ButtonSoundType.None: break;
            default: sounds.PlaySoundClick(); break;
        }
    }
}
