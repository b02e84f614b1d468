namespace Velduran;

enum AttributionService { AppsFlyer, Adjust }

/// <param name="Keys">The publisher's own; they are for the service alone.</param>
sealed record AttributionSetup(string[] Keys, Dictionary<string, object> Settings)
{
    /// <summary>Hears on the game's thread where the player came from.</summary>
    public Action<AdjustAttribution?>? OnAttribution { get; init; }
}

/// <param name="Name">Or the token that stands for it.</param>
sealed record AttributionEvent(string Name, Dictionary<string, string> Values)
{
    /// <summary>What the service passes on to the networks.</summary>
    public Dictionary<string, string>? PartnerValues { get; init; }

    public (double Amount, string Currency, string TransactionId)? Revenue { get; init; }
}

/// <summary>What one advertisement has earned.</summary>
sealed record AttributedAd(string Mediation, string Network, double Amount, string Currency, Dictionary<string, string> Values);

/// <summary>The services that tell a publisher which advertisement has brought a player, and what came of it.</summary>
interface IAttribution
{
    void Start(AttributionService service, AttributionSetup setup);

    void Track(AttributionService service, AttributionEvent report);

    void TrackAdRevenue(AttributionService service, AttributedAd ad);

    /// <summary>For the service's own log.</summary>
    void Note(AttributionService service, string what, string text);
}

/// <summary>A desktop has neither service: what they would hear ends in a file, and nobody learns where a player came from.</summary>
sealed class AttributionFile() : EventLog(FileName), IAttribution
{
    public const string FileName = "attribution.log";

    public void Start(AttributionService service, AttributionSetup setup) => Add(service, "start", setup.Settings);

    public void Track(AttributionService service, AttributionEvent report)
    {
        Dictionary<string, object> line = new() { ["values"] = report.Values };
        if (report.PartnerValues is { } passedOn) line["partner_values"] = passedOn;
        if (report.Revenue is var (amount, currency, transaction)) (line["revenue"], line["currency"], line["transaction"]) = (amount, currency, transaction);
        Add(service, report.Name, line);
    }

    public void TrackAdRevenue(AttributionService service, AttributedAd ad) => Add(service, "ad_revenue", new()
    {
        ["mediation"] = ad.Mediation, ["network"] = ad.Network, ["revenue"] = ad.Amount, ["currency"] = ad.Currency, ["values"] = ad.Values,
    });

    public void Note(AttributionService service, string what, string text) => Add(service, what, new() { ["text"] = text });

    void Add(AttributionService service, string name, Dictionary<string, object> line) =>
        Add(name, new Dictionary<string, object>(line) { ["service"] = service.ToString() });
}

/// <summary>The services of this device, and the keys under which they know the game.</summary>
sealed class Attribution
{
    public static Attribution Current => GameSession.Current.Get<Attribution>();

    public IAttribution Device { get; set; } = GameSession.Current.Get<AttributionFile>();

    public BuildConfigs Publisher { get; set; } = BuildConfigs.NullableInstance ?? new();
}
