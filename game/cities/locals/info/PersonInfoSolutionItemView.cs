namespace Wendlow;

/// What one step of help does for a local. It is struck off when it is done.
public sealed class PersonInfoSolutionItemView : Row
{
    readonly Label _text = new() { Style = Fonts.Body, Wrap = true, Grow = 1 };
    readonly Marker _marker = new() { Size = new(52) };

    public PersonInfoSolutionItemView() : base(Gaps.S) => Children = [_marker, _text];

    public void Init(string text) => _text.Text = text;

    /// `completed`: all of her steps are done.
    public void Set(bool filled, bool completed)
    {
        _marker.Filled = filled;
        _marker.Completed = completed;
        _text.Style = Fonts.Body.In(filled ? Hues.Quiet : Hues.Ink) with { Strike = filled };
        _text.Alpha = 1;
    }

    sealed class Marker : Node2D
    {
        public bool Filled { get; set => Paint(ref field, value); }
        public bool Completed { get; set => Paint(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2 + (Completed ? 4 : -2), Completed ? Hues.Gold : Hues.Board);
            if (Filled || Completed)
                canvas.Check(Area.MidX, Area.MidY, Area.Width - 4);
            else
                canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2 - 8, Hues.Paper);
        }
    }
}
