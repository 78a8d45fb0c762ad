/*
 * Asks a question with one right and one wrong answer, placed at random. `SetupQuestion` must come
 * first: it draws `CorrectAnswer`, through which both slots are found, and fades the card in.
 * `Answer` takes one press, colours both slots, fades the card out after a second and then tells
 * the callback whether the press was right.
 */
namespace Wendlow;

/// The mock-up's question card, with two answers.
public sealed class CityQuestion : Card
{
    const float Fade = 0.5f, Press = 0.1f;

    readonly Label _questionText = new() { Style = Fonts.Heading, Align = Align.Center, Wrap = true };
    readonly Slot[] _slots = [new(), new()];
    Action<bool>? _onAnswered;
    bool _answered;

    public CityQuestion() : base(Gaps.M)
    {
        Children = [_questionText, .. _slots];
        // Slots count from 0 and answers from 1; `i` is new in each round, so each button keeps
        // its own number.
        foreach (var (i, slot) in _slots.Index())
            slot.Button.Clicked += () => Answer(i + 1);
    }

    /// 1 or 2.
    public int CorrectAnswer { get; private set; }
    public SKColor DefaultAnswerColor { get; init; } = Hues.Ink;
    public SKColor CorrectAnswerColor { get; init; } = SKColors.White;
    public SKColor IncorrectAnswerColor { get; init; } = SKColors.White;
    public SKColor CorrectImageColor { get; init; } = Hues.Go;
    public SKColor IncorrectImageColor { get; init; } = Hues.Alert;

    Slot Correct => _slots[CorrectAnswer - 1];
    /// <summary>
    /// The other slot: for answer 1 it is index 1, for answer 2 index 0.
    /// </summary>
    Slot Incorrect => _slots[2 - CorrectAnswer];

    public void SetupQuestion(WendlowQuestion question, Action<bool> onAnswered)
    {
        _onAnswered = onAnswered;
        foreach (var slot in _slots)
        {
            slot.Ground.Tone = SKColors.White;
            slot.Text.Style = Fonts.Label.In(DefaultAnswerColor);
        }
        _questionText.Text = question.Question ?? "";
        // The upper bound is left out, so this is 1 or 2. Text 0 is the right answer, and the
        // wrong one is drawn from texts 1 to 3.
        CorrectAnswer = Game.Chance.Int(1, 3);
        Correct.Text.Text = question.GetAnswerText(0);
        Incorrect.Text.Text = question.GetAnswerText(Game.Chance.Int(1, 4));
        Alpha = 0;
        Active = true;
        this.FadeTo(1, Fade);
        _answered = false;
    }

    public void Answer(int index)
    {
        if (_answered)
            return;
        // Set before the wait, so that further presses do nothing until the next `SetupQuestion`.
        _answered = true;
        var pressed = _slots[index == 1 ? 0 : 1];
        pressed.ScaleTo(0.9f, Press).Then(() => pressed.ScaleTo(1, Press));
        Correct.Tint(CorrectImageColor, CorrectAnswerColor);
        Incorrect.Tint(IncorrectImageColor, IncorrectAnswerColor);
        Run(async token =>
        {
            await Game.Seconds(1, token, Clock.Real);
            await this.FadeTo(0, Fade).Ended.WaitAsync(token);
            _onAnswered?.Invoke(index == CorrectAnswer);
            Active = false;
        });
    }

    sealed class Slot : Node2D
    {
        public Slot()
        {
            Height = Sizes.Row;
            Children = [Ground, Text, Button];
        }

        public Card Ground { get; } = new();
        public Label Text { get; } = new() { Align = Align.Center };
        public Button Button { get; } = new();

        public void Tint(SKColor ground, SKColor text)
        {
            // The ground changes gradually from its present tone, the text at once.
            Ground.ColorTo(Ground.Tone, ground, Press, tone => Ground.Tone = tone);
            Text.Style = Fonts.Label.In(text);
        }
    }
}
