/*
 * Lays out the question card and animates it. Init fills in text, difficulty and picture for a new
 * question and hides the old verdict; InitReward sets the tag separately. Appear and Disappear
 * turn the card over, and ShowVerdict lays a ribbon across its top. A tall photograph is panned by
 * a looping tween, which is kept in _panning so that a new picture or the card's disappearance can
 * stop it.
 */
namespace Wendlow;

/// The card with the question: a picture above, the text below, and the time that is left around the edge.
public sealed class QuestionItemView : Node2D
{
    public static readonly Vector2 CardSize = new(960, 784);

    const float Border = 28, Radius = 48, Lip = 16;
    /// <summary>
    /// The width is the card's 960 less a border of 28 on either side. PanSpeed is in units per
    /// second.
    /// </summary>
    const float PictureWidth = 904, PictureHeight = 468, PanSpeed = 40;

    readonly Image _scene = new() { Solid = false, Fit = Fit.Cover };
    readonly Image _picture = new() { Solid = false, Anchor = Anchor.Top };
    readonly Chip _difficulty = new() { Anchor = Anchor.BottomLeft, Offset = new(20, 18), Height = 60 };
    readonly RewardTag _reward = new() { Anchor = Anchor.BottomRight, Offset = new(-20, 18) };
    readonly Label _text = new()
    {
        Style = Fonts.Heading.At(48),
        Wrap = true,
        Align = Align.Center,
        Margins = new(Border + Gaps.S, Border + PictureHeight + Gaps.S, Border + Gaps.S, Border + Lip),
    };
    readonly Ribbon _verdict = new() { Anchor = Anchor.Top, Pivot = new(0.5f), Active = false };
    Tween? _panning;

    public QuestionItemView()
    {
        Size = CardSize;
        Children =
        [
            new RoundedImage
            {
                Anchor = Anchor.Top, Offset = new(0, -Border), Size = new(PictureWidth, PictureHeight), CornerRadius = Radius - 12,
                Children = [_scene, _picture, _difficulty, _reward],
            },
            _text,
            Clock,
            _verdict,
        ];
    }

    /// <summary>
    /// Takes the card's own radius and lip, so that the time runs along the same edge that Draw
    /// paints.
    /// </summary>
    public QuestionClock Clock { get; } = new(Radius, Lip);

    /// `scene` is for questions without a picture of their own; behind things that are cut out it is out of focus.
    public void Init(WendlowQuestion question, IQuestionTypeData typeData, Picture? scene)
    {
        _text.Text = question.Question ?? "";
        _difficulty.Text = Terms.Get($"Difficulty/{question.Difficulty}");
        _difficulty.Tone = typeData.GetColor(question.Difficulty);
        ShowPicture(question.PreloadedImage, scene);
        _verdict.Active = false;
    }

    /// What a right answer brings.
    public void InitReward(IEconomyItem? reward)
    {
        // Null or an amount of zero hides the tag. With null the old text stays, unseen, until the
        // next reward replaces it.
        _reward.Active = reward is { Amount: > 0 };
        if (reward != null)
            _reward.Text = $"+{reward.Amount.GetPrettyNumber()}";
    }

    /// Turns up like a card that was lying on its face.
    public Task Appear()
    {
        Active = true;
        // No width and a little extra height: growing to full scale from here looks like a turn
        // about the upright axis.
        Scale = new(0, 1.1f);
        return this.ScaleTo(1, 0.25f, Ease.OutBack).Ended;
    }

    /// <summary>
    /// The card is switched off only after the tween, or the shrinking would not be seen.
    /// </summary>
    public Task Disappear() => this.ScaleTo(0, 0.2f, Ease.InBack).Then(() => Active = false).Ended;

    /// Says over the card how the answer was.
    public void ShowVerdict(string text, SKColor tone)
    {
        _verdict.Text = text;
        _verdict.Tone = tone;
        _verdict.Active = true;
        _verdict.Scale = new(0.4f);
        // Folded up again on each call, since an earlier verdict leaves it at 1. It unfolds 0.1
        // seconds after the ribbon starts to grow.
        _verdict.Unfolded = 0;
        _verdict.ScaleTo(1, 0.3f, Ease.OutBack);
        _ = new Tween(_verdict, 0, 1, 0.2f, part => _verdict.Unfolded = part, delay: 0.1f);
    }

    protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Paper, Radius, Lip).Draw(canvas, Area);

    protected override void Disappeared() => _panning?.Stop();

    void ShowPicture(Picture? picture, Picture? scene)
    {
        // The old pan has to stop first, because it goes on writing the offset of the same image
        // that is set up anew below.
        _panning?.Stop();
        _picture.Picture = picture;
        _picture.Active = picture != null;
        (_scene.Picture, _scene.Fit) = picture == null ? (scene, Fit.Cover) : (scene?.Blurred(), Fit.Stretch);
        if (picture == null)
            return;
        // Flags and things are cut out of card, photographs fill the frame.
        _picture.DieCut = picture.AlphaAt(0, 0) < 0.5f;
        // Needs DieCut from the line above. Cut-outs get a square of about 337; a photograph takes
        // the full width and keeps its proportions, so 1000 by 1000 becomes 904 by 904.
        _picture.Size = _picture.DieCut ? new(PictureHeight * 0.72f) : new(PictureWidth, PictureWidth * picture.Height / picture.Width);
        _picture.Offset = new(0, _picture.DieCut ? -PictureHeight * 0.14f : 0);
        // What the frame cuts off at the bottom. The 904 by 904 photograph hides 436 and pans for
        // 10.9 seconds each way. A 2:1 photograph is only 452 high, which gives -16: it stays
        // still, and the scene fills the strip below.
        var hidden = _picture.DieCut ? 0 : _picture.Height - PictureHeight;
        if (hidden > 0)
            _panning = new Tween(_picture, 0, hidden, hidden / PanSpeed, y => _picture.Offset = new(0, y), Ease.InOutSine, delay: 1).Loop(back: true);
    }

    sealed class RewardTag : Node2D
    {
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
