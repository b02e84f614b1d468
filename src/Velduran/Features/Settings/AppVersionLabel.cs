/*
 * Shows the version as a line that can be tapped. Each tap copies a support text, confirmed by a
 * toast if the copying worked, and is also passed to the tester check. Details is put together
 * afresh each time, short outside test mode and longer within it.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Which version this is. A tap copies it, with all that helps whoever looks into a problem; four of a tester bring the test panel.</summary>
sealed class AppVersionLabel : TouchArea
{
    public AppVersionLabel() : base("btnVersion")
    {
        Stretch = Stretch.Width;
        Compose(new Row(gap: 6) { Anchor = At.Middle, Content = [new Label("Settings/version", Theme.Note), new Label(BuildInfo.Version, Theme.Note)] });
        var taps = new CheckIsTesterController();
        Add(taps);
        OnClick = Copy;
        // Added to Copy rather than assigned, so one tap does both.
        OnClick += taps.OnClickAva;
    }

    static void Copy()
    {
        if (Sdl.Copy(Details)) Toast.showToast("Settings/copied");
    }

    static string Details
    {
        get
        {
            DBPlayer? player = DBHelper.GetPlayer();
            // An empty game_id counts as missing: the username takes its place, and without a
            // player the id is empty.
            string id = (player?.game_id is { Length: > 0 } number ? number : player?.username) ?? "", set = MyFirebase.GetConfigSetName();
            if (!Constants.TEST_MODE) return $"{id}-{BuildInfo.Version}-{set}-{ServerAddress.Mode}";
            return $"{id}:Version {ServerAddress.Mode}-{BuildInfo.Version}.{Constants.CONFIG_VERSION}({set}) Date:{BuildInfo.BUILD_TIME}"
                + $" Map: {GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_USER_MAP_SEGMENT)} Segment: {DBHelper.GetGameData()?.data?.user_segment}"
                + $" c:{MyFirebase.GetRemoteConfigString(MyFirebase.CLIENT_NAME)}";
        }
    }
}
