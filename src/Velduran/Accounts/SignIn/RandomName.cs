/*
 * Picks a name from a fixed list; LoginManager.Attach uses it when the account brings no name and
 * the player's own is empty or the guest's.
 */
namespace Velduran;

/// <summary>A name for whoever signs in with an account that has none.</summary>
static class RandomName
{
    /// <summary>
    /// A null separator splits at white space, line breaks included, and empty entries are dropped,
    /// so the layout of the text does not matter. An entry cannot contain a space: two words would
    /// become two names.
    /// </summary>
    internal static readonly string[] names = """
        James Mary Robert Patricia John Jennifer Michael Linda William Elizabeth David Barbara Richard Susan Joseph Jessica Thomas
        Sarah Charles Karen Christopher Nancy Daniel Lisa Matthew Betty Anthony Margaret Mark Sandra Donald Ashley Steven Kimberly
        Paul Emily Andrew Donna Joshua Michelle Kenneth Dorothy Kevin Carol Brian Amanda George Melissa Edward Deborah Ronald
        Stephanie Timothy Rebecca Jason Sharon Jeffrey Laura Ryan Cynthia Jacob Kathleen Gary Amy Nicholas Shirley Eric Angela
        Jonathan Helen Stephen Anna Larry Brenda Justin Pamela Scott Nicole Brandon Emma Benjamin Samantha Samuel Katherine Gregory
        Christine Frank Debra Alexander Rachel Raymond Catherine Patrick Carolyn Jack Janet Dennis Ruth Jerry Maria
        Alba Bruno Clara Dario Elsa Felix Greta Hugo Ines Jonas Kira Luca Mila Nuno Olga Pablo Rosa Sven Tessa
        Buddy Dash Pepper Rusty Sunny Ziggy Merlin Robin Sinbad Alice Gawain Oberon Puck Bach Chopin Haydn Liszt Mozart Ravel Verdi
        """.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);

    public static string GetName() => Dice.Pick(names);
}
