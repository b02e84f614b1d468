namespace Velduran;

/// <summary>Where every line of the log ends up: the console that the game was started from.</summary>
static class EngineLog
{
    public static void Write(string line) => Console.Out.WriteLine(line);
    public static void Warn(string line) => Console.Error.WriteLine($"warning: {line}");
    public static void Fail(string line) => Console.Error.WriteLine($"error: {line}");
}
