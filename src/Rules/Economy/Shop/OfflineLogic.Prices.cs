namespace Velduran;

/// <summary>Prices of the shop, in whatever unit they are.</summary>
static partial class OfflineLogic
{
    const string KeyUnit = "key_";

    /// <summary>Why a price cannot be paid; none when it can. Parts of a coin are never charged.</summary>
    static BaseRewardResponse? RefusePrice(string unit, float price) => unit switch
    {
        "ruby" => RefuseWithoutRuby<BaseRewardResponse>((int)price, ErrorCode.SHOP_NOT_ENOUGH_RUBY),
        "gold" => RefuseWithoutGold<BaseRewardResponse>(Math.Truncate((double)price), ErrorCode.SHOP_NOT_ENOUGH_GOLD),
        "free" or "ad" => null,
        _ when unit.StartsWith(KeyUnit) => KeysFor(unit) >= (int)price ? null : Refuse<BaseRewardResponse>(ErrorCode.SHOP_NOT_ENOUGH_KEY),
        _ => Refuse<BaseRewardResponse>(),
    };

    static void Charge(string unit, float price, Dictionary<string, string> customData)
    {
        if (unit == "ruby") DBHelper.DecreaseRuby(Record, (int)price, "shop", customData);
        else if (unit == "gold") DBHelper.DecreaseGold(Record, Math.Truncate((double)price), "shop", customData);
        else if (unit.StartsWith(KeyUnit))
        {
            TrackSpent("key", "shop", KeysFor(unit), (int)price);
            Player.keys[unit[KeyUnit.Length..]] = KeysFor(unit) - (int)price;
        }
    }

    static int KeysFor(string unit) => Player.keys.GetValueOrDefault(unit[KeyUnit.Length..]);
}
