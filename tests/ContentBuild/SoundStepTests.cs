/*
 * Renders short sound sources to WAV files and measures the samples. Build writes the instruments
 * and one source into a temporary folder, runs the jobs found there and returns the samples of
 * each result. The tests then check pitch, loudness, length and the seam of a loop, or that a song
 * with a mistake is refused with a useful message.
 */
namespace Velduran.Tests;

public sealed class SoundStepTests : IDisposable
{
    const string Instruments = """
        {
          "flute": [{"wave": "sine", "attack": 0.01, "decay": 0.1, "sustain": 1, "release": 0.3, "volume": 0.5}],
          "drum": [{"wave": "sine", "note": "60", "decay": 0.2, "volume": 1}]
        }
        """;

    readonly string folder = Directory.CreateTempSubdirectory("sound").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Variants_get_files_of_their_own_and_keep_the_level()
    {
        short[][] files = Build("effects", """
            {"level": -20, "variants": [0, 12, 7], "tunes": [{"play": "flute", "notes": "A4", "step": 0.5, "volume": 0.1}]}
            """);

        Assert.Equal(3, files.Length);
        // The range from 4410 to 17640 is 0.3 seconds at 44100 samples a second and leaves out the
        // attack. A wave crosses zero twice in each cycle, hence the division by 2. Variants are
        // semitones: 12 doubles 440 to 880, and 7 gives about 659, which rounds to 660.
        double[] hertz = [.. files.Select(samples => Crossings(samples[4410..17640]) / 0.3 / 2)];
        Assert.Equal([440, 880, 660], hertz.Select(hz => Math.Round(hz / 10) * 10));
        // The tune's own volume of 0.1 must not matter, since the level of -20 decides how loud
        // each file ends up.
        Assert.All(files, samples => Assert.Equal(-20, LoudnessOf(samples[4410..17640]), 1.0));
    }

    [Fact]
    public void A_loop_has_its_exact_length_and_no_jump_at_the_seam()
    {
        short[] samples = Build("music", Song(". . | . C4", loop: true)).Single();

        Assert.Equal(2 * 2 * 44100, samples.Length); // two bars of two seconds, two sides
        // The two sides alternate, so a sample is compared with the one two places before it. The
        // jump from the last sample of a side back to its first may not exceed the largest step
        // within the music.
        int largestStep = samples[2..].Zip(samples, (now, before) => Math.Abs(now - before)).Max();
        Assert.InRange(Math.Abs(samples[0] - samples[^2]), 0, largestStep);
        // The one note sounds on the last beat, so what is loud in the first 1000 moments is its
        // end, carried over to the start.
        Assert.True(samples[..2000].Max() > 1000, "what rings on after the end is heard at the beginning");
    }

    [Theory]
    [InlineData("C4 | E4", null, "chords are kept")]
    [InlineData("C4 | F#4", "melody, bar 2, beat 1", "a wrong note")]
    [InlineData("D4 E4 | C4", null, "a note that leans on one of the chord")]
    [InlineData("C4 | E4 | G4", "3 bars", "a part longer than its section")]
    [InlineData("C4 | H4", "\"H4\"", "an unknown note")]
    [InlineData("C4 | x", "needs a pitch", "a stroke without pitch on a flute")]
    public void A_song_with_mistakes_is_refused(string notes, string? complaint, string why)
    {
        // A row without a complaint must build without an error. The others must fail with a
        // ContentError that holds the given text, so an accidental crash of another kind does not
        // count.
        Exception? error = Record.Exception(() => Build("music", Song(notes, loop: false)));
        if (complaint == null) Assert.Null(error);
        else Assert.True(error is ContentError && error.Message.Contains(complaint), $"{why}: {error?.Message}");
    }

    /// <summary>
    /// Three braces mark a value to fill in, so the single and double braces of the JSON can stand
    /// as they are.
    /// </summary>
    static string Song(string notes, bool loop) => $$$"""
        {
          "tempo": 120, "beats": 2, "level": -20, "loop": {{{(loop ? "true" : "false")}}},
          "band": {"melody": {"play": "flute", "volume": 1}},
          "song": [{"name": "A", "bars": 2, "chords": "C | C", "parts": {"melody": "tune"}}],
          "patterns": {"tune": ["{{{notes}}}"]}
        }
        """;

    /// <summary>The samples of every file that the one source is rendered to.</summary>
    short[][] Build(string kind, string source)
    {
        string sound = Path.Combine(folder, "sound");
        Directory.CreateDirectory(Path.Combine(sound, "effects"));
        // Both folders are made, although a test fills just one of them, so that looking for
        // sources finds them both.
        Directory.CreateDirectory(Path.Combine(sound, "music"));
        File.WriteAllText(Path.Combine(sound, "instruments.json"), Instruments);
        File.WriteAllText(Path.Combine(sound, kind, "test.json"), source);
        string result = Path.Combine(folder, "result.wav");
        return [.. SoundStep.Jobs(folder).Select(job =>
        {
            job.Make(result);
            // The first 44 bytes are the WAV header, and after them each sample takes two bytes.
            // All jobs write to the same file, so it is read before the next job runs.
            byte[] data = File.ReadAllBytes(result)[44..];
            return Enumerable.Range(0, data.Length / 2).Select(i => BitConverter.ToInt16(data, 2 * i)).ToArray();
        })];
    }

    /// <summary>
    /// Counts neighbours of different sign, with zero taken as positive.
    /// </summary>
    static int Crossings(short[] samples) => samples[1..].Zip(samples).Count(pair => pair.First >= 0 != pair.Second >= 0);

    /// <summary>
    /// The mean square in decibels below full scale: an effective value of a tenth of the full
    /// range gives -20.
    /// </summary>
    static double LoudnessOf(short[] samples) => 10 * Math.Log10(samples.Average(x => Math.Pow(x / 32767.0, 2)));
}
