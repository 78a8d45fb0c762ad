/*
 * Draws a disc under the letter until the answer is judged, then a white rim with a check mark or
 * a cross. `Show` stores the state and asks for a redraw, and `Draw` reads it back through
 * `IsMarked`.
 */
namespace Wendlow;

/// The round sign at the left of an answer: its letter, later a check mark or a cross.
sealed class AnswerSign : Node2D
{
    QuestionAnswerState _state;

    public AnswerSign()
    {
        Anchor = Anchor.Left;
        Offset = new(32, 0);
        Size = new(68);
        Children = [Letter];
    }

    public Label Letter { get; } = new() { Style = Fonts.Label.At(42).In(SKColors.White), Align = Align.Center };

    public void Show(QuestionAnswerState state)
    {
        // A pop still running would overwrite the scale set below.
        this.StopMoves();
        _state = state;
        Letter.Active = !IsMarked;
        Scale = new(IsMarked ? 0.2f : 1);
        if (IsMarked)
            this.ScaleTo(1, 0.3f, Ease.OutBack with { Overshoot = 4 });
        Redraw();
    }

    bool IsMarked => _state is QuestionAnswerState.Correct or QuestionAnswerState.Incorrect;

    protected override void Draw(SKCanvas canvas)
    {
        var x = Area.MidX;
        var y = Area.MidY;
        var radius = Area.Width / 2;
        if (!IsMarked)
        {
            canvas.Disc(x, y, radius, Hues.Info);
            return;
        }
        canvas.Rim(Area, radius, SKColors.White, 7);
        if (_state == QuestionAnswerState.Incorrect)
        {
            canvas.Cross(x, y, radius * 0.34f, SKColors.White, 9);
            return;
        }
        // Two strokes meet at the low point of the check mark: with radius 34 it lies about 3 left
        // of the centre and 11 below.
        canvas.Stroke(SKColors.White, 9, x - radius * 0.42f, y + radius * 0.02f, x - radius * 0.1f, y + radius * 0.32f);
        canvas.Stroke(SKColors.White, 9, x - radius * 0.1f, y + radius * 0.32f, x + radius * 0.44f, y - radius * 0.28f);
    }
}
