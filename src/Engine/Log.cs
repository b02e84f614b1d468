namespace Velduran.Engine;

/// <summary>One line for whoever looks after the program; the game decides where the lines go.</summary>
public static class Log
{
    static readonly AsyncLocal<Action<string>?> listener = new();

    /// <summary>Receives every line, on any thread.</summary>
    public static Action<string> Write { get; set; } = ToConsole;

    /// <summary>Also hears the warnings and errors of whoever sets it and of all they start, but not those of a test beside it.</summary>
    public static Action<string>? Listener { get => listener.Value; set => listener.Value = value; }

    public static void Info(string message) => Write(message);

    public static void Warning(string message) => Complain($"warning: {message}");

    public static void Error(string message, Exception? error = null) =>
        Complain(error == null ? $"error: {message}" : $"error: {message}: {error}");

    static void ToConsole(string line)
    {
        try { Console.Error.WriteLine(line); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { } // the terminal was closed or never there, and the game still has to save
    }

    static void Complain(string line)
    {
        Write(line);
        Listener?.Invoke(line);
    }
}
