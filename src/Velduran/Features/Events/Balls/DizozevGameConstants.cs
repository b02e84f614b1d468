using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>The measures of the game with the balls. A cell is one world unit; row 0 is the top one.</summary>
static class DizozevGameConstants
{
    public const int MAX_ROW = 8, MAX_COLLUMN = 6, BOARD_SIZE = MAX_ROW * MAX_COLLUMN, MINI_BOSS_ROUND = 10, BOSS_ROUND = 20;

    /// <summary>Next to the hero.</summary>
    public const int LastRow = MAX_ROW - 1;

    /// <summary>From the middle of the court to its rims.</summary>
    public const float HalfWidth = MAX_COLLUMN / 2f, Ceiling = 4.5f;

    /// <summary>Where the hero throws from and the balls come back to.</summary>
    public const float BaseLine = -4.15f;

    public const float PointsPerUnit = 90;

    /// <summary>The camera is nearer than the battle's: at this scale a point of a <see cref="Sign"/> is one of the canvas again.</summary>
    public const float SignScale = 1 / (PointsPerUnit * GameCameraController.UnitsPerPoint);

    /// <summary>Where an enemy is recorded that has left the board.</summary>
    public static readonly Vector2 ENEMY_DEATH_ZONE = new(-50, -50);
}

enum DizozevGameState { None, Ready, StartGame, SpawnPhase, AimPhase, BattlePhase, EnemyAttackPhase, EnemyMovePhase, EndGame }

/// <summary>Whatever hurts a monster on the board.</summary>
interface DizozevProjectile
{
    float GetDamage();
}
