/*
 * Holds one pet with its rarity, rank and classes. Texts and picture come from namecode, but getId
 * answers with the numeric id.
 */
namespace Velduran;

/// <summary>A pet.</summary>
sealed class DBPet : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Code, NameOf(typeof(PetNameCode)), Text("Pet/{0}"), Picture("Images/UI/Pet/{0}")]
    public string namecode { get; set; } = "";
    [Range(0, 7)] public int rarity { get; set; }
    public int rank { get; set; }
    [Json] public PetClassData pet_class { get; set; } = new();
    public float aspd { get; set; }

    public string getId() => id.ToString();
}

sealed class PetClassData
{
    /// <summary>
    /// The list sits inside an object, so the stored JSON is an object with this member, not a bare
    /// array.
    /// </summary>
    public List<string> list_class { get; set; } = [];
}
