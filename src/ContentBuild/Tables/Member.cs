using System.Collections.Concurrent;
using System.Reflection;

namespace Velduran.ContentBuild;

/// <summary>A column of a record class, or a member of a structure within it, with what it says of itself.</summary>
sealed record Member(string Name, Type Type, IReadOnlyList<ContentRule> Rules)
{
    static readonly ConcurrentDictionary<Type, IReadOnlyDictionary<string, Member>> known = new();

    public static IReadOnlyDictionary<string, Member> Of(Type type) => known.GetOrAdd(type, Describe);

    public bool IsBigNumber { get; } = Rules.Any(rule => rule is BigNumberAttribute);

    /// <summary>The type of the values: that of the elements, where there are many.</summary>
    public static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GenericTypeArguments[0]
        : null;

    static Dictionary<string, Member> Describe(Type type) =>
        type.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(property => property.CanWrite && !property.IsDefined(typeof(NotStoredAttribute)))
            .ToDictionary(property => property.Name, property =>
                new Member(property.Name, property.PropertyType, [.. property.GetCustomAttributes<ContentRule>()]));
}
