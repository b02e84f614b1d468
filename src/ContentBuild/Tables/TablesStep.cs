/*
 * Yields the jobs for the language file, the rooms and the database, each with the files it is
 * made from and the action that writes it. Rooms and database share one SourceTables, so a table
 * is read once, by whichever needs it first.
 */
namespace Velduran.ContentBuild;

/// <summary>Turns tables, texts and rooms into what the game reads, once everything fits together.</summary>
static class TablesStep
{
    public static IEnumerable<Job> Jobs(string sources)
    {
        string[] code =
        [
            .. Recipe.CodeHere(),
            .. ((string[])["Data/Store/Records", "Data/Store/Schema", "Data/Store/Sqlite", "Data/Store/Words", "Core/Formulas", "Core/Text"])
                .SelectMany(folder => Recipe.CodeIn($"../../Rules/{folder}")),
        ];
        string[] tables = Directory.GetFiles(Path.Combine(sources, "tables"), "*.json");
        string[] texts = TextFiles.In(sources);
        string[] rooms = Directory.GetFiles(Path.Combine(sources, "rooms"), "*.json");
        // Only the names count here: they go into the Details of the database job, and the
        // drawings are not among its files.
        string[] drawings = [.. DrawingSource.FindAll(Path.Combine(sources, "art")).Select(drawing => drawing.Name)];
        var content = new SourceTables(sources);

        yield return new("Data/quarrystone_language.json", [.. texts, .. code], path => TextFiles.Build(sources, path));
        yield return new("Data/rooms.txt", [.. rooms, .. tables, .. code], path => Rooms.Build(sources, content, path));
        yield return new("vyx_database.db", [.. tables, .. texts, Path.Combine(sources, "pictures.json"), .. code], path =>
        {
            // Must come before Write: it throws on any fault, so a database is written only from
            // content that passed.
            TableCheck.Run(content, new(content, TextFiles.Keys(sources), PictureList.Read(sources)));
            PackagedDatabase.Write(path, content);
        })
        { Details = string.Join('\n', drawings) };
    }
}
