/*
 * Adds developer buttons that bring about rare moments of the game on demand. `AddActions` calls
 * this each time the player may choose on the home tab, so the buttons are picked by the state of
 * that moment: jumps by what can be reached, duels by whether there are opponents, and the rest
 * only in the city.
 */
namespace Wendlow;

partial class BoardViewController
{
    /// The home screen's own jumps lead to all other kinds of the two loops.
    static readonly BoardGameTileType[] RareJumps =
        [BoardGameTileType.Empty, BoardGameTileType.Spinner, BoardGameTileType.StarDestinationQuestion, BoardGameTileType.StarDestinationEmpty];

    void AddDeveloperActions(ForceableFlowActions actions, CancellationToken token)
    {
        // A kind with no distance above zero gets no button.
        foreach (var kind in RareJumps.Where(kind => GetAmountToMoveForTileWithType(kind) > 0))
            actions.AddDevButton($"| Jump to tile |\n{kind}", () => GoToTileWithType(Home, kind, token));
        if (IsAtStarDestination)
            return;
        if (BoardGame.Opponents.GetOpponents().Count > 0)
        {
            actions.AddDevButton("| Jump to tile |\nOpponent", () => GoToTileWithOpponent(Home, token));
            actions.AddDevButton("Duel", () => SeekDuel(token));
        }
        actions.AddDevButton("Team chest star", async () =>
        {
            await SendStarToBriefcase();
            // Gives the camera free again once the star has been sent.
            BoardCamera.ReleaseFocus(resetZoom: false);
        });
        actions.AddDevButton("World question", () => PreloadAndAsk(QuestionType.WorldQuestion));
        actions.AddDevButton("Job question", () => LoadQuestionView(QuestionType.JobQuestion, token));
        actions.AddDevButton("Attack question", () => Home.PublicSuspend(() => PreloadAndAsk(QuestionType.AttackQuestion)));

        actions.AddDevButton("Lucky number 4", TryLuckyNumber);
        actions.AddDevButton("Lay pass tokens", TryOutTokens);

        Task TryLuckyNumber()
        {
            // Sets the lucky number and queues the same value, so that the next throw matches it.
            WendlowUserDataManager.DiceLuckyNumber = 4;
            QueueDiceRoll(4);
            return Task.CompletedTask;
        }

        async Task PreloadAndAsk(QuestionType type)
        {
            // Awaited first, so that the question view opens only after preloading has ended.
            await PreloadQuestions(null);
            await LoadQuestionView(type, token);
        }
    }
}
