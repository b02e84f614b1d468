using Velduran.Engine;

namespace Velduran;

/// <summary>A row of stars: how far a hero was promoted, or how much the player likes something.</summary>
sealed class Star : Row
{
    readonly float size;
    bool[] values = [];

    public Star(int max_star = 5, float size = 30) : base(gap: size * 0.15f)
    {
        this.size = size;
        ChangeStar(new bool[max_star]);
        IsTouchable = false;
    }

    /// <summary>Those that are not reached leave no gap.</summary>
    public bool HIDE_INACTIVE_STAR { get; init; }

    /// <summary>The player gives as many as the last one that was tapped.</summary>
    public bool userCanChange { init => IsTouchable = value; }

    /// <summary>The player has given so many.</summary>
    public Action<int>? OnChosen { get; set; }

    public int GetNumActive() => values.Count(static isOn => isOn);

    /// <summary>The first so many shine.</summary>
    public void ChangeStar(int count) => SetStar(count, values.Length);

    public void SetStar(int count, int max) => ChangeStar([.. Enumerable.Range(0, max).Select(i => i < count)]);

    /// <summary>One star for each, shining or not.</summary>
    public void ChangeStar(bool[] values)
    {
        this.values = values;
        while (Children.Count < values.Length) Compose(NewStar(Children.Count));
        for (int i = 0; i < Children.Count; i++)
        {
            bool isOn = values.ElementAtOrDefault(i);
            Children[i].Below<Image>()!.Show(isOn ? "ui/star_on" : "ui/star_off");
            Children[i].Active = isOn || i < values.Length && !HIDE_INACTIVE_STAR;
        }
    }

    void Choose(int count)
    {
        ChangeStar(count);
        for (int i = 0; i < count; i++) Children[i].Below<Image>()!.PopIn(delay: i * 0.04f);
        OnChosen?.Invoke(count);
    }

    TouchArea NewStar(int index) =>
        new($"Star_{index + 1}") { Size = new(size), OnClick = () => Choose(index + 1), Content = [new Image("ui/star_off") { Stretch = Stretch.Both }] };
}
