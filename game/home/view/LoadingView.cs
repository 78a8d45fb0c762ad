namespace Wendlow;

/// Two banks of clouds that meet in the middle of the window while the scene behind them is exchanged.
public sealed class LoadingView : AnimationView
{
    const float Seconds = 0.25f;

    readonly Bank _left = new(-1), _right = new(1);
    readonly LoadingIcon _icon = new() { Size = new(300) };

    public LoadingView()
    {
        Solid = true;
        Active = false;
        Layer = Layers.Splash;
        WaitForAnimations = true;
        Children = [_left, _right, _icon];
        ShowClip = new Clip("Close", Seconds).Track(0, Seconds, Open, 1, 0, Ease.OutCubic);
        HideClip = new Clip("Open", Seconds).Track(0, Seconds, Open, 0, 1, Ease.InCubic);
    }

    public override bool Contains(Vector2 canvasPoint) => true;

    public override async Task Show(CancellationToken token)
    {
        if (Active)
            return;
        AudioManager.Instance.PlayAudioClip("Whoosh");
        await base.Show(token);
        _icon.SetLoading(true);
    }

    public override Task Hide(CancellationToken token)
    {
        _icon.SetLoading(false);
        return base.Hide(token);
    }

    /// Each bank leaves on its own side, however wide the window is.
    void Open(float open)
    {
        var way = Canvas.FromScreen(Window.Size).X + Bank.Overhang;
        _left.Shift = new(-way * open, 0);
        _right.Shift = new(way * open, 0);
    }

    sealed class Bank : Node2D
    {
        public const float Overhang = 460;

        static readonly SKColor Shade = Hues.Hex(0xBFE3F7), Light = Hues.Hex(0xFAFDFF);

        readonly int _side;
        readonly (float X, float Y, float Radius)[] _puffs;

        public Bank(int side)
        {
            _side = side;
            var chance = new Chance(4);
            // Wide windows show what lies far behind the edge.
            _puffs =
            [
                .. Enumerable.Range(0, 50).Select(i => (chance.Float(-2600, -200), chance.Float(0, 2600), chance.Float(110, 190))),
                .. Enumerable.Range(0, 44).Select(i => (chance.Float(-180, 250), i * 60f + chance.Float(-30, 30), chance.Float(110, 190))),
            ];
        }

        protected override void Draw(SKCanvas canvas)
        {
            // The puffs of both banks lie over the middle, and behind them everything is cloud.
            var middle = Area.MidX;
            canvas.DrawRect(_side < 0 ? new SKRect(-6000, -200, middle + 30, Area.Height + 200) : new SKRect(middle - 30, -200, 6000, Area.Height + 200),
                Brush.Fill(Light));
            foreach (var (x, y, radius) in _puffs)
                canvas.Disc(middle - _side * x, y - 200, radius, Shade);
            foreach (var (x, y, radius) in _puffs)
                canvas.Disc(middle - _side * (x - 26), y - 222, radius * 0.93f, Light);
        }
    }
}
