using System.Collections;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Velduran;

/// <summary>
/// What a newer version has stored, and this one does not know: members of a record, and entries of a map under a new name. It
/// stays with the record or map that it was read into, and is written again as it came.
/// </summary>
static partial class Json
{
    static readonly ConditionalWeakTable<object, Dictionary<string, JToken>> unknown = [];

    static void KeepUnknownMembers(JsonObjectContract record)
    {
        record.ExtensionDataValueType = typeof(JToken);
        record.ExtensionDataSetter = static (owner, name, value) => KeepUnknown(owner, name, (JToken)value!);
        record.ExtensionDataGetter = static owner =>
            unknown.TryGetValue(owner, out var members) ? members.Select(static member => KeyValuePair.Create((object)member.Key, (object)member.Value)) : null;
    }

    static void KeepUnknown(object owner, string name, JToken value) => unknown.GetOrCreateValue(owner)[name] = value;

    /// <summary>True for an entry that could not be read because only a newer version knows its name.</summary>
    static bool IsUnknownEntry(object? map, object? name, out string key)
    {
        key = name as string ?? "";
        return map is IDictionary && map.GetType() is { IsGenericType: true } type && type.GetGenericArguments()[0] is { IsEnum: true } names
            && key != "" && !Enum.TryParse(names, key, ignoreCase: true, out _);
    }

    /// <summary>Maps with the names of an enumeration; reading them needs nothing special.</summary>
    sealed class NamedMapWriter : JsonConverter
    {
        public override bool CanRead => false;

        public override bool CanConvert(Type type) => true;

        public override object ReadJson(JsonReader reader, Type type, object? existing, JsonSerializer serializer) => throw new NotSupportedException();

        public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
        {
            writer.WriteStartObject();
            foreach (DictionaryEntry entry in (IDictionary)value!) Write(entry.Key.ToString()!, entry.Value);
            if (unknown.TryGetValue(value, out var entries))
                foreach (var (name, entry) in entries) Write(name, entry);
            writer.WriteEndObject();

            void Write(string name, object? entry)
            {
                writer.WritePropertyName(name);
                serializer.Serialize(writer, entry);
            }
        }
    }
}
