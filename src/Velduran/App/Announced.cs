using System.Reflection;

namespace Velduran;

/// <summary>Finds what announces itself by being a public static field, so that features need no list in common.</summary>
static class Announced
{
    static readonly Lazy<FieldInfo[]> fields = new(static () =>
        [.. typeof(Announced).Assembly.GetTypes().Where(type => type.IsClass).SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static))]);

    /// <summary>Searching takes a moment, which a player's start need not wait for.</summary>
    public static void SearchMeanwhile() => Task.Run(static () => fields.Value);

    /// <summary>By the names of their classes, and so alike in every build.</summary>
    public static T[] All<T>() =>
    [
        .. fields.Value.Where(field => field.FieldType == typeof(T)).OrderBy(field => field.DeclaringType!.Name, StringComparer.Ordinal).Select(field => (T)field.GetValue(null)!),
    ];
}
