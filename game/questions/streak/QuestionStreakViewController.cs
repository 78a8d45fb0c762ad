namespace Wendlow;

/// Explains the question streak until the player has read enough. Only the developer menu opens it.
public sealed class QuestionStreakViewController : ManagedViewController<QuestionStreakView>
{
    public QuestionStreakViewController() => ViewLoader = ViewLoader.Template(() => new QuestionStreakView());

    public override void InitView(QuestionStreakView view)
    {
    }

    public override Task InternalPush(FlowStack stack, QuestionStreakView view, CancellationToken token) =>
        RunActions(actions => actions.Add(ActionNames.Close, view.BackButton.OnClickAsync, Close));
}
