using Newtonsoft.Json;

namespace Velduran.ContentBuild;

/// <summary>Reads the JSON sources; a mistake in one, or a member that nobody knows, is told with its place.</summary>
static class JsonFile
{
    static readonly JsonSerializerSettings strict = new() { MissingMemberHandling = MissingMemberHandling.Error };

    public static T Read<T>(string file)
    {
        try { return JsonConvert.DeserializeObject<T>(File.ReadAllText(file), strict) ?? throw new ContentError(file, "", "is empty"); }
        catch (JsonException error) { throw new ContentError(file, "", error.Message); }
    }
}
