namespace Olvix;

/// The order in which the letters of a title begin.
public enum AnimatedTMPTextArcAppearStyle
{
    Random = 0,
    LeftToRight = 1,
    RightToLeft = 2,
    CenterOut = 3,
}

/// A title on a flat arch. Its letters pop up one after the other; before that there is nothing to see.
public class AnimatedTMPTextArc : Label
{
    /// In degrees: a piece of a circle as wide as the text.
    const float Arch = 20;

    /// How far a letter comes from below.
    const float Rise = 20;

    const float LongestRandomDelay = 0.5f;

    Letter[] _letters = [];
    IReadOnlyList<Glyph>? _spelled;
    Tween? _playing;
    bool _waiting = true, _hiding;

    public AnimatedTMPTextArc() => Align = Align.Center;

    /// Seconds that each letter takes.
    public float Duration { get; set; } = 1;

    public AnimatedTMPTextArcAppearStyle AppearStyle { get; init; }
    public bool Fade { get; init; }
    public bool Autoplay { get; init; }

    /// The letters grow and rise by themselves afterwards; with `Fade` they are gone then.
    public bool Disappear { get; init; }
    public float DisappearDelay { get; init; } = 0.5f;
    public float DisappearDuration { get; init; } = 0.5f;
    public float DisappearScale { get; init; } = 1.5f;

    /// The letters grow by `AppearCurve`, when they come and when they leave by themselves.
    public bool CustomAppearCurve { get; init; }
    public Ease AppearCurve { get; init; }

    /// Of the circle on which the letters stand.
    public float Radius => TextWidth / (2 * MathF.Sin(float.DegreesToRadians(Arch / 2)));

    /// Whether the text stands there plainly until it is animated.
    protected virtual bool VisibleAtRest => false;

    /// A duration that is given holds from now on.
    public void Animate(float? duration = null) => Play(duration, hiding: false);

    /// The letters leave as one long line.
    public void AnimateHide(float? duration = null) => Play(duration, hiding: true);

    protected override void Appeared()
    {
        _waiting = !VisibleAtRest;
        if (Autoplay)
            Animate();
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (!_waiting)
            base.Draw(canvas);
    }

    void Play(float? duration, bool hiding)
    {
        var after = Disappear && !hiding ? DisappearDelay + DisappearDuration : 0;
        _hiding = hiding;
        Duration = duration ?? Duration;
        _waiting = false;
        _playing?.Stop();
        _spelled = null;
        var length = Duration + after + (AppearStyle == AnimatedTMPTextArcAppearStyle.Random ? LongestRandomDelay : Duration);
        // The frame may be drawn before the first step.
        Pose(0);
        _playing = new Tween(this, 0, length, length, Pose, Ease.Linear);
    }

    void Pose(float time)
    {
        Spell();
        foreach (var letter in _letters)
            if (_hiding)
                Go(letter, time - letter.Delay);
            else
                Come(letter, time - letter.Delay);
    }

    void Come(Letter letter, float time)
    {
        var come = Part(time, Duration);
        var gone = Disappear ? Part(time - Duration - DisappearDelay, DisappearDuration) : 0;
        var height = Rise * (Ease.OutBack.At(come) - 1 + Ease.InBack.At(gone));
        var grown = (CustomAppearCurve ? AppearCurve : Ease.OutBack).At(come);
        var scale = gone > 0 ? Calc.MixFree(grown, DisappearScale, (CustomAppearCurve ? AppearCurve : Ease.InSine).At(gone)) : grown;
        Place(letter, height, scale, Fade ? Ease.InSine.At(come) * (1 - Ease.InSine.At(gone)) : 1);
    }

    void Go(Letter letter, float time)
    {
        var gone = Ease.InSine.At(Part(time, Duration));
        Place(letter, -Rise * gone, 1 - gone, Fade ? 1 - gone : 1);
    }

    void Place(Letter letter, float height, float scale, float alpha)
    {
        var glyph = letter.Glyph;
        glyph.Offset = new(0, height - Radius * (1 - MathF.Cos(float.DegreesToRadians(letter.Angle))));
        glyph.Angle = -letter.Angle;
        glyph.Scale = scale;
        glyph.Alpha = alpha;
    }

    /// When the text changes in the middle of its animation, the new letters go on from the same moment.
    void Spell()
    {
        if (_spelled == Glyphs)
            return;
        _spelled = Glyphs;
        // What ends a line takes no place on the arch.
        var lines = _spelled.GroupBy(glyph => _hiding ? 0 : glyph.Line)
            .Select(line => line.Reverse().SkipWhile(glyph => !glyph.Visible).Reverse().ToArray()).ToArray();
        var step = Arch / Math.Max(1, lines.Select(line => line.Length).DefaultIfEmpty().Max() - 1);
        _letters =
        [
            .. from line in lines
               from letter in line.Index()
               where letter.Item.Visible
               select new Letter(letter.Item, step * (letter.Index - (line.Length - 1) / 2f), DelayOf(letter.Index, line.Length)),
        ];
    }

    /// From right to left, the last letter comes at once, but leaves only after a turn of waiting.
    float DelayOf(int index, int count) => AppearStyle switch
    {
        AnimatedTMPTextArcAppearStyle.Random => Game.Chance.Float(0, LongestRandomDelay),
        AnimatedTMPTextArcAppearStyle.LeftToRight => Duration / count * index,
        AnimatedTMPTextArcAppearStyle.RightToLeft => Duration / count * (count - index - (_hiding ? 0 : 1)),
        AnimatedTMPTextArcAppearStyle.CenterOut => Duration / count * Math.Abs(index - (count - 1) / 2f),
        _ => 0,
    };

    static float Part(float time, float length) => length > 0 ? Math.Clamp(time / length, 0, 1) : time < 0 ? 0 : 1;

    /// The angle is that of its place on the arch, negative on the left.
    readonly record struct Letter(Glyph Glyph, float Angle, float Delay);
}
