/*
 * Looks up the sign to show beside a price from a fixed table of three-letter currency codes.
 */
namespace Velduran;

static class CurrencyCodeMapper
{
    /// <summary>
    /// Keys match by exact case, so "usd" finds nothing and gives "". Several codes share "$", so a
    /// sign does not lead back to one code.
    /// </summary>
    static readonly Dictionary<string, string> symbols = new()
    {
        ["AUD"] = "$", ["BRL"] = "R$", ["CAD"] = "$", ["CHF"] = "CHF", ["CLP"] = "$", ["CNY"] = "¥", ["COP"] = "$", ["CZK"] = "Kč",
        ["DKK"] = "kr.", ["EGP"] = "ج.م.", ["EUR"] = "€", ["GBP"] = "£", ["HKD"] = "HK$", ["HUF"] = "Ft", ["IDR"] = "Rp", ["ILS"] = "₪",
        ["INR"] = "₹", ["JPY"] = "￥", ["KRW"] = "₩", ["MXN"] = "$", ["MYR"] = "RM", ["NOK"] = "kr", ["NZD"] = "$", ["PEN"] = "S/",
        ["PHP"] = "₱", ["PLN"] = "zł", ["RON"] = "RON", ["RUB"] = "₽", ["SEK"] = "kr", ["SGD"] = "$", ["THB"] = "฿", ["TRY"] = "₺",
        ["TWD"] = "$", ["UAH"] = "₴", ["USD"] = "$", ["VND"] = "₫", ["ZAR"] = "R",
    };

    /// <summary>The sign that a currency has at home, by its ISO code; "" for rare ones.</summary>
    public static string GetSymbol(string code) => symbols.GetValueOrDefault(code, "");
}
