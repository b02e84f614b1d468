using Velduran.Engine;

namespace Velduran;

/// <summary>What an enemy attacks: a hero, or something that draws the attacks on itself.</summary>
/// <param name="m_BoxCollider">Shots are aimed at its middle.</param>
sealed record ZombieTargetAttack(Collider m_BoxCollider);
