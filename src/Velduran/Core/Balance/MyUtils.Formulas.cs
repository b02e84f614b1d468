using Velduran.Engine;

namespace Velduran;

static partial class MyUtils
{
    static readonly ConfigFormula
        expRequire = new("player_level_up_func", "500+(player_level-1)*10", "player_level"),
        petOwnedEffect = new("pet_owned_effect", "", "level", "rarity");

    /// <summary>Experience to the next level of the player.</summary>
    public static Formula fnExpRequire => expRequire.Current;

    public static Formula fnCalcPetOwnedEffect => petOwnedEffect.Current;

    /// <summary>The formula of a row. A broken text is reported and worth 0: one row must not stop the game.</summary>
    public static Formula ParseFunc(string func, params IReadOnlyList<string> variables)
    {
        try { return KnownFormulas.Get(func, variables); }
        catch (FormatException wrong)
        {
            Log.Error(wrong.Message);
            return KnownFormulas.Get("", variables);
        }
    }

    /// <summary>The configured formula, or the built-in one where there is none or a broken one.</summary>
    public static Formula ParseConfigFunc(string config_name, string defaultValue, params IReadOnlyList<string> variables) =>
        ConfigFormula.Read(config_name, defaultValue, variables);

    /// <summary>From now on the newest configuration counts.</summary>
    public static void LoadFunc() => ConfigFormula.ReadAllAgain();
}
