using Velduran.Engine;

namespace Velduran;

/// <summary>A word that is drawn, not written, and so has a drawing in each language: "ui/new" and "ui/new_pt".</summary>
sealed class Stamp(string word) : Image(word)
{
    readonly string word = word;

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, Translate);

    protected override void Enabled() => Translate();

    void Translate() => Show(GamePlayerPrefs.GetLocalize() == "pt" ? $"{word}_pt" : word);
}
