using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>A row as its author wrote it, and where.</summary>
sealed record SourceRow(string File, string Place, JObject Values)
{
    public ContentError Fault(string reason) => new(File, Place, reason);
}

/// <summary>Reads the JSON sources with the lines on which things stand.</summary>
static class SourceFile
{
    public static JToken Read(string file)
    {
        using var reader = new JsonTextReader(new StreamReader(file)) { DateParseHandling = DateParseHandling.None };
        try { return JToken.Load(reader); }
        catch (JsonException error) { throw new ContentError(Path.GetFileName(file), "", error.Message); }
    }

    public static string LineOf(JToken token) => $"line {((IJsonLineInfo)token).LineNumber}";
}
