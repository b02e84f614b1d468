using Velduran.Engine;

namespace Velduran;

/// <summary>A formula that the configuration may replace. Its text is read once a session.</summary>
sealed class ConfigFormula(string key, string builtIn, params string[] variables)
{
    public string Key => key;
    public string BuiltIn => builtIn;
    string[] Variables => variables;

    public Formula Current => GameSession.Current.Get<Chosen>().Of(this);

    public double Evaluate(params ReadOnlySpan<double> values) => Current.Evaluate(values);

    /// <summary>The configured text; a broken one is reported and the built-in text counts.</summary>
    public static Formula Read(string key, string builtIn, IReadOnlyList<string> variables)
    {
        string text = DBHelper.GetConfigString(key, builtIn);
        if (Constants.SHOW_LOG) SimpleLog.Log($"Func: {key} - {text}");
        try { return KnownFormulas.Get(text, variables); }
        catch (FormatException wrong) when (text != builtIn)
        {
            Log.Error($"The configured {key} is not used. {wrong.Message}");
            return KnownFormulas.Get(builtIn, variables);
        }
    }

    /// <summary>After an update of the configuration.</summary>
    public static void ReadAllAgain() => GameSession.Current.Get<Chosen>().Clear();

    sealed class Chosen
    {
        readonly Dictionary<ConfigFormula, Formula> formulas = [];

        public Formula Of(ConfigFormula wanted)
        {
            if (!formulas.TryGetValue(wanted, out var formula))
                formulas[wanted] = formula = Read(wanted.Key, wanted.BuiltIn, wanted.Variables);
            return formula;
        }

        public void Clear() => formulas.Clear();
    }
}
