using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>A room or a piece of one, as it stands in a room's text. What the text leaves out keeps its default.</summary>
abstract class RoomText<T> where T : RoomText<T>
{
    static readonly JsonSerializerSettings reading = new() { NullValueHandling = NullValueHandling.Ignore };

    /// <summary>Nothing for a text that cannot be read, or in which a wave would never end because nobody comes.</summary>
    public static T? ParseData(string text)
    {
        try
        {
            if (JsonConvert.DeserializeObject<T>(text, reading) is { CanBePlayed: true } read) return read;
            Log.Warning($"This cannot be played: {text}");
        }
        catch (JsonException error)
        {
            Log.Warning($"Parse Error {error.Message}: \n Data: {text}");
        }
        return null;
    }

    internal abstract bool CanBePlayed { get; }

    /// <summary>Takes over who comes; each kind keeps some values of its own. False, and unchanged, when the text is of no use.</summary>
    public bool ApplyData(string text)
    {
        if (ParseData(text) is not { } read) return false;
        TakeOver(read);
        return true;
    }

    public string ConvertToJSON() => JsonConvert.SerializeObject(this);

    /// <summary>Shares its lists with the original.</summary>
    public virtual T Clone() => (T)MemberwiseClone();

    protected abstract void TakeOver(T read);

    protected static bool CanAllBePlayed<TPiece>(List<TPiece> pieces) where TPiece : RoomText<TPiece> =>
        pieces.Count > 0 && pieces.TrueForAll(piece => piece is { CanBePlayed: true });
}
