using Velduran.Engine;

namespace Velduran;

/// <summary>The look of a ware: a still picture, or one of the moving things that were put into it, by its name.</summary>
sealed class ImageAnim : UiNode
{
    readonly Image img = new("ui/lock") { Stretch = Stretch.Both, Active = false };

    public ImageAnim()
    {
        Align = At.Middle;
        Compose(img);
    }

    /// <param name="path">Empty shows the last picture again.</param>
    public void LoadImages(string path)
    {
        if (path != "") img.Show(path);
        foreach (Node child in Children) child.Active = child == img;
    }

    public void ShowAnim(string name)
    {
        foreach (Node child in Children) child.Active = child != img && child.Name == name;
    }
}
