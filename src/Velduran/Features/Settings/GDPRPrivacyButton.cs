namespace Velduran;

/// <summary>The way back to what the player has allowed advertisers; only there where that is required.</summary>
sealed class GDPRPrivacyButton : Button
{
    public GDPRPrivacyButton() : base("btnPrivacyOptions", Style.Blue, "Settings/privacy_options") =>
        (Active, OnClick) = (AdConsent.Device.ArePrivacyOptionsRequired, () => ShowForm().Forget());

    async Task ShowForm()
    {
        await AdConsent.Device.ShowPrivacyOptionsForm();
        IsOff = !AdConsent.Device.ArePrivacyOptionsRequired;
    }
}
