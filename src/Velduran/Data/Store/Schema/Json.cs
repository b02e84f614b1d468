using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Velduran;

/// <summary>The one JSON form of records: in the columns of the database, between game and server, in the content.</summary>
static class Json
{
    static readonly JsonSerializer serializer = JsonSerializer.Create(Settings());

    public static string Write(object? value)
    {
        var text = new StringWriter();
        serializer.Serialize(text, value);
        return text.ToString();
    }

    public static T? Read<T>(string text, Action<string>? skipped = null) => (T?)Read(text, typeof(T), skipped);

    /// <summary>
    /// Starts from the defaults of the type's constructor. A member that cannot be read keeps its default and is told
    /// to <paramref name="skipped"/>: one odd value must not cost a player everything else. Text that is no JSON throws.
    /// </summary>
    public static object? Read(string text, Type type, Action<string>? skipped = null)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(text));
            if (!reader.Read()) throw new JsonReaderException($"There is no text of the {type.Name}.");
            return serializer.Deserialize(reader, type);
        }
        catch (JsonException) { return ReadWhatCanBeRead(text, type, skipped); }
    }

    static object? ReadWhatCanBeRead(string text, Type type, Action<string>? skipped)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        JToken tree = JToken.Load(reader);
        if (reader.Read()) throw new JsonReaderException($"There is more text after the end of the {type.Name}.");

        JsonSerializerSettings settings = Settings();
        settings.Error = (_, args) =>
        {
            if (args.ErrorContext.Path == "") return; // nothing of it fits the type
            args.ErrorContext.Handled = true;
            skipped?.Invoke($"{args.ErrorContext.Path}: {args.ErrorContext.Error.Message}");
        };
        return tree.ToObject(type, JsonSerializer.Create(settings));
    }

    static JsonSerializerSettings Settings() => new()
    {
        ContractResolver = DeclarationOrder.Instance,
        DateParseHandling = DateParseHandling.None, // a text that looks like a date stays a text
        CheckAdditionalContent = true,
    };

    sealed class DeclarationOrder : DefaultContractResolver
    {
        public static readonly DeclarationOrder Instance = new();

        protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization serialization) =>
            [.. base.CreateProperties(type, serialization).OrderBy(member => Depth(member.DeclaringType!))];

        protected override List<MemberInfo> GetSerializableMembers(Type type) =>
            [.. base.GetSerializableMembers(type).OrderBy(member => member is PropertyInfo).ThenBy(member => member.MetadataToken)];

        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization serialization)
        {
            JsonProperty property = base.CreateProperty(member, serialization);
            if (!MayBeNull(member)) property.NullValueHandling = NullValueHandling.Ignore; // it keeps its default instead
            return property;
        }

        static bool MayBeNull(MemberInfo member) => member switch
        {
            PropertyInfo property => new NullabilityInfoContext().Create(property).ReadState,
            FieldInfo field => new NullabilityInfoContext().Create(field).ReadState,
            _ => NullabilityState.Unknown,
        } != NullabilityState.NotNull;

        /// <summary>What a type inherits comes before what it adds.</summary>
        static int Depth(Type type) => type.BaseType == null ? 0 : Depth(type.BaseType) + 1;
    }
}
