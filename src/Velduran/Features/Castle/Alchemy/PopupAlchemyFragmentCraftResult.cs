/*
 * Stages the result of a cook. Show takes the reward data, hides burst, plates and the continue
 * label, and starts the cauldron's clip; the clip's Item event calls ShowItems, which brings them
 * out and lays one plate per reward. The continue label doubles as the state: while it is inactive
 * a tap does nothing, and once it is active a further ShowItems is ignored. The popup is used
 * again for later cooks, so Show must reset that state before the clip starts.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The cauldron boils up and throws out what was cooked; only then can the player leave.</summary>
sealed class PopupAlchemyFragmentCraftResult : SingletonPopup<PopupAlchemyFragmentCraftResult>
{
    const float PlateSide = 136, PopsEvery = 0.1f;

    /// <summary>The plates stand in an arch: each is so much lower for the square of its distance from the middle.</summary>
    const float Arch = 30;

    static readonly Color violet = new Color(0x3a, 0x24, 0x84) * 0.82f;

    readonly LogoAnim cauldron = new("alchemy/cauldron", pointsPerUnit: 154) { Position = new(320, 1050) };
    readonly Image burst = new("alchemy/burst") { Position = new(120, 380), Pivot = At.Bottom };
    readonly Row plates = new(gap: 16) { Anchor = At.Top, Position = new(0, 160) };
    readonly Label goOn = new("Common/tap_to_continue", Theme.Title.Sized(26)) { Anchor = At.Top, Position = new(0, 1122) };
    List<ItemRewardData> cooked = [];

    public PopupAlchemyFragmentCraftResult()
    {
        HidesTheRest = true;
        goOn.Add(new AnimBlink { min_opacity = 0.6f });
        // Subscribed once here, since the cauldron lives as long as the popup; handlers added in
        // Show would pile up.
        cauldron.Skeleton.Happened += name =>
        {
            if (name == "Item") ShowItems();
        };
    }

    bool CAN_HIDE => goOn.Active;

    public void Show(BaseRewardData result)
    {
        Show();
        cooked = BaseRewardData.GetListItemRewardData(result, show_shard: false);
        burst.Active = plates.Active = goOn.Active = false;
        cauldron.ShowAnim("fragment", onFinish: () =>
        {
            ShowItems(); // a clip without the event must not lock the player in
            cauldron.SetRepeatAnim("idle");
        });
    }

    protected override UiNode Build() => new TouchArea("btnClose")
    {
        Stretch = Stretch.Both, IsBack = true, OnClick = Leave,
        Content =
        [
            new Cutout("alchemy/workshop") { Stretch = Stretch.Both },
            new Area(violet) { Stretch = Stretch.Both },
            new UiNode { Size = Reference, Anchor = At.Middle, Content = [new Rays(1500, alpha: 0.3f) { Position = new(0, 120) }, burst, cauldron, plates, goOn] },
        ],
    };

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundCauldron();

    void Leave()
    {
        if (CAN_HIDE) Hide();
    }

    void ShowItems()
    {
        if (CAN_HIDE) return;
        burst.Active = plates.Active = goOn.Active = true;
        // The burst of an earlier cook may still be fading.
        burst.StopMotions();
        (burst.Scale, burst.Alpha) = (new(0.6f, 0), 1);
        // Flat at first and pivoted at its foot, the burst shoots up in 0.15 seconds and then
        // fades.
        burst.ScaleTo(1, 0.15f).Then.FadeTo(0, 0.5f, Ease.InQuad).InRealTime();
        plates.Fill(cooked.Index(), (Cooked plate, (int Index, ItemRewardData Reward) item) =>
        {
            // Counted from the middle of the row: three plates give -1, 0 and 1, so they hang 30,
            // 0 and 30 lower; two give -0.5 and 0.5, and both hang 7.5 lower.
            float fromMiddle = item.Index - (cooked.Count - 1) / 2f;
            plate.SetData(item.Reward);
            plate.Position = new(0, Arch * fromMiddle * fromMiddle);
            plate.PopIn(item.Index * PopsEvery);
        });
    }

    sealed class Cooked() : LargeReward(PlateSide);
}
