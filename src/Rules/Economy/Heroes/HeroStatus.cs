namespace Velduran;

/// <summary>What a hero can do next.</summary>
enum HeroStatus { Unlock, LevelUp, Promotion }

/// <summary>Whether a hero can be called or raised now, and what is needed.</summary>
sealed class HeroLevelUpStatus : UpgradeCheck
{
    public HeroStatus hero_status;
    public int shard_require;
    public int current_shard;
    public int current_exp;
    public int require_exp;

    /// <summary>The material of the promotion that begins at the hero's level.</summary>
    public int hero_upgrade_require;
}

/// <summary>Whether a hero can be promoted now, and what it costs.</summary>
sealed class HeroEvolveStatus
{
    /// <summary>The player does not have the hero.</summary>
    public bool isLock;
    public bool can_evolve;
    public int error_code;
    public double need_gold;
    public int need_evolve_material;
    public int current_promotion;
}
