/*
 * Builds the whole popup once, in the constructor: picture with text, text alone, reason rows and
 * send button, all in one scroll view on the card. A controller fills these nodes through the
 * properties and then calls FitContent, which gives the scroll view its height. The slide and fade
 * settings of the base class are pointed at the popup's card and cover.
 */
namespace Wendlow;

/// Asks what is wrong with a question. It slides in from the right.
public sealed class ReportQuestionView : DOTweenViewSlideAnimation
{
    /// <summary>
    /// FitContent caps the height: content of 1800 is shown 1440 high, content of 900 gets 900.
    /// Edges comes off the card's width before measuring, so that the text wraps as it will on the
    /// card.
    /// </summary>
    const float MostHeight = 1440, Edges = 96;

    readonly Sides _content;
    readonly Popup _popup;

    public ReportQuestionView()
    {
        // The pool puts its rows into this column, and the same column stands in _content, which
        // is how the rows get into the popup.
        var reasons = new Column(Gaps.S);
        ReportReasonsPool = new(reasons, () => new());
        ImageQuestionContainer = new Column(Gaps.S) { Children = [ImageQuestion, ImageQuestionText] };
        ReportButtonContainer = new() { Padding = new(0, Gaps.S), Children = [ReportButton] };
        _content = new(Gaps.S)
        {
            Justify = Align.Center,
            Right = [reasons, ReportButtonContainer],
            Children = [ImageQuestionContainer, QuestionText, reasons, ReportButtonContainer],
        };
        ScrollRect = new() { Content = _content };
        // Sets _popup on the way, so the lines that read its Card and Cover have to follow it.
        Children = [_popup = new(Terms.Get("ReportQuestion/Title")) { Broad = Sizes.BroadPopup, Children = [ScrollRect] }];
        _popup.Card.Add(BackButton);
        ContentTransform = _popup.Card;
        CanvasGroup = _popup.Cover;
        Fade = true;
        Duration = 0.25f;
        Ease = Ease.OutQuad;
        WaitForShow = true;
    }

    public override bool IsPopup => true;
    public PushButton ReportButton { get; } = new(Terms.Get("ReportQuestion/Send"), Hues.Info);
    public MarkButton BackButton { get; } = new(Mark.Back) { Anchor = Anchor.TopLeft, Pivot = new(0.5f), Offset = new(28, -24) };
    public Button CloseButton => _popup.Close;
    public ScrollView ScrollRect { get; }
    public Column ReportButtonContainer { get; }
    public Node2D ImageQuestionContainer { get; }
    public LoadingBackgroundImage ImageQuestion { get; } = new() { Fit = Fit.Inside, Height = 260 };

    /// The question by itself, and under its picture. Only one of them is seen.
    public Label QuestionText { get; } = Wording();
    public Label ImageQuestionText { get; } = Wording();
    public ClickableItemViewPool<ReportQuestionReasonItemView> ReportReasonsPool { get; }

    /// The card is as high as what it holds, as far as the window lets it.
    public void FitContent() => ScrollRect.Height = Math.Min(MostHeight, _content.Measure(_popup.CardWidth - Edges).Y);

    /// <summary>
    /// A new window size can change the card's width and the wrapping, so the height is measured
    /// anew.
    /// </summary>
    protected override void FitWindow() => FitContent();

    /// <summary>
    /// Each call makes a new label: the two share a look, but not their visibility.
    /// </summary>
    static Label Wording() => new() { Style = Fonts.Body, Wrap = true, MaxLines = 4, Align = Align.Center };
}
