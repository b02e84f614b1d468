using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The name and power of a side: a blue flag that flies from the left for the player, a red one from the right for the opponent.</summary>
sealed class TeamFlag : UiNode
{
    const float Tail = 38, Face = 80;

    readonly Label txtName = new("", Theme.Title.Sized(24).AsTyped()) { Stretch = Stretch.Width, Height = 32 };
    readonly IconText txtPower = new(ArenaIcons.Power, "", Theme.Amount.Sized(19).In(Theme.Gold), iconSize: 24);
    readonly Avatar? imgAvatar;

    /// <param name="withFace">That of its first hero.</param>
    public TeamFlag(PlayTeam team, bool withFace = false)
    {
        bool isLeft = team == PlayTeam.Team_A;
        float pole = withFace ? Face + 12 : 24;
        Vector2 side = isLeft ? At.Left : At.Right;
        (Size, txtName.Align) = (new(320, 92), side);
        Compose(
            new Image(isLeft ? "arena/team_blue" : "arena/team_red") { Stretch = Stretch.Both, Scale = new(isLeft ? 1 : -1, 1) },
            new Column { Stretch = Stretch.Both, Margin = new(isLeft ? pole : Tail, 15, isLeft ? Tail : pole, 18), Align = side, Content = [txtName, txtPower] });
        if (withFace) Compose(imgAvatar = new(size: Face) { Anchor = side, Position = new(isLeft ? 6 : -6, 0), IsTouchable = false });
    }

    public void Show(ArenaPlayerData side)
    {
        (txtName.Text, txtPower.Text) = (side.m_Name, Readable.Short(side.m_Power, decimals: 2));
        if (side.Heroes.FirstOrDefault() is { } first) imgAvatar?.LoadAva(first);
    }
}

/// <summary>The crossed swords between two sides.</summary>
sealed class Versus() : Image("arena/versus")
{
    /// <summary>Comes down from twice its size, and rings.</summary>
    public void Stamp(float delay = 0)
    {
        this.StopMotions();
        (Scale, Alpha, Rotation) = (new(2), 0, 0);
        this.Begin().InRealTime().Wait(delay).FadeTo(1, 0.08f).ScaleTo(1, 0.16f, Ease.InQuad)
            .Then.Call(SoundConfig.getInstance().PlaySoundArenaClash)
            .Then.TurnTo(7, 0.04f).Then.TurnTo(-5, 0.07f).Then.TurnTo(3, 0.07f).Then.TurnTo(0, 0.08f);
    }
}
