namespace Velduran;

/// <summary>The levels of the gods' buffs.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBFavour, string> favours = new(row => row.favour_type, StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyList<DBFavour> GetFavours(FavourType type) => favours.All("FavourOf" + type);
}
