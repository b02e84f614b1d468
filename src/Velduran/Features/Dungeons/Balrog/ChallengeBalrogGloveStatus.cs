using Velduran.Engine;

namespace Velduran;

/// <summary>The grade that the gloves of a run have come to: a glove in its colour, and its letter.</summary>
sealed class ChallengeBalrogGloveStatus : UiNode
{
    readonly Image iconGlove = new("wheel/glove") { Anchor = At.Middle }, iconRank = new("ranks/F") { Anchor = At.Middle };
    ItemRarity rarity;

    public ChallengeBalrogGloveStatus(float size = 170)
    {
        Size = new(size);
        (iconGlove.Size, iconGlove.Position) = (new(size * 0.52f), new(size * -0.04f));
        (iconRank.Width, iconRank.Position) = (size * 0.42f, new(size * 0.16f));
        Compose(new Image("wheel/hub") { Size = new(size) }, iconGlove, iconRank);
    }

    public static string LetterOf(ItemRarity grade) => "ranks/" + GameUtils.GetCharTextQuality((int)grade);

    public void SetGloveRank(ItemRarity grade)
    {
        (rarity, iconGlove.Color) = (grade, Rarity.Color((int)grade));
        iconRank.Show(LetterOf(grade));
    }

    /// <summary>The same with a blow, when it is another grade than before.</summary>
    public void Stamp(ItemRarity grade)
    {
        if (grade == rarity) return;
        SetGloveRank(grade);
        iconRank.StopMotions();
        iconRank.Scale = new(3);
        iconRank.ScaleTo(1, 0.5f, Ease.OutBounce).InRealTime();
    }
}
