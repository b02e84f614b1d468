namespace Velduran;

/// <summary>
/// What a column says about the rest of the content. The content build checks it for every value, and for every element
/// of a list. An enumeration says it of each of its names. In a name, {0} is the value itself, {0:lower} the same in small
/// letters, {other} another column of the row.
/// </summary>
[AttributeUsage(AttributeTargets.Property | AttributeTargets.Enum, AllowMultiple = true)]
abstract class ContentRule : Attribute
{
    /// <summary>"column=value": the rule counts only in rows where that is so.</summary>
    public string When { get; init; } = "";
}

/// <summary>The name of its row: other tables may refer to it (<see cref="NameOfAttribute"/>).</summary>
[AttributeUsage(AttributeTargets.Property)]
sealed class CodeAttribute : Attribute;

/// <summary>The name of a row (its <see cref="CodeAttribute"/>) or of an enumeration's value, of one of these types.</summary>
sealed class NameOfAttribute(params Type[] kinds) : ContentRule
{
    public IReadOnlyList<Type> Kinds => kinds;

    /// <summary>A value of the enumeration that must not stand here.</summary>
    public string Except { get; init; } = "";
}

/// <summary>There is a text under this key, in every language.</summary>
sealed class TextAttribute(string key) : ContentRule
{
    public string Key => key;
}

/// <summary>There is a picture of this name.</summary>
sealed class PictureAttribute(string name) : ContentRule
{
    public string Name => name;
}

/// <summary>There is a drawing in the art sources.</summary>
sealed class DrawingAttribute(string name) : ContentRule
{
    public string Name => name;
}

/// <summary>A formula of these variables, or several with "|" between them.</summary>
sealed class FormulaAttribute(params string[] variables) : ContentRule
{
    public IReadOnlyList<string> Variables => variables;
}

/// <summary>A number that may be huge, as short text: "1.5A" is 1500.</summary>
sealed class BigNumberAttribute : ContentRule;

sealed class RangeAttribute(double least, double most) : ContentRule
{
    public double Least => least;
    public double Most => most;
}

/// <summary>A reward list that pays exactly these kinds, in this order.</summary>
sealed class PaysAttribute(params string[] kinds) : ContentRule
{
    public IReadOnlyList<string> Kinds => kinds;
}

/// <summary>A reward list whose shards need no name: whoever sells them draws one of their rarity.</summary>
sealed class DrawsShardsAttribute : ContentRule;
