/*
 * Builds the cauldron tab, where hero stones are cooked one or ten at a time into fragments. The
 * constructor lays out room and foot once; UpdateUI then rewrites the description and both prices
 * from the player's current stones. A press on a cook button runs its rule in OfflineLogic and
 * hands the answer to Cook, where a refusal ends the matter and a success opens the result popup
 * and refreshes the workshop.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The cauldron, in which hero stones become fragments of a class that nobody can choose.</summary>
sealed class PanelAlchemyFragment : AlchemyPanel
{
    const float BottleSide = 116, Floats = 6;

    readonly CostButton one = NewCook(1, OfflineLogic.GetCraftAlchemyFragment1), ten = NewCook(10, OfflineLogic.GetCraftAlchemyFragment10);
    readonly LogoAnim cauldron = new("alchemy/cauldron", pointsPerUnit: 166) { Position = new(320, 916) };

    readonly Label description = NewDescription(AlchemyTab.Fragment);

    readonly Image[] bottles =
    [
        NewBottle(HeroClass.Archer, 152, 384, tilt: 16), NewBottle(HeroClass.Assassin, 258, 300, tilt: 6),
        NewBottle(HeroClass.Warrior, 386, 300, tilt: -6), NewBottle(HeroClass.Magician, 490, 372, tilt: -16),
    ];

    public PanelAlchemyFragment()
    {
        cauldron.SetRepeatAnim("idle");
        var info = new InfoButton("btnFragmentInfo") { OnClick = () => PopupAlchemyFragmentInfo.getInstance().Show() };
        Compose(
            NewRoom([cauldron, .. bottles]),
            NewFoot(new Row(gap: 8) { Stretch = Stretch.Width, Padding = new(58, 0, 0, 0), Content = [description, info] }, new Row(Theme.Gap) { one, ten }));
    }

    public override void UpdateUI()
    {
        ShowPurpose(description, AlchemyTab.Fragment);
        ShowCook(one, stones: 1);
        ShowCook(ten, stones: 10);
    }

    protected override void Created()
    {
        // A bottle starts Floats below its place, since NewBottle adds 6 to y, and rises 12 to end
        // Floats above it. Swings of 1.1, 1.27, 1.44 and 1.61 seconds let the four drift out of
        // step.
        foreach (var (index, bottle) in bottles.Index())
            bottle.MoveTo(bottle.Position - new Vector2(0, 2 * Floats), 1.1f + index * 0.17f, Ease.InOutSine).InRealTime().Repeat(swings: true);
    }

    static Image NewBottle(HeroClass fragment, float x, float y, float tilt) =>
        new(IconOf(fragment)) { Size = new(BottleSide), Position = Around(x, y + Floats, BottleSide), Rotation = tilt };

    /// <summary>
    /// A refused press runs the rule as well, so that its answer can tell the player why. Static,
    /// since field initializers cannot call instance methods.
    /// </summary>
    static CostButton NewCook(int stones, Func<BaseRewardResponse> rule) =>
        new($"btnCraft{stones}", "") { Size = new(290, 100), OnClick = () => Cook(rule()), OnRefused = () => Cook(rule()) };

    static void ShowCook(CostButton button, int stones)
    {
        button.Text = string.Format(Text("cook"), stones);
        // With 7 stones the buttons read 7/1, which can be paid, and 7/10, which cannot.
        button.ShowCost("icons/currency/hero_stone", $"{Player.hero_stone:N0}/{stones}", Player.hero_stone >= stones);
    }

    static void Cook(BaseRewardResponse answer)
    {
        if (IsRefused(answer)) return;
        PopupAlchemyFragmentCraftResult.getInstance().Show(answer.data!);
        Workshop.UpdateUI();
    }
}

sealed class PopupAlchemyFragmentInfo() : PopupInformation<PopupAlchemyFragmentInfo>("Alchemy/Fragment",
    ("icons/currency/hero_stone", "Alchemy/hero_stone_info"), ("icons/features/alchemy", "Alchemy/fragment_info"),
    ("icons/essences/magician", "Alchemy/doubled_info"));
