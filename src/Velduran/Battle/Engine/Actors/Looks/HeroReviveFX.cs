/*
 * Shows a shield animation and a caption with an optional potion picture above it. The node starts
 * inactive; ShowReviveFX turns it on and fills the caption, and HideReviveFX turns it off. The
 * shield's clips are started separately, so a caller has to combine both kinds of call.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The shield of light around a hero who has come back: it belongs on his node.</summary>
sealed class HeroReviveFX : Node
{
    readonly Figure m_AnimImmortalShield = new("effects/revive_shield") { Layer = BattleLayer.Effects };
    readonly Caption caption = new() { Height = 2.75f };

    public HeroReviveFX() : base("revive")
    {
        Add(m_AnimImmortalShield);
        Add(caption);
        Active = false;
    }

    Skeleton Shield => m_AnimImmortalShield.Skeleton;

    /// <param name="autoRevive">Shows the potion that brought him back.</param>
    public void ShowReviveFX(bool autoRevive, bool showLabel)
    {
        (Active, caption.HasPotion) = (true, autoRevive);
        caption.m_TxtRevive.Set(showLabel ? LanguageUtils.GetLocalizeShort("revived", LanguageCategory.Ingame) : "");
    }

    public void HideReviveFX() => Active = false;

    public void AnimShield_Start()
    {
        // Clears what the last use left on the skeleton, since the same shield is shown again and
        // again.
        Shield.Reset();
        Shield.Play(0, "appear", then: "idle");
    }

    /// <summary>It will not hold much longer.</summary>
    public void AnimShield_Warning() => Shield.Play(0, "warning", loops: true);

    /// <summary>
    /// Only plays the clip: the node stays active, caption included, until HideReviveFX is called.
    /// </summary>
    public void AnimShield_End() => Shield.Play(0, "end");

    sealed class Caption() : Sign(order: 2)
    {
        static readonly Vector2 box = new(300, 36), potion = new(48);

        readonly Picture m_ImgAutoRevive = ArtStore.Shared.Get("icons/currency/healing_potion");

        public TextBlock m_TxtRevive { get; } = new(Theme.ButtonSmall.In(Theme.Gold));
        public bool HasPotion { get; set; }

        protected override void Paint(Painter painter)
        {
            // The box is centred on the sign's origin, so it starts at (-150, -18).
            m_TxtRevive.Draw(painter, box / -2, box, At.Middle);
            // Starts at (-24, -66): 48 wide around the middle, and 48 high so that it ends at -18,
            // where the text box begins.
            if (HasPotion) painter.Draw(m_ImgAutoRevive, new(-potion.X / 2, -potion.Y - box.Y / 2), potion, Color.White);
        }
    }
}
