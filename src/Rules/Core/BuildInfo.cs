using System.Globalization;

namespace Velduran;

static class BuildInfo
{
    /// <summary>As in "1.0.0".</summary>
    public static string Version { get; } = typeof(BuildInfo).Assembly.GetName().Version!.ToString(3);

    /// <summary>When the running program was built, as month/day/year hours:minutes:seconds.</summary>
    public static string BUILD_TIME { get; } =
        File.GetLastWriteTime(Environment.ProcessPath ?? AppContext.BaseDirectory)
            .ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);
}
