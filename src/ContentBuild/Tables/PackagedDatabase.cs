/*
 * Builds the database file anew from the configuration tables and derives a version number from
 * the same content. For each packaged record class it creates the table, inserts the rows in
 * source order and feeds both to one running hash; ValueOf turns JSON values into what a column
 * stores.
 */
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>Writes the database that the game comes with: all configuration, no player.</summary>
static class PackagedDatabase
{
    public static void Write(string path, SourceTables content)
    {
        // Starting from no file keeps old tables and rows out.
        File.Delete(path);
        using var database = new Database(path);
        using var contentHash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        database.InOneTransaction(() =>
        {
            foreach (Type record in ConfigurationTables.Packaged)
            {
                var table = new Table(record);
                database.Run(table.Create);
                // The table definition is hashed too, so a changed column gives a new hash even if
                // no row changed.
                Hash(table.Create);
                foreach (SourceRow row in content.Rows(record))
                {
                    database.Run(table.Insert, [.. table.Columns.Select(column => ValueOf(column, row.Values))]);
                    Hash(row.Values.ToString(Formatting.None));
                }
            }
        });
        // Must come after the transaction, when everything has been hashed. It takes the first
        // four bytes; setting the lowest bit makes each version odd.
        database.ContentVersion = BitConverter.ToInt32(contentHash.GetHashAndReset()) | 1; // never 0, which is "none"

        void Hash(string text) => contentHash.AppendData(Encoding.UTF8.GetBytes(text));
    }

    /// <summary>Structures stay as short as they were written: what is absent has its default anyway.</summary>
    static object? ValueOf(TableColumn column, JObject row) => row[column.Property.Name] switch
    {
        null or { Type: JTokenType.Null } => null,
        var value when column.IsJson => value.ToString(Formatting.None),
        var value when column.Property.PropertyType == typeof(DateTime) => Json.Read<DateTime>(value.ToString(Formatting.None)),
        JValue value => value.Value,
        var value => throw new NotSupportedException($"{column.Name}: {value}"),
    };
}
