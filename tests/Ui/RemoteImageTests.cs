/*
 * Checks how pictures from a web address are fetched, judged, kept on disk and shown, against a
 * server on the same machine. The constructor puts an image on the stage that begins with a
 * packaged drawing, so a change of name or size tells that a download has arrived. Answers come
 * from outside the stage, so Load and WaitUntil pass frames until a condition holds. The list of
 * what the server was asked shows whether a kept picture was used instead.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class RemoteImageTests : ScreenTest
{
    readonly LoopbackServer server;
    readonly RemoteImage image = new("ui/btn_blue");
    readonly string address;

    public RemoteImageTests()
    {
        server = new();
        address = GamePlayerPrefs.GetString(ServerAddress.GameServer);
        // The path chooses the answer: "missing" gives 404, "text" something that is no picture,
        // "wide" a bitmap 30 wide, and anything else one 10 wide.
        server.Instead = path => (path.Contains("missing") ? 404 : 200, path.Contains("text") ? "no picture" : Bitmap(width: path.Contains("wide") ? 30 : 10));
        stage.Scene.Add(new Canvas("test") { image });
        stage.Advance(0.02f);
    }

    string Shown => $"{image.Picture.Size.X} × {image.Picture.Size.Y}";

    /// <summary>
    /// An empty address answers false and brings back the packaged drawing. The next load is served
    /// from the kept file, so the server has been asked once; after the file is spoilt it is asked
    /// a second time.
    /// </summary>
    [Fact]
    public void A_picture_is_downloaded_once_and_again_when_its_file_is_damaged()
    {
        Assert.True(Load(address + "event.bmp"));
        Assert.Equal("10 × 4", Shown);
        Assert.False(Load(""));
        Assert.Equal("ui/btn_blue", image.Picture.Name);
        Assert.True(Load(address + "event.bmp"));
        Assert.Single(server.Asked);

        File.WriteAllText(Directory.GetFiles(Path.Combine(session.Folder, "CachedImages")).Single(), "damaged");
        Assert.True(Load(address + "event.bmp"));
        Assert.Equal(2, server.Asked.Count);
    }

    /// <summary>
    /// A minimum of 20 is met by 30 × 4 but not by 10 × 4. What is refused is not kept either, so
    /// the folder does not even come into being. Being too small is no error, while the other
    /// refusals are reported.
    /// </summary>
    [Theory]
    [InlineData("wide.bmp", 20, true, "one side is long enough")]
    [InlineData("small.bmp", 20, false, "both sides are too short")]
    [InlineData("text.png", 0, false, "this is no picture")]
    [InlineData("missing.png", 0, false, "the server does not know it")]
    [InlineData("http://pictures.test/a.png", 0, false, "anyone could have changed it on the way")]
    [InlineData("file:///etc/hostname", 0, false, "this is no address of the web")]
    public void Only_a_fitting_picture_is_shown_and_kept(string picture, int minSize, bool shown, string why)
    {
        if (!shown && minSize == 0) ExpectError("There is no picture from");
        Assert.True(shown == Load(picture.Contains(':') ? picture : address + picture, minSize), why);
        Assert.Equal(shown, Directory.Exists(Path.Combine(session.Folder, "CachedImages")));
        Assert.Equal(shown, image.Picture.Name != "ui/btn_blue");
    }

    /// <summary>
    /// The wide picture is wished for first and replaced by a second wish. Its answer is still kept
    /// for later, which is how the test knows that it has come, but it neither changes the image
    /// nor calls back.
    /// </summary>
    [Fact]
    public void The_answer_to_an_older_wish_is_not_shown()
    {
        bool wasTold = false;
        Wait(0.02f); // answers come to the stage from now on; else xunit would wait for one that it never sees
        image.LoadImageFromURL(address + "wide.bmp", callback: _ => wasTold = true);
        Assert.True(Load(address + "event.bmp"));
        WaitUntil(() => ImageCacheLoader.Kept(address + "wide.bmp") != null);
        Wait(0.1f);
        Assert.Equal(("10 × 4", false), (Shown, wasTold));
    }

    [Fact]
    public void The_picture_server_is_asked_only_for_what_is_not_packaged()
    {
        GamePlayerPrefs.SetString(ServerAddress.Pictures, address);
        image.LoadShopItemBg(new() { name_code = "ruby_1" });
        Assert.Equal("banners/ruby_1", image.Picture.Name);
        image.LoadHomeOfferItemBG("never drawn");
        Assert.Empty(server.Asked);

        Wait(0.02f);
        image.LoadShopItemBg(new() { name_code = "../new" });
        WaitUntil(() => Shown == "10 × 4");
        // The slash is escaped, so the name stays one part of the path and cannot lead out of the
        // folder. The list must hold this request alone, so a late one for the two earlier
        // pictures would show here too.
        Assert.Equal(["/images/shop/..%2Fnew.png"], server.Asked);
    }

    [Fact]
    public void Portraits_are_fetched_once_and_need_no_server_afterwards()
    {
        GamePlayerPrefs.SetString(ServerAddress.Pictures, address);
        Task fetching = ImageCacheMgr.LoadCache();
        WaitUntil(() => fetching.IsCompleted);
        Task showing = image.LoadImageFromCache(address + "images/Character/hank.png");
        WaitUntil(() => showing.IsCompleted);
        Assert.Equal("10 × 4", Shown);

        // Without the files a second LoadCache must still be complete at once, and the count of 2
        // shows that neither it nor the showing asked the server again.
        Directory.Delete(Path.Combine(session.Folder, "CachedImages"), recursive: true);
        Assert.True(ImageCacheMgr.LoadCache().IsCompleted);
        Assert.Equal(2, server.Asked.Count);
    }

    /// <summary>
    /// RemoteSprite is added beside the sprite and changes the picture of this neighbour.
    /// </summary>
    [Fact]
    public void A_sprite_in_the_world_keeps_no_file()
    {
        var sprite = new Sprite("effects/coin");
        stage.Scene.Add(new Node { sprite, new RemoteSprite(address + "wide.bmp") });
        WaitUntil(() => sprite.Picture.Size.X == 30);
        Assert.False(Directory.Exists(Path.Combine(session.Folder, "CachedImages")));
    }

    /// <summary>
    /// Widths tell the pictures apart: 20 is cancelled and must be missing, and the last share must
    /// bring 30 and not the file left from the 10 before.
    /// </summary>
    [Fact]
    public void Only_what_the_player_agrees_to_is_shared_and_it_is_the_newest_picture()
    {
        var friends = new Friends();
        LayoutShareImage layout = LayoutShareImage.getInstance();
        layout.Device = friends;
        foreach (var (width, button) in new[] { (10, "btnShare"), (20, "btnCancel"), (30, "btnShare") })
        {
            Task<bool> answer = LayoutShareImage.showLayoutShare(ImageFile.Read(System.Text.Encoding.ASCII.GetBytes(Bitmap(width))));
            Wait(1);
            Assert.True(Tap(layout, button));
            WaitUntil(() => answer.IsCompleted);
        }
        Assert.Equal([10, 30], friends.Widths);
    }

    /// <summary>
    /// Reads the file during the call, so it records what lies there at the moment of sharing.
    /// </summary>
    sealed class Friends : ISharing
    {
        public readonly List<int> Widths = [];

        public void Share(string file) => Widths.Add(ImageFile.Read(File.ReadAllBytes(file)).Width);
    }

    bool Load(string url, int minSize = 0)
    {
        // Null means that the callback has not come yet, which keeps a refusal, false, apart from
        // no answer.
        bool? answer = null;
        Wait(0.02f);
        image.LoadImageFromURL(url, minSize, isShown => answer = isShown);
        WaitUntil(() => answer != null);
        return answer!.Value;
    }

    void WaitUntil(Func<bool> isThere)
    {
        // The condition is looked at before each frame, so nothing passes if it already holds. The
        // sleep gives the server real time to answer, and the limit of 5000 frames lets a lost
        // answer fail instead of hanging.
        for (int frame = 0; !isThere(); frame++)
        {
            Assert.True(frame < 5000, "there is no answer");
            stage.Advance(0.02f);
            Thread.Sleep(1);
        }
    }

    /// <summary>The plainest picture there is; all its bytes are letters, as the server of the tests sends texts.</summary>
    internal static string Bitmap(int width)
    {
        const int height = 4, header = 54;
        // Each row of pixels is filled up to a multiple of 4 bytes: a width of 10 needs 30 and
        // takes 32, so the file has 54 + 32 × 4 = 182 bytes.
        var file = new byte[header + (width * 3 + 3) / 4 * 4 * height];
        (file[0], file[1], file[10], file[14], file[18], file[22], file[26], file[28]) = ((byte)'B', (byte)'M', header, 40, (byte)width, height, 1, 24);
        // ASCII ends at 127, and a higher byte would turn into a question mark, so the width has
        // to stay below 128.
        return System.Text.Encoding.ASCII.GetString(file);
    }
}
