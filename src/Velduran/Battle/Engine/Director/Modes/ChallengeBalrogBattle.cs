namespace Velduran;

/// <summary>A long march of all heroes without a clock, in which every wave that was reached improves a pair of gloves.</summary>
sealed class ChallengeBalrogBattle(int level, ChallengeBalrogBonusModel? milestone = null, List<HeroModel>? companions = null)
    : DungeonBattle(GameMode.DungeonChallengeBalrog, level, "challenge_balrog")
{
    public GlovesInTheMaking Gloves { get; } = new(level, milestone ?? new());

    /// <summary>A wave begins, counted from 0; its enemies come a second of game time later.</summary>
    public Action<int>? OnWave { get; set; }

    public Action<GloveBonusModel>? OnGloveBonus { get; set; }

    /// <summary>The player ran away.</summary>
    public bool WasLeft { get; private set; }

    /// <summary>Its gloves were paid and shown.</summary>
    public bool IsSettled { get; set; }

    public override IReadOnlyList<HeroModel> Companions => companions ?? [];

    public override bool HasPets => false;

    public override float RestBeforeWave => 1.5f;

    public override float RestBeforeEnemies => 1;

    protected override string StartOfWave => GameEvent.EVENT_START_WAVE_DUNGEON_BALROG;

    public override void WaveStarts()
    {
        Battle.Flash();
        OnWave?.Invoke(Battle.current_wave_index);
    }

    public void AddGloveBonus(GloveBonusModel bonus)
    {
        Gloves.Take(bonus);
        OnGloveBonus?.Invoke(bonus);
    }

    /// <summary>Ends it with the waves so far.</summary>
    public override void RunAway()
    {
        if (Battle.END_GAME) return;
        Battle.Close();
        InGameManager.getInstance().STAND_STILL = WasLeft = true;
        Finish(isWon: false);
    }

    protected override void ApplyLevel(RoomModel room) => room.ApplyDataChallengeBalrog(Level);
}
