/*
 * Plays an unlock in three steps, each handing on to the next. Show resets the parts and rattles
 * the padlock; when that has faded, OnUnlockFinish brings in the words and arms the page; a tap
 * then runs MoveIconFeature, which sends the icon to its button on the home scene and hides the
 * popup. The feature field keeps the flight's target between these steps.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The lock before a feature springs open; after a tap its icon flies to where the player will find it.</summary>
sealed class PopupUnlockNewFeature() : SingletonPopup<PopupUnlockNewFeature>(PopupOrder.Noti)
{
    const float Rattle = 0.08f, FlightSeconds = 1;

    readonly Image icon = new("ui/lock") { Name = "icon", Size = new(220), Anchor = At.Middle };
    readonly Image padlock = new("ui/lock") { Height = 130, Anchor = At.Middle };
    readonly Label name = new("", Theme.Title.Sized(38)) { Width = 560, Align = At.Middle, Anchor = At.Middle, Position = new(0, 190) };
    UiNode words = null!;
    TouchArea page = null!;
    GameFeature feature;

    protected internal override bool isPopupCount => false;

    public void Show(GameFeature gameFeature)
    {
        // Comes first: words and page are null until Build has run.
        Show();
        feature = gameFeature;
        name.Text = GameFeaturesUtils.GetFeatureName(feature);
        icon.Show(GameFeaturesUtils.GetFeatureImage(feature));
        // A former showing leaves the icon moved and scaled, the page faded out and the padlock
        // enlarged and invisible.
        foreach (UiNode part in (UiNode[])[icon, padlock, page])
        {
            part.StopMotions();
            (part.Position, part.Scale, part.Alpha) = (Vector2.Zero, Vector2.One, 1);
        }
        (icon.Color, words.Active, page.OnClick) = (Color.Gray, false, null);
        // The words come after 0.3 + 5 × 0.08 + 0.2 = 0.9 seconds.
        padlock.Begin().Wait(0.3f).TurnTo(14, Rattle).Then.TurnTo(-14, Rattle).Then.TurnTo(18, Rattle).Then.TurnTo(-18, Rattle).Then.TurnTo(0, Rattle)
            .Then.ScaleTo(2, 0.2f).FadeTo(0, 0.2f).Then.Call(OnUnlockFinish).InRealTime();
    }

    protected override UiNode Build()
    {
        words = new()
        {
            Stretch = Stretch.Both,
            Content =
            [
                new Banner("GameFeatures/new_feature") { Anchor = At.Middle, Position = new(0, -260) }, name,
                new Label("Common/tap_to_continue", Theme.Warm.Sized(22)) { Anchor = At.Middle, Position = new(0, 330) },
            ],
        };
        words.Add(new AnimShowUI(AnimType.Scale) { FirstScale = 0.8f });
        page = new("btnContinue") { Stretch = Stretch.Both, IsBack = true, Content = [new Area(Theme.Night * 0.92f) { Stretch = Stretch.Both }, new Rays(900, alpha: 0.6f), words] };
        // The icon lies beside the page, not in it, so it stays visible while the page fades.
        return new UiNode { Stretch = Stretch.Both, Content = [page, icon, padlock] };
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundOpenShopChest();

    void OnUnlockFinish()
    {
        (words.Active, page.OnClick) = (true, MoveIconFeature);
        icon.TintTo(Color.White, 0.15f).ScaleTo(1.25f, 0.15f).Then.ScaleTo(1, 0.25f, Ease.OutBack).InRealTime();
    }

    void MoveIconFeature()
    {
        // A second tap during the flight must not start another.
        page.OnClick = null;
        if (SceneHome.instance?.ButtonOf(feature) is not { } button)
        {
            Hide();
            return;
        }
        page.FadeTo(0, FlightSeconds / 3).InRealTime();
        icon.StopMotions();
        // Positions count from the middle here: on a 1000 × 600 page, a button centred at (900,
        // 500) gives (400, 200).
        icon.MoveTo(button.PointIn(page, At.Middle) - page.Size / 2, FlightSeconds).ScaleTo(button.Height / icon.Height, FlightSeconds).Then.Call(Hide).InRealTime();
    }
}
