/*
 * Turns a short sound's description into notes for the mixer. The layers listed directly become
 * one note each at time 0, without a pitch from outside, and each tune is read by Score as a
 * single bar and played on a named instrument. The chosen variant enters only as a pitch factor on
 * the notes, so variants share their timing and volumes.
 */
using Newtonsoft.Json;

namespace Velduran.ContentBuild;

/// <summary>A short sound: layers struck once, and small tunes on instruments.</summary>
sealed class Effect : SoundSource
{
    public ToneLayer[] Layers { get; init; } = [];
    public Tune[] Tunes { get; init; } = [];

    /// <summary>Semitones by which each of its files is moved.</summary>
    public double[] Variants { get; init; } = [0];

    /// <summary>Seconds.</summary>
    public double? Loop { get; init; }

    public override double? LoopSeconds => Loop;

    public override IEnumerable<Note> Notes(IReadOnlyDictionary<string, ToneLayer[]> instruments, int variant)
    {
        double shift = Pitch.Factor(Variants[variant]);
        foreach (ToneLayer layer in Layers)
            yield return new Note([layer], Hz: null, Start: 0, Held: 0, Volume: 1) { Shift = shift };

        foreach (Tune tune in Tunes)
        {
            // Giving the bar as many beats as the tune has steps, and Step seconds for each, keeps
            // the steps even: 4 steps of 0.1 s make a bar of 0.4 s.
            int steps = tune.Notes.Split(' ', StringSplitOptions.RemoveEmptyEntries).Length;
            foreach (Stroke stroke in Score.Read([tune.Notes], steps * tune.Step, swing: 0.5, beats: steps))
                foreach (string name in stroke.Names)
                    yield return new Note(Instrument(instruments, tune.Play), Pitch.OfStroke(name),
                        tune.At + stroke.Start, stroke.Length, tune.Volume * stroke.Accent)
                    { Shift = shift };
        }
    }
}

sealed class Tune
{
    [JsonRequired] public string Play { get; init; } = "";
    [JsonRequired] public string Notes { get; init; } = "";
    [JsonRequired] public double Step { get; init; }
    [JsonRequired] public double Volume { get; init; }
    public double At { get; init; }
}
