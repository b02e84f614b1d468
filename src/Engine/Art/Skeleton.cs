using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>
/// One moving figure. Clips play on numbered tracks, higher ones override what lower ones move; every change between
/// clips is smoothed. The pose is only worked out when somebody looks at it.
/// </summary>
public sealed class Skeleton(Anatomy anatomy)
{
    /// <summary>Seconds that a change of clips takes unless told otherwise.</summary>
    public const float UsualBlend = 0.1f;

    readonly List<SkeletonTrack> tracks = [];
    Pose pose = new(anatomy);
    bool[] isHidden = new bool[anatomy.Parts.Count];
    Picture?[]? worn;

    public Anatomy Anatomy { get; private set; } = anatomy;

    /// <summary>Multiplies the pace of all tracks; 0 freezes the figure.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>How brightly the whole figure flashes white, from 0 to 1.</summary>
    public float Flash { get; set; }

    /// <summary>A clip reached the moment of this name, such as "attack".</summary>
    public event Action<string>? Happened;

    /// <summary>The clip of this name has played to its end, or once more in a loop.</summary>
    public event Action<string>? Completed;

    /// <summary>
    /// Replaces what plays on a track and what waits there. A single play on track 0 holds its last pose; on a higher
    /// one it lets go when it is done. A clip that the body lacks leaves the track empty.
    /// </summary>
    /// <param name="done">Called when a single play has ended, before the next one begins.</param>
    public void Play(int track, string clip, bool loops = false, float speed = 1, float blend = UsualBlend, Action? done = null) =>
        Track(track).Start(new(Anatomy.ClipNamed(clip), loops, speed, blend, done));

    /// <summary>A clip once, and then another for good: <c>Play(0, "appear", then: "idle")</c>.</summary>
    public void Play(int track, string clip, string then, float blend = UsualBlend)
    {
        Play(track, clip, blend: blend);
        Queue(track, then, loops: true, blend: blend);
    }

    /// <summary>Plays after what already plays or waits on the track: after the end of a single play or the current round of a loop.</summary>
    public void Queue(int track, string clip, bool loops = false, float speed = 1, float blend = UsualBlend, Action? done = null) =>
        Track(track).Add(new(Anatomy.ClipNamed(clip), loops, speed, blend, done));

    /// <summary>Lets the lower tracks through again after what plays or waits on this one.</summary>
    public void QueueEnd(int track, float blend = UsualBlend) => Track(track).Add(new(null, false, 1, blend, null));

    public void Stop(int track, float blend = UsualBlend) => Track(track).Start(new(null, false, 1, blend, null));

    public void StopAll(float blend = UsualBlend)
    {
        foreach (SkeletonTrack track in tracks) track.Start(new(null, false, 1, blend, null));
    }

    /// <summary>Stands at once as it was drawn, with nothing playing: for figures that come back from a pool.</summary>
    public void Reset()
    {
        StopAll(blend: 0);
        pose.Reset();
        Flash = 0;
    }

    /// <summary>The name of the clip on a track, or nothing.</summary>
    public string? Playing(int track)
    {
        foreach (SkeletonTrack each in tracks)
            if (each.Number == track) return each.Clip?.Clip.Name;
        return null;
    }

    /// <summary>Takes on another body, such as a skin, in the middle of its movements.</summary>
    public void Become(Anatomy anatomy)
    {
        if (anatomy == Anatomy) return;
        Anatomy = anatomy;
        pose = new(anatomy);
        isHidden = new bool[anatomy.Parts.Count];
        TakeOffAll();
        foreach (SkeletonTrack track in tracks) track.Rebind(anatomy);
    }

    /// <summary>Shows or hides a part; what hangs on it stays.</summary>
    public void ShowPart(string name, bool isShown)
    {
        int part = Anatomy.PartNamed(name);
        if (part >= 0) isHidden[part] = !isShown;
    }

    /// <summary>Shows a picture in place of a part, with its origin on the joint; false when there is no such part.</summary>
    public bool Wear(string part, Picture picture)
    {
        int number = Anatomy.PartNamed(part);
        if (number >= 0) (worn ??= new Picture?[Anatomy.Parts.Count])[number] = picture;
        return number >= 0;
    }

    public void TakeOffAll() => worn = null;

    /// <summary>Where the joint of a part is now, such as "fire" or "bar": world units from between the feet, y up.</summary>
    public Vector2 PointOf(string part) => PlaceOf(part).Apply(Vector2.Zero);

    /// <summary>From world units around the joint of a part to those around the feet: for what moves and turns with it.</summary>
    public Affine PlaceOf(string part)
    {
        int number = Anatomy.PartNamed(part);
        if (number < 0) return Affine.Identity;
        var (joint, points) = (Anatomy.Parts[number].Joint, 1 / Anatomy.UnitsPerPoint);
        return new Affine(points, 0, 0, -points, joint.X, joint.Y) * pose.Look(tracks)[number] * ToUnits();
    }

    public void Advance(float seconds)
    {
        seconds *= Speed;
        pose.Advance(seconds);
        // A listener may begin a track that was not there before.
        for (int i = 0; i < tracks.Count; i++) tracks[i].Advance(seconds);
    }

    /// <param name="place">From world units around the feet, y up, to the space of the painter; it may turn, mirror and stretch.</param>
    public void Draw(Painter painter, in Affine place, Color color)
    {
        if (Anatomy.Texture is not { } ownTexture) return;
        Affine toPainter = ToUnits() * place;
        ReadOnlySpan<Affine> parts = pose.Look(tracks);
        int light = (int)(Flash * color.A);
        for (int i = 0; i < parts.Length; i++)
        {
            (Texture2D texture, PartSprite sprite) = worn?[i] is { Texture: { } other } picture ? (other, OnJoint(picture, i)) : (ownTexture, Anatomy.Sprites[i]);
            if (isHidden[i] || sprite.Size.X == 0) continue;
            Affine partPlace = parts[i] * toPainter;
            painter.Quad(texture, sprite.Part, sprite.Corner, sprite.Size, partPlace, color);
            if (light > 0) painter.Quad(texture, sprite.Part, sprite.Corner, sprite.Size, partPlace, new Color(light, light, light, 0));
        }
    }

    PartSprite OnJoint(Picture picture, int part)
    {
        float size = 1 / (picture.PointsPerUnit * Anatomy.UnitsPerPoint);
        return new(picture.Part, Anatomy.Parts[part].Joint - picture.Origin * size, picture.Size * size);
    }

    /// <summary>From the drawing to world units around the feet.</summary>
    Affine ToUnits()
    {
        float size = Anatomy.UnitsPerPoint;
        return new(size, 0, 0, -size, -Anatomy.Origin.X * size, Anatomy.Origin.Y * size);
    }

    SkeletonTrack Track(int number)
    {
        int place = 0;
        while (place < tracks.Count && tracks[place].Number < number) place++;
        if (place == tracks.Count || tracks[place].Number != number) tracks.Insert(place, new(this, number));
        return tracks[place];
    }

    internal void Tell(string happening) => Happened?.Invoke(happening);

    internal void TellCompleted(string clip) => Completed?.Invoke(clip);

    /// <summary>Smooths what a change on a track lets be seen; what higher tracks move stays theirs.</summary>
    internal void Blend(SkeletonTrack changing, BodyClip? next, float seconds)
    {
        int above = tracks.IndexOf(changing) + 1;
        pose.Blend(changing.Clip, next, seconds, CollectionsMarshal.AsSpan(tracks)[above..]);
    }
}
