using System.Collections;
using System.Reflection;
using System.Runtime.InteropServices;
using System.Runtime.Serialization;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Newtonsoft.Json.Serialization;

namespace Velduran;

/// <summary>The one JSON form of records: in the columns of the database, between game and server, in the content.</summary>
static partial class Json
{
    static readonly JsonSerializer writer = JsonSerializer.Create(Settings(NullValueHandling.Include));

    /// <summary>A member given as null keeps its default: what must not be null never becomes so.</summary>
    static readonly JsonSerializer reader = JsonSerializer.Create(Settings(NullValueHandling.Ignore));

    public static string Write(object? value)
    {
        var text = new StringWriter();
        writer.Serialize(text, value);
        return text.ToString();
    }

    /// <summary>
    /// Looking through a large type for the first time takes a tenth of a second; another thread does it while the files are
    /// opened. No record is made for it: their constructors ask the running game.
    /// </summary>
    public static void StudyMeanwhile(Type type) => Task.Run(() => Study(type, []));

    public static T? Read<T>(string text, Action<string>? skipped = null) => (T?)Read(text, typeof(T), skipped);

    /// <summary>
    /// Starts from the defaults of the type's constructor. A member that cannot be read keeps its default, and no list or map
    /// has a null: one odd value must not cost a player everything else. Text that is no JSON throws.
    /// </summary>
    /// <param name="skipped">Hears, with its path, what could not be read, and which lists had nulls.</param>
    public static object? Read(string text, Type type, Action<string>? skipped = null)
    {
        if (skipped != null && NullInList.IsMatch(text))
            foreach ((string list, int count) in ListsWithNulls(text)) skipped($"{list}: {count} of the entries are null.");
        try
        {
            using var source = new Source(text);
            if (!source.Read()) throw new JsonReaderException($"There is no text of the {type.Name}.");
            return reader.Deserialize(source, type);
        }
        catch (JsonException) { return ReadWhatCanBeRead(text, type, skipped); }
    }

    /// <summary>Spares a sound text, which may be large, from being read twice.</summary>
    [GeneratedRegex(@"(?<=[\[,]\s*)null")]
    private static partial Regex NullInList { get; }

    static IEnumerable<KeyValuePair<string, int>> ListsWithNulls(string text)
    {
        using var source = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        var lists = new Dictionary<string, int>();
        while (source.Read())
            if (source.TokenType == JsonToken.Null && source.Path is [.., not '\'', ']'] entry)
                CollectionsMarshal.GetValueRefOrAddDefault(lists, entry[..entry.LastIndexOf('[')], out _)++;
        return lists;
    }

    static void Study(Type? type, HashSet<Type> known)
    {
        if (type == null || !known.Add(type)) return;
        IEnumerable<Type?> parts = DeclarationOrder.Instance.ResolveContract(type) switch
        {
            JsonObjectContract record => record.Properties.Select(member => member.PropertyType),
            JsonArrayContract list => [list.CollectionItemType],
            JsonDictionaryContract map => [map.DictionaryValueType],
            _ => [],
        };
        foreach (Type? part in parts) Study(part, known);
    }

    static object? ReadWhatCanBeRead(string text, Type type, Action<string>? skipped)
    {
        using var source = new Source(text) { DateParseHandling = DateParseHandling.None };
        JToken tree = JToken.Load(source);
        if (source.Read()) throw new JsonReaderException($"There is more text after the end of the {type.Name}.");

        if (tree is JContainer whole) // a number that is null would be an error each time
            foreach (JArray list in whole.DescendantsAndSelf().OfType<JArray>().Where(static list => list.Any(IsNull)).ToArray())
                list.ReplaceAll(list.Where(static entry => !IsNull(entry)).ToArray());

        JsonSerializerSettings settings = Settings(NullValueHandling.Ignore);
        settings.Error = (_, args) =>
        {
            if (args.ErrorContext.Path == "") return; // nothing of it fits the type
            args.ErrorContext.Handled = true;
            if (IsUnknownEntry(args.CurrentObject, args.ErrorContext.Member, out string name) && tree.SelectToken(args.ErrorContext.Path) is { } entry)
                KeepUnknown(args.CurrentObject!, name, entry);
            else skipped?.Invoke($"{args.ErrorContext.Path}: {args.ErrorContext.Error.Message}");
        };
        return tree.ToObject(type, JsonSerializer.Create(settings));
    }

    static bool IsNull(JToken entry) => entry.Type == JTokenType.Null;

    static JsonSerializerSettings Settings(NullValueHandling nulls) => new()
    {
        NullValueHandling = nulls,
        ContractResolver = DeclarationOrder.Instance,
        DateParseHandling = DateParseHandling.None, // a text that looks like a date stays a text
        CheckAdditionalContent = true,
    };

    /// <summary>"NaN" counts as null: whatever is added to it would stay so for ever.</summary>
    sealed class Source(string text) : JsonTextReader(new StringReader(text))
    {
        public override bool Read()
        {
            bool goesOn = base.Read();
            LeaveOutNaN();
            return goesOn;
        }

        public override double? ReadAsDouble()
        {
            base.ReadAsDouble();
            LeaveOutNaN();
            return (double?)Value;
        }

        void LeaveOutNaN()
        {
            if (Value is double.NaN) SetToken(JsonToken.Null);
        }
    }

    sealed class DeclarationOrder : DefaultContractResolver
    {
        public static readonly DeclarationOrder Instance = new();

        protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization serialization) =>
            [.. base.CreateProperties(type, serialization).OrderBy(member => Depth(member.DeclaringType!))];

        protected override List<MemberInfo> GetSerializableMembers(Type type) =>
            [.. base.GetSerializableMembers(type).OrderBy(member => member is PropertyInfo).ThenBy(member => member.MetadataToken)];

        protected override JsonObjectContract CreateObjectContract(Type type)
        {
            JsonObjectContract record = base.CreateObjectContract(type);
            KeepUnknownMembers(record);
            return record;
        }

        protected override JsonArrayContract CreateArrayContract(Type type)
        {
            JsonArrayContract list = base.CreateArrayContract(type);
            if (list.CollectionItemType is { IsValueType: false }) list.OnDeserializedCallbacks.Add(LeaveOutNulls);
            return list;
        }

        protected override JsonDictionaryContract CreateDictionaryContract(Type type)
        {
            JsonDictionaryContract map = base.CreateDictionaryContract(type);
            if (map.DictionaryKeyType is { IsEnum: true }) map.Converter = new NamedMapWriter();
            if (map.DictionaryValueType is { IsValueType: false }) map.OnDeserializedCallbacks.Add(LeaveOutNulls);
            return map;
        }

        /// <summary>Nothing that looks through a list or map of a record expects one.</summary>
        static void LeaveOutNulls(object entries, StreamingContext context)
        {
            if (entries is IDictionary map)
                foreach (object key in map.Keys.Cast<object>().Where(key => map[key] == null).ToArray()) map.Remove(key);
            else if (entries is IList list && list.Contains(null))
            {
                object[] kept = [.. list.OfType<object>()];
                list.Clear();
                foreach (object entry in kept) list.Add(entry);
            }
        }

        /// <summary>Compiled access would cost the start more than it saves in an evening of play.</summary>
        protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new ReflectionValueProvider(member);

        /// <summary>What a type inherits comes before what it adds.</summary>
        static int Depth(Type type) => type.BaseType == null ? 0 : Depth(type.BaseType) + 1;
    }
}
