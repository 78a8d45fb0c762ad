/*
 * Shows a list of questions in a popup, or a note when there are none. The constructor builds
 * both, and Init fills the pool with rows and decides which of the two is seen. The nested scroll
 * view limits the height that the list asks for.
 */
namespace Wendlow;

/// The questions that were answered last, to pick one that is faulty.
public sealed class ReportQuestionsView : DOTweenViewSlideAnimation
{
    readonly Emptiness _none = new(Picture.Shipped("triangular-flag"), Terms.Get("ReportQuestion/NoneYet"), Terms.Get("ReportQuestion/NoneYetHint"));
    readonly ScrollView _list;
    readonly Popup _popup;

    public ReportQuestionsView()
    {
        var rows = new Grid { Gap = new(Gaps.S), Least = 760, Stretches = true };
        QuestionsItemViewPool = new(rows, () => new());
        _list = new Questions { Content = rows };
        Children = [_popup = new(Terms.Get("ReportQuestion/Recent")) { Broad = Sizes.BroadPopup, Children = [_list, _none] }];
        ContentTransform = _popup.Card;
        CanvasGroup = _popup.Cover;
        Fade = true;
    }

    public override bool IsPopup => true;
    public Button CloseButton => _popup.Close;
    public ClickableItemViewPool<ReportQuestionItemView> QuestionsItemViewPool { get; }

    public void Init(IReadOnlyList<WendlowQuestion> questions)
    {
        QuestionsItemViewPool.SetForEach(questions, (question, row) => row.Init(question));
        // Both flags come from the same count, so list and note are never active together.
        _list.Active = questions.Count > 0;
        _none.Active = questions.Count == 0;
    }

    /// As high as they are, as long as the card has room for them.
    sealed class Questions : ScrollView
    {
        /// <summary>
        /// Takes the smaller value on each axis. On a wide canvas, rows 900 high are cut to 720,
        /// while rows 500 high keep their 500.
        /// </summary>
        protected override Vector2 MeasureContent(float maxWidth) => Vector2.Min(base.MeasureContent(maxWidth), new(maxWidth, Canvas.Wide ? 720 : 1100));
    }
}
