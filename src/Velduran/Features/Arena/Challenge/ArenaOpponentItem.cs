/*
 * Shows one rival as a row with face, name, power, points and a challenge button. The constructor
 * lays out the parts once; SetOpponent then fills them and can be called again for another rival,
 * as it sets both the open and the defeated look each time. SlideIn only moves and fades the row.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A rival in the list. The power is red where it is more than the player's.</summary>
sealed class ArenaOpponentItem : Panel
{
    const float SlidesEvery = 0.05f;

    static readonly Color stronger = new(216, 42, 60);

    readonly Avatar face = new(size: 90) { IsTouchable = false };
    readonly Image lbDefeated = Badges.Badge("claimable", 38, At.UpperRight);
    readonly Label txtName = new("", Theme.RowTitle.Sized(23).AsTyped()) { Stretch = Stretch.Width, Height = 34, Align = At.Left };
    readonly IconText txtPower = new(ArenaIcons.Power, "", Theme.Gain, iconSize: 28) { Width = 116, Align = At.Left };
    readonly IconText txtPoint = new(ArenaIcons.Points, "", Theme.Note.Sized(19), iconSize: 28);
    readonly Button challenge = new("", Style.Green) { Size = new(170, 74), Letters = Theme.Button.Sized(23) };

    public ArenaOpponentItem() : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 114);
        Compose(new Row(Theme.IconGap)
        {
            Stretch = Stretch.Both, Padding = new(12, 4, 12, 8),
            Content =
            [
                new UiNode { Content = [face, lbDefeated] },
                new Column(gap: 6) { Stretch = Stretch.Width, Align = At.Left, Content = [txtName, new Row { txtPower, txtPoint }] },
                challenge,
            ],
        });
    }

    public void SetOpponent(int index, ArenaPlayerData opponent, Action onClickChallenge)
    {
        // The first hero gives the face, so a rival without heroes would throw here.
        face.LoadAva(opponent.Heroes.First());
        (face.Color, lbDefeated.Active) = (opponent.is_fought ? Theme.Locked : Color.White, opponent.is_fought);
        (txtName.Text, txtName.Alpha) = (opponent.m_Name, opponent.is_fought ? 0.6f : 1);
        (txtPower.Text, txtPoint.Text) = (Readable.Short(opponent.m_Power), Readable.Short(opponent.m_Point));
        // Only strictly more power turns red; a rival with exactly the player's power keeps the
        // usual colour.
        txtPower.Label.Style = opponent.m_Power > ArenaUtils.Power ? Theme.Gain.In(stronger) : Theme.Gain;
        (challenge.Name, challenge.IsOff, challenge.Text) = ($"btnChallenge{index}", opponent.is_fought, opponent.is_fought ? "Arena/defeated" : "Arena/challenge");
        // A defeated rival's button is off, yet a tap on it still reaches the caller, which has to
        // tell the two cases apart.
        challenge.OnClick = challenge.OnRefused = onClickChallenge;
    }

    public void SlideIn(int index)
    {
        // Motion left from an earlier call is stopped first, or it would pull against the new
        // start 240 to the right. Rows follow each other by 0.05 seconds: index 0 starts at once,
        // index 3 after 0.15.
        this.StopMotions();
        (Position, Alpha) = (new(240, 0), 0);
        this.Begin().Wait(index * SlidesEvery).MoveTo(Vector2.Zero, 0.25f).FadeTo(1, 0.15f).InRealTime();
    }
}
