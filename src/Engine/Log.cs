namespace Velduran.Engine;

/// <summary>One line for whoever looks after the program; the game decides where the lines go.</summary>
public static class Log
{
    /// <summary>Receives every line, on any thread.</summary>
    public static Action<string> Write { get; set; } = Console.Error.WriteLine;

    public static void Info(string message) => Write(message);

    public static void Warning(string message) => Write($"warning: {message}");

    public static void Error(string message, Exception? error = null) =>
        Write(error == null ? $"error: {message}" : $"error: {message}: {error}");
}
