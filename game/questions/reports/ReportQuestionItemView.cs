/*
 * Shows a question's text, at most three lines of it, inside a button, with a ribbon once it is
 * marked as reported. Init sets the question and clears the mark. Clicks hand this view to the
 * registered actions, which can read Question and Reported from it.
 */
namespace Wendlow;

/// A question that was asked lately.
public sealed class ReportQuestionItemView : Node2D, IClickableItemView, ITypedObject
{
    readonly Label _questionText = new() { Style = Fonts.Body, Wrap = true, MaxLines = 3, Grow = 1 };
    Action<IClickableItemView>? _onClickAction;

    public ReportQuestionItemView()
    {
        var hollow = new Hollow { Padding = Gaps.M, Children = [new Row(Gaps.S) { Align = Align.Center, Children = [_questionText, ReportedRibbon] }] };
        Button = ScaleOnInput.ButtonFor(hollow);
        Button.Clicked += () => Guard.CallAll(_onClickAction, this);
        Button.Add(hollow);
        Children = [Button];
    }

    public Button Button { get; }
    public Chip ReportedRibbon { get; } = new() { Text = Terms.Get("ReportQuestion/Reported"), Tone = Hues.Go };
    public bool Reported { get; private set; }
    /// <summary>
    /// Starts as an empty question, so it is not null before Init.
    /// </summary>
    public WendlowQuestion Question { get; private set; } = new();
    public string TypeName => nameof(WendlowQuestion);

    public void Init(WendlowQuestion question)
    {
        Question = question;
        _questionText.Text = question.Question ?? "";
        // A view that is given another question must not keep the former one's ribbon;
        // SetReported(true) therefore has to come after Init.
        SetReported(false);
    }

    public void SetReported(bool reported)
    {
        Reported = reported;
        ReportedRibbon.Active = reported;
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    public void UnregisterCallback() => _onClickAction = null;
}
