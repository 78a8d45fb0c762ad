using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Raylib_cs;

namespace Engine;

/// The window of the operating system, with the two that paint on it: raylib the scene, Skia the interface.
sealed class Display : IDisposable
{
    const uint Rgba8 = 0x8058;
    const int LeastWidth = 270, LeastHeight = 480;
    const string WidthKey = "WindowWidth", HeightKey = "WindowHeight";
    const string NoGraphics = "No window: there is no driver for OpenGL 3.3. Install that of the graphics card.";

    /// Milliseconds. Pictures and texts that were not shown for so long leave the graphics card.
    const int KeptUnseen = 5000;

    static readonly KeyboardKey[] Repeating = [.. new[]
    {
        Key.Backspace, Key.Delete, Key.Left, Key.Right, Key.Up, Key.Down,
    }.Select(key => (KeyboardKey)key)];

    static readonly KeyboardKey[] CommandKeys =
        OperatingSystem.IsMacOS() ? [KeyboardKey.LeftSuper, KeyboardKey.RightSuper] : [KeyboardKey.LeftControl, KeyboardKey.RightControl];

    static readonly KeyboardKey[] ShiftKeys = [KeyboardKey.LeftShift, KeyboardKey.RightShift];

    /// Known also to what this window's game does beside its main thread, and not to other games in the process.
    static readonly AsyncLocal<bool> Open = new();

    readonly GRContext _painter;
    readonly SceneRenderer _renderer;
    readonly Pace _pace;
    readonly WaitingEvents _waiting = new();
    readonly bool _keepsSize;
    SKSurface? _surface;
    Vector2 _size, _pointer;
    bool _touched;
    bool _held;
    bool _inside, _away;
    bool _stale = true;

    /// The system may have dropped what the window showed.
    bool _lost;
    bool _shown;
    Cursor _cursor;

    public unsafe Display(string title, int width, int height, bool fitsScreen = true, bool turnsWithScreen = false)
    {
        if (OperatingSystem.IsLinux())
            LinuxMemory.SetUp();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Tell);
        const ConfigFlags Flags = ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow | ConfigFlags.HiddenWindow;
        // Only there a point of the screen is more than one pixel of the window.
        Raylib.SetConfigFlags(OperatingSystem.IsMacOS() ? Flags | ConfigFlags.HighDpiWindow : Flags);
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            throw new NotSupportedException(NoGraphics);
        Raylib.SetWindowMinSize(Math.Min(width, LeastWidth), Math.Min(height, LeastHeight));
        Raylib.SetExitKey(KeyboardKey.Null);
        _keepsSize = fitsScreen;
        if (fitsScreen)
            FitScreen(width, height, turnsWithScreen);
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
        _painter = (GRGlInterface.Create() is { } gl ? GRContext.CreateGl(gl) : null) ?? throw new NotSupportedException(NoGraphics);
        _renderer = new();
        _pace = new() { OnProcessor = OpenGl.OnProcessor() };
        // The first picture stands for a while. Only with these two do we and the driver know by then what size the window has got.
        Raylib.SwapScreenBuffer();
        Raylib.PollInputEvents();
        Open.Value = true;
    }

    public static bool IsOpen => Open.Value;

    /// Called now and then while a picture is drawn, which may take long.
    public Action? Meanwhile { get; set; }

    /// The window's button was pressed. Whoever acts on it takes it back.
    public bool Closing { get; set; }

    public (int Calls, int Triangles) Costs => (_renderer.Calls, _renderer.Triangles);

    public float Dpi => 96 * Raylib.GetWindowScaleDPI().Y;

    /// Some systems give a minimised window the focus back when the pointer is where it was.
    public bool Focused => Raylib.IsWindowFocused() && !Minimised;
    public bool Minimised => Raylib.IsWindowMinimized();

    /// The player looks elsewhere, so pictures are rare.
    public bool Dozes { get; set; }

    public static string? Missing() => OperatingSystem.IsLinux() ? LinuxDisplay.Missing()
        : OperatingSystem.IsWindows() && !WindowsDisplay.CanDraw() ? NoGraphics : null;

    public static void Sleep(double seconds) => Raylib.WaitTime(seconds);

    public unsafe void SetIcon(Picture icon)
    {
        using var pixels = new SKBitmap(icon.Width, icon.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        icon.Face.ReadPixels(pixels.PeekPixels());
        Raylib.SetWindowIcon(new Raylib_cs.Image
        {
            Data = (void*)pixels.GetPixels(),
            Width = icon.Width,
            Height = icon.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        });
    }

    public void ShowCursor(Cursor cursor)
    {
        if (cursor == _cursor)
            return;
        _cursor = cursor;
        Raylib.SetMouseCursor(cursor switch { Cursor.Hand => MouseCursor.PointingHand, Cursor.Text => MouseCursor.IBeam, _ => MouseCursor.Default });
    }

    /// The size in pixels, when it has changed.
    public Vector2? TakeSize()
    {
        var size = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        if (size == _size || Minimised || size.X < 1 || size.Y < 1)
            return null;
        // The first size is the game's, later ones are the player's and are kept. That of the whole screen is not: a key leads to it.
        if (_keepsSize && _size != default && !Raylib.IsWindowState(ConfigFlags.BorderlessWindowMode))
        {
            Preferences.Device.Set(WidthKey, Raylib.GetScreenWidth());
            Preferences.Device.Set(HeightKey, Raylib.GetScreenHeight());
        }
        _surface?.Dispose();
        _surface = null;
        _stale = true;
        return _size = size;
    }

    /// Whether the pointer has moved, clicked or scrolled over the window since the last call.
    public bool TakeTouch()
    {
        var touched = _touched;
        _touched = false;
        return touched;
    }

    public void Listen(RawInput input)
    {
        _waiting.Look(_held);
        _lost |= Minimised || WaitingEvents.TakeUncovered();
        Raylib.PollInputEvents();
        Closing |= Raylib.WindowShouldClose();

        // The library knows only how the pointer is now. A click may be over by then, or the pointer elsewhere.
        foreach (var press in _waiting.Presses)
            Point(input, press.Place, press.Down);
        var place = Raylib.GetMousePosition();
        Point(input, place, Raylib.IsMouseButtonDown(MouseButton.Left));
        if (HasLeft(place))
            input.Leave();
        var notches = Raylib.GetMouseWheelMoveV().Y;
        if (notches != 0)
            input.Turn(notches);
        _touched |= place != _pointer || notches != 0;
        _pointer = place;

        // Of Control and Shift, too, it knows only how they are now. They may be up again since the key was struck.
        var now = (Commanding: IsDown(CommandKeys), Shifting: IsDown(ShiftKeys));
        var guess = now;
        for (var i = 0; (KeyboardKey)Raylib.GetKeyPressed() is not KeyboardKey.Null and var key; i++)
        {
            (input.Commanding, input.Shifting) = i < _waiting.HeldWithKeys.Count ? _waiting.HeldWithKeys[i] : guess;
            guess.Commanding |= CommandKeys.Contains(key);
            Strike(input, key);
            // The library tells of letters apart from keys. A letter's key says when it was typed.
            if (Writes(key) && !input.Commanding)
                TypeNext(input);
        }
        (input.Commanding, input.Shifting) = now;
        foreach (var key in Repeating)
            if (Raylib.IsKeyPressedRepeat(key))
                input.Strike((Key)key);
        while (TypeNext(input))
        {
        }
    }

    /// Draws a new picture if it would differ from the last one.
    public void Show(GameLoop loop)
    {
        _pace.Dozes = Dozes;
        if (_stale || _lost)
            _pace.Hurry();
        if (Minimised || !_pace.Due(loop.RealTime, _lost || loop.Interface.Changed, _stale || loop.Stage is { Changed: true, Veiled: false }, loop.Stage.Lives))
            return;
        _stale = _lost = false;
        var start = Stopwatch.GetTimestamp();
        var work = Environment.CpuUsage.TotalTime;
        Draw(loop, _pace.Scene, _pace.Smooth, _pace.Detail);
        Raylib.SwapScreenBuffer();
        _pace.Drawn(loop.RealTime, Stopwatch.GetElapsedTime(start).TotalSeconds, (Environment.CpuUsage.TotalTime - work).TotalSeconds);
        loop.Stage.Strained = _pace.Strained;
        if (_shown || loop.Interface.Empty)
            return;
        _shown = true;
        Log.Info($"The first picture came after {App.Age.TotalMilliseconds:0} ms.");
    }

    public unsafe SKImage Shot(GameLoop loop)
    {
        Draw(loop, anew: true, smooth: true, detail: 1);
        // What is drawn now is not shown, so the next frame draws again.
        _stale = true;
        var pixels = Rlgl.ReadScreenPixels((int)_size.X, (int)_size.Y);
        var copy = SKImage.FromPixelCopy(new SKImageInfo((int)_size.X, (int)_size.Y, SKColorType.Rgba8888, SKAlphaType.Opaque), (nint)pixels);
        Raylib.MemFree(pixels);
        return copy;
    }

    public void Dispose()
    {
        Open.Value = false;
        _surface?.Dispose();
        _painter.Dispose();
        DesktopNotices.Clear();
        Raylib.CloseWindow();
    }

    Vector2 PixelsPerPoint => _size / Vector2.Max(Vector2.One, new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));

    void Point(RawInput input, Vector2 place, bool held)
    {
        var pixels = place * PixelsPerPoint;
        input.MoveTo(new(pixels.X, _size.Y - pixels.Y));
        if (held == _held)
            return;
        _held = held;
        _touched = true;
        if (held)
            input.Press();
        else
            input.Release();
    }

    /// A Mac does not tell of a pointer that was there before the window, so one that moves counts as inside.
    bool HasLeft(Vector2 place)
    {
        var wasInside = _inside;
        _inside = Raylib.IsCursorOnScreen();
        return _away = !_inside && (wasInside || _away && place == _pointer);
    }

    static bool TypeNext(RawInput input)
    {
        var character = Raylib.GetCharPressed();
        if (character != 0)
            input.Type(new Rune(character).ToString());
        return character != 0;
    }

    static bool IsDown(KeyboardKey[] either) => Array.Exists(either, key => Raylib.IsKeyDown(key));

    static bool Writes(KeyboardKey key) => key is >= KeyboardKey.Space and < KeyboardKey.Escape or >= KeyboardKey.Kp0 and <= KeyboardKey.KpAdd;

    static void Strike(RawInput input, KeyboardKey key)
    {
        if (key == KeyboardKey.F11)
            Raylib.ToggleBorderlessWindowed();
        else
            input.Strike(key switch
            {
                KeyboardKey.KpEnter => Key.Enter,
                >= KeyboardKey.Kp0 and <= KeyboardKey.Kp9 => Key.One + (key - KeyboardKey.Kp1),
                _ => (Key)key,
            });
    }

    /// Unless the scene is drawn `anew`, the last picture of it serves again.
    void Draw(GameLoop loop, bool anew, bool smooth, float detail)
    {
        Rlgl.EnableDepthMask();
        Rlgl.DisableScissorTest();
        Raylib.ClearBackground(Color.Black);
        if (loop.Stage is { Veiled: false, Camera: { } camera })
        {
            if (anew)
            {
                loop.Stage.Renderer = _renderer;
                Guard.CallAll(loop.Stage.BeginRendering, camera);
                _renderer.Draw(loop.Stage, camera, (int)_size.X, (int)_size.Y, smooth, detail);
            }
            _renderer.Show((int)_size.X, (int)_size.Y);
        }
        loop.Stage.Changed &= !anew;
        Meanwhile?.Invoke();

        _painter.ResetContext();
        loop.Interface.Draw((_surface ??= NewSurface()).Canvas);
        _surface.Flush();
        _painter.Flush();
        _painter.PurgeUnusedResources(KeptUnseen);
        Meanwhile?.Invoke();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    /// As large as the player left the window. At the first start it grows on fine screens, leaves room for the title and the task bar on small ones,
    /// and if it `turns` is wider than high on a screen that is so.
    static void FitScreen(int width, int height, bool turns)
    {
        const float Most = 0.89f;
        var monitor = Raylib.GetCurrentMonitor();
        var screen = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        if (screen.Y < 1)
            return;
        var scale = OperatingSystem.IsMacOS() ? 1 : Raylib.GetWindowScaleDPI().Y;
        var kept = new Vector2(Preferences.Device.Int(WidthKey), Preferences.Device.Int(HeightKey));
        var size = kept.X > 0 && kept.Y > 0 ? Vector2.Min(kept, screen)
            : turns && screen.X > screen.Y ? Lying(screen, scale, Most)
            : new Vector2(width, height) * Math.Min(scale, screen.Y * Most / height);
        var place = Raylib.GetMonitorPosition(monitor) + (screen - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)place.X, (int)place.Y);
    }

    /// Four fifths of the screen's height, more where small texts need it, and 16 : 9 if the screen has room for it.
    static Vector2 Lying(Vector2 screen, float scale, float most)
    {
        const int Readable = 720;
        var height = Math.Clamp(Readable * scale, screen.Y * 0.8f, screen.Y * most);
        return new(Math.Min(height * 16 / 9, screen.X * 0.9f), height);
    }

    /// What window, graphics and sound card complain about stands in the game's own log.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static unsafe void Tell(int level, sbyte* text, sbyte* values) => Log.Warning(Logging.GetLogMessage((nint)text, (nint)values), "Display");

    SKSurface NewSurface()
    {
        using var target = new GRBackendRenderTarget((int)_size.X, (int)_size.Y, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        return SKSurface.Create(_painter, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }
}
