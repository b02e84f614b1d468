namespace Velduran.ContentBuild;

/// <summary>Puts the typefaces beside the other content. They come from a package, not from our sources.</summary>
static class FontStep
{
    static readonly string[] used = ["OpenSans-ExtraBold.ttf"];

    public static IEnumerable<Job> Jobs()
    {
        foreach (string file in used)
        {
            string source = Path.Combine(AppContext.BaseDirectory, "fonts", file);
            yield return new Job($"fonts/{file}", [source], target => File.Copy(source, target, overwrite: true));
        }
    }
}
