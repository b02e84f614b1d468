using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Microsoft.Xna.Framework.Input;

namespace Velduran.Engine;

/// <summary>The desktop window: feeds a <see cref="Engine.Stage"/> with time and draws it.</summary>
public sealed class Window : Game
{
    readonly GraphicsDeviceManager graphics;
    readonly Action started;
    readonly Stopwatch time = new();
    Painter painter = null!;
    double lastFrame;
    string? screenshot;
    int lastWheel;
    bool wasBack;

    /// <param name="stage">What is shown.</param>
    /// <param name="title">On the window's frame.</param>
    /// <param name="started">Builds the first scene, once drawing is possible.</param>
    public Window(Stage stage, string title, Action started)
    {
        (Stage, this.started) = (stage, started);
        graphics = new GraphicsDeviceManager(this)
        {
            PreferredBackBufferWidth = 540, PreferredBackBufferHeight = 1080,
            GraphicsProfile = GraphicsProfile.HiDef, SynchronizeWithVerticalRetrace = true,
        };
        IsMouseVisible = true;
        Window.Title = title;
        Window.AllowUserResizing = true;
        Window.TextInput += (_, typed) => stage.Interface.Type(typed.Character);
        FramesPerSecond = 60;
    }

    public Stage Stage { get; }

    /// <summary>The size of the drawing area in pixels, never zero.</summary>
    public Point Size => new(Math.Max(1, GraphicsDevice.Viewport.Width), Math.Max(1, GraphicsDevice.Viewport.Height));

    public int FramesPerSecond
    {
        get => (int)Math.Round(1 / TargetElapsedTime.TotalSeconds);
        set => TargetElapsedTime = TimeSpan.FromSeconds(1.0 / value);
    }

    /// <summary>Game seconds per real second of the whole engine, for tests and balance runs.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Called after each drawn frame.</summary>
    public event Action? FrameDrawn;

    /// <summary>Saves the next picture as a PNG file.</summary>
    public void SaveScreenshot(string file) => screenshot = file;

    protected override void LoadContent()
    {
        ArtStore.Shared.Device = GraphicsDevice;
        painter = new Painter(GraphicsDevice);
        started();
        time.Start();
    }

    protected override void Update(GameTime gameTime)
    {
        if (IsActive) ReadInput();
        double now = time.Elapsed.TotalSeconds;
        Stage.Advance((float)(now - lastFrame) * Speed);
        lastFrame = now;
    }

    protected override void Draw(GameTime gameTime)
    {
        GraphicsDevice.Clear(Color.Black);
        painter.Begin();
        Stage.Draw(painter, Size);
        painter.Flush();
        if (screenshot != null) WriteScreenshot(screenshot);
        screenshot = null;
        FrameDrawn?.Invoke();
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing) painter?.Dispose();
        base.Dispose(disposing);
    }

    void ReadInput()
    {
        MouseState mouse = Mouse.GetState();
        bool back = Keyboard.GetState().IsKeyDown(Keys.Escape);
        Stage.Interface.Window = Size;
        Stage.Interface.Finger.See(mouse.Position.ToVector2(), mouse.LeftButton == ButtonState.Pressed,
            (mouse.ScrollWheelValue - lastWheel) / 120f, back && !wasBack);
        (lastWheel, wasBack) = (mouse.ScrollWheelValue, back);
    }

    void WriteScreenshot(string file)
    {
        Point size = Size;
        var pixels = new Color[size.X * size.Y];
        GraphicsDevice.GetBackBufferData(pixels);
        using var picture = new Texture2D(GraphicsDevice, size.X, size.Y);
        picture.SetData(pixels);
        using FileStream stream = File.Create(file);
        picture.SaveAsPng(stream, size.X, size.Y);
    }
}
