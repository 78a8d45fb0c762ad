namespace Wendlow;

/// An answer on its card. The card drops in, and its colour says whether it was right. Its letter and its number are its keys.
public sealed class AnswerItemView : Node2D, IClickableItemView
{
    /// How far the card falls, and how far a wrong one shakes to each side.
    const float Drop = 100, Shake = 12;

    const float DropSeconds = 0.25f, PressSeconds = 0.1f, FadeSeconds = 0.2f, ShakeSeconds = 0.3f;

    readonly Sheet _sheet = new();
    Action<IClickableItemView>? _onClickAction;
    QuestionAnswerState _state;
    Tween? _fading;

    /// "True" and "false" keep their text.
    public AnswerItemView(string text = "")
    {
        _sheet.Text.Text = text;
        _sheet.Alpha = 0;
        Children = [_sheet];
        _sheet.Clicked += () =>
        {
            // Keys reach the sheet even when the answer takes no clicks.
            if (Touchable)
                Guard.CallAll(_onClickAction, this);
        };
    }

    public bool Attempted { get; private set; }
    public new int Index { get; private set; }

    public string Text => _sheet.Text.Text;

    public void Init(string? text, int index)
    {
        Reset();
        Index = index;
        _sheet.Text.Text = text ?? Text;
        _sheet.Sign.Letter.Text = ((char)('A' + index)).ToString();
        _sheet.Shortcuts = [Key.A + index, Key.One + index];
    }

    public void Reset()
    {
        StopMoves();
        Active = true;
        _state = QuestionAnswerState.Default;
        Attempted = false;
        Touchable = false;
        Scale = Vector2.One;
        Shift = Vector2.Zero;
        Alpha = 1;
        _sheet.Shift = Vector2.Zero;
        _sheet.Alpha = 0;
        ShowState();
    }

    public void Appear(float delay)
    {
        Move(new(0, Drop), default, 1, delay, Ease.OutBack);
        _sheet.ChangeMeaning(delay + DropSeconds);
    }

    public void Disappear(float delay) => Move(default, new(0, Drop), 0, delay, Ease.InBack);

    /// Completes when the card has come up again in its new colour.
    public async Task Clicked(QuestionAnswerState state)
    {
        Attempted = true;
        Touchable = false;
        await this.ScaleTo(0.95f, PressSeconds, Ease.InSine).Ended;
        SetState(state);
        await this.ScaleTo(1, PressSeconds, Ease.OutBack).Ended;
    }

    public void SetState(QuestionAnswerState state)
    {
        if (state == _state)
            return;
        _state = state;
        Touchable = state == QuestionAnswerState.Default;
        _fading?.Stop();
        _fading = this.FadeTo(state switch { QuestionAnswerState.Hidden => 0, QuestionAnswerState.Disabled => 0.5f, _ => 1 }, FadeSeconds);
        if (state == QuestionAnswerState.Hidden)
            this.ScaleTo(0.8f, FadeSeconds, Ease.InBack);
        else
            ShowState();
        if (state == QuestionAnswerState.Incorrect)
            _ = new Tween(this, 0, 1, ShakeSeconds, t => Shift = new(Shake * MathF.Sin(t * 3 * MathF.Tau) * (1 - t), 0), Ease.Linear);
    }

    /// It cannot be chosen while an answer is judged.
    public void Lock(bool standsBack)
    {
        if (standsBack && _state == QuestionAnswerState.Default)
            SetState(QuestionAnswerState.Disabled);
        Touchable = false;
    }

    public void Unlock()
    {
        if (_state == QuestionAnswerState.Disabled)
            SetState(QuestionAnswerState.Default);
        Touchable = _state == QuestionAnswerState.Default;
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    public void UnregisterCallback() => _onClickAction = null;

    void StopMoves()
    {
        ((Node)this).StopMoves();
        _sheet.StopMoves();
    }

    void Move(Vector2 from, Vector2 to, float alpha, float delay, Ease ease)
    {
        _sheet.StopMoves();
        _sheet.Shift = from;
        _sheet.FadeTo(alpha, DropSeconds, Ease.InOutSine, delay);
        _sheet.ShiftTo(to, DropSeconds, ease, delay);
    }

    void ShowState()
    {
        _sheet.Tone = _state switch { QuestionAnswerState.Correct => Hues.Go, QuestionAnswerState.Incorrect => Hues.Alert, _ => Hues.Paper };
        _sheet.Sign.Show(_state);
    }

    sealed class Sheet : SlabButton
    {
        const float LetterRoom = 122;

        public Sheet() : this(new(), new() { Wrap = true, Margins = new(LetterRoom, 4, Gaps.M, 4) })
        {
        }

        Sheet(AnswerSign sign, Label text) : base(Hues.Paper, Radii.Card, 12, sign, text)
        {
            Sign = sign;
            Text = text;
            // In an upright window the last answer comes where the button for the dice was, and a click too many must not choose it.
            Spends = true;
        }

        public AnswerSign Sign { get; }
        public Label Text { get; }

        protected override void Resized() => Restyle();

        protected override void Restyle()
        {
            var large = Area.Height > 150;
            Text.Style = Fonts.Label.At(large ? 60 : 42).On(Tone);
            Text.MaxLines = large ? 3 : 2;
        }
    }
}
