using System.Globalization;

namespace Velduran;

static class BuildInfo
{
    /// <summary>When the running program was built, as month/day/year hours:minutes:seconds.</summary>
    public static string BUILD_TIME { get; } =
        File.GetLastWriteTime(Environment.ProcessPath ?? AppContext.BaseDirectory)
            .ToString("MM/dd/yyyy HH:mm:ss", CultureInfo.InvariantCulture);
}
