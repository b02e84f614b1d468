using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Small values of this device: whole numbers and texts under their names, in one readable file.
/// Every change is in the file before the call returns.
/// </summary>
sealed class PreferenceStore : IDisposable
{
    const string FileName = "preferences.json";

    /// <summary>With a program that holds the file, at the start and at the end; in between the next change tries again.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    static readonly JsonSerializerSettings plainValues = new()
    {
        DateParseHandling = DateParseHandling.None, // texts that look like dates stay texts
        Formatting = Formatting.Indented,
    };

    readonly Lock gate = new();
    readonly string path = Path.Combine(GameSession.Current.DataFolder, FileName);
    readonly Dictionary<string, object> values;
    bool unsaved;

    public PreferenceStore()
    {
        try { values = PlayerFile.WhenFree(Read, patience); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            (values, Obstacle) = ([], error.Message);
            Log.Error("The settings cannot be read", error);
        }
    }

    /// <summary>Why the file could not be read; none if it was. What it holds is not known then, and nothing takes its place.</summary>
    public string? Obstacle { get; }

    public int GetInt(string key, int absent)
    {
        lock (gate) return values.GetValueOrDefault(key) is long number ? (int)number : absent;
    }

    public string GetString(string key, string absent)
    {
        lock (gate) return values.GetValueOrDefault(key) as string ?? absent;
    }

    public bool Has(string key)
    {
        lock (gate) return values.ContainsKey(key);
    }

    public void Set(string key, int value) => Change(key, (long)value);

    public void Set(string key, string value) => Change(key, value);

    public void Delete(string key)
    {
        lock (gate)
            if (values.Remove(key)) Write();
    }

    public void DeleteAll(Func<string, object, bool> except)
    {
        lock (gate)
        {
            foreach (string key in values.Where(pair => !except(pair.Key, pair.Value)).Select(static pair => pair.Key).ToList()) values.Remove(key);
            Write();
        }
    }

    public void Dispose()
    {
        lock (gate)
            if (unsaved) Write(patience);
    }

    void Change(string key, object value)
    {
        lock (gate)
        {
            if (value.Equals(values.GetValueOrDefault(key)) && !unsaved) return;
            values[key] = value;
            Write();
        }
    }

    Dictionary<string, object> Read()
    {
        PlayerFile.MakeWritable(path);
        if (!File.Exists(path)) return [];
        try
        {
            return JsonConvert.DeserializeObject<Dictionary<string, object>>(File.ReadAllText(path), plainValues)
                ?? throw new JsonException("The file is empty.");
        }
        catch (JsonException error)
        {
            string aside = $"{path}.broken-{TimeProvider.System.GetUtcNow():yyyyMMdd-HHmmss}";
            File.Move(path, aside, overwrite: true);
            Log.Error($"The settings could not be read and start afresh; the old file is now {aside}. {error.Message}");
            return [];
        }
    }

    void Write(TimeSpan patience = default)
    {
        if (Obstacle != null) return;
        try
        {
            string text = JsonConvert.SerializeObject(new SortedDictionary<string, object>(values, StringComparer.Ordinal), plainValues);
            PlayerFile.WhenFree(() => PlayerFile.Write(path, text), patience);
            unsaved = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            unsaved = true; // the next change, or the end of the session, tries again
            Log.Error($"The settings could not be saved: {error.Message}");
        }
    }
}
