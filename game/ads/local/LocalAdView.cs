/*
 * Draws one poster as four moving cutouts before a painted landscape, and keeps the clock of its
 * showing. `Init` sets the length, the texts and the pictures and starts the clock anew. From then
 * on `Update` advances the clock, and `ShowTime` gives the same share of elapsed time to the bar
 * and to the scenery. The view does not close itself: its controller watches `IsOver` and
 * `CloseButton`.
 */
namespace Wendlow;

/// A travel poster that comes alive, and how long it still runs.
public sealed class LocalAdView : DOTweenViewPopupAnimation
{
    readonly Scenery _scenery = new() { Height = 880, Mask = true };
    readonly Label _title = new() { Style = Fonts.Title, Align = Align.Center };
    readonly Label _slogan = new() { Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Align = Align.Center };
    readonly Bar _time = new() { Height = 56 };
    string _timeTerm = "";
    /// <summary>
    /// Not zero, because `ShowTime` divides by it. `Init` needs a length above zero for the same
    /// reason.
    /// </summary>
    float _seconds = 1;
    float _played;

    public LocalAdView()
    {
        Layer = Layers.Film;
        Popup = new(Terms.Get("Ad/Title")) { Children = [_scenery, new Column(Gaps.XS) { Children = [_title, _slogan] }, _time] };
        Popup.Ribbon.Tone = Hues.Info;
    }

    public Button CloseButton => Popup.Close;
    public bool IsOver => _played >= _seconds;

    public void Init(Poster poster, bool rewarded, float seconds)
    {
        _seconds = seconds;
        _played = 0;
        _timeTerm = rewarded ? "Ad/RewardIn" : "Ad/OverIn";
        _title.Text = Terms.Get(poster.Term);
        // Each poster needs two texts: "Ad/Egypt" takes its slogan from "Ad/EgyptSlogan".
        _slogan.Text = Terms.Get(poster.Term + "Slogan");
        _scenery.Init(poster);
        ShowTime();
    }

    protected override void Update()
    {
        // Capped at the full length, so the share handed on stays within 1 and `IsOver` holds once
        // the end is reached.
        _played = Math.Min(_seconds, _played + Game.RealDelta);
        ShowTime();
    }

    void ShowTime()
    {
        _time.Value = _played / _seconds;
        // Rounded up and never below 1: of 6 seconds, 5.5 left reads 6, 0.8 left reads 1, and so
        // does the very end.
        _time.Text = Terms.Format(_timeTerm, Math.Max(1, (int)MathF.Ceiling(_seconds - _played)));
        _scenery.Move(_played / _seconds);
    }

    sealed class Scenery : Node2D
    {
        readonly Image _passing = Cutout(190, Anchor.TopLeft, new(60, -130));
        readonly Image _picture = Cutout(560, Anchor.Bottom, new(0, 130));
        readonly Image _left = Cutout(250, Anchor.BottomLeft, new(30, 50));
        readonly Image _right = Cutout(230, Anchor.BottomRight, new(-40, 40));
        /// <summary>
        /// Gives `Draw` colours to paint with even before the first `Init`.
        /// </summary>
        Poster _poster = Poster.All[0];

        public Scenery() => Children = [_passing, _picture, _left, _right];

        public void Init(Poster poster)
        {
            Paint(ref _poster, poster);
            _passing.Picture = Picture.Shipped(poster.Passing);
            _picture.Picture = Picture.Shipped(poster.Picture);
            _left.Picture = Picture.Shipped(poster.Left);
            _right.Picture = Picture.Shipped(poster.Right);
        }

        /// `part` is the share of the time that has passed, from 0 to 1.
        public void Move(float part)
        {
            // A steady drift with a sway of up to 12 on top. Halfway it stands at 290 and about
            // 33: 45 from the drift, less nearly 12 from the sine.
            _passing.Shift = new(part * 580, part * 90 + MathF.Sin(part * 9) * 12);
            _picture.Scale = new(0.94f + part * 0.1f);
            _left.Angle = MathF.Sin(part * 12) * 3;
            // The absolute value turns the sine into hops, a little over six of them in the whole
            // time.
            _right.Shift = new(-part * 70, MathF.Abs(MathF.Sin(part * 20)) * 10);
        }

        protected override void Draw(SKCanvas canvas)
        {
            // Paired with `Restore`, so that the rounded clip does not cut what is drawn on this
            // canvas afterwards.
            canvas.Save();
            using var frame = new SKRoundRect(Area, Radii.Card);
            canvas.ClipRoundRect(frame, antialias: true);
            canvas.Box(Area, 0, _poster.Sky.Pale(0.62f));
            canvas.Disc(Area.Width * 0.78f, 200, 150, _poster.Sky.Pale(0.75f));
            canvas.Disc(Area.Width * 0.78f, 200, 100, Hues.Paper);
            // The centres of both ground discs lie below the lower edge, so only their tops show
            // as hills: 950 - 640 = 310 high here, 1400 - 1180 = 220 for the next, which is
            // painted over it.
            canvas.Disc(Area.Width * 0.85f, Area.Height + 640, 950, _poster.Ground.Pale(0.5f));
            canvas.Disc(Area.Width * 0.25f, Area.Height + 1180, 1400, _poster.Ground.Pale(0.25f));
            canvas.Restore();
        }

        static Image Cutout(float size, Anchor anchor, Vector2 offset) =>
            new() { DieCut = true, Solid = false, Size = new(size), Anchor = anchor, Offset = offset };
    }
}
