/*
 * Checks the in-memory rows in front of the database: CacheTable for one type, MemoryCache for
 * tables of several types. A table tracks its rows by uid and, separately, whether the stored rows
 * still have to be loaded, which is what NeedReload tells.
 */
namespace Velduran.Tests;

public class CacheTableTests
{
    [Fact]
    public void Rows_are_shared_and_keep_their_place()
    {
        var table = new CacheTable<DBPlayerHero>();
        Assert.Null(table.GetListItems());
        // The second "a" replaces the first but keeps its place, and a row with an empty uid isn't
        // taken.
        table.AddItems([Hero("a", 1), Hero("b", 1), Hero("a", 2), Hero("", 9)]);

        Assert.Equal([("a", 2), ("b", 1)], table.GetListItems()!.Select(hero => (hero.uid, hero.level)));
        // GetItem hands out the cached object itself, so a change to it is seen by later readers.
        table.GetItem("b")!.level = 5;
        Assert.Equal(5, table.GetItem("b")!.level);
        table.DeleteIds(["x", "a"]);
        Assert.Equal("b", Assert.Single(table.GetListItems()!).uid);
    }

    [Fact]
    public void A_row_that_came_first_neither_hides_the_stored_ones_nor_gives_way_to_its_old_self()
    {
        var table = new CacheTable<DBPlayerHero>();
        DBPlayerHero changed = Hero("b", 7);
        table.SaveItem(changed);
        // One saved row doesn't make the table loaded; otherwise the stored rows would never be
        // fetched.
        Assert.True(table.NeedReload());

        table.Fill([Hero("a", 1), Hero("b", 1)]);
        Assert.False(table.NeedReload());
        Assert.Equal(["a", "b"], table.GetListItems()!.Select(hero => hero.uid));
        // Fill keeps the row already in the cache, since the stored one with level 1 is older than
        // the change.
        Assert.Same(changed, table.GetItem("b"));
    }

    [Fact]
    public void No_list_empties_a_table_or_changes_nothing()
    {
        var cache = new MemoryCache();
        cache.SaveConfigs([Hero("a", 1)]);
        cache.SaveConfigs<DBPlayerHero>(null);
        Assert.Single(cache.GetListItems<DBPlayerHero>()!);
        cache.ReplaceItems<DBPlayerHero>(null);
        Assert.Null(cache.GetListItems<DBPlayerHero>());
        // Emptied is not the same as unloaded: no reload is due until ClearCache.
        Assert.False(cache.NeedReloadCache<DBPlayerHero>());
        cache.ClearCache();
        Assert.True(cache.NeedReloadCache<DBPlayerHero>());
    }

    static DBPlayerHero Hero(string uid, int level) => new() { uid = uid, level = level };
}
