namespace Wendlow;

/// What the player can do on the board between two rounds.
partial class BoardViewController
{
    /// The home screen's own jumps lead to all other kinds.
    static readonly BoardGameTileType[] RareJumps =
        [BoardGameTileType.Empty, BoardGameTileType.Spinner, BoardGameTileType.StarDestinationQuestion, BoardGameTileType.StarDestinationEmpty];

    bool _enableCameraDrag = true;

    public SequenceTriggerHandle ArrivedInBoardTrigger { get; set; } = null!;

    /// Switched off, it holds at once; switched on, from the next time that she may choose.
    public void SetDragEnabled(bool enabled)
    {
        _enableCameraDrag = enabled;
        if (!enabled)
            BoardCamera.Enabled = false;
    }

    /// She may look round, and ask a tile what it is for, until she has chosen something else.
    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (_enableCameraDrag)
            BoardCamera.Enabled = true;
        if (Home.CurrentController is HomeViewTabViewController)
        {
            ArrivedInBoardTrigger.Trigger(token).Forget();
            actions.Add(end => BoardCamera.WaitForSpinWheelClicked(end), wheel => OpenSpinWheel(null, wheel));
            actions.Add(end => BoardCamera.WaitForChestClicked(end), briefcase => OpenTeamChest());
            actions.Add(end => BoardCamera.WaitForClicked<CardStack>(end), calendarPile => OpenStreak(celebrate: false));
            actions.Add(end => BoardCamera.WaitForTileClicked(end, BoardGame), tile => _tileInfoHUDView.ShowInfoForTile(tile, _economy));
            if (containingController == Home)
                AddDeveloperActions(actions, token);
        }
        actions.SetOnBeforeAction(() => BoardCamera.Enabled = false);
    }

    void AddDeveloperActions(ForceableFlowActions actions, CancellationToken token)
    {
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
            BoardCamera.ReleaseFocus(resetZoom: false);
        });
        actions.AddDevButton("World question", () => PreloadAndAsk(QuestionType.WorldQuestion));
        actions.AddDevButton("Job question", () => LoadQuestionView(QuestionType.JobQuestion, token));
        actions.AddDevButton("Attack question", () => Home.PublicSuspend(() => PreloadAndAsk(QuestionType.AttackQuestion)));

        actions.AddDevButton("Lucky number 4", TryLuckyNumber);
        actions.AddDevButton("Lay pass tokens", TryOutTokens);

        Task TryLuckyNumber()
        {
            WendlowUserDataManager.DiceLuckyNumber = 4;
            QueueDiceRoll(4);
            return Task.CompletedTask;
        }

        async Task PreloadAndAsk(QuestionType type)
        {
            await PreloadQuestions(null);
            await LoadQuestionView(type, token);
        }
    }
}
