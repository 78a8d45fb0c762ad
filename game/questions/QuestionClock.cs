namespace Wendlow;

/// The time that is left for an answer. It runs out along the edge of the card and stands as a number above it.
public sealed class QuestionClock : Node2D
{
    /// The last seconds, in which it turns red and can be heard.
    const float Final = 5.2f;

    const string Sound = "Countdown";
    const float EdgeWidth = 12;

    readonly float _radius, _lip;
    readonly Plate _plate = new() { Anchor = Anchor.Top, Pivot = new(0.5f), Size = new(128), Scale = Vector2.Zero };
    double _limit;
    float _seconds, _left;
    bool _running, _heard;

    /// Both are those of the card.
    public QuestionClock(float radius, float lip)
    {
        _radius = radius;
        _lip = lip;
        Children = [_plate];
    }

    /// `limit` is the moment in real time at which it ends.
    public void StartTimer(double limit, float seconds)
    {
        _limit = limit;
        _seconds = seconds;
        _running = true;
        _heard = false;
        Update();
        _plate.ScaleTo(1, 0.3f, Ease.OutBack);
    }

    public void StopTimer()
    {
        if (!_running)
            return;
        _running = false;
        Silence();
        _plate.StopMoves();
        _plate.ScaleTo(0, 0.2f, Ease.InBack);
        Redraw();
    }

    protected override void Update()
    {
        if (!_running)
            return;
        _left = (float)Math.Max(0, _limit - Game.RealTime);
        var tone = _left > Final ? Hues.Go : Warning(_left / Final);
        if (_plate.Show((int)MathF.Ceiling(_left), tone) && _left < Final)
            _plate.Punch(0.15f, 0.3f);
        if (_left <= Final && !_heard)
        {
            _heard = true;
            new PlayAudioTriggerEffect(Sound).Trigger();
        }
        Redraw();
    }

    protected override void Disappeared()
    {
        _running = false;
        Silence();
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (!_running || _left <= 0)
            return;
        canvas.Save();
        if (_left < _seconds)
            ClipTo(canvas, _left / _seconds);
        canvas.Rim(Area with { Bottom = Area.Bottom - _lip }, _radius, _plate.Tone, EdgeWidth);
        canvas.Restore();
    }

    /// By way of gold, since green and red make mud.
    static SKColor Warning(float share) =>
        share > 0.5f ? Calc.Blend(Hues.Gold, Hues.Go, share * 2 - 1) : Calc.Blend(Hues.Alert, Hues.Gold, share * 2);

    /// Like the hand of a clock, what is over lies to the right of noon.
    void ClipTo(SKCanvas canvas, float share)
    {
        using var builder = new SKPathBuilder();
        var reach = Area.Width + Area.Height;
        builder.MoveTo(Area.MidX, Area.MidY);
        builder.ArcTo(new(Area.MidX - reach, Area.MidY - reach, Area.MidX + reach, Area.MidY + reach), -90, -360 * share, false);
        builder.Close();
        using var wedge = builder.Detach();
        canvas.ClipPath(wedge, SKClipOperation.Intersect, true);
    }

    void Silence()
    {
        if (_heard && AudioManager.IsCreated)
            AudioManager.Instance.StopAudioClip(Sound);
        _heard = false;
    }

    sealed class Plate : Node2D
    {
        readonly Label _number = new() { Align = Align.Center };

        public Plate() => Add(_number);

        public SKColor Tone { get; private set; }

        /// True when it is another number than before.
        public bool Show(int number, SKColor tone)
        {
            if (tone != Tone)
            {
                Tone = tone;
                _number.Style = Fonts.Title.On(tone);
                Redraw();
            }
            var text = number.ToString();
            var changed = text != _number.Text;
            _number.Text = text;
            return changed;
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2, Hues.Paper);
            canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2 - 9, Tone);
        }
    }
}
