namespace Velduran;

enum MainStatCalcType { additive, multiple }

/// <summary>One source of a stat, or all its sources taken together. Whoever owns a source writes its <see cref="value"/>.</summary>
/// <param name="calc_type">
/// Either all add up, or the first that is not 0 is raised by each that follows: 10, 0.1 and 0.2 make 13.2.
/// </param>
sealed class MainStatModel(MainStatCalcType calc_type = MainStatCalcType.additive, params MainStatModel[] list_sub_stat)
{
    public double value;

    public double CalcValue()
    {
        if (list_sub_stat.Length == 0) return value;
        double result = 0;
        foreach (MainStatModel source in list_sub_stat)
        {
            double part = source.CalcValue();
            result = calc_type == MainStatCalcType.multiple && result != 0 ? result * (1 + part) : result + part;
        }
        return value = result;
    }
}
