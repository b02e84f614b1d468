using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A curtain that closes from above and below, so that the scene can change unseen.</summary>
sealed class PopupTransition() : SingletonPopup<PopupTransition>(PopupOrder.Loading)
{
    const float Seconds = 0.45f, Hem = 14;

    readonly UiNode upper = NewHalf(At.Bottom), lower = NewHalf(At.Top);
    readonly Image logo = new("ui/logo") { Width = 460, Anchor = At.Middle };
    Motion move;
    float closed;

    /// <summary>From when it is closed until it is open again.</summary>
    public bool IS_FADING { get; private set; }

    /// <param name="autoFadeOutWhenDone">Otherwise the new scene calls <see cref="FadeOut"/> when it is ready.</param>
    public void LoadScene(string sceneName, bool autoFadeOutWhenDone = true, Action? fadeOutCallback = null) =>
        FadeIn(() => SceneConfig.LoadSceneAsync(sceneName, progress: null, finish: autoFadeOutWhenDone ? () => FadeOut(fadeOutCallback) : null));

    public void FadeIn(Action? callback)
    {
        Show();
        Draw(1, (() => IS_FADING = true) + callback);
    }

    public void FadeOut(Action? callback)
    {
        if (IsShown) Draw(0, End + callback);
        else callback?.Invoke();

        void End()
        {
            IS_FADING = false;
            Hide();
        }
    }

    protected override UiNode Build() => new()
    {
        Stretch = Stretch.Both, Blocks = true, Content = [new Column { Stretch = Stretch.Both, Content = [upper, lower] }, logo],
    };

    /// <summary>The window may change its size at any time.</summary>
    protected override void AfterFrame()
    {
        LayOutNow();
        lower.Position = new(0, (1 - closed) * Height / 2);
        upper.Position = -lower.Position;
        logo.Scale = new(Math.Max(0, closed * 3 - 2));
    }

    void Draw(float to, Action then)
    {
        move.Stop();
        move = upper.Begin().Count(closed, to, Seconds, part => closed = part, Ease.InOutQuad).Call(then).InRealTime();
    }

    static UiNode NewHalf(Vector2 edge) => new()
    {
        Stretch = Stretch.Both,
        Content =
        [
            new Area(edge == At.Top ? Theme.Dusk : Theme.Night, edge == At.Top ? Theme.Night : Theme.Dusk) { Stretch = Stretch.Both },
            new LoopIconBG("ui/star_on"),
            new Area(Theme.Plum) { Stretch = Stretch.Width, Height = Hem, Anchor = edge, Content = [new Area(Theme.Gold) { Stretch = Stretch.Both, Margin = new(0, 4) }] },
        ],
    };
}
