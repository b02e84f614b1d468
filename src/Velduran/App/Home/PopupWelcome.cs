using Velduran.Engine;

namespace Velduran;

/// <summary>A friendly word once the first monster has fallen. It goes by itself, and the fight waits for it.</summary>
sealed class PopupWelcome : SingletonPopup<PopupWelcome>
{
    const float Seconds = 5;

    DelayedCall end;

    /// <summary>False when the player has seen it.</summary>
    public static bool ShowOnce()
    {
        if (GamePlayerPrefs.GetInt(GamePlayerPrefs.SHOW_WELCOME) > 0) return false;
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        getInstance().Show();
        return true;
    }

    public override void Show()
    {
        base.Show();
        end = CallFuncDelay.CallFunc(Seconds, realtime: true, Hide);
    }

    public override void Hide()
    {
        CallFuncDelay.Cancel(end);
        base.Hide();
    }

    protected override UiNode Build()
    {
        Add(new BattlePause());
        var hero = new AnimHeroUI(pointsPerUnit: 104) { Stretch = Stretch.Both };
        hero.ShowAnimHero("Knight");
        return new PopupFrame("Common/txt_welcome_title", width: 540)
        {
            new Showcase { Stretch = Stretch.Width, Height = 220, Content = [hero] },
            new Label("Common/txt_welcome_desc", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 4, Align = At.Middle, Margin = new(8, 12) },
        };
    }
}
