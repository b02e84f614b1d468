namespace Velduran;

/// <summary>One round of Mole Bonk, without its looks: who is up in which hole, and what the blows have scored.</summary>
/// <param name="isSpecial">The queen comes once, as the first mole of the last level.</param>
sealed class MoleGame(MoleRules rules, bool isSpecial)
{
    public const int Holes = 9;

    const int Levels = 3;

    /// <summary>It goes on in steps of so many seconds, or a slow device would see fewer moles.</summary>
    const float StepSeconds = 0.02f;

    /// <summary>A mole that was knocked out sees stars, and any mole takes a moment to sink; its hole is busy for so long.</summary>
    const float DazeSeconds = 0.45f, SinkSeconds = 0.2f;

    readonly Mole?[] moles = new Mole?[Holes];
    readonly int[] knockOuts = new int[Enum.GetValues<MoleHoleType>().Length];
    float time, sinceStep, sinceSpawn;
    bool isQueenDue = isSpecial;

    /// <summary>A mole has come up in this hole.</summary>
    public event Action<int, Mole>? CameUp;

    /// <summary>The mole of this hole goes down, knocked out or not.</summary>
    public event Action<int, Mole>? WentDown;

    public bool IsSpecial { get; } = isSpecial;

    public int Score { get; private set; }

    public int Strikes { get; private set; }

    public float HitRate => Strikes == 0 ? 0 : (float)knockOuts.Sum() / Strikes;

    public float SecondsLeft => Math.Max(0, rules.GameLength - time);

    public bool IsOver => time >= rules.GameLength;

    /// <summary>Its prize has been paid.</summary>
    public bool IsSettled { get; set; }

    public int KnockOutsOf(MoleHoleType type) => knockOuts[(int)type];

    /// <summary>The mole that a blow on this hole would hit.</summary>
    public Mole? StandingIn(int hole) => moles[hole] is { IsUp: true, Health: > 0 } mole ? mole : null;

    public void Advance(float seconds)
    {
        for (sinceStep += seconds; sinceStep >= StepSeconds && !IsOver; sinceStep -= StepSeconds) Step();
    }

    /// <summary>The rest of the time passes without a blow.</summary>
    public void RunOut() => Advance(SecondsLeft + 1);

    /// <summary>Answers what was hit; a blow on an empty hole counts too.</summary>
    public MoleBlow? Strike(int hole)
    {
        if (IsOver) return null;
        Strikes++;
        if (StandingIn(hole) is not { } mole) return null;
        if (--mole.Health > 0) return new(mole, Score, Score);

        mole.SecondsLeft = DazeSeconds;
        knockOuts[(int)mole.Kind.Type]++;
        int added = Math.Max(0, Score + mole.Kind.Points);
        Score = mole.Doubles ? added * 2 : added;
        return new(mole, added, Score);
    }

    void Step()
    {
        time += StepSeconds;
        sinceSpawn += StepSeconds;
        for (int hole = 0; hole < Holes; hole++) Age(hole);
        if (!IsOver) SpawnIfDue();
    }

    void Age(int hole)
    {
        if (moles[hole] is not { } mole) return;
        bool wasUp = mole.IsUp;
        mole.SecondsLeft = IsOver ? 0 : mole.SecondsLeft - StepSeconds;
        if (wasUp && !mole.IsUp) WentDown?.Invoke(hole, mole);
        if (mole.SecondsLeft <= -SinkSeconds) moles[hole] = null;
    }

    /// <summary>When the hole that is drawn is busy, the next step draws another.</summary>
    void SpawnIfDue()
    {
        int level = Math.Min(Levels - 1, (int)(time * Levels / rules.GameLength));
        if (level >= rules.SpawnSpeeds.Length || sinceSpawn < rules.SpawnSpeeds[level]) return;
        int hole = Dice.Below(Holes);
        if (moles[hole] != null) return;

        float overshot = sinceSpawn - rules.SpawnSpeeds[level];
        sinceSpawn = overshot < StepSeconds ? overshot : 0; // what has waited for a free hole is not made up for
        if ((Queen(level) ?? rules.GetRandomMoleByLevel(level)) is not { } kind) return;
        Mole mole = moles[hole] = new(kind, kind.ShowTime(level));
        CameUp?.Invoke(hole, mole);
    }

    MoleKind? Queen(int level)
    {
        if (!isQueenDue || level != rules.SpawnSpeeds.Length - 1) return null;
        isQueenDue = false;
        return rules.KindOf(MoleHoleType.Special);
    }
}

/// <summary>A mole that has come out of its hole.</summary>
sealed class Mole(MoleKind kind, float seconds)
{
    public MoleKind Kind { get; } = kind;

    public int Health { get; set; } = kind.Health;

    public float SecondsLeft { get; set; } = seconds;

    public bool IsUp => SecondsLeft > 0;

    public bool Doubles => Kind.Type == MoleHoleType.Gold;

    public bool HasLostHat => Kind.Type is MoleHoleType.Hat or MoleHoleType.Gold && Health < Kind.Health;
}

/// <summary>A blow that hit.</summary>
/// <param name="WithPoints">The score with the mole's points, before a golden one doubles it.</param>
readonly record struct MoleBlow(Mole Mole, int WithPoints, int Score);
