/*
 * Lists the data manager's recent questions and pushes the report dialog for the row that is
 * clicked. The dialog's result decides whether that question counts as reported.
 * ReportQuestionViewController must be set before a click arrives.
 */
namespace Wendlow;

/// Lets the player report a question after she has seen its answer.
public sealed class ReportQuestionsViewController : ManagedViewController<ReportQuestionsView>
{
    public ReportQuestionsViewController() => ViewLoader = ViewLoader.Template(() => new ReportQuestionsView());

    public ReportQuestionViewController ReportQuestionViewController { get; set; } = null!;

    public override void InitView(ReportQuestionsView view) => view.Init(WendlowManager.DataManager.GetRecentQuestions());

    public override Task InternalPush(FlowStack stack, ReportQuestionsView view, CancellationToken token) => RunActions(actions =>
    {
        actions.Add(view.QuestionsItemViewPool.OnItemClickedAsync, Report);
        actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
    });

    async Task Report(ReportQuestionItemView row)
    {
        // A reported row is only marked and can still be clicked, so it is turned away here.
        if (row.Reported)
            return;
        ReportQuestionViewController.Init(row.Question, inMainView: false);
        // After a false result the row stays unmarked, and she can try again.
        if (!await Stack.Push(ReportQuestionViewController))
            return;
        row.SetReported(true);
        WendlowManager.DataManager.RemoveRecentQuestion(row.Question);
    }
}
