using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// How the parts of a figure stand at a moment. When clips change, each value they move glides from where it was seen
/// to where the tracks want it now, so that interrupted changes are smooth too and a running leg never waits for an arm.
/// </summary>
sealed class Pose
{
    readonly record struct Glide(float From, double Start, float Length);

    readonly Anatomy anatomy;
    readonly float[] values;
    readonly Glide[] glides;
    readonly Affine[] places;
    double now, lastGlide;
    bool isWorkedOut, isSeen, wasSeen;

    public Pose(Anatomy anatomy)
    {
        this.anatomy = anatomy;
        int parts = anatomy.Parts.Count;
        values = new float[(parts + 1) * BodyClip.Channels];
        glides = new Glide[values.Length];
        places = new Affine[parts];
    }

    public void Reset()
    {
        (isWorkedOut, isSeen, wasSeen, lastGlide) = (false, false, false, 0);
        Array.Clear(glides);
    }

    public void Advance(float seconds)
    {
        now += seconds;
        (isWorkedOut, wasSeen, isSeen) = (false, isSeen, false);
    }

    /// <summary>Begins to glide, unless nobody saw how the figure stood just now.</summary>
    public void Blend(BodyClip? from, BodyClip? to, float seconds, ReadOnlySpan<SkeletonTrack> above)
    {
        isWorkedOut = false;
        if (!isSeen && !wasSeen) return;
        lastGlide = Math.Max(lastGlide, now + seconds);
        Start(from, seconds, above);
        Start(to, seconds, above);
    }

    void Start(BodyClip? clip, float seconds, ReadOnlySpan<SkeletonTrack> above)
    {
        if (clip == null) return;
        foreach (BodyClip.Track track in clip.Tracks)
            if (!IsMoved(track.Place, above)) glides[track.Place] = new(values[track.Place], now, seconds);
    }

    static bool IsMoved(int place, ReadOnlySpan<SkeletonTrack> by)
    {
        foreach (SkeletonTrack track in by)
            if (track.Clip?.Moves(place) == true) return true;
        return false;
    }

    /// <summary>Each part's way from its place in the drawing to where it stands now.</summary>
    public ReadOnlySpan<Affine> Look(List<SkeletonTrack> tracks)
    {
        if (isWorkedOut) return places;
        StandAsDrawn();
        foreach (SkeletonTrack track in tracks)
        {
            if (track.Clip is not { } clip) continue;
            foreach (BodyClip.Track moved in clip.Tracks) values[moved.Place] = moved.Curve.At(track.Time);
        }
        if (now < lastGlide) GlideOn();
        PlaceParts();
        (isWorkedOut, isSeen) = (true, true);
        return places;
    }

    void StandAsDrawn()
    {
        for (int i = 0; i < values.Length; i += BodyClip.Channels)
        {
            values[i + (int)Channel.Rotate] = values[i + (int)Channel.X] = values[i + (int)Channel.Y] = 0;
            values[i + (int)Channel.ScaleX] = values[i + (int)Channel.ScaleY] = 1;
        }
    }

    void GlideOn()
    {
        for (int i = 0; i < glides.Length; i++)
        {
            Glide glide = glides[i];
            float done = (float)(now - glide.Start) / glide.Length;
            if (!(done < 1)) continue;
            float way = values[i] - glide.From;
            if (i % BodyClip.Channels == (int)Channel.Rotate) way = MathF.IEEERemainder(way, 360); // the short way round
            float rest = 1 - done * done * (3 - 2 * done);
            values[i] -= way * rest;
        }
    }

    void PlaceParts()
    {
        Affine root = PlaceOf(places.Length, anatomy.Origin);
        foreach (int part in anatomy.ParentsFirst)
        {
            FigurePart bone = anatomy.Parts[part];
            places[part] = PlaceOf(part, bone.Joint) * (bone.Parent < 0 ? root : places[bone.Parent]);
        }
    }

    Affine PlaceOf(int part, Vector2 joint)
    {
        ReadOnlySpan<float> moved = values.AsSpan(part * BodyClip.Channels, BodyClip.Channels);
        var position = new Vector2(joint.X + moved[(int)Channel.X], joint.Y - moved[(int)Channel.Y]);
        var scale = new Vector2(moved[(int)Channel.ScaleX], moved[(int)Channel.ScaleY]);
        return Affine.Move(-joint.X, -joint.Y) * Affine.Create(position, -moved[(int)Channel.Rotate], scale);
    }
}
