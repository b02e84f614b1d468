using System.Reflection;

namespace Velduran;

/// <summary>Finds what announces itself by being a public static field, so that features need no list in common.</summary>
static class Announced
{
    static readonly FieldInfo[] fields =
        [.. typeof(Announced).Assembly.GetTypes().Where(type => type.IsClass).SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static))];

    /// <summary>By the names of their classes, and so alike in every build.</summary>
    public static T[] All<T>() =>
    [
        .. fields.Where(field => field.FieldType == typeof(T)).OrderBy(field => field.DeclaringType!.Name, StringComparer.Ordinal).Select(field => (T)field.GetValue(null)!),
    ];
}
