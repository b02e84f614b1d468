using Velduran.Engine;

namespace Velduran;

/// <summary>A figure on the interface that plays what it is told.</summary>
sealed class LogoAnim : Scenery
{
    readonly Skeleton skeleton;

    public LogoAnim(string name, float pointsPerUnit) : base(pointsPerUnit)
    {
        var figure = new Figure(name) { InRealTime = true };
        (skeleton, Clips) = (figure.Skeleton, false);
        Floor.Add(new Node(name) { figure });
    }

    public Skeleton Skeleton => skeleton;

    /// <param name="onFinish">Not called when something else is played before the end.</param>
    public void ShowAnim(string name, Action? onFinish = null) => skeleton.Play(0, name, done: onFinish);

    public void SetRepeatAnim(string name) => skeleton.Play(0, name, loops: true, blend: 0);

    public void ShowAnimAndRepeat(string first, string next) => ShowAnim(first, () => SetRepeatAnim(next));
}
