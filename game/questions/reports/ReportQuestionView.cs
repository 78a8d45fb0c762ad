namespace Wendlow;

/// Asks what is wrong with a question.
public sealed class ReportQuestionView : DOTweenViewPopupAnimation
{
    const string Other = "Other";

    readonly Label _question = new() { Style = Fonts.Body, Wrap = true, MaxLines = 4, Align = Align.Center };
    readonly ReasonRow[] _reasons =
        [.. new[] { "Factual", "Spelling", "Offensive", "Repeated", Other }.Select(reason => new ReasonRow(new() { Reason = reason }))];
    readonly Field _words = new() { MaxLength = 200 };

    public ReportQuestionView()
    {
        Popup = new(Terms.Get("ReportQuestion/SelectAReason")) { Children = [_question, .. _reasons, _words, SendButton] };
        foreach (var reason in _reasons)
            reason.Updated += _ => Follow();
    }

    public PushButton SendButton { get; } = new(Terms.Get("ReportQuestion/Send"), Hues.Info);
    public Button CloseButton => Popup.Close;

    /// As the service wants to have it; empty while nothing is ticked.
    public string Reason => string.Join(", ", _reasons.Where(row => row.On)
        .Select(row => row.Reason == Other ? $"{Other}:{_words.Text}" : row.Reason)
        .Order(StringComparer.CurrentCulture));

    public void Init(string question)
    {
        _question.Text = question;
        _words.Text = "";
        foreach (var reason in _reasons)
            reason.On = false;
        Follow();
    }

    void Follow()
    {
        _words.Active = _reasons[^1].On;
        SendButton.Enabled = _reasons.Any(row => row.On);
    }
}
