/*
 * Puts a picture before the player and turns the two buttons into the awaited bool.
 * showLayoutShare fills the single instance before it asks, and the file stays in mTex until the
 * share button needs it. Cancel only hides the popup, which gives the answer in WhenClosed.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Shows a picture and asks whether to share it.</summary>
sealed class LayoutShareImage : AskingPopup<LayoutShareImage, bool>
{
    const string FileName = "ScreenShot.png", NoPicture = "ui/logo";

    readonly Image mImageShare = new(NoPicture) { Stretch = Stretch.Both };
    ImageFile? mTex;

    public ISharing Device { get; set; } = new NoSharing();

    protected override bool WhenClosed => false;

    /// <summary>True when the player chose to share it.</summary>
    public static Task<bool> showLayoutShare(ImageFile? texture)
    {
        LayoutShareImage layout = getInstance();
        layout.mTex = texture;
        // Without a texture the logo fills the frame, and mTex stays null, so that OnClickShare
        // has nothing to save.
        layout.mImageShare.Picture = texture == null ? ArtStore.Shared.Get(NoPicture) : ArtStore.Shared.Take(texture);
        return layout.Ask();
    }

    protected override UiNode Build() => new PopupFrame("Common/share", width: 540, hasClose: false)
    {
        FrameHeight = 900,
        Content =
        [
            Growing(new Showcase { Stretch = Stretch.Both, Padding = 14, Content = [mImageShare] }, 0.4f),
            new Row(gap: 16)
            {
                Content =
                [
                    Growing(new Button("btnCancel", Style.Sand, "Common/cancel") { Size = new(220, 76), IsBack = true, OnClick = Hide }, 0.8f),
                    Growing(new Button("btnShare", Style.Green, "Common/share") { Size = new(220, 76), OnClick = OnClickShare }, 0.5f),
                ],
            },
        ],
    };

    /// <summary>
    /// Returns the same node with the animation added, so that it can be wrapped in place within a
    /// Content list.
    /// </summary>
    static UiNode Growing(UiNode part, float seconds)
    {
        part.Add(new AnimShowUI(AnimType.Scale) { m_TimeAnim = seconds });
        return part;
    }

    void OnClickShare()
    {
        // The answer comes first, so the caller gets true even if there is no picture or saving it
        // fails: it tells the player's choice, not the outcome.
        Answer(true);
        if (mTex == null) return;
        try { Device.Share(MyUtils.SaveTextureToFile(mTex, FileName)); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The picture could not be shared: {error.Message}");
        }
    }
}
