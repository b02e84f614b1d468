/*
 * Compares the figures with the clip files in both directions and adds what does not match to the
 * fault list it was given. CheckAll first looks for listed names that are not drawn, then sends
 * each figure with a known family through Check, and at last looks for families and tracks that no
 * figure uses. BodyOf decides the family throughout, so skins are checked against their hero's
 * clips unless they are listed themselves.
 */
using Velduran.Engine;

namespace Velduran.ContentBuild;

/// <summary>Whether figures and the clips of their body family fit together.</summary>
sealed class BodyChecks(string art, Dictionary<string, string> bodyOf, Dictionary<string, AnimationClip[]> bodies, List<ContentError> faults)
{
    static readonly string[] fighter = ["idle", "run", "attack", "hitted", "die", "appear"], pet = ["idle", "run", "atk"], summoned = ["idle", "appear"];

    static readonly Dictionary<string, string[]> special = new()
    {
        ["Vampire"] = ["skill_1", "skill_1_end"], ["tyrant_dragon"] = ["attack_start", "attack_loop"], ["sun_flower"] = ["attack", "die"],
    };

    /// <summary>A hero goes on running while these play.</summary>
    static readonly string[] upperBodyClips = ["attack", "hitted", "skill_1"], legs = ["root", "fall", "leg_front", "leg_back"];

    /// <summary>Skins move as the hero that they dress.</summary>
    public string BodyOf(Drawing figure) =>
        bodyOf.GetValueOrDefault(figure.Source.ShortName) ?? bodyOf.GetValueOrDefault(figure.Source.Variant?.Of ?? "", "");

    public void CheckAll(Drawing[] figures)
    {
        foreach (string name in bodyOf.Keys.Except(figures.Select(figure => figure.Source.ShortName)))
            Fault("bodies", name, "is not drawn");
        foreach (Drawing figure in figures)
        {
            if (bodies.TryGetValue(BodyOf(figure), out AnimationClip[]? clips)) Check(figure, clips);
            else faults.Add(figure.Error("", "has no body family in clips/bodies.json"));
        }
        foreach (var (body, clips) in bodies)
        {
            // Clips may move "root" although no figure draws it, so it counts as known. If it is
            // the only name in the set, no figure with other parts belongs to this family.
            HashSet<string> parts = [.. figures.Where(figure => BodyOf(figure) == body).SelectMany(NamesOf), "root"];
            if (parts.Count == 1) Fault(body, "", "no figure moves like this");
            foreach (var (clip, track) in clips.SelectMany(clip => clip.Tracks, (clip, track) => (clip, track)).Where(pair => !parts.Contains(pair.track.Part)))
                Fault(body, $"{clip.Name} {track.Part}", "moves a part that no figure has");
        }
    }

    void Check(Drawing figure, AnimationClip[] clips)
    {
        string name = figure.Source.ShortName, body = BodyOf(figure);
        string[] usual = figure.Source.Folder switch { "characters" => fighter, "pets" => pet, _ => summoned };
        // Needs by folder and by single figure add up: "Vampire" among the characters needs the
        // six fighter clips and also skill_1 and skill_1_end.
        foreach (string lacking in usual.Concat(special.GetValueOrDefault(name, [])).Except(clips.Select(clip => clip.Name)))
            Fault(body, lacking, $"is missing, {name} needs it");
        foreach (AnimationClip clip in clips)
        {
            string[] moved = [.. clip.Tracks.Select(track => track.Part)];
            if (!moved.Intersect(NamesOf(figure)).Any()) Fault(body, clip.Name, $"moves nothing of {name}");
            // Only heroes are held to this, and only the first leg found in a clip is reported.
            if (ArtPages.IsHero(figure.Source) && upperBodyClips.Contains(clip.Name) && moved.Intersect(legs).FirstOrDefault() is { } leg)
                Fault(body, $"{clip.Name} {leg}", $"stops the legs of the running hero {name}");
        }
    }

    static IEnumerable<string> NamesOf(Drawing figure) => figure.Parts().Select(part => part.Attribute("id")!.Value);

    void Fault(string file, string place, string reason) => faults.Add(new(Path.Combine(art, "clips", file + ".json"), place, reason));
}
