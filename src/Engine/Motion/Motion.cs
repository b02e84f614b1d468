using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Something that changes over time, told like a sentence:
/// <c>panel.ScaleTo(1.2f, 0.2f).Then.ScaleTo(1, 0.1f, Ease.OutBack).InRealTime()</c>.
/// What stands without <see cref="Then"/> between happens together. It ends silently with its target.</summary>
public readonly struct Motion
{
    readonly Run? run;
    readonly int use;

    internal Motion(Run run) => (this.run, use) = (run, run.Use);

    public bool IsRunning => run != null && run.Use == use;

    /// <summary>What follows begins when everything so far has ended.</summary>
    public Motion Then
    {
        get
        {
            if (Mine is { } mine) mine.Cursor = mine.Length;
            return this;
        }
    }

    /// <summary>Goes on while the game is paused, at the same pace at double speed.</summary>
    public Motion InRealTime()
    {
        if (Mine is { } mine) mine.RealTime = true;
        return this;
    }

    /// <summary>Repeats it; -1 without end. Every second time backwards when it <paramref name="swings"/>.</summary>
    public Motion Repeat(int times = -1, bool swings = false)
    {
        if (Mine is { } mine) (mine.Rounds, mine.Swings) = (times, swings);
        return this;
    }

    public Motion Wait(float seconds)
    {
        if (Mine is { } mine) mine.Cursor = mine.Length += seconds;
        return this;
    }

    /// <summary>Called when everything so far has ended, once in each round.</summary>
    public Motion Call(Action action)
    {
        if (Mine is { } mine)
            mine.Add(new Part { What = Channel.Call, Action = action, Start = mine.Cursor = mine.Length });
        return this;
    }

    /// <summary>Leaves everything as it is now.</summary>
    public void Stop() => Mine?.End();

    /// <summary>Jumps to the end, calls included.</summary>
    public void Finish()
    {
        if (Mine is not { } mine) return;
        mine.Rounds = 1;
        mine.Seek(float.MaxValue);
        mine.End();
    }

    public Motion MoveTo(Vector2 position, float seconds, Ease ease = Ease.OutQuad) =>
        To(Channel.Position, new(position, 0, 0), seconds, ease);

    public Motion ScaleTo(float scale, float seconds, Ease ease = Ease.OutQuad) =>
        To(Channel.Scale, new(scale, scale, 0, 0), seconds, ease);

    public Motion ScaleTo(Vector2 scale, float seconds, Ease ease = Ease.OutQuad) =>
        To(Channel.Scale, new(scale, 0, 0), seconds, ease);

    public Motion TurnTo(float degrees, float seconds, Ease ease = Ease.OutQuad) =>
        To(Channel.Rotation, new(degrees, 0, 0, 0), seconds, ease);

    public Motion FadeTo(float alpha, float seconds, Ease ease = Ease.OutQuad) =>
        To(Channel.Alpha, new(alpha, 0, 0, 0), seconds, ease);

    public Motion TintTo(Color color, float seconds, Ease ease = Ease.OutQuad) =>
        To(Channel.Color, color.ToVector4(), seconds, ease);

    /// <summary>Any number: <paramref name="set"/> gets every value on the way.</summary>
    public Motion Count(float from, float to, float seconds, Action<float> set, Ease ease = Ease.OutQuad)
    {
        Mine?.Add(new Part { What = Channel.Number, From = new(from), To = new(to), Set = set, Seconds = seconds, Ease = ease });
        return this;
    }

    Run? Mine => IsRunning ? run : null;

    Motion To(Channel what, Vector4 value, float seconds, Ease ease)
    {
        Mine?.Add(new Part { What = what, To = value, Seconds = seconds, Ease = ease });
        return this;
    }

    internal enum Channel { Position, Scale, Rotation, Alpha, Color, Number, Call }

    internal struct Part
    {
        public Channel What;
        public Vector4 From, To;
        public float Start, Seconds;
        public Ease Ease;
        public Action<float>? Set;
        public Action? Action;
        public bool Begun, Done;
    }

    /// <summary>The motion itself; used again after its end, so old handles compare <see cref="Use"/>.</summary>
    internal sealed class Run
    {
        readonly List<Part> parts = [];

        public Living Target = null!;
        public int Use = 1, Rounds, Round;
        public float Cursor, Length, Time;
        public bool RealTime, Swings;

        public void Begin(Living target)
        {
            (Target, Rounds, Round, Cursor, Length, Time, RealTime, Swings) = (target, 1, 0, 0, 0, 0, false, false);
        }

        public void End() => Use++;

        /// <summary>What it moved may be gone before it is used again.</summary>
        public void Forget()
        {
            parts.Clear();
            Target = null!;
        }

        public void Add(Part part)
        {
            part.Start = Cursor;
            Length = Math.Max(Length, part.Start + part.Seconds);
            parts.Add(part);
        }

        /// <summary>False when it has ended.</summary>
        public bool Advance(float seconds)
        {
            int use = Use;
            Time += seconds;
            while (Time >= Length && use == Use)
            {
                Seek(Length);
                Round++;
                if (use != Use || Rounds >= 0 && Round >= Rounds || Length == 0) return false;
                Time -= Length;
                StartRound();
            }
            if (use == Use) Seek(Time);
            return use == Use;
        }

        /// <summary>Shows the moment <paramref name="time"/> of this round.</summary>
        public void Seek(float time)
        {
            int use = Use;
            bool backwards = Swings && Round % 2 == 1;
            for (int step = 0; step < parts.Count && use == Use; step++)
            {
                int i = backwards ? parts.Count - 1 - step : step;
                Part part = parts[i];
                float start = backwards ? Length - part.Start - part.Seconds : part.Start;
                if (part.Done || time < start) continue;
                if (!part.Begun && part.What != Channel.Number) part.From = Read(part.What);
                part.Begun = true;
                part.Done = time >= start + part.Seconds;
                parts[i] = part;

                float done = part.Done ? 1 : (time - start) / part.Seconds;
                if (backwards) done = 1 - done;
                if (part.What == Channel.Call) part.Action!();
                else Write(part, Vector4.Lerp(part.From, part.To, part.Ease.At(done)));
            }
        }

        void StartRound()
        {
            // A plain round starts from where the first one started; a swing only turns round.
            for (int i = 0; i < parts.Count; i++)
            {
                Part part = parts[i];
                part.Done = false;
                parts[i] = part;
            }
        }

        Vector4 Read(Channel what) => what switch
        {
            Channel.Position => new(((Node)Target).Position, 0, 0),
            Channel.Scale => new(((Node)Target).Scale, 0, 0),
            Channel.Rotation => new(((Node)Target).Rotation, 0, 0, 0),
            Channel.Alpha => new(((ITinted)Target).Alpha, 0, 0, 0),
            Channel.Color => ((ITinted)Target).Color.ToVector4(),
            _ => default,
        };

        void Write(in Part part, Vector4 value)
        {
            switch (part.What)
            {
                case Channel.Position: ((Node)Target).Position = new(value.X, value.Y); break;
                case Channel.Scale: ((Node)Target).Scale = new(value.X, value.Y); break;
                case Channel.Rotation: ((Node)Target).Rotation = value.X; break;
                case Channel.Alpha: ((ITinted)Target).Alpha = value.X; break;
                case Channel.Color: ((ITinted)Target).Color = new Color(value); break;
                case Channel.Number: part.Set!(value.X); break;
            }
        }
    }
}

/// <summary>What can change its colour and fade.</summary>
public interface ITinted
{
    Color Color { get; set; }

    /// <summary>0 is invisible, 1 is full.</summary>
    float Alpha { get; set; }
}
