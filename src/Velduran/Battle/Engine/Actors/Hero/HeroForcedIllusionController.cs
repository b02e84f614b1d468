using Velduran.Engine;

namespace Velduran;

/// <summary>While its illusion is switched on, enemies aim at that instead of the hero.</summary>
sealed class HeroForcedIllusionController(ZombieTargetAttack m_ZombieTargetAttack) : Component
{
    readonly InGameManager game = InGameManager.getInstance();

    protected override void Enabled()
    {
        game.AddHeroForcedIllusion(m_ZombieTargetAttack);
        game.NotifyChangeEnemiesTarget();
    }

    protected override void Disabled()
    {
        game.RemoveHeroForcedIllusion(m_ZombieTargetAttack);
        game.NotifyChangeEnemiesTarget();
    }
}
