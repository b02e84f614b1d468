namespace Velduran;

// The one offer of the home screen, as it opens.
static partial class OfferMgr
{
    public static void UpdateOfferList() => HomeOffer.Choose();

    /// <summary>True when it has opened by itself.</summary>
    public static bool TriggerOffer()
    {
        if (HomeOffer.TakeTurn() is not { } item) return false;
        PopupOffer.getInstance().Show(item);
        return true;
    }

    public static void ClickOffer(DBShopItem? item)
    {
        if (item == null || HomeOffer.IsOnlyShown(item)) return;
        QZGameLog.ClickOffer(item.name_code);
        PopupOffer.getInstance().Show(item);
    }

    /// <summary>What is new, once for each version of the configuration that has something to tell.</summary>
    public static void CheckNewVersionMessage()
    {
        string news = LanguageUtils.GetLocalizeString("msg_update", "");
        if (news == "" || GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_SHOW_UPDATE_MSG) >= Constants.CONFIG_VERSION) return;
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_SHOW_UPDATE_MSG, Constants.CONFIG_VERSION);
        PopupMessage.Show(news, "Ok");
    }
}
