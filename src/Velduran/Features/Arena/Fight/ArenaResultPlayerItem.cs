/*
 * Sets one team's first hero over its flag, turned and placed by its side, and lets Show fill both
 * and dress the hero as winner or loser.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One side after the fight: its first hero over its flag, in the light or in the shade.</summary>
sealed class ArenaResultPlayerItem : UiNode
{
    const float PointsPerUnit = 96, BeatenSize = 0.82f;

    readonly AnimHeroUI hero = new(PointsPerUnit) { Size = new(150, 180), Anchor = At.Top, Position = new(0, 18) };
    readonly TeamFlag flag;
    readonly int facing;

    public ArenaResultPlayerItem(PlayTeam team)
    {
        (facing, Anchor) = team == PlayTeam.Team_A ? (1, At.Left) : (-1, At.Right);
        Size = new(256, 300);
        flag = new(team) { Width = 256, Anchor = At.Bottom, Position = new(0, -10) };
        // Shifts the figure 16 outwards: to the left when facing is 1, to the right when it is -1.
        hero.Position -= new Vector2(facing * 16, 0);
        Compose(hero, flag);
    }

    public void Show(ArenaPlayerData side, bool hasWon)
    {
        flag.Show(side);
        if (side.Heroes.FirstOrDefault() is { } first) hero.ShowAnimHero(first.m_NameCode, appear: hasWon);
        // Facing touches x alone, so a beaten rival gets (-0.82, 0.82).
        hero.Scale = new Vector2(facing, 1) * (hasWon ? 1 : BeatenSize);
        hero.Color = hasWon ? Color.White : Theme.Locked;
    }
}
