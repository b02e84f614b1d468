/*
 * Checks how asset bundles are downloaded, kept, replaced and preferred to the packaged art. Serve
 * plays the bundle host and packs a small archive for each path, spoiled in the way that trouble
 * names. Start saves, restarts the session and opens the splash scene, until either home is
 * reached or a message asks the player something. Configure raises versions between two starts,
 * and the tests then compare Version, the list of downloads and what the art store returns.
 */
using System.Buffers.Binary;
using System.Collections.Concurrent;
using System.IO.Compression;
using System.Net;
using System.Text;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A build that depends on bundles, with their host behind a real port.</summary>
[Collection(nameof(ChangesTheProgram))]
public sealed class BundleTests : ScreenTest
{
    const string Perk = "Images/Perk/Crossbow";

    readonly LoopbackServer host, game;
    /// <summary>
    /// Serve adds to this while the test reads it, hence a concurrent queue.
    /// </summary>
    readonly ConcurrentQueue<string> downloads = [];
    /// <summary>
    /// Must be set before Start, since Serve reads it for each request. Empty means that the host
    /// behaves.
    /// </summary>
    string trouble = "";

    public BundleTests()
    {
        (host, game) = (new() { Serve = Serve }, new());
        GamePlayerPrefs.SetString(ServerAddress.Pictures, host.Address);
        SamplePlayer.At(1, 1, 3);
        Constants.USE_ASSET_BUNDLE = true;
    }

    static AssetBundleManager Bundles => AssetBundleManager.getInstance();

    /// <summary>Each version has a picture of another width.</summary>
    static float? Version => Bundles.LoadImageAsset("version")?.Size.X / 10;

    static bool IsAsked => PopupMessage.Existing is { IsShown: true };

    /// <summary>
    /// USE_ASSET_BUNDLE belongs to the whole program and not to the session, so it has to be set
    /// back or later tests would look for bundles too.
    /// </summary>
    public override void Dispose()
    {
        Constants.USE_ASSET_BUNDLE = false;
        host.Dispose();
        game.Dispose();
        base.Dispose();
    }

    [Fact]
    public void What_a_bundle_holds_wins_over_the_package_and_a_raised_version_is_downloaded_once()
    {
        // Both are fetched before the first start, while no bundle is loaded, to have the packaged
        // versions to compare with.
        Picture packaged = ArtStore.Shared.Get(Perk);
        Anatomy knight = ArtStore.Shared.GetFigure("Knight");
        Assert.True(Start());
        // Nine fixed bundles and one for each hero model.
        Assert.Equal(9 + DBHelper.GetAllPlayersHeroModels().Count, downloads.Distinct().Count());
        Assert.Contains(downloads, static path => path.StartsWith("/assets/v_5/v_5_1/") && path.EndsWith("/hero/knight"));
        // The picture comes from the bundle but reports the size of the packaged one, so a layout
        // does not change with it.
        Assert.Equal(("from outside", packaged.Size), (ArtStore.Shared.Get(Perk).Name, ArtStore.Shared.Get(Perk).Size));
        Assert.NotSame(knight, ArtStore.Shared.GetFigure("Knight"));
        Assert.Same(Bundles.LoadAudioAsset("sfx_click"), SoundConfig.getInstance().sfx_click ?? throw new("silence"));
        ExpectError("'IronMace' of a bundle cannot be used");
        // IronMace.png in the bundle holds plain text and OldSword is not in it at all; in both
        // cases the packaged picture is used.
        Assert.Equal(("icons/perks/IronMace", "icons/perks/OldSword"), (ArtStore.Shared.Get("Images/Perk/IronMace").Name, ArtStore.Shared.Get("Images/Perk/OldSword").Name));

        Configure("images_version", 2);
        // The first start downloads version 2 and the second finds it on disk, so v_5_2 appears
        // once among the downloads.
        for (int start = 0; start < 2; start++) Assert.True(Start());
        Assert.Equal((2, 1), (Version, downloads.Count(static path => path.Contains("v_5_2"))));
        // Only one version folder is left, so version 1 was removed once version 2 had come.
        Assert.Single(Directory.GetDirectories(Path.Combine(session.Folder, "bundles", "images.bundle")));

        host.Dispose();
        Assert.True(Start(), "who has everything needs no host");
        Bundles.ClearCaches();
        // With the caches cleared the store falls back to the very same packaged object.
        Assert.Same(packaged, ArtStore.Shared.Get(Perk));
    }

    /// <summary>
    /// The same spoiled archive lets the player go on with version 1 when the update is not forced,
    /// and ends in a question when it is. A host that stays silent leads to the question even
    /// without force.
    /// </summary>
    [Theory]
    [InlineData("no archive", 0, true)]
    [InlineData("cut short", 0, true)]
    [InlineData("refused", 0, true)]
    [InlineData("leads outside", 0, true)]
    [InlineData("swells", 0, true)]
    [InlineData("no archive", 1, false)]
    [InlineData("silent", 0, false)]
    public void A_version_that_does_not_come_whole_never_costs_the_last_good_one(string kind, int isForced, bool playsOn)
    {
        Assert.True(Start());
        Configure("images_version", 2);
        Configure("force_update_bundle", isForced);
        trouble = kind;
        // The silent host gets a patience of 2 so that the wait ends sooner.
        Assert.Equal(playsOn, Start(patience: kind == "silent" ? 2 : 10));
        // The stored version number stays 1 in each case, so the next start knows that version 2
        // is still missing.
        Assert.Equal((playsOn ? 1 : null, 1), (Version, GamePlayerPrefs.GetInt("last_version_images")));
        // Version 1 was fetched by the first start only; the failed update did not make it
        // necessary again.
        Assert.Single(downloads, static path => path.Contains("v_5_1") && path.EndsWith("/images"));
        // Looks for the file that the entry "../../../escaped" would create if its path were
        // followed.
        Assert.Empty(Directory.GetFiles(session.Folder, "escaped", SearchOption.AllDirectories));
        if (playsOn) return;

        (trouble, Bundles.m_TimeCheckOffline) = ("", 10);
        ((Button)PopupMessage.getInstance().Find("btnRight")!).Click();
        // The host behaves again by now, so the button in the message leads to a new attempt that
        // reaches home with version 2.
        Answers.PlayUntil(static () => SceneHome.instance != null);
        Assert.Equal(2, Version);
    }

    [Fact]
    public void A_slow_host_is_waited_for_as_long_as_anything_comes()
    {
        Assert.True(Start());
        Configure("images_version", 2);
        trouble = "slow";
        // Eight pieces at 450 ms each take about 3.6 s, longer than the patience of 3, while each
        // single gap is far shorter. The patience therefore has to count from the last piece and
        // not from the beginning.
        Assert.True(Start(patience: 3));
        Assert.Equal(2, Version);
    }

    [Fact]
    public void Without_its_host_the_scene_tries_three_times_then_asks_and_begins_anew()
    {
        host.Vanish();
        Assert.False(Start());
        ((Button)PopupMessage.getInstance().Find("btnRight")!).Click();
        Answers.PlayUntil(static () => SceneConfig.GetCurScene() == SceneConfig.SCENE_SPLASH);
        session.Restart();
        // One CBs and then three pairs of CBe and CBr make seven entries. Take(7) leaves out
        // whatever the new beginning after the click adds.
        Assert.Equal("CBs CBe CBr CBe CBr CBe CBr",
            string.Join(' ', AttributionTests.Read(session, "events.log").Select(static line => $"{line["event"]}").Where(static name => name.StartsWith("CB")).Take(7)));
    }

    [Theory]
    [InlineData(0, null)]
    [InlineData(1, 1f)]
    public void Another_build_fetches_them_only_when_it_is_forced_to_and_plays_meanwhile(int isForced, float? version)
    {
        Constants.USE_ASSET_BUNDLE = false;
        Configure("force_update_bundle", isForced);
        Configure("ui_version", 2);
        // Only ui_version was raised to 2, so only that bundle is refused. The images still come
        // in version 1, which is why the forced case expects 1.
        trouble = "refused";
        Assert.True(Start());
        if (isForced == 1) Answers.PlayUntil(static () => Bundles.IS_DOWNLOADED);
        Assert.Equal((version, false, false), (Version, Bundles.IsAssetLoaded("scene"), IsAsked));
        // Even when bundles were fetched, this build does not take its figures from them.
        Assert.Null(BundledArt.Instance.FindFigure("Knight"));
    }

    [Fact]
    public void All_at_once_then_an_additional_pass_and_a_single_bundle_fetch_each_only_once()
    {
        Bundles.DOWNLOAD_MULTI_TASK = true;
        Bundles.StartDownloadAsync();
        Answers.PlayUntil(static () => Bundles.IS_DOWNLOADED);
        // Packs each downloaded bundle again to get its length; this works because the same name
        // and version give an archive of the same size.
        Assert.Equal(downloads.Sum(static path => Pack(Path.GetFileName(path), 1, escapes: false).Length), Bundles.m_CurDownloadedBytes);
        // The asset is stored as room.json and found as "ROOM". The map and the boss were never
        // packed, so they give null.
        Assert.Equal(("{}", null, null), (Bundles.LoadLevelDesignAsset("ROOM"), Bundles.LoadMap(2), Bundles.LoadBossAsset("Knight")));
        Assert.NotNull(Bundles.LoadWeaponAsset("Knight"));
        int all = downloads.Count;

        bool isThrough = false;
        SceneCheckAssets.DownloadAsset(isAdditionalAssets: true, () => isThrough = true);
        Answers.PlayUntil(() => isThrough);
        // The additional pass finds the bundles on disk and adds no request.
        Assert.Equal((1, all), (Version, downloads.Count));

        List<string> heard = [];
        // Removing the cached folder is what makes the single download below necessary.
        AssetBundleModel.Remove(Path.Combine(AssetBundleModel.CacheFolder, "images.bundle"));
        foreach (string name in (string[])["nothing", "images"]) Bundles.StartDownloadSingleBundle(name, _ => heard.Add($"no {name}"), () => heard.Add(name));
        Answers.PlayUntil(() => heard.Count == 2);
        // An unknown name calls only the failure callback and asks the host for nothing, so the
        // count rises by one, for the images.
        Assert.Equal(("no nothing, images", 1, all + 1), (string.Join(", ", heard), Version, downloads.Count));
    }

    /// <summary>True when the home screen is reached, false when the player is asked something.</summary>
    bool Start(float patience = 10)
    {
        // Saved first so that the next session finds what the test has changed.
        DBHelper.ForceSaveGameData();
        session.Restart();
        // Set between the restart and the opening of the splash scene, which begins the loading.
        Bundles.m_TimeCheckOffline = patience;
        GameSession.Current.Stage.Open(new SceneSplash());
        Answers.PlayUntil(static () => SceneHome.instance != null || IsAsked);
        return !IsAsked;
    }

    /// <summary>
    /// The id comes from the length of the name: images_version gives 90014, force_update_bundle
    /// 90019 and ui_version 90010. Two names of equal length would share an id.
    /// </summary>
    static void Configure(string name, int value) =>
        DBHelper.SaveConfigs<DBGameConfig>([.. DBHelper.GetList<DBGameConfig>(), new() { id = 90_000 + name.Length, name = name, value = $"{value}" }]);

    /// <summary>The trouble is with version 2, and only shows when it is downloaded.</summary>
    void Serve(HttpListenerContext asked)
    {
        (string path, HttpListenerResponse reply) = (asked.Request.Url!.AbsolutePath, asked.Response);
        int version = path.Contains("v_5_2") ? 2 : 1;
        string kind = version == 2 && asked.Request.HttpMethod == "GET" ? trouble : "";
        // The archive is built for requests other than GET as well, because the reply states its
        // length.
        byte[] file = kind == "no archive" ? "<html>"u8.ToArray() : kind == "swells" ? Swelling(entries: 1100) : Pack(Path.GetFileName(path), version, escapes: kind == "leads outside");
        (reply.StatusCode, reply.ContentLength64, reply.KeepAlive) = (kind == "refused" ? 404 : 200, file.Length, false);
        if (asked.Request.HttpMethod == "GET")
        {
            downloads.Enqueue(path);
            // Returns without writing or closing, so the client keeps waiting for a reply.
            if (kind == "silent") return;
            // The chunk size is rounded up, so there are at most eight pieces. "cut short" sends
            // four of them, fewer bytes than the announced length.
            foreach (byte[] piece in file.Chunk(file.Length / 8 + 1).Take(kind == "cut short" ? 4 : 8))
            {
                if (kind == "slow") Thread.Sleep(450);
                reply.OutputStream.Write(piece);
            }
        }
        if (kind == "cut short") reply.Abort();
        else reply.Close();
    }

    /// <summary>All entries are the same megabyte, and say that they are empty.</summary>
    static byte[] Swelling(short entries)
    {
        // Positions in the zip format: the closing record has 22 bytes, and a line of the central
        // directory has the unpacked size at 24 and the name at 46.
        const int end = 22, sizeAt = 24, nameAt = 46;
        var file = new MemoryStream();
        // Stored without compression, so the megabyte is really in the file. The archive must be
        // disposed before the bytes are read, because that writes the directory.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create, leaveOpen: true))
        using (System.IO.Stream entry = archive.CreateEntry("0000", CompressionLevel.NoCompression).Open()) entry.Write(new byte[1 << 20]);

        byte[] last = file.ToArray()[^end..];
        int list = BinaryPrimitives.ReadInt32LittleEndian(last.AsSpan(16));
        byte[] line = file.ToArray()[list..^end];
        line.AsSpan(sizeAt, 4).Clear();
        // Cuts off the directory and the closing record. The position moves back with the length,
        // so the new lines follow right after the data.
        file.SetLength(list);
        // The lines differ only in their four-digit names and point to the same data. With 1100
        // entries, a file of little more than a megabyte unpacks to 1100 megabytes.
        for (int i = 0; i < entries; i++)
        {
            Encoding.ASCII.GetBytes($"{i:0000}", line.AsSpan(nameAt));
            file.Write(line);
        }
        // The closing record holds the number of entries twice, and the size of the directory at
        // 12; a reader would reject the file if they did not fit.
        foreach (int countAt in (int[])[8, 10]) BinaryPrimitives.WriteInt16LittleEndian(last.AsSpan(countAt), entries);
        BinaryPrimitives.WriteInt32LittleEndian(last.AsSpan(12), entries * line.Length);
        file.Write(last);
        return file.ToArray();
    }

    static byte[] Pack(string bundle, int version, bool escapes)
    {
        var file = new MemoryStream();
        // The archive is complete only after this block. ToArray still works then, although the
        // stream has been closed with it.
        using (var archive = new ZipArchive(file, ZipArchiveMode.Create))
        {
            if (escapes) Add("../../../escaped", "");
            if (bundle == "leveldesign") Add("room.json", "{}");
            if (bundle is "knight" or "weapon") archive.CreateEntryFromFile(BuiltContent.PathOf("art/art.index"), "art/art.index", CompressionLevel.NoCompression);
            if (bundle == "audio") archive.CreateEntryFromFile(BuiltContent.PathOf("sound/sfx_click.wav"), "sfx_click.wav");
            if (bundle == "images")
            {
                // The width carries the version: 10 for version 1, 20 for version 2, which the
                // Version property divides by 10 again.
                Add("version.png", RemoteImageTests.Bitmap(width: 10 * version));
                Add("crossbow.png", RemoteImageTests.Bitmap(width: 10));
                Add("IronMace.png", "no picture");
            }

            void Add(string name, string text)
            {
                using var entry = archive.CreateEntry(name).Open();
                entry.Write(Encoding.UTF8.GetBytes(text));
            }
        }
        return file.ToArray();
    }
}
