namespace Velduran;

/// <summary>What the player allows advertisers to know.</summary>
interface IAdConsent
{
    /// <summary>The player must be able to change their mind in the settings.</summary>
    bool ArePrivacyOptionsRequired { get; }

    /// <summary>Ends when the form is dismissed.</summary>
    Task ShowPrivacyOptionsForm();

    /// <summary>Where the system wants the player asked first; it knows whether they were.</summary>
    void AskToTrack(string location);

    /// <summary>Empty where there is none, or the player withholds it.</summary>
    Task<string> RequestAdvertisingId();
}

/// <summary>On a desktop no advertiser learns anything, so there is nothing to allow.</summary>
sealed class NoTracking : IAdConsent
{
    public bool ArePrivacyOptionsRequired => false;

    public Task ShowPrivacyOptionsForm() => Task.CompletedTask;

    public void AskToTrack(string location) { }

    public Task<string> RequestAdvertisingId() => Task.FromResult("");
}

static class AdConsent
{
    sealed class State
    {
        public IAdConsent Device = new NoTracking();
    }

    public static IAdConsent Device
    {
        get => GameSession.Current.Get<State>().Device;
        set => GameSession.Current.Get<State>().Device = value;
    }
}

static class ATTUtils
{
    public static void CheckAndShowATT(string location) => AdConsent.Device.AskToTrack(location);
}
