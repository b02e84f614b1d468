/*
 * Takes a picture of the screen after a short delay and either posts it as a multipart form or
 * hands it to the share layout. The back room and the sample both start the same two private tasks
 * without awaiting them. Upload receives the capture as a function and answers with a sentence for
 * each outcome it expects, which UploadScreen logs and shows as a toast.
 */
using System.Globalization;
using Velduran.Engine;

namespace Velduran;

/// <summary>Posts a picture of the screen to the developers' address in the settings; there is none unless it is set.</summary>
static class ImageUploader
{
    /// <summary>The test panel has faded by then.</summary>
    const float CaptureAfter = 0.3f;

    /// <summary>
    /// Limits the whole post. Running over it surfaces as a TaskCanceledException, which Upload
    /// turns into its answer.
    /// </summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    public static readonly BackRoom Room = new(Wing.Tools, "Picture of the screen", ("upload", static () => UploadScreen().Forget()), ("share", static () => ShareScreen().Forget()));

    public static readonly Sample Sample = Sample.OverHome("screenshot", static () => SamplePlayer.At(1, 3, 5), new()
    {
        ["share"] = static _ => ShareScreen().Forget(),
        ["upload"] = static _ => PopupMessage.Show2Btns("Post a picture of the screen?", "", "Default/cancel", null, "Upload", static () => UploadScreen().Forget()),
    });

    /// <returns>What became of it, in words.</returns>
    public static async Task<string> Upload(Func<Task<ImageFile?>> capture)
    {
        // Asked before the capture runs, so without an address no picture is taken at all.
        if (ServerAddress.UPLOAD_ENDPOINT is not { } API_URL) return $"Nothing was sent: {ServerAddress.Uploads} names no address";
        if (await capture() is not { } picture) return "Nothing was sent: there is no screen to capture";
        // The frame number is written in the invariant culture, so the receiver gets the same
        // digits whatever the language of the device.
        using var form = new MultipartFormDataContent
        {
            { new StringContent(GameSession.Current.Stage.Clock.Frame.ToString(CultureInfo.InvariantCulture)), "frameCount" },
            { new ByteArrayContent(picture.Bytes) { Headers = { ContentType = new("image/png") } }, "fileUpload", "ScreenShot.png" },
        };
        try
        {
            using var http = new HttpClient { Timeout = patience };
            using HttpResponseMessage response = await http.PostAsync(API_URL, form);
            // Throws an HttpRequestException for a status outside 200 to 299, so a refusal by the
            // server ends in the same catch as a broken connection. Exceptions from the capture
            // are not caught here, as it runs before the try.
            response.EnsureSuccessStatusCode();
            return "Finished Uploading Screenshot";
        }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException) { return error.Message; }
    }

    static async Task UploadScreen()
    {
        string outcome = await Upload(Capture);
        Log.Info(outcome);
        Toast.showToast(outcome, 4);
    }

    static async Task ShareScreen() => await LayoutShareImage.showLayoutShare(await Capture());

    /// <summary>
    /// May give null: Upload answers that in words, while ShareScreen passes it on to the layout.
    /// </summary>
    static async Task<ImageFile?> Capture()
    {
        await CallFuncDelay.RealSeconds(CaptureAfter);
        return await ScreenCapture.getInstance().CaptureScreen();
    }
}
