namespace Velduran;

/// <summary>A row of a table: a plain class whose public properties are the columns, in their order.</summary>
interface CachableObject
{
    /// <summary>The key under which the table cache files the row; not always the key of the database.</summary>
    string? getId();
}

/// <summary>The key of the table in the database.</summary>
[AttributeUsage(AttributeTargets.Property)]
sealed class KeyAttribute : Attribute
{
    /// <summary>The database gives the next number to a row that has none.</summary>
    public bool AutoNumbered { get; init; }
}

/// <summary>
/// A list, map or nested type, stored as its JSON text (<see cref="Json"/>) in a column named "db_" and the property's
/// name, or as given. Between game and server it travels as a value under the property's own name.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
sealed class JsonAttribute(string? column = null) : Attribute
{
    public string? Column => column;
}

/// <summary>A property that no column keeps.</summary>
[AttributeUsage(AttributeTargets.Property)]
sealed class NotStoredAttribute : Attribute;
