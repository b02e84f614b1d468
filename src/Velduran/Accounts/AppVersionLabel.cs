using Velduran.Engine;

namespace Velduran;

/// <summary>Which version this is. A tap copies it, with all that helps whoever looks into a problem.</summary>
sealed class AppVersionLabel : TouchArea
{
    public AppVersionLabel() : base("btnVersion")
    {
        Stretch = Stretch.Width;
        Compose(new Row(gap: 6) { Anchor = At.Middle, Content = [new Label("Settings/version", Theme.Note), new Label(Version, Theme.Note)] });
        OnClick = () => { if (Sdl.Copy(Details)) Toast.showToast("Settings/copied"); };
    }

    static string Version => typeof(AppVersionLabel).Assembly.GetName().Version!.ToString(3);

    static string Details => $"{DBHelper.GetPlayer()?.game_id} - {Version} - {MyFirebase.GetConfigSetName()} - {BuildInfo.BUILD_TIME}";
}
