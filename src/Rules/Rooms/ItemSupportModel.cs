using Microsoft.Xna.Framework;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Velduran;

enum ItemSupportType { Angel, ChestAd, BlackMarket, HiddenChest }

/// <summary>Where in a room something helpful stands.</summary>
sealed class ItemSupportModel
{
    public ItemSupportType m_Type;
    public Vector2 m_Pos;

    /// <summary>The text that it was read from.</summary>
    public string m_Data = "";

    public string ToJSON() => new JObject { ["x"] = m_Pos.X, ["y"] = m_Pos.Y, ["type"] = (int)m_Type }.ToString(Formatting.None);

    /// <summary>Reads as far as the text makes sense; the rest stays as it is, and the answer is false.</summary>
    public bool ParseData(string text)
    {
        m_Data = text;
        try
        {
            JObject read = JObject.Parse(text);
            m_Pos.X = (float)read["x"]!;
            m_Pos.Y = (float)read["y"]!;
            m_Type = (ItemSupportType)(int)read["type"]!;
            return true;
        }
        catch (Exception error) when (error is JsonException or ArgumentException or FormatException or OverflowException) { return false; }
    }

    public ItemSupportModel Clone() => (ItemSupportModel)MemberwiseClone();
}
