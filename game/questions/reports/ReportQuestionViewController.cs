namespace Wendlow;

/// Lets the player say what is wrong with a question that she has flagged.
public sealed class ReportQuestionViewController : ManagedViewController<ReportQuestionView>, IDependentViewController<WendlowQuestion>
{
    WendlowQuestion _question = null!;

    public ReportQuestionViewController() => ViewLoader = ViewLoader.Template(() => new ReportQuestionView());

    public void Init(WendlowQuestion question) => _question = question;

    public override void InitView(ReportQuestionView view) => view.Init(_question.Question ?? "");

    protected override Task InternalPush(FlowStack stack, ReportQuestionView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add("Send", view.SendButton.OnClickAsync, () =>
        {
            // Nobody waits for a report.
            Send(WendlowManager.DataManager, _question, view.Reason).Forget();
            Close();
        });
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });

    static async Task Send(WendlowDataManager content, WendlowQuestion question, string reason)
    {
        if (await content.ReportQuestion(question.QuestionId, reason))
            content.RemoveRecentQuestion(question);
    }
}
