/*
 * Checks which language the game picks and which text it shows: the fallback of single texts, the
 * first choice from the device, and the reading of system language names into the game's own
 * codes.
 */
namespace Velduran.Tests;

public class LanguageTests
{
    /// <summary>
    /// An empty translation counts as missing, so "Shop/sell" falls back to English in pt. A term
    /// that is not there at all gives null.
    /// </summary>
    [Theory]
    [InlineData("Shop/buy", "pt", "Comprar")]
    [InlineData("Shop/buy", "ru", "Buy")]
    [InlineData("Shop/sell", "pt", "Sell")]
    [InlineData("Shop/steal", "pt", null)]
    public void Texts_fall_back_to_English(string term, string language, string? text)
    {
        var texts = new Texts(new()
        {
            ["Shop/buy"] = new() { ["en"] = "Buy", ["pt"] = "Comprar" },
            ["Shop/sell"] = new() { ["en"] = "Sell", ["pt"] = "" },
        });
        Assert.Equal(text, texts.Find(term, language));
    }

    /// <summary>
    /// The list of enabled languages does not decide alone: vn is taken without being in it, and de
    /// is not taken although it is.
    /// </summary>
    [Theory]
    [InlineData("ru", "en,pt", "")]
    [InlineData("ru", "en,ru", "ru")]
    [InlineData("vn", "en", "vn")]
    [InlineData("de", "en,de", "")]
    public void A_first_start_may_take_the_language_of_the_device(string device, string enabled, string chosen)
    {
        using var session = new TemporarySession();
        LanguageUtils.CheckLanguage(enabled.Split(','), device);
        Assert.Equal(chosen, GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_MY_LOCALIZE));

        // A saved choice stands, and a later check with the same device does not replace it.
        GamePlayerPrefs.SaveLocalize("en");
        LanguageUtils.CheckLanguage(enabled.Split(','), device);
        Assert.Equal("en", GamePlayerPrefs.GetLocalize());
    }

    /// <summary>
    /// Region, encoding and further choices are cut off; "C" names no language and gives nothing.
    /// </summary>
    [Theory]
    [InlineData("pt", "pt")]
    [InlineData("pt-BR", "pt")]
    [InlineData("pt_BR.UTF-8", "pt")]
    [InlineData("pt:en", "pt")]
    [InlineData("C.UTF-8", "")]
    public void A_system_names_its_language_in_several_ways(string name, string code) => Assert.Equal(code, SystemLanguage.CodeOf(name));

    [Theory]
    [InlineData("vi", "vn")]
    [InlineData("pt", "pt")]
    [InlineData("zh", "en")]
    [InlineData("", "en")]
    public void The_game_has_its_own_language_codes(string system, string code) => Assert.Equal(code, MyUtils.GetLanguageCode(system));
}
