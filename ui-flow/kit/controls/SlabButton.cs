namespace Vistrel;

/// Base of the buttons that are a slab of colour, which sinks into its lip when pressed. What lies on it sinks with it.
public abstract class SlabButton : VistrelButton
{
    /// Nobody sees a button and clicks it in less time.
    const double LeastRest = 0.5;

    readonly Node2D _face;
    SKColor _tone;
    float _radius, _lip;
    float _depth;
    double _arrived;

    /// It was new when it came under a resting pointer.
    bool _unaimed;
    Tween? _sinking, _growing;

    protected SlabButton(SKColor tone, float radius, float lip, params Node2D[] content)
    {
        _tone = tone;
        _radius = radius;
        _lip = lip;
        OnClickTriggerEffect = PlayAudioTriggerEffect.Click;
        Add(_face = new Node2D { Children = content });
        ShowDepth();
    }

    public SKColor Tone
    {
        get => _tone;
        set
        {
            Paint(ref _tone, value);
            Restyle();
        }
    }

    /// What it does, such as paying, is not easily undone: it `Rests`, and is `Keyless`.
    public bool Spends { get; set; }

    /// Enter and Space don't press it, even when it is the only one of its kind.
    public bool Keyless { get => field || Spends; set; }

    /// It takes no click before she can have seen it, and waits longer while she still clicks on what was there before. Others only wait for that.
    public bool Rests { get => field || Spends; set; }

    public bool TakesClicks => !Rests ? Pointer.Means(_arrived, double.NegativeInfinity, LeastRest)
        : !_unaimed || !Spends ? Pointer.Means(_arrived, LeastRest)
        // However long she clicks on and on at what was here before, she does not mean to pay.
        : Pointer.Means(_arrived, LeastRest + Reading, double.PositiveInfinity);

    /// Further seconds, to read what it costs when it appears where she has just clicked.
    public double Reading { get; set; }

    protected float Radius { get => _radius; set => Paint(ref _radius, value); }

    protected float Lip
    {
        get => _lip;
        set
        {
            Paint(ref _lip, value);
            ShowDepth();
        }
    }

    protected bool IsOff => State == ButtonState.Disabled;

    /// The colour on which texts stand now.
    protected SKColor Ground => IsOff ? Hues.Off : _tone;

    /// Texts follow the ground.
    protected virtual void Restyle() { }

    protected override void Draw(SKCanvas canvas) =>
        Surface.Slab(_tone, _radius, _lip, (int)MathF.Round(_depth * _lip * 0.7f), IsOff).Draw(canvas, Area);

    /// Keys that answer or pay wait as clicks do.
    public override void OnSubmit()
    {
        if (!Rests || Keys.Means(_arrived, LeastRest))
            base.OnSubmit();
    }

    /// A click does something else from now on, or in so many seconds: it counts once she has seen that.
    /// On a button that `Rests`, a press that has begun before never does.
    public void ChangeMeaning(float delay = 0)
    {
        _arrived = Game.SeenTime + delay;
        if (Rests && Held)
            Pointer.NoClick();
    }

    /// For pages that turn: she may have aimed at what was there before.
    public static void LetRest(Node host) => LetRest(host, after: 0);

    /// Lets something grow out of nothing. What can be bought there takes clicks once she has seen it stand.
    public static Tween LetGrow(Node2D host, float seconds, float delay = 0)
    {
        LetRest(host, after: delay + seconds);
        host.Scale = Vector2.Zero;
        return host.ScaleTo(1, seconds, Ease.OutBack, delay);
    }

    /// On a popup it first has to come to its place.
    protected override void Appeared()
    {
        base.Appeared();
        _arrived = Math.Max(Math.Max(_arrived, Game.SeenTime), FindAbove<Popup>()?.Settles ?? 0);
    }

    /// Under a pointer that stands still, the button has slid there or what lay over it has left. A click now may have been meant for something else.
    protected override void PointerEnter(PointerEvent e)
    {
        base.PointerEnter(e);
        _unaimed = e.Still && Game.SeenTime < _arrived + LeastRest;
        if (e.Still)
            _arrived = Math.Max(_arrived, Game.SeenTime);
    }

    protected override void PointerDown(PointerEvent e)
    {
        base.PointerDown(e);
        if (TakesClicks)
            _unaimed = false;
        else
            e.NoClick();
    }

    protected override void StateChanged(ButtonState state, bool instant)
    {
        base.StateChanged(state, instant);
        Redraw();
        Restyle();
        var down = state == ButtonState.Pressed;
        if (instant)
        {
            Sink(down ? 1 : 0);
            Scale = Vector2.One;
            return;
        }
        if (down)
            Move(0.06f, 1, 0.95f, Ease.OutQuad);
        // A quick click is over before the face has begun to sink.
        else if (_depth > 0 || _sinking is { Running: true })
            Move(0.3f, 0, 1, Ease.OutBack);
    }

    static void LetRest(Node host, float after)
    {
        foreach (var button in host.FindAll<SlabButton>())
            button.ChangeMeaning(after);
    }

    void Move(float seconds, float depth, float size, Ease ease)
    {
        _sinking?.Stop();
        _growing?.Stop();
        _sinking = new Tween(this, _depth, depth, seconds / 2, Sink);
        _growing = new Tween(this, Scale.X, size, seconds, scale => Scale = new(scale), ease);
    }

    void Sink(float depth)
    {
        _depth = depth;
        ShowDepth();
    }

    void ShowDepth()
    {
        _face.Margins = new(0, 0, 0, _lip);
        _face.Shift = new(0, -_depth * _lip * 0.7f);
        Redraw();
    }
}
