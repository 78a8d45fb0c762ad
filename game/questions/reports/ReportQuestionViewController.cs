/*
 * Runs one report from the choice of reasons to the service's reply. Init has to come before the
 * push, because InitView reads the question and the reasons it stores. InternalPush then handles
 * clicks until the view closes, and returns _sent. Toggle ticks rows; Send hands the ticked ones
 * to the data manager, shows the outcome on the button and closes, whether or not the report was
 * taken.
 */
namespace Wendlow;

/// Lets the player say what is wrong with a question. True when the service has taken her report.
public sealed class ReportQuestionViewController : ManagedResultViewController<bool, ReportQuestionView>
{
    /// Seconds in which she reads how it went.
    const float Answer = 0.8f;

    WendlowQuestion _question = null!;
    bool _inMainView, _sent;
    ReportQuestionReason[] _reasons = [];

    public ReportQuestionViewController() => ViewLoader = ViewLoader.Template(() => new ReportQuestionView());

    /// `inMainView` is false when it lies over the list of recent questions.
    public void Init(WendlowQuestion question, bool inMainView)
    {
        // These strings go to the service as they stand, and their order is that of the rows. The
        // last must be the row's own constant, or its text field would not open.
        string[] reasons = ["Factual", "Spelling", "Offensive", "Repeated", ReportQuestionReasonItemView.Other];
        _question = question;
        _inMainView = inMainView;
        _reasons = [.. reasons.Select(reason => new ReportQuestionReason { Reason = reason })];
    }

    public override void InitView(ReportQuestionView view)
    {
        // Just one of the two ways out is active, depending on where the popup was opened from.
        view.BackButton.Active = !_inMainView;
        view.CloseButton.Active = _inMainView;
        view.ImageQuestionContainer.Active = !string.IsNullOrEmpty(_question.ImageUrl);
        view.ImageQuestion.Init(WendlowManager.TempImageCache, _question.ImageUrl);
        view.QuestionText.Text = _question.Question ?? "";
        view.ImageQuestionText.Text = view.QuestionText.Text;
        // Reads the container's flag, so it has to come after that was set.
        view.QuestionText.Active = !view.ImageQuestionContainer.Active;
        view.ReportReasonsPool.SetForEach(_reasons, (reason, row) => row.Init(reason));
        // Send leaves its verdict in the text and tone of this button, so both are put back before
        // the view is shown again.
        view.ReportButton.Text = Terms.Get("ReportQuestion/Send");
        view.ReportButton.Tone = Hues.Info;
        view.ReportButton.Enabled = true;
        view.FitContent();
    }

    protected override async Task<bool> InternalPush(FlowStack stack, ReportQuestionView view, CancellationToken token)
    {
        // The same controller can be pushed again. Without this, closing it unsent would return
        // the success of the time before.
        _sent = false;
        await RunActions(actions =>
        {
            actions.Add(view.ReportReasonsPool.OnItemClickedAsync, Toggle);
            actions.Add("Report", view.ReportButton.OnClickAsync, Send);
            actions.Add("Back", view.BackButton.OnClickAsync, Close);
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
        });
        return _sent;
    }

    async Task Toggle(ReportQuestionReasonItemView row)
    {
        row.Select(!row.Selected);
        // Ticking "Other" opens a text field and unticking hides it, so the height is measured
        // again before any scrolling.
        View.FitContent();
        if (row is { IsOther: true, Selected: true })
            await View.ScrollRect.ScrollVerticalNormalizedToCoroutine(0.4f, 0.2f, token: Token);
    }

    async Task Send()
    {
        var button = View.ReportButton;
        // The service gets them in alphabetical order.
        var reasons = View.ReportReasonsPool.GetItemViews().Where(row => row.Selected).Select(row => row.Reason).Order(StringComparer.CurrentCulture).ToList();
        // With nothing ticked the button explains itself and the view stays open.
        if (reasons.Count == 0)
        {
            button.Explain(Terms.Get("ReportQuestion/SelectAReason"));
            return;
        }
        // Keeps a second click from sending the report again while the first is under way.
        button.Enabled = false;
        // With Spelling and Other ticked and "typo" typed, the service gets "Other:typo,
        // Spelling".
        _sent = await WendlowManager.DataManager.ReportQuestion(_question.QuestionId, string.Join(", ", reasons));
        button.Enabled = true;
        button.Text = Terms.Get(_sent ? "ReportQuestion/Thanks" : "ReportQuestion/NotSent");
        button.Tone = _sent ? Hues.Go : Hues.Alert;
        await Flow.SkippableDelay(Answer, Token);
        Close();
    }
}
