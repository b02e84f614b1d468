using Velduran.Engine;

namespace Velduran;

/// <summary>A row of stars: how far a hero was promoted, or how much the player likes something.</summary>
sealed class Star : Row
{
    readonly List<TouchArea> stars = [];
    readonly List<Image> looks = [];

    public Star(int max_star = 5, float size = 30) : base(gap: size * 0.15f)
    {
        for (int i = 0; i < max_star; i++)
        {
            int index = i;
            looks.Add(new("ui/star_off") { Stretch = Stretch.Both });
            stars.Add(new($"Star_{i + 1}") { Size = new(size), OnClick = () => ClickStar(index), Content = [looks[i]] });
            Compose(stars[i]);
        }
        ChangeStar(0);
        IsTouchable = false;
    }

    /// <summary>Those that are not reached leave no gap.</summary>
    public bool HIDE_INACTIVE_STAR { get; init; }

    /// <summary>The player gives as many as the last one that was tapped.</summary>
    public bool userCanChange { init => IsTouchable = value; }

    public int GetNumActive { get; private set; }

    public void ChangeStar(int count)
    {
        GetNumActive = Math.Min(count, stars.Count);
        for (int i = 0; i < stars.Count; i++)
        {
            looks[i].Show(i < GetNumActive ? "ui/star_on" : "ui/star_off");
            stars[i].Active = i < GetNumActive || !HIDE_INACTIVE_STAR;
        }
    }

    void ClickStar(int index) => ChangeStar(index + 1);
}
