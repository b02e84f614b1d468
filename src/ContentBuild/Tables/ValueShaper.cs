/*
 * Builds a new object from a row, value by value, with the member types of the record class. The
 * two Shape methods call each other for nested structures, and the path grows on the way, as in
 * "cost.items[2].count", so that the exception can name the exact value. SourceTables catches that
 * exception and adds file and line.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>Brings written values into the form of the record class, and refuses those that do not fit.</summary>
static class ValueShaper
{
    /// <exception cref="FormatException">Says which value does not fit.</exception>
    public static JObject Shape(JObject row, Type record, string path = "")
    {
        IReadOnlyDictionary<string, Member> members = Member.Of(record);
        // A member that the row leaves out is no fault; a name that the class lacks is one.
        return new JObject(row.Properties().Select(value => members.TryGetValue(value.Name, out Member? member)
            ? new JProperty(value.Name, Shape(value.Value, member.Type, path + value.Name, member.IsBigNumber))
            : throw new FormatException($"{record.Name} has no {path}{value.Name}.")));
    }

    static JToken Shape(JToken value, Type type, string path, bool isBigNumber)
    {
        // Null passes for every type, also for one that is not nullable, so nothing below has to
        // expect it.
        if (value.Type == JTokenType.Null) return value;
        if (Member.ElementOf(type) is { } element && value is JArray list)
            return new JArray(list.Select((one, i) => Shape(one, element, $"{path}[{i}]", isBigNumber)));
        // Only the values are shaped; the keys stay as written.
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(Dictionary<,>) && value is JObject map)
            return new JObject(map.Properties().Select(one =>
                new JProperty(one.Name, Shape(one.Value, type.GenericTypeArguments[1], $"{path}.{one.Name}", isBigNumber))));

        type = Nullable.GetUnderlyingType(type) ?? type;
        // The code of an enumeration is that of its underlying integer, so the enum case is tested
        // before the numbers; it passes the written name on without looking it up. Whole numbers
        // may be off by a rounding error of less than 1e-6: 2.9999999 becomes 3, while 2.5 falls
        // through to the exception. A number for a text member is written out as text, in the form
        // of BigNumber where the member asks for it.
        return Type.GetTypeCode(type) switch
        {
            TypeCode.String when value.Type == JTokenType.String => value,
            TypeCode.String when IsNumber(value) => isBigNumber ? BigNumber.Write((double)value) : ((double)value).ToString(CultureInfo.InvariantCulture),
            TypeCode.Int32 when type.IsEnum && value.Type == JTokenType.String => value,
            TypeCode.Int32 or TypeCode.Int64 when IsNumber(value) && Math.Abs((double)value - Math.Round((double)value)) < 1e-6 =>
                (long)Math.Round((double)value),
            TypeCode.Single when IsNumber(value) => Shortest((float)value),
            TypeCode.Double when IsNumber(value) => (double)value,
            TypeCode.Boolean when value.Type == JTokenType.Boolean => value,
            TypeCode.DateTime when DateTime.TryParse((string?)value, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out _) => value,
            TypeCode.Object when value is JObject structure => Shape(structure, type, path + "."),
            _ => throw new FormatException($"{path}: {value} is no {type.Name}."),
        };
    }

    /// <summary>
    /// Goes by the JSON type: "5" in quotes is a text and no number.
    /// </summary>
    static bool IsNumber(JToken value) => value.Type is JTokenType.Integer or JTokenType.Float;

    /// <summary>0.15 and not 0.15000000596: the nearest number with as few digits as tell it apart.</summary>
    static double Shortest(float number) => double.Parse(number.ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture);
}
