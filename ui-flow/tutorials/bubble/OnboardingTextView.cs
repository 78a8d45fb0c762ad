/*
 * Shows a text bubble in timed stages that a dismissal can call off. Init fills in the text and
 * remembers which hints are wanted, SetToRect places the bubble, and Show starts the delayed
 * reveals of the background and the hints. Each reveal goes through Later, which compares the
 * dismissal count from before its wait with the one after it. The tap button is only switched off
 * here; whoever waits for input switches it on.
 */
namespace Vistrel;

/// A tutorial's bubble: the text first, the hint to tap a moment later, and perhaps somebody who says it.
public sealed class OnboardingTextView : AnimationView
{
    public static readonly Rect UsualPlace = new(0, 200, 900, 260);

    const float BackgroundDelay = 0.25f, ContinueDelay = 0.6f, CharacterDelay = 0.5f;

    readonly Body _background = new() { Anchor = Anchor.Center, Active = false };
    readonly Label _text = new() { Style = Fonts.Label.At(46), Wrap = true, Align = Align.Center, AlignDown = Align.Center, Margins = Gaps.L };
    readonly Label _continueText = new() { Style = Fonts.Small.On(Hues.Info) };
    readonly Chip _continueContent;
    readonly Image _continueImage = Sticker(Anchor.BottomRight, new(0.9f, 0.4f), 110);
    readonly Image _leftCharacterImage = Sticker(Anchor.TopLeft, new(-0.1f, 0.15f), 220);
    readonly Image _rightCharacterImage = Sticker(Anchor.TopRight, new(1.1f, 0.15f), 220);
    /// <summary>
    /// The element that the bubble follows, or null while it stands at a fixed place.
    /// </summary>
    Node2D? _target;
    bool _continueTextEnabled;
    bool _continueImageEnabled;

    public OnboardingTextView()
    {
        _continueContent = new(_continueText) { Anchor = Anchor.Bottom, Pivot = new(0.5f), Tone = Hues.Info };
        _continueImage.Picture = Icons.Tap;
        foreach (var part in (Node2D[])[_leftCharacterImage, _rightCharacterImage, Arrow, _text, _continueContent, _continueImage])
            _background.Add(part);
        Children = [OnboardingButton, _background];
        ShowClip = new Clip("Show", 0.2f).Track(0, 0.2f, value => Alpha = value, 0, 1);
        HideClip = new Clip("Hide", 0.15f).Track(0, 0.15f, value => Alpha = value, 1, 0);
        SetToRect(UsualPlace);
        // The button starts inactive too, so that it takes no taps before somebody waits for them.
        HideContinueText();
    }

    /// Takes a tap anywhere in the window.
    public Button OnboardingButton { get; } = new() { Anywhere = true, Shortcuts = [Key.Enter, Key.Space] };

    /// The bubble's tail, for whoever wants it to point at somebody.
    public Node2D Arrow { get; set; } = new Sketch((canvas, area) =>
        canvas.Shape(Hues.Paper, new(0, area.Height + 2), new(area.MidX, 0), new(area.Width, area.Height + 2)))
    { Anchor = Anchor.Top, Pivot = new(0.5f, 0), Size = new(56, 32), Active = false };

    /// Counts how often it was hidden: what was still to come then comes no more.
    internal int Dismissals { get; private set; }

    public void Init(string newText, bool continueEnabled, bool continueImageEnabled)
    {
        _continueTextEnabled = continueEnabled;
        _continueImageEnabled = continueImageEnabled;
        _text.Markup = newText;
        // Pictures of the previous text go, so SetTextSprite has to come after this.
        _text.Inlays = null;
    }

    /// <summary>
    /// Null keeps the pictures that are there instead of removing them.
    /// </summary>
    public void SetTextSprite(IReadOnlyList<Picture>? sprite) => _text.Inlays = sprite ?? _text.Inlays;

    /// On the right for direction 1, otherwise on the left.
    public async Task InitCharacterImage(Picture characterSprite, int characterDirection)
    {
        await Game.Seconds(CharacterDelay, clock: Clock.Real);
        var portrait = characterDirection == 1 ? _rightCharacterImage : _leftCharacterImage;
        portrait.Picture = characterSprite;
        portrait.Active = true;
    }

    /// X and Y are the middle of the bubble.
    public void SetToRect(Rect rect)
    {
        // Forgets the element followed before; otherwise the next layout would move the bubble
        // back over it.
        _target = null;
        Place(rect);
    }

    /// The bubble stays over it when the window changes.
    public void SetToRect(Node2D targetRectTransform)
    {
        _target = targetRectTransform;
        // Both sides are laid out first, because the place is measured from their current
        // positions. Arranged is then called directly, so that the bubble moves at once.
        targetRectTransform.LayoutNow();
        LayoutNow();
        Arranged();
    }

    public override async Task Show(CancellationToken token)
    {
        // Not awaited yet, so that both delays count from the same moment: the background comes
        // after 0.25 seconds and the hints after 0.6, which is 0.35 later and not 0.6 later.
        var background = ShowBackground();
        HideContinueText();
        var hints = _continueTextEnabled || _continueImageEnabled ? ShowContinueGraphics(_continueTextEnabled, _continueImageEnabled) : Task.CompletedTask;
        await base.Show(token);
        await background;
        await hints;
    }

    public override Task Hide(CancellationToken token)
    {
        HideContinueText();
        return Dismiss(token, WaitForAnimations);
    }

    public Task ShowBackground() => Later(BackgroundDelay, () =>
    {
        _background.Active = true;
        // The view itself is switched on as well, since the background is its child.
        Active = true;
    });

    public Task ShowContinueGraphics(bool showContinueText, bool showContinueImage) => Later(ContinueDelay, () =>
    {
        // Looked up at each reveal instead of once in the constructor.
        _continueText.Text = Terms.Get("Onboarding/Continue");
        _continueContent.Active = showContinueText;
        _continueText.Active = showContinueText;
        _continueImage.Active = showContinueImage;
    });

    public void HideContinueText()
    {
        foreach (var hint in new Node[] { _continueText, _continueImage, _continueContent, OnboardingButton })
            hint.Active = false;
    }

    internal Task Dismiss(CancellationToken token, bool waitForAnimations)
    {
        // Voids the reveals that are still waiting. A token that is already cancelled leaves the
        // count alone, and with it those reveals.
        if (!token.IsCancellationRequested)
            Dismissals++;
        return Hide(token, waitForAnimations);
    }

    protected override void Arranged()
    {
        // Without a living target the bubble stays where it was last placed.
        if (_target.IsAlive())
            Place(this.Over(_target));
    }

    static Image Sticker(Anchor anchor, Vector2 pivot, float size) =>
        new() { Anchor = anchor, Pivot = pivot, Size = new(size), DieCut = true, Solid = false, Active = false };

    void Place(Rect rect)
    {
        _background.Offset = new(rect.X, rect.Y);
        _background.Size = rect.Size;
    }

    /// <summary>
    /// Example: started at count 3 and dismissed during the wait, it finds 4 and reveals nothing. A
    /// later Show starts its own waits with 4, so old and new reveals don't mix.
    /// </summary>
    async Task Later(float seconds, Action reveal)
    {
        var dismissals = Dismissals;
        await Game.Seconds(seconds);
        if (Alive && dismissals == Dismissals)
            reveal();
    }

    sealed class Body : Node2D
    {
        protected override void Appeared()
        {
            // Ends a pop that is still running, which would otherwise go on changing the scale set
            // here. Each appearance starts at 0.7 and springs to 1.
            this.StopMoves();
            Scale = new(0.7f);
            this.ScaleTo(1, 0.25f, Ease.OutBack);
        }

        protected override void Draw(SKCanvas canvas) => Surface.Sheet(Hues.Paper, Radii.Card, 10).Draw(canvas, Area);
    }
}
