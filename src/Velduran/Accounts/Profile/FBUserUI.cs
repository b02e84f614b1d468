/*
 * Shows the photo and name of the Facebook account known here, or a button to sign in when there
 * is none. ShowIdentity draws the whole row from GetFBUserInfo; an empty m_FBID means nobody is
 * signed in, which hides the name and shows the button.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The social account that this device knows, or the button that signs it in.</summary>
sealed class FBUserUI : ListRow
{
    const int PhotoSize = 128;

    readonly Avatar m_ImgAvatar;
    readonly Label m_LbUserName = new("", Theme.Note.AsTyped());
    readonly Button m_BtnLogin = new("btnLinkFB", Style.Blue, "Account/sign_in")
    {
        Size = new(200, 68), Letters = Theme.Button.Sized(22), OnClick = LinkWithFacebook, OnRefused = static () => Toast.showToast("Common/not_available"),
    };

    public FBUserUI() : this(new Avatar(size: 72)) { }

    /// <summary>
    /// The avatar is needed twice, by the base row as its picture and by ShowIdentity for loading
    /// the photo, so it is made before this constructor runs.
    /// </summary>
    FBUserUI(Avatar face) : base(face, "Account/provider_Facebook") => (m_ImgAvatar, Below, Right) = (face, m_LbUserName, m_BtnLogin);

    protected override void Enabled()
    {
        // The sign-in may have happened while the row was disabled and not listening, hence the
        // direct call after subscribing. Disabled must remove the same method, or each enabling
        // would add another call.
        MyFacebookUtil.getInstance().OnLoginSuccess += ShowIdentity;
        ShowIdentity();
    }

    protected override void Disabled() => MyFacebookUtil.getInstance().OnLoginSuccess -= ShowIdentity;

    static void LinkWithFacebook()
    {
        QZGameLog.LogClickLoginFB("user_profile");
        MyFacebookUtil.getInstance().DoLoginFB().Forget();
    }

    void ShowIdentity()
    {
        FBUserInfo user = MyFacebookUtil.GetFBUserInfo();
        m_ImgAvatar.LoadAvatar(user.getAvatarURL(PhotoSize));
        (m_LbUserName.Text, m_LbUserName.Active) = (user.m_FBName == "" ? "Account/unknown" : user.m_FBName, user.m_FBID != "");
        (m_BtnLogin.Active, m_BtnLogin.IsOff) = (user.m_FBID == "", !SignInService.Device.Offers(LoginProvider.Facebook));
    }
}
