/*
 * Fills one shared bubble with either a title and a text or the card of a hero's effect, then lets
 * the base class place it beside an element. As the instance is reused, each way of filling it
 * sets Active on all three parts; one left out would keep its state from the call before.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Explains in a sentence or two what something is.</summary>
sealed class PopupTooltip() : Bubble<PopupTooltip>(leavesFree: 220)
{
    readonly Label title = new("", Theme.Title.Sized(20)) { Lines = 2, Align = At.Middle };
    readonly Label text = new("", Theme.Warm.Sized(18)) { Lines = 6, Align = At.Middle };
    readonly TooltipHeroOwnedInfo heroOwnedInfo = new();

    protected override UiNode Explanation => new Column { Content = [title, text, heroOwnedInfo] };

    /// <summary>Nothing is shown for what has no explanation.</summary>
    public static void ShowInfo(string textInfo, UiNode forObject, string name = "")
    {
        // Returns before the instance is touched, so an earlier explanation keeps its content.
        if (textInfo == "") return;
        PopupTooltip tooltip = getInstance();
        (tooltip.title.Text, tooltip.title.Active, tooltip.text.Text) = (name, name != "" && name != textInfo, textInfo);
        (tooltip.text.Active, tooltip.heroOwnedInfo.Active) = (true, false);
        // Comes last because placing the bubble reads the plate's width and height, which depend
        // on the content.
        tooltip.ShowBeside(forObject);
    }

    public static void ShowHeroOwnedEffect(UiNode forObject, HeroOwnedEffect owned_effect, bool is_active) =>
        getInstance().ShowEffect(forObject, card => card.SetEffectData(owned_effect, is_active));

    /// <param name="level">How often the hero was promoted.</param>
    public static void ShowHeroOwnedEffectPromotion(UiNode forObject, bool is_active, ItemRarity rarity, int level) =>
        getInstance().ShowEffect(forObject, card => card.SetEffectData(null, is_active, level, rarity));

    /// <summary>
    /// The callers differ only in how they fill the card, so they hand that step in.
    /// </summary>
    void ShowEffect(UiNode forObject, Action<TooltipHeroOwnedInfo> fill)
    {
        (title.Active, text.Active, heroOwnedInfo.Active) = (false, false, true);
        fill(heroOwnedInfo);
        ShowBeside(forObject);
    }
}
