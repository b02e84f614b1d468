/*
 * Gives debugging output one switch: the public methods write to the engine's log only in test
 * mode. Loose values are joined into one line by a shared helper, while whole objects become JSON
 * through settings that drop certain properties. Arguments are evaluated by the caller even when
 * nothing is written.
 */
using System.Collections;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Velduran;

/// <summary>The developers' log: silent unless <see cref="Constants.TEST_MODE"/> is on.</summary>
/// <remarks>What a player's report must show although the log is off goes to <see cref="Engine.Log"/>.</remarks>
static class SimpleLog
{
    /// <summary>
    /// Shared because a contract resolver caches what it learns about each type; a new one per call
    /// would repeat the reflection.
    /// </summary>
    static readonly JsonSerializerSettings withoutSecrets = new() { ContractResolver = new SecretsLeftOut() };

    public static void Log(string? text)
    {
        if (Constants.TEST_MODE) Engine.Log.Info(text ?? "null");
    }

    public static void Log(params ReadOnlySpan<object?> values)
    {
        if (Constants.TEST_MODE) Engine.Log.Info(Line(values));
    }

    public static void LogWarning(params ReadOnlySpan<object?> values)
    {
        if (Constants.TEST_MODE) Engine.Log.Warning(Line(values));
    }

    public static void LogError(params ReadOnlySpan<object?> values)
    {
        if (Constants.TEST_MODE) Engine.Log.Error(Line(values));
    }

    public static void LogObject(object? value)
    {
        if (Constants.TEST_MODE) Engine.Log.Info(value == null ? "null" : JsonConvert.SerializeObject(value, withoutSecrets));
    }

    /// <summary>A tracked event with its values, a table from names to anything.</summary>
    public static void LogEvent(string name, IDictionary? values)
    {
        // Leaves before the text is built, so a silent log costs no formatting.
        if (!Constants.TEST_MODE) return;
        var line = new StringBuilder($"TRACKING: Log event:{name} ----> ");
        if (values != null)
            foreach (DictionaryEntry entry in values)
                line.Append($"{entry.Key}:{entry.Value ?? "null"}|");
        Engine.Log.Info(line.ToString());
    }

    /// <summary>
    /// Puts a blank after each value, the last included: "hp" and 5 give "hp 5 ".
    /// </summary>
    static string Line(ReadOnlySpan<object?> values)
    {
        var line = new StringBuilder();
        foreach (var value in values) line.Append(value ?? "null").Append(' ');
        return line.ToString();
    }

    sealed class SecretsLeftOut : DefaultContractResolver
    {
        /// <summary>
        /// Compares the names as they appear in the JSON, exactly and in lower case, for each type
        /// that is serialised, nested ones too.
        /// </summary>
        protected override IList<JsonProperty> CreateProperties(Type type, MemberSerialization members) =>
            [.. base.CreateProperties(type, members).Where(member => member.PropertyName is not ("token" or "session_token" or "password"))];
    }
}
