/*
 * Lists one job for each sound file and variant, and renders the sound when the job runs. Render
 * reads the JSON again by path, has the source produce its notes, mixes them and writes the wave
 * file. Format errors on the way become a ContentError that names the source file.
 */
namespace Velduran.ContentBuild;

/// <summary>Renders the texts of <c>content/sound</c> to wave files; its README explains the format.</summary>
static class SoundStep
{
    public static IEnumerable<Job> Jobs(string sources)
    {
        string folder = Path.Combine(sources, "sound");
        string instruments = Path.Combine(folder, "instruments.json");
        string[] recipe = Recipe.CodeHere();

        // The loops take longest, so they start first.
        foreach (string kind in (string[])["music", "effects"])
            foreach (string file in Directory.GetFiles(Path.Combine(folder, kind), "*.json").Order(StringComparer.Ordinal))
                for (int variant = 0; variant < CountVariants(file); variant++)
                {
                    // The lambda may run after the loop has moved on, and closures share a for
                    // variable, so each job needs its own copy.
                    int chosen = variant;
                    string number = variant == 0 ? "" : $"_{variant + 1}";
                    yield return new Job($"sound/{Path.GetFileNameWithoutExtension(file)}{number}.wav",
                        [file, instruments, .. recipe], path => Render(file, instruments, chosen, path));
                }
    }

    static void Render(string file, string instruments, int variant, string path)
    {
        var band = JsonFile.Read<Dictionary<string, ToneLayer[]>>(instruments);
        SoundSource source = SoundSource.Read(file);
        try
        {
            // Notes is lazy; spreading it into a list here makes its format errors surface inside
            // the try.
            float[][] sides = Mixer.Mix([.. source.Notes(band, variant)], source);
            WaveFile.Write(path, source is Song ? sides : sides[..1]);
        }
        catch (FormatException error)
        {
            throw new ContentError(file, "", error.Message);
        }
    }

    static int CountVariants(string file)
    {
        try { return SoundSource.Read(file) is Effect effect ? effect.Variants.Length : 1; }
        catch (ContentError) { return 1; } // its only job will say what is wrong
    }
}
