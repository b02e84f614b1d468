/*
 * Builds the flag and the row of faces for one team, once, from its data. EveryFrame then pairs
 * the faces by index with the controller's m_ListHero and colours them by IS_ALIVE.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A team over its half of the sand: its flag, and the faces of its heroes, which go dark as they fall.</summary>
sealed class ArenaPlayerGameplayInfo : UiNode
{
    const float Face = 48;

    static readonly Color fallen = new(0x62, 0x56, 0x74);

    readonly ArenaPlayerController team;
    readonly Avatar[] faces;

    public ArenaPlayerGameplayInfo(ArenaPlayerData side, ArenaPlayerController team)
    {
        (this.team, Size) = (team, new(306, 162));
        bool isLeft = team.m_PlayTeam == PlayTeam.Team_A;
        Vector2 edge = isLeft ? At.UpperLeft : At.UpperRight;
        // Empty places are dropped, so [A, null, B] gives A at 0 and B at 1. m_ListHero must hold
        // the same heroes in this order, or the wrong face goes dark; the right-hand team is
        // therefore reversed in its row, not here.
        faces = [.. side.m_ListHeroModel.Take(ArenaPlayerController.MAX_MEMBER).OfType<HeroModel>().Select(FaceOf)];

        var flag = new TeamFlag(team.m_PlayTeam, withFace: true) { Width = 276, Anchor = edge, Position = new(0, 14) };
        flag.Show(side);
        Compose(flag, new Row(gap: 1) { Anchor = edge, Position = new(isLeft ? 6 : -6, 112), Content = [.. isLeft ? faces : faces.Reverse()] });
    }

    protected override void EveryFrame()
    {
        for (int i = 0; i < team.m_ListHero.Count; i++) faces[i].Color = team.m_ListHero[i].IS_ALIVE ? Color.White : fallen;
    }

    static Avatar FaceOf(HeroModel hero)
    {
        var face = new Avatar(size: Face) { IsTouchable = false };
        face.LoadAva(hero);
        return face;
    }
}
