using Velduran.Engine;

namespace Velduran;

/// <summary>A place where something is earned, and the way there.</summary>
sealed class ItemHowToGet : ListRow
{
    /// <param name="onGoTo">Before the player leaves.</param>
    public ItemHowToGet(GameFeature feature, Action onGoTo)
        : base(new Image(GameFeaturesUtils.GetFeatureImage(feature)) { Size = new(60) }, GameFeaturesUtils.GetFeatureName(feature))
    {
        Right = new Button($"btnGo{feature}", Style.Blue, "Common/go") { Size = new(140, 70), OnClick = OnClickGoTo };

        void OnClickGoTo()
        {
            onGoTo();
            GameFeaturesUtils.GoToFeature(feature);
            GoOn?.Invoke();
        }
    }

    /// <summary>From there to the very thing.</summary>
    public Action? GoOn { get; init; }
}
