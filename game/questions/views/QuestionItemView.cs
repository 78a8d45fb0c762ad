/*
 * Builds the question's card from a window, which holds the ground, picture, frame, icon and tags,
 * and lays the words and the timer's outline over it. `Init` fills it in one of two layouts, with
 * or without a picture, and `InitReward` sets the pay. `FaceDown` must follow `Init`, which puts
 * the scale back to one; `TurnUp` then opens the card. A picture taller than its window pans back
 * and forth until the next `Init` or until the card disappears.
 */
namespace Wendlow;

/// The card with the question: its words, perhaps below a picture, how hard it is, and what it pays.
public sealed class QuestionItemView : CardCameraView
{
    public static readonly Vector2 CardSize = new(960, 784);

    const float Border = 28, Radius = 48, Lip = 16;
    const float PictureWidth = 904, PictureHeight = 562, PanSpeed = 40;

    /// Seconds until the board's card, which turns at the same time, stands on its edge.
    public const float HalfTurn = 0.17f;

    /// In the order of `WendlowCityQuestionDifficulty`.
    internal static readonly SKColor[] DifficultyTones = [Hues.Go, Hues.Info, Hues.Event, Hues.Gold, Hues.Mythic];

    readonly Panel _panel = new(), _frame = new() { IsFrame = true };
    readonly Image _questionImage = new() { Solid = false, Anchor = Anchor.Top };
    readonly Image _typeIcon = new() { Solid = false, DieCut = true, Anchor = Anchor.Top, Offset = new(0, -96), Size = new(150) };
    readonly Chip _difficulty = new() { Anchor = Anchor.BottomLeft, Offset = new(20, 18), Height = 60 };
    readonly RewardTag _cashReward = new() { Anchor = Anchor.BottomRight, Offset = new(-20, 18) };
    readonly RoundedImage _window = new() { Anchor = Anchor.Top, Offset = new(0, -Border), Width = PictureWidth, CornerRadius = Radius - 12 };
    readonly Label _text = new() { Wrap = true, Align = Align.Center };
    Tween? _panning;

    public QuestionItemView()
    {
        Size = CardSize;
        // The order counts: the frame comes after the picture to lie over it, and the tags come
        // after both.
        foreach (var part in (Node2D[])[_panel, _questionImage, _frame, _typeIcon, _difficulty, _cashReward])
            _window.Add(part);
        Children = [_window, _text, TimerOutline];
    }

    public TimerOutline TimerOutline { get; } = new(Radius, Lip);

    public void Init(WendlowQuestion question, IQuestionTypeData? typeData, Picture? image)
    {
        // Other questions are not sorted by difficulty.
        _difficulty.Active = typeData?.QuestionType is QuestionType.CityQuestion or QuestionType.VSQuestion or QuestionType.AttackQuestion;
        // Looked up even while the chip is hidden, so each question needs a difficulty from 0 to
        // 4, whatever its kind.
        _difficulty.Tone = DifficultyTones[(int)question.Difficulty];
        _difficulty.Text = Terms.Get($"Difficulty/{question.Difficulty}");
        Active = true;
        // A shrink or a turn left over from the last question would go on changing the scale.
        this.StopMoves();
        Scale = Vector2.One;
        _text.Text = question.Question ?? "";
        if (image == null)
            ShowWords();
        else
            ShowPicture(image);
        // A null or unknown `typeData` throws here, after the words and the picture have been set.
        var dress = QuestionDress.Of(typeData, question.Difficulty) ?? throw new ArgumentOutOfRangeException(nameof(typeData));
        _panel.Tone = _frame.Tone = dress.Color;
        _typeIcon.Picture = dress.Icon;
    }

    public void InitReward(IEconomyItem? economyItem)
    {
        // Null, zero or less hides the tag; on null the old text stays in it unseen.
        _cashReward.Active = economyItem is { Amount: > 0 };
        if (economyItem != null)
            _cashReward.Text = $"+{economyItem.Amount.GetPrettyNumber()}";
    }

    public void FaceDown()
    {
        Scale = new(0, 1.1f);
        _text.Active = false;
    }

    public void TurnUp()
    {
        // The words were hidden by `FaceDown`; the card itself waits `HalfTurn` at zero width
        // before it opens.
        _text.Active = true;
        this.ScaleTo(1, 0.25f, Ease.OutBack, HalfTurn);
    }

    public void Shrink() => this.ScaleTo(0, 0.3f, Ease.InBack);

    protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Paper, Radius, Lip).Draw(canvas, Area);

    protected override void Disappeared() => StopPanning();

    void ShowWords()
    {
        StopPanning();
        _questionImage.Active = false;
        _typeIcon.Active = true;
        // The border above and below and the lip come off: 784 - 56 - 16 = 712.
        _window.Height = CardSize.Y - 2 * Border - Lip;
        _text.Style = Fonts.Heading.At(60);
        // The icon ends 28 + 96 + 150 = 274 below the card's top, so words from 280 on clear it.
        // The 150 below keeps them off the chip and the reward.
        _text.Margins = new(Border + Gaps.L, 280, Border + Gaps.L, 150);
    }

    void ShowPicture(Picture picture)
    {
        StopPanning();
        _questionImage.Active = true;
        _questionImage.Picture = picture;
        _typeIcon.Active = false;
        _window.Height = PictureHeight;
        _text.Style = Fonts.Heading.At(46);
        _text.Margins = new(Border + Gaps.S, Border + PictureHeight + Gaps.XS, Border + Gaps.S, Lip + Gaps.M + Gaps.XS);
        // Flags and things are cut out of card, photographs fill the frame.
        _questionImage.DieCut = picture.AlphaAt(0, 0) < 0.5f;
        _questionImage.Size = _questionImage.DieCut ? new(PictureHeight * 0.68f) : new(PictureWidth, PictureWidth * picture.Height / picture.Width);
        // What the window cuts off. A photograph of 1200 by 900 becomes 904 by 678, which hides
        // 116 and pans for 2.9 seconds each way. A cut-out is about 382 high, so this is about
        // -180 and the offset of -90 sets it in the middle.
        var hidden = _questionImage.Height - PictureHeight;
        _questionImage.Offset = new(0, Math.Min(0, hidden / 2));
        if (hidden > 0)
            _panning = new Tween(_questionImage, 0, hidden, hidden / PanSpeed, y => _questionImage.Shift = new(0, y), Ease.InOutSine, 1).Loop(back: true);
    }

    void StopPanning()
    {
        _panning?.Stop();
        _questionImage.Shift = Vector2.Zero;
    }

    /// The ground in the colour of the question's kind, or the frame, which also lies over photographs.
    sealed class Panel : Node2D
    {
        public bool IsFrame { get; init; }
        public SKColor Tone { get; set => Paint(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            // The corner is 36, as on the window, so that rim, ground and picture share one curve.
            if (IsFrame)
                canvas.Rim(Area, Radius - 12, Tone.Pale(0.45f), 6);
            else
                canvas.Box(Area, Radius - 12, Tone.Pale(0.84f));
        }
    }

    sealed class RewardTag : Node2D
    {
        /// <summary>
        /// The cash icon ends at 20 + 50 = 70, so the number starts 8 after it.
        /// </summary>
        readonly Label _amount = new() { Style = Fonts.Label, Margins = new(78, 0, 24, 0) };

        public RewardTag()
        {
            Height = 60;
            Children = [_amount, new Image(Icons.Cash) { Solid = false, Anchor = Anchor.Left, Offset = new(20, 0), Size = new(50) }];
        }

        public string Text { set => _amount.Text = value; }

        protected override void Draw(SKCanvas canvas) => canvas.Box(Area, Area.Height * 0.4f, Hues.Paper);
    }
}
