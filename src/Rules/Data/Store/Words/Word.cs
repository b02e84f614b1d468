namespace Velduran;

/// <summary>Reads the names of enumerations that tables and saved progress hold.</summary>
static class Word
{
    /// <summary>The value of exactly this name; none for other letter case, numbers and unknown names.</summary>
    public static T? Of<T>(string? name) where T : struct, Enum =>
        Enum.TryParse(name, out T value) && Enum.GetName(value) == name ? value : null;
}
