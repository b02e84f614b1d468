namespace Velduran.Engine;

/// <summary>Drawings that have come after the game was installed. Nothing leaves the name to the packaged ones.</summary>
public interface INewerArt
{
    Picture? Find(string name, Picture? packaged);

    Anatomy? FindFigure(string name);
}
