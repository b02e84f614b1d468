/*
 * Reads the game's source text and fails where a line uses something its folder or file may not,
 * or where no code asks for a relic. ReadGame fills the shared lines once, and Forbid filters them
 * by file and pattern and lists what it finds under the advice.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Who may call what, where the compiler would let anyone: the game has one namespace.</summary>
public sealed class SourceTests
{
    static readonly (string File, int Number, string Code)[] lines = ReadGame();

    [Fact]
    public void Only_the_economy_grants() =>
        Forbid(@"\bOfflineLogic\.GetReward\b", static file => !file.StartsWith("Economy/"), "Write a rule that ends with OfflineLogic.Pay.");

    /// <summary>
    /// The slash ties the exception to the whole file name: Economy/ShopHelper.cs would pass,
    /// Economy/MyShopHelper.cs would not.
    /// </summary>
    [Fact]
    public void Money_is_taken_in_one_place() =>
        Forbid(@"\bPurchaseStore\.Purchase\b", static file => !file.EndsWith("/ShopHelper.cs"), "Use ShopHelper.BuyForMoney.");

    /// <summary>
    /// Only the first folder of the path decides, whatever lies below it.
    /// </summary>
    [Fact]
    public void What_chance_decides_follows_the_seed() =>
        Forbid(@"\bRandom\.Shared\b", static file => file.Split('/') is ["Battle" or "Economy" or "Features" or "Data" or "Stats" or "Run" or "Rooms", ..],
            "Use Dice or Anywhere.");

    /// <summary>Whatever the tables say of a relic, it does nothing unless some code asks for it.</summary>
    [Fact]
    public void Every_relic_does_what_it_says()
    {
        // The relics that may go unused, in the order of the enum, since the sequences are
        // compared. The test also fails once code asks for one of these, so the list has to follow
        // the code.
        string[] onlyShine = [nameof(RelicNamecode.coin_statue), nameof(RelicNamecode.stellar_statue)];
        var words = new Regex(@"\w+", RegexOptions.Compiled);
        IEnumerable<string> asked = lines.Where(static line => !line.File.EndsWith("/RelicNamecode.cs")).SelectMany(line => words.Matches(line.Code)).Select(static word => word.Value);
        Assert.Equal(onlyShine, Enum.GetNames<RelicNamecode>().Except(asked));
    }

    static void Forbid(string pattern, Func<string, bool> inFile, string advice)
    {
        var forbidden = new Regex(pattern, RegexOptions.Compiled);
        string[] found = [.. lines.Where(line => inFile(line.File) && forbidden.IsMatch(line.Code)).Select(static line => $"{line.File}:{line.Number}: {line.Code}")];
        Assert.True(found.Length == 0, string.Join('\n', found.Prepend(advice)));
    }

    /// <summary>Without comments and plain texts, which may name anything.</summary>
    static (string, int, string)[] ReadGame([CallerFilePath] string here = "")
    {
        // The compiler fills in the path of this source, so the sources must still lie where they
        // were built. Two steps up from the file is the folder that holds src.
        string sources = Path.GetFullPath(Path.Combine(here, "..", "..", "src"));
        // Strings with braces or a leading $ are kept because they may hold code. The string is
        // tried from the left first, so two slashes inside a plain text do not start a comment.
        var words = new Regex("""(?<!\$)"[^"{}]*"|//.*""");
        return
        [
            .. from project in new[] { Path.Combine(sources, "Rules"), Path.Combine(sources, "Velduran") }
               from path in Directory.EnumerateFiles(project, "*.cs", SearchOption.AllDirectories)
               let file = Path.GetRelativePath(project, path).Replace('\\', '/')
               from line in File.ReadLines(path).Index()
               select (file, line.Index + 1, words.Replace(line.Item, "").Trim()),
        ];
    }
}
