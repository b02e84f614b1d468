namespace Velduran;

/// <summary>What one kind of progress adds to the hero: a number for each stat that it can raise.</summary>
sealed class StatSource(params (HeroMainStat Stat, MainStatModel Part)[] parts)
{
    /// <summary>A stat that this cannot raise stays as it is.</summary>
    public void Add(HeroMainStat stat, double value)
    {
        foreach (var part in parts)
            if (part.Stat == stat) part.Part.value += value;
    }

    public void Clear()
    {
        foreach (var part in parts) part.Part.value = 0;
    }
}
