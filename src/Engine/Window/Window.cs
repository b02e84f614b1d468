using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;

namespace Velduran.Engine;

public sealed class NoDisplayException() : Exception("There is no display.");

/// <summary>The desktop window: feeds a <see cref="Engine.Stage"/> with time and draws it.</summary>
public sealed class Window : Game
{
    /// <summary>A window wider than this part of its height shows <see cref="Wings"/> at the sides: the game stands upright.</summary>
    const float Widest = 0.75f;

    static readonly Point usual = new(540, 1080), least = new(270, 540);

    /// <summary>Between two frames: an idle game lives in the background, and must not cost much there.</summary>
    static readonly TimeSpan restWithoutFocus = TimeSpan.FromMilliseconds(50), restOutOfSight = TimeSpan.FromMilliseconds(100);

    readonly GraphicsDeviceManager graphics;
    readonly Action started;
    readonly Stopwatch time = new();
    readonly KeyReader keys = new();
    Painter painter = null!;
    Wings? wings;
    OwnInput input = null!;
    MouseCursor? cursor; // not yet: those that MonoGame makes before its window show nothing
    double lastFrame;
    Action<byte[]>? photographers;
    Rectangle? place;
    bool opensMaximised, isClosing;
    volatile bool isCalled;

    /// <param name="stage">What is shown.</param>
    /// <param name="title">On the window's frame.</param>
    /// <param name="started">Builds the first scene, once drawing is possible.</param>
    /// <exception cref="NoDisplayException"/>
    public Window(Stage stage, string title, Action started)
    {
        if (!Sdl.HasDisplay) throw new NoDisplayException();
        SystemHeap.KeepFreedMemory();
        (Stage, this.started) = (stage, started);
        graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = usual.X, PreferredBackBufferHeight = usual.Y,
            GraphicsProfile = GraphicsProfile.HiDef, SynchronizeWithVerticalRetrace = true,
        };
        IsMouseVisible = true;
        Window.Title = title;
        Window.AllowUserResizing = true;
        Window.TextInput += (_, typed) => Write(typed.Character);
        Window.KeyDown += (_, pressed) => Edit(pressed.Key);
        FramesPerSecond = 60;
    }

    /// <summary>Another one takes its place only in <see cref="Advancing"/>.</summary>
    public Stage Stage { get; set; }

    /// <summary>The size of the drawing area in pixels, never zero.</summary>
    public Point Size => Room.Size;

    public int FramesPerSecond
    {
        get => (int)Math.Round(1 / TargetElapsedTime.TotalSeconds);
        set => TargetElapsedTime = TimeSpan.FromSeconds(1.0 / value);
    }

    /// <summary>Game seconds per real second of the whole engine, for tests and balance runs.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Called before the game moves on, while no frame is under way.</summary>
    public event Action? Advancing;

    /// <summary>Called when the game has moved on, before that is drawn; also while nothing is drawn.</summary>
    public event Action? Advanced;

    /// <summary>Called after each drawn frame.</summary>
    public event Action? FrameDrawn;

    /// <summary>How large it is at first, in pixels.</summary>
    public void Open(Point size) => (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = (size.X, size.Y);

    /// <summary>It stands where it was, as far as that is in sight; the first time in the middle of the screen, as high as there is room.</summary>
    /// <param name="earlier">What <see cref="Place"/> said.</param>
    /// <param name="isMaximised">That is where it goes back to, once it does not fill the screen any more.</param>
    public void FitScreen(Rectangle? earlier, bool isMaximised)
    {
        (place, opensMaximised) = (earlier ?? Rectangle.Empty, isMaximised);
        if (earlier is { } known) Open(known.Size);
    }

    /// <summary>On the screen, without its frame; none while it is minimised or fills the screen.</summary>
    public Rectangle? Place => Sdl.IsOutOfSight(Window.Handle) || FillsScreen ? null : Sdl.PlaceOf(Window.Handle);

    /// <summary>Maximised, or made as large by the desktop in another way, of which SDL may know nothing.</summary>
    public bool FillsScreen =>
        Sdl.PlaceOf(Window.Handle) is var now && Sdl.RoomFor(Window.Handle, now) is { } room && now.Width >= room.Width && now.Height >= room.Height;

    /// <summary>A PNG file, for the frame and the task bar.</summary>
    public string? Icon { get; set; }

    /// <summary>Ends after one more picture.</summary>
    public void Close() => isClosing = true;

    /// <summary>The system closes it when the program ends. MonoGame would close the sound device, too, and wait for a server that hangs.</summary>
    public void Hide() => Sdl.Hide(Window.Handle);

    /// <summary>Shows it over all others with the next frame, also when it was minimised. Any thread may ask.</summary>
    public void ComeForward() => isCalled = true;

    /// <summary>Seconds that the last frame took to work out, and to hand to the graphics card.</summary>
    public (double Logic, double Drawing) Effort { get; private set; }

    /// <summary>Hands over the next picture as the bytes of a PNG file, once all of its drawings are there.</summary>
    public void Capture(Action<byte[]> take) => photographers += take;

    public void SaveScreenshot(string file) => Capture(png => File.WriteAllBytes(file, png));

    protected override void LoadContent()
    {
        SetUpFrame();
        GraphicsDevice.Clear(Color.Black);
        GraphicsDevice.Present(); // some drivers learn the window's size only now, and would cut the first picture
        ArtStore.Shared.Device = GraphicsDevice;
        painter = new Painter(GraphicsDevice);
        input = new OwnInput();
        started();
        time.Start();
    }

    protected override void Update(GameTime gameTime)
    {
        if (isCalled)
        {
            isCalled = false;
            Sdl.Raise(Window.Handle);
        }
        if (place is { } wanted && !Sdl.IsOutOfSight(Window.Handle))
        {
            place = null;
            if (Sdl.RoomFor(Window.Handle, wanted) is { } room) TakePlace(wanted, room);
            if (opensMaximised) Sdl.Maximise(Window.Handle);
        }
        Advancing?.Invoke();
        ArtStore.Shared.ShowWhatIsUnpacked();
        Stage.Interface.Window = Size;
        Stage.Interface.Finger.Hovers = IsActive && Sdl.IsUnderPointer(Window.Handle);
        ReadInput();
        double now = time.Elapsed.TotalSeconds;
        float played = Stage.PlayedIn(now - lastFrame);
        if (IsFixedTimeStep) Stage.Advance(played * Speed);
        else Stage.CatchUp(played, Speed);
        lastFrame = now;
        ShowCursor(Stage.Interface.Finger.PointsAtText ? MouseCursor.IBeam : MouseCursor.Arrow);
        Effort = Effort with { Logic = time.Elapsed.TotalSeconds - now };
        Advanced?.Invoke();
    }

    protected override bool BeginDraw()
    {
        bool isSeen = !Sdl.IsOutOfSight(Window.Handle);
        IsFixedTimeStep = IsActive; // else MonoGame would make up for every rest with more frames
        InactiveSleepTime = isSeen ? restWithoutFocus : restOutOfSight;
        return (isSeen || isClosing || photographers != null) && base.BeginDraw();
    }

    protected override void Draw(GameTime gameTime)
    {
        double start = time.Elapsed.TotalSeconds;
        Rectangle room = Room;
        bool hasWings = room.Width < WholeSize.X;
        GraphicsDevice.Viewport = new Viewport(0, 0, WholeSize.X, WholeSize.Y);
        GraphicsDevice.Clear(Color.Black);
        if (hasWings)
        {
            painter.Begin();
            (wings ??= new(GraphicsDevice)).Draw(painter, room, WholeSize, start);
            painter.Flush();
        }
        GraphicsDevice.Viewport = new Viewport(room);
        painter.Begin();
        Stage.Draw(painter, room.Size);
        painter.Flush();
        if (hasWings) wings!.Look(room, start);
        Effort = Effort with { Drawing = time.Elapsed.TotalSeconds - start };
        if (!ArtStore.Shared.IsWaiting) Interlocked.Exchange(ref photographers, null)?.Invoke(Photograph());
        ArtStore.Shared.ReleaseWhatIsOld();
        FrameDrawn?.Invoke();
        if (isClosing && photographers == null) Exit();
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            painter?.Dispose();
            wings?.Dispose();
            input?.Dispose();
        }
        base.Dispose(disposing);
    }

    Point WholeSize
    {
        get
        {
            PresentationParameters whole = GraphicsDevice.PresentationParameters;
            return new(Math.Max(1, whole.BackBufferWidth), Math.Max(1, whole.BackBufferHeight));
        }
    }

    Rectangle Room
    {
        get
        {
            Point whole = WholeSize;
            int width = Math.Clamp((int)(whole.Y * Widest), 1, whole.X);
            return new((whole.X - width) / 2, 0, width, whole.Y);
        }
    }

    /// <summary>Only now there is the window that stays: MonoGame makes it together with the graphics device.</summary>
    void SetUpFrame()
    {
        Vector2 readable = least.ToVector2() * Sdl.Enlargement;
        Sdl.SetLeastSize(Window.Handle, new(Math.Min((int)readable.X, WholeSize.X), Math.Min((int)readable.Y, WholeSize.Y)));
        if (File.Exists(Icon)) Sdl.SetIcon(Window.Handle, File.ReadAllBytes(Icon));
        Sdl.TellOfMissingFocus(Window.Handle);
    }

    /// <summary>Only when it is shown: before, nobody knows the size of its frame.</summary>
    void TakePlace(Rectangle wanted, Rectangle room)
    {
        Point size = wanted.Size;
        if (wanted.IsEmpty)
        {
            int height = Math.Min(room.Height, room.Width * usual.Y / usual.X);
            size = new(height * usual.X / usual.Y, height);
            wanted.Location = room.Center - new Point(size.X / 2, size.Y / 2);
        }
        size = new(Math.Min(size.X, room.Width), Math.Min(size.Y, room.Height));
        Open(size);
        graphics.ApplyChanges();
        Window.Position = new(Math.Clamp(wanted.X, room.Left, room.Right - size.X), Math.Clamp(wanted.Y, room.Top, room.Bottom - size.Y));
    }

    /// <summary>Enter comes as a key, since that of the number pad writes nothing.</summary>
    void Write(char character)
    {
        if (character != '\r') Stage.Interface.Type(character);
    }

    void Edit(Keys key)
    {
        if (key == Keys.Enter) Stage.Interface.Type('\r');
        else if (IsPasting(key)) Stage.Interface.Paste(Sdl.Clipboard);
        else Stage.Interface.Edit(key);
    }

    /// <summary>Control and V, on a Mac Command and V, and everywhere Shift and Insert.</summary>
    static bool IsPasting(Keys key)
    {
        if (key is not (Keys.V or Keys.Insert)) return false;
        KeyboardState keys = Keyboard.GetState();
        bool IsHeld(Keys left, Keys right) => keys.IsKeyDown(left) || keys.IsKeyDown(right);
        if (key == Keys.Insert) return IsHeld(Keys.LeftShift, Keys.RightShift);
        return OperatingSystem.IsMacOS() ? IsHeld(Keys.LeftWindows, Keys.RightWindows) : IsHeld(Keys.LeftControl, Keys.RightControl) && !IsHeld(Keys.LeftAlt, Keys.RightAlt);
    }

    void ReadInput()
    {
        if (IsActive)
        {
            keys.Read(Stage.Interface.Keys);
            input.Tell(Stage.Interface, Room.Location);
            return;
        }
        input.Forget();
        Stage.Interface.Finger.See(-Size.ToVector2(), isDown: false); // lets go of what it held, and taps nothing
    }

    void ShowCursor(MouseCursor wanted)
    {
        if (wanted == cursor) return;
        Mouse.SetCursor(cursor = wanted);
    }

    byte[] Photograph()
    {
        Point size = WholeSize;
        var pixels = new Color[size.X * size.Y];
        GraphicsDevice.GetBackBufferData(pixels);
        using var picture = new Texture2D(GraphicsDevice, size.X, size.Y);
        picture.SetData(pixels);
        using var png = new MemoryStream();
        picture.SaveAsPng(png, size.X, size.Y);
        return png.ToArray();
    }
}
