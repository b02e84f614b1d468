/*
 * Builds a row of buttons numbered from 0 and keeps the chosen one blue. A tap goes through
 * Choose, which sets Chosen and then calls OnChoose.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A few buttons side by side of which one is chosen. Setting it does not call <see cref="OnChoose"/>.</summary>
sealed class Choice : Row
{
    readonly List<Button> buttons = [];
    int chosen;

    public Choice(string name, params ReadOnlySpan<string> texts) : base(gap: 3)
    {
        foreach (string text in texts)
        {
            // Declared inside the loop, so each click handler keeps its own number.
            int index = buttons.Count;
            buttons.Add(new($"{name}_{index}", Style.Gray, text)
            {
                Size = new(86, 72), Letters = Theme.Button.Sized(22), OnClick = () => Choose(index),
            });
            Compose(buttons[index]);
        }
        Chosen = 0;
    }

    public Action<int>? OnChoose { get; set; }

    public int Chosen
    {
        get => chosen;
        set
        {
            // The old one turns gray first, so setting the same index again still ends blue, as
            // the constructor needs.
            buttons[chosen].Style = Style.Gray;
            buttons[chosen = value].Style = Style.Blue;
        }
    }

    void Choose(int index)
    {
        if (index == chosen) return;
        Chosen = index;
        OnChoose?.Invoke(index);
    }
}
