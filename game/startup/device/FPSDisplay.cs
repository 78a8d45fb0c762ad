namespace Wendlow;

/// Knows how long frames take and can show it. A machine that keeps falling behind is set to half the rate, which it can hold.
public sealed class FPSDisplay : Node2D
{
    const float Smoothing = 0.1f, LeastShare = 0.8f;
    const int ForgivenReadings = 5;

    readonly Label _line = new() { Anchor = Anchor.TopLeft, Style = Fonts.Body.On(Hues.Night) };
    bool _batterySaveMode;
    int _targetFrameRate;
    int _occurrences;

    public FPSDisplay()
    {
        Layer = Layers.Developer;
        Children = [_line];
    }

    /// Seconds for a frame, smoothed.
    public float DeltaTime { get; private set; }

    public bool ShowFPS { get => _line.Active; set => _line.Active = value; }

    protected override void Awake()
    {
        _targetFrameRate = Window.FrameRate;
        _batterySaveMode = SettingsData.IsBatterySaverEnabled;
    }

    protected override void Resized() => _line.Style = _line.Style.At(Math.Max(1, (int)Area.Height * 2 / 100));

    protected override void Update()
    {
        DeltaTime += (Game.RealDelta - DeltaTime) * Smoothing;
        if (ShowFPS)
            _line.Text = $"{DeltaTime * 1000:0.0} ms ({1 / DeltaTime:0.} fps)";
        if (!_batterySaveMode && _targetFrameRate > 0 && Game.Frame % _targetFrameRate == 0)
            Watch();
    }

    void Watch()
    {
        // Once it is on, nobody watches until the next run: a player who switches it off again has her way.
        _batterySaveMode = SettingsData.IsBatterySaverEnabled;
        if (_batterySaveMode)
            return;
        // A window in the background is slow on purpose.
        _occurrences = App.Focused && 1 / DeltaTime < LeastShare * _targetFrameRate ? _occurrences + 1 : 0;
        if (_occurrences <= ForgivenReadings)
            return;
        Log.Info("Auto-enabling battery saver mode after 5 occurrences with less than 80% of the target frame rate.");
        SettingsData.IsBatterySaverEnabled = true;
        _targetFrameRate = ApplicationInitializer.SavingFrameRate;
        _occurrences = 0;
    }
}
