namespace Velduran;

enum MainStatCalcType
{
    additive,

    /// <summary>The first source that is not 0 is raised by each that follows: 10, 0.1 and 0.2 make 13.2.</summary>
    multiple,

    /// <summary>For bonuses without a base: the largest is raised by each other one, so that one more never makes it less.</summary>
    multiple_of_largest,
}

/// <summary>One source of a stat, or all its sources taken together. Whoever owns a source writes its <see cref="value"/>.</summary>
sealed class MainStatModel(MainStatCalcType calc_type = MainStatCalcType.additive, params MainStatModel[] list_sub_stat)
{
    public double value;

    public double CalcValue()
    {
        if (list_sub_stat.Length == 0) return value;
        if (calc_type == MainStatCalcType.multiple_of_largest) return value = RaiseLargest();
        double result = 0;
        foreach (MainStatModel source in list_sub_stat)
        {
            double part = source.CalcValue();
            result = calc_type == MainStatCalcType.multiple && result != 0 ? result * (1 + part) : result + part;
        }
        return value = result;
    }

    double RaiseLargest()
    {
        double largest = 0, others = 1;
        foreach (MainStatModel source in list_sub_stat)
        {
            double part = source.CalcValue();
            others *= 1 + Math.Min(part, largest);
            largest = Math.Max(part, largest);
        }
        return largest * others;
    }
}
