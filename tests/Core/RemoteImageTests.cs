/*
 * Runs a RemoteImage against a LoopbackServer to see which pictures are shown, kept in
 * CachedImages or refused in favour of ui/btn_blue. The constructor sets the server's answers by
 * words in the path and puts the image on the stage. Load then advances the stage until the
 * callback has answered, since answers arrive with the frames.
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
        // The 404 carries a valid bitmap as well, so a missing picture must be refused for its
        // status and not for its content.
        server.Instead = path => (path.Contains("missing") ? 404 : 200, path.Contains("text") ? "no picture" : Bitmap(width: path.Contains("wide") ? 30 : 10));
        stage.Scene.Add(new Canvas("test") { image });
        stage.Advance(0.02f);
    }

    string Shown => $"{image.Picture.Size.X} × {image.Picture.Size.Y}";

    [Fact]
    public void A_picture_is_downloaded_once_and_again_when_its_file_is_damaged()
    {
        Assert.True(Load(address + "event.bmp"));
        Assert.Equal("10 × 4", Shown);
        Assert.False(Load(""));
        Assert.Equal("ui/btn_blue", image.Picture.Name);
        Assert.True(Load(address + "event.bmp"));
        // The third load asked nobody: one request has served both showings.
        Assert.Single(server.Asked);

        // Single also proves that one picture leaves one file. Its content is no picture now, so
        // the next load has to go back to the server.
        File.WriteAllText(Directory.GetFiles(Path.Combine(session.Folder, "CachedImages")).Single(), "damaged");
        Assert.True(Load(address + "event.bmp"));
        Assert.Equal(2, server.Asked.Count);
    }

    [Theory]
    [InlineData("wide.bmp", 20, true, "one side is long enough")]
    [InlineData("small.bmp", 20, false, "both sides are too short")]
    [InlineData("text.png", 0, false, "this is no picture")]
    [InlineData("missing.png", 0, false, "the server does not know it")]
    [InlineData("http://pictures.test/a.png", 0, false, "anyone could have changed it on the way")]
    [InlineData("file:///etc/hostname", 0, false, "this is no address of the web")]
    public void Only_a_fitting_picture_is_shown_and_kept(string picture, int minSize, bool shown, string why)
    {
        // A colon marks a complete address; other names are asked of the test's server.
        Assert.True(shown == Load(picture.Contains(':') ? picture : address + picture, minSize), why);
        // A refused picture must not even leave the folder behind.
        Assert.Equal(shown, Directory.Exists(Path.Combine(session.Folder, "CachedImages")));
        Assert.Equal(shown, image.Picture.Name != "ui/btn_blue");
    }

    [Fact]
    public void The_answer_to_an_older_wish_is_not_shown()
    {
        bool wasTold = false;
        Wait(0.02f); // answers come to the stage from now on; else xunit would wait for one that it never sees
        image.LoadImageFromURL(address + "wide.bmp", callback: _ => wasTold = true);
        Assert.True(Load(address + "event.bmp"));
        // Waits without a frame until the server has seen both requests; the frames after it would
        // deliver the older answer if it were still wanted.
        for (int frame = 0; frame < 100 && server.Asked.Count < 2; frame++) Thread.Sleep(5);
        Wait(0.1f);
        Assert.Equal(("10 × 4", false), (Shown, wasTold));
    }

    bool Load(string url, int minSize = 0)
    {
        bool? answer = null;
        Wait(0.02f);
        image.LoadImageFromURL(url, minSize, isShown => answer = isShown);
        for (int frame = 0; answer == null; frame++)
        {
            // With a sleep of at least a millisecond per frame, a lost answer fails after some
            // five seconds instead of hanging.
            Assert.True(frame < 5000, "there is no answer");
            stage.Advance(0.02f);
            Thread.Sleep(1);
        }
        return answer.Value;
    }

    /// <summary>The plainest picture there is; all its bytes are letters, as the server of the tests sends texts.</summary>
    static string Bitmap(int width)
    {
        const int height = 4, header = 54;
        // Rows of a bitmap are padded to multiples of four bytes: a width of 10 takes 30 bytes,
        // padded to 32, so the whole is 54 + 4 * 32 = 182 bytes.
        var file = new byte[header + (width * 3 + 3) / 4 * 4 * height];
        (file[0], file[1], file[10], file[14], file[18], file[22], file[26], file[28]) = ((byte)'B', (byte)'M', header, 40, (byte)width, height, 1, 24);
        // ASCII holds values up to 127, which also limits the width that can be asked for.
        return System.Text.Encoding.ASCII.GetString(file);
    }
}
