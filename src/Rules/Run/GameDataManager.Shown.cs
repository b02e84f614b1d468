namespace Velduran;

/// <summary>What a choice has put before the player.</summary>
/// <param name="perks">Their names, in their order.</param>
/// <param name="mixed">How often it was mixed for a price, which rises with each time.</param>
sealed record ShownOffer(PopupPerkType choice, string[]? perks = null, int mixed = 0);

// What the player has seen of his choices. It is saved with the run, so that an interruption draws nothing anew.
sealed partial class GameDataManager
{
    /// <summary>
    /// In the order of their choices. The first <see cref="settledOffers"/> are decided, but a room that is cut off begins anew
    /// and brings them again; so they go only when the run is saved as it is.
    /// </summary>
    readonly List<ShownOffer> shownOffers = [];
    int settledOffers;

    /// <summary>That of the open choice, also from before an interruption.</summary>
    ShownOffer? Shown
    {
        get => shownOffers.ElementAtOrDefault(settledOffers) is { } offer && offer.choice == OpenChoice ? offer : null;
        set
        {
            if (OpenChoice == PopupPerkType.None) return;
            if (Shown != null) shownOffers.RemoveAt(settledOffers);
            shownOffers.Insert(settledOffers, value!);
        }
    }

    /// <summary>How often the open choice was mixed for a price.</summary>
    public int TimesMixed => Shown?.mixed ?? 0;

    /// <summary>What the player has seen already, as far as he can still have it, and a fresh draw for the rest.</summary>
    public List<PerkModel> OfferOnce(Func<List<PerkModel>> draw)
    {
        string[] seen = Shown?.perks ?? [];
        List<PerkModel> offer = [.. seen.Select(name => m_ListAllPerks.Find(perk => perk.m_NameCode == name)).OfType<PerkModel>().Where(CanAddPerk)];
        if (offer.Count == 0) offer = draw();
        else if (offer.Count < seen.Length) offer = [.. offer.Union(draw()).Take(seen.Length)];
        Shown = new(OpenChoice, [.. offer.Select(static perk => perk.m_NameCode)], TimesMixed);
        return offer;
    }

    /// <summary>The next draw is a fresh one.</summary>
    /// <param name="times">For a price, until now.</param>
    public void MixOffer(int times) => Shown = new(OpenChoice, mixed: times);

    public void EndChoice()
    {
        if (Shown != null) settledOffers++;
        OpenChoice = PopupPerkType.None;
    }

    ShownOffer[]? OffersStillToCome()
    {
        shownOffers.RemoveRange(0, settledOffers);
        settledOffers = 0;
        return AllShownOffers();
    }

    ShownOffer[]? AllShownOffers() => shownOffers.Count > 0 ? [.. shownOffers] : null;

    void ForgetOffers()
    {
        shownOffers.Clear();
        settledOffers = 0;
    }
}
