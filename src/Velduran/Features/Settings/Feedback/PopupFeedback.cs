/*
 * Takes a message of limited length and sends it with some facts about the player and the app.
 * Build ties the text field to the counter below it. OnClickSend checks the text, waits for the
 * answer and removes the popup only on success, so that after a failure the player can try again
 * with the same words.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A few words from the player to the developers. What was written stays until the server has it.</summary>
sealed class PopupFeedback : SingletonPopup<PopupFeedback>
{
    const int MostCharacters = 300;

    readonly TextField txtContent = new("txtContent", "Settings/feedback_hint")
    {
        Stretch = Stretch.Width, Width = float.NaN, Height = 260, Lines = 10, MostCharacters = MostCharacters,
    };

    readonly Label written = new("", Theme.Note) { Stretch = Stretch.Width, Align = At.Right, Margin = new(0, -4, 12, -6) };

    public override void Show()
    {
        base.Show();
        txtContent.Focus();
    }

    protected override UiNode Build()
    {
        txtContent.OnChanged = ShowCount;
        // Called once by hand, because OnChanged only reports later edits; an empty field reads
        // 0/300.
        ShowCount();
        return new PopupFrame("Settings/feedback", width: 572)
        {
            new Showcase
            {
                Stretch = Stretch.Width, Height = 160, RaysAt = new(0.19f, 0.5f),
                Content =
                [
                    new Image("mail/quill") { Size = new(140), Anchor = At.Left, Position = new(24, 0) },
                    new Label("Settings/feedback_about", Theme.Warm.Sized(21)) { Stretch = Stretch.Both, Lines = 4, Margin = new(190, 12, 20, 12) },
                ],
            },
            txtContent,
            written,
            new Button("btnSend", Style.Green, "Settings/send") { Size = new(262, 74), OnClick = () => OnClickSend().Forget() },
        };
    }

    void ShowCount() => written.Write($"{txtContent.Text.Length}/{MostCharacters}");

    async Task OnClickSend()
    {
        // A refused text ends here, before the loading popup appears or anything is sent.
        if (!txtContent.Insist("Settings/feedback_missing")) return;
        Answer<BaseResponse> answer = await PopupLoading.While(APIHelper.SendFeedback(txtContent.Text, AboutPlayer()), "Common/saving");
        if (!answer.ok)
        {
            // The middle button of the message leads back into the text field, where the words
            // still stand.
            PopupMessage.Show("Settings/feedback_failed", onClickMiddle: txtContent.Focus);
            return;
        }
        // Comes only after a good answer; an earlier removal would take the text along if the
        // sending failed.
        RemovePopup();
        SoundConfig.getInstance().PlaySoundLetterAway();
        Toast.showToast(APIService.getInstance().IsInside ? "Settings/feedback_kept" : "Settings/feedback_sent", 3);
    }

    /// <summary>
    /// A missing record gives level 0 and an empty segment instead of an exception, so feedback
    /// does not depend on loaded player data.
    /// </summary>
    static FeedbackData AboutPlayer() => new()
    {
        level = DBHelper.GetGameData()?.level ?? 0,
        segment = DBHelper.GetGameData()?.data?.user_segment ?? "",
        platform = MyUtils.GetCurrentRuntimePlatform(),
        version_code = $"{Constants.CONFIG_VERSION}",
        app_version = BuildInfo.Version,
    };
}
