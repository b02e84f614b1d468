using System.Runtime.CompilerServices;

namespace Velduran.ContentBuild;

/// <summary>One file to make. It is made again only when one of its inputs has changed.</summary>
/// <param name="Output">Path in the target folder, with forward slashes.</param>
/// <param name="Inputs">Full paths of everything that <paramref name="Make"/> reads, its own code included (<see cref="Recipe"/>).</param>
/// <param name="Make">Writes the file to the path that it is given; a <see cref="ContentError"/> fails the build.</param>
sealed record Job(string Output, IReadOnlyList<string> Inputs, Action<string> Make)
{
    /// <summary>What else decides about the output, where only some lines of a large file do.</summary>
    public string Details { get; init; } = "";
}

/// <summary>What is wrong with a source, and where: everything its author needs to mend it.</summary>
sealed class ContentError(string file, string place, string reason)
    : Exception(place == "" ? $"{file}: {reason}" : $"{file}: {place}: {reason}");

/// <summary>The code of a step is an input too: changed code makes its outputs again, and only these.</summary>
static class Recipe
{
    public static string[] CodeHere([CallerFilePath] string caller = "") =>
        Directory.GetFiles(Path.GetDirectoryName(caller)!, "*.cs");

    /// <summary>All code below a folder beside the step, which shares it with the game.</summary>
    public static string[] CodeIn(string folder, [CallerFilePath] string caller = "") =>
        Directory.GetFiles(Path.Combine(Path.GetDirectoryName(caller)!, folder), "*.cs", SearchOption.AllDirectories);
}
