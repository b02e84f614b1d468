namespace Velduran.Balance;

/// <summary>Where everything came from and went to, as the game reports it.</summary>
sealed class Ledger
{
    readonly Lock gate = new();
    readonly Dictionary<(string Asset, string Place), double> sums = [];

    public void Enter(string asset, string place, double change)
    {
        asset = NameOf(asset);
        lock (gate) sums[(asset, place)] = sums.GetValueOrDefault((asset, place)) + change;
    }

    public IEnumerable<(string Asset, string Place, double Sum)> All => sums.Select(static entry => (entry.Key.Asset, entry.Key.Place, entry.Value));

    public double Balance(string asset) => Of(asset).Sum(static entry => entry.Sum);

    /// <summary>The reports call what is spent of these otherwise than what is paid.</summary>
    static string NameOf(string asset) => asset.StartsWith("mini_event_", StringComparison.Ordinal) ? "key"
        : asset.StartsWith("alchemy_fragment", StringComparison.Ordinal) ? "alchemy_fragment" : asset;

    public double Earned(string asset) => Of(asset).Sum(static entry => Math.Max(0, entry.Sum));

    public IEnumerable<(string Place, double Sum)> Of(string asset) => sums.Where(entry => entry.Key.Asset == asset).Select(static entry => (entry.Key.Place, entry.Value));
}
