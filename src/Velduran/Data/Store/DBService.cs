using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The one database of this device and its one connection. Every operation may come from any thread; rows are kept in
/// memory by <see cref="CacheTable{T}"/>, not here.
/// </summary>
sealed class DBService : IDisposable
{
    public const string DB_FILE_NAME = "vyx_database.db";

    readonly Database database;

    public DBService()
    {
        database = new(FilePath);
        database.Run("pragma journal_mode = wal");
        database.Run("pragma synchronous = normal");
        database.InOneTransaction(() =>
        {
            foreach (Type table in (Type[])[.. ConfigurationTables.All, .. PlayerTables.All, typeof(DBConfigVersion)])
                database.Create(new(table));
        });
    }

    public static string FilePath => Path.Combine(GameSession.Current.DataFolder, DB_FILE_NAME);

    /// <summary>Held around every step that must not mix with those of other threads.</summary>
    public Lock Gate { get; } = new();

    /// <param name="condition">SQL after "where", a constant of the program, with ? for each value.</param>
    public List<T> GetList<T>(string condition = "", params object?[] values) where T : class, new()
    {
        lock (Gate) return Table<T>.Instance.Read(database, condition, values);
    }

    public void AddNewItems<T>(List<T> items) where T : class, new() => InOneTransaction(() =>
    {
        foreach (T item in items) Table<T>.Instance.Write(database, Table<T>.Instance.InsertOrReplace, item);
    });

    /// <summary>The list becomes the whole table, or the table stays as it was.</summary>
    public void ReplaceItems<T>(List<T> items) where T : class, new() => InOneTransaction(() =>
    {
        database.Run(Table<T>.Instance.DeleteAll);
        foreach (T item in items) Table<T>.Instance.Write(database, Table<T>.Instance.Insert, item);
    });

    public void ClearAllPlayerData() => InOneTransaction(() =>
    {
        foreach (Type table in PlayerTables.All) database.Run(new Table(table).DeleteAll);
    });

    public void InOneTransaction(Action work)
    {
        lock (Gate) database.InOneTransaction(work);
    }

    /// <summary>The rows of these tables become those of another file.</summary>
    public void TakeOver(string otherFile, IEnumerable<Type> records)
    {
        lock (Gate) database.TakeOver(otherFile, records);
    }

    public bool HoldsBack => database.HoldsBack;

    /// <summary>What is written from now on counts with the next <see cref="StoreTogether"/>, or not at all.</summary>
    public void HoldBack()
    {
        lock (Gate) database.HoldBack();
    }

    public void StoreTogether()
    {
        lock (Gate) database.StoreTogether();
    }

    public void Dispose() => database.Dispose();
}
