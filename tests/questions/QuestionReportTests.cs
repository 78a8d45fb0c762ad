/*
 * Follows one recent question through the report screen. The question is fetched and added to the
 * recent ones before the screen is pushed. Sending is refused until a reason is ticked, and
 * afterwards the question has left the list.
 */
using Tests.Startup;
using Wendlow;

namespace Tests.Questions;

public sealed class QuestionReportTests : WholeGame
{
    [Fact]
    public void A_recent_question_is_reported_with_a_reason_and_only_once()
    {
        BeginAtHome();
        var content = WendlowManager.DataManager;
        var question = Fetched(content.GetCityQuestion(WendlowDataManager.CurrentLocale, 1));
        content.AddRecentQuestion(question);
        new FlowStack(Game.RunToken).Push(new ReportQuestionsViewController { ReportQuestionViewController = new() }).Forget();
        Player.Wait(1);
        Player.Tap(question.Question!);
        Player.Wait(1);

        Player.Tap("Send");
        Player.Wait(0.3f);
        Assert.Contains(Scene.First<ReportQuestionView>()!.FindAll<Label>(), label => label.Text == "Tick at least one reason");
        Player.Tap("Something else");
        Player.Wait(3);
        Player.Tap("Send");

        Player.WaitFor("Thank you!");
        Player.WaitFor("Reported");
        Assert.Empty(content.GetRecentQuestions());
        // The row can still be tapped although the list is empty by now, and must not lead to a
        // second report.
        Player.Tap(question.Question!);
        Player.Wait(1);
        Assert.False(Player.Sees("Send"));
    }

    /// <summary>
    /// The loop is stepped until the task has ended, so reading the result does not block the
    /// thread that drives the game.
    /// </summary>
    WendlowQuestion Fetched(Task<WendlowQuestion?> fetching)
    {
        Loop.StepUntil(() => fetching.IsCompleted);
        return fetching.Result!;
    }
}
