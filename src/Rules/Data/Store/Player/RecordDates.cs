/*
 * Passes the dates of an object and of what it holds through a given function. Change walks maps,
 * lists and fields, and Changed handles each value, calling Change again for nested objects.
 * Visited objects are not remembered, so a circle of references would never end.
 */
using System.Collections;
using System.Reflection;

namespace Velduran;

/// <summary>All dates of a player's record, wherever a feature keeps them.</summary>
static class RecordDates
{
    public static void Change(object part, Func<DateTime, DateTime> change)
    {
        // Must come before the list check, since a map is enumerable too.
        if (part is IDictionary map)
        {
            foreach (object key in map.Keys.Cast<object>().ToArray()) map[key] = Changed(map[key], change);
            return;
        }
        if (part is IEnumerable list)
        {
            foreach (object? entry in list) Changed(entry, change);
            return;
        }
        // Private fields include those behind properties such as first_day.
        foreach (FieldInfo field in part.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            if (Changed(field.GetValue(part), change) is { } value) field.SetValue(part, value);
    }

    /// <summary>A record, a list and a map are changed in place.</summary>
    static object? Changed(object? value, Func<DateTime, DateTime> change)
    {
        if (value is DateTime date) return change(date);
        if (value is string text) return UserData.ReadDate(text) is { } written ? UserData.Write(change(written)) : text;
        if (value is not (null or ValueType)) Change(value, change);
        return value;
    }
}
