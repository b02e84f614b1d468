using Velduran.Engine;

namespace Velduran;

/// <summary>Takes pictures of the game: <c>await LayoutShareImage.showLayoutShare(await ScreenCapture.getInstance().CaptureScreen())</c>.</summary>
sealed class ScreenCapture
{
    public static ScreenCapture getInstance() => GameSession.Current.Get<ScreenCapture>();

    public Window? Window { private get; set; }

    /// <summary>The whole window as it is drawn next; no picture where there is no window.</summary>
    public async Task<ImageFile?> CaptureScreen()
    {
        if (Window == null) return null;
        var png = new TaskCompletionSource<byte[]>(TaskCreationOptions.RunContinuationsAsynchronously);
        Window.Capture(png.SetResult);
        return await Task.Run(async () => ImageFile.Read(await png.Task));
    }
}
