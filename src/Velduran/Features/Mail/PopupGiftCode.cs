/*
 * Takes a code from the player and shows what it brings. The enter key and the button share one
 * handler, ClickRedeem, which checks the input, then the tester word, and then asks through
 * OfflineLogic.RedeemGiftCode. A failure is explained in a message that leads back to the text
 * field; a success closes the popup and shows the reward.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Where a secret word is traded for a present, once.</summary>
sealed class PopupGiftCode : SingletonPopup<PopupGiftCode>
{
    readonly TextField txtName = new("txtName", "Mail/code_hint") { Stretch = Stretch.Width, Width = float.NaN, Height = 72 };
    /// <summary>
    /// True while an answer is awaited; ClickRedeem then ignores further tries.
    /// </summary>
    bool isAsking;

    static string FanPage => MyFirebase.GetRemoteConfigString(MyFirebase.KEY_FACEBOOK_URL);

    public override void Show()
    {
        base.Show();
        txtName.Focus();
    }

    protected override UiNode Build()
    {
        // Has to be set before the frame is built, because the redeem button below copies this
        // handler at that moment.
        txtName.OnEnter = () => ClickRedeem().Forget();
        var present = new Image("icons/features/gift_code") { Size = new(150), Anchor = At.Middle };
        present.Add(new YoyoButton { duration = 0.9f, largerScale = 1.07f });
        return new PopupFrame("Settings/gift_code", width: 540)
        {
            Gap = 12,
            Content =
            [
                new Showcase
                {
                    Stretch = Stretch.Width, Height = 200,
                    Content = [Beside("icons/currency/ruby", -138, 16), Beside("ui/chest_silver", 138, -12), present],
                },
                new Label("Mail/code_about", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle, Margin = new(8, 4) },
                txtName,
                new Button("btnRedeem", Style.Green, "Mail/redeem") { Size = new(262, 74), OnClick = txtName.OnEnter },
                new Button("btnFanPage", Style.Blue, "Settings/fan_page") { Size = new(262, 74), Active = WebPage.IsSafe(FanPage), OnClick = ClickText },
            ],
        };
    }

    static Image Beside(string picture, float x, float tilt) => new(picture) { Width = 80, Anchor = At.Middle, Position = new(x, 22), Rotation = tilt };

    static void ClickText() => WebPage.Visit(FanPage);

    async Task ClickRedeem()
    {
        // Stops a second request while one is running, and goes no further if the field does not
        // pass its own check for a missing code.
        if (isAsking || !txtName.Insist("Mail/code_missing")) return;
        // The tester word is tried before the request, so a match ends here and is not sent as a
        // gift code.
        if (OfflineLogic.TryBecomeTester(txtName.Text))
        {
            WelcomeTester();
            return;
        }
        RedeemGiftCodeResponse answer = await Ask(txtName.Text.Trim());
        if (answer.success == 0)
        {
            // Writing stops before the message opens, and closing the message gives the focus
            // back, so that the player can correct the code.
            txtName.StopWriting();
            PopupMessage.Show(Reason(answer.error_code), onClickMiddle: txtName.Focus);
            return;
        }
        // The popup goes away first, so that the reward is not shown over it.
        RemovePopup();
        Claiming.TellPaid();
        await RewardShower.ShowReward(answer.data);
    }

    void WelcomeTester()
    {
        txtName.StopWriting();
        PopupMessage.Show("You have became a tester! Click version label to enable test mode.", lbMiddle: "Enter Test UI", onClickMiddle: () =>
        {
            RemovePopup();
            UITestGame.getInstance().Expand();
        });
    }

    /// <summary>The blocker stops taps, but not the enter key.</summary>
    async Task<RedeemGiftCodeResponse> Ask(string code)
    {
        isAsking = true;
        // The finally clears the mark even if the request throws. Otherwise the popup would ignore
        // each later try.
        try { return await PopupLoading.While(OfflineLogic.RedeemGiftCode(code), "Mail/redeeming"); }
        finally { isAsking = false; }
    }

    /// <summary>Whom the server does not let in only has to try again.</summary>
    static string Reason(int error_code) => error_code switch
    {
        ErrorCode.GIFT_CODE_USED => ErrorMgr.getErrorCodeString(error_code),
        _ when error_code == ErrorCode.NO_REPLY || ErrorCode.EndsToken(error_code) => ErrorMgr.getErrorCodeString(ErrorCode.NO_REPLY),
        _ => "Default/giftcode_not_exist",
    };
}
