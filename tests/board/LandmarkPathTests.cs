/*
 * Plays single stones of the landmark path through PlayTileEffects, with a Guide in place of the
 * real run. The Guide records each call as a word in Notes, so a test can compare the order of
 * events as one string. Enter must come before Play, since it installs the Guide and requests the
 * questions.
 */
using Wendlow;

namespace Tests.Board;

/// The board's share of a landmark run, led by a guide who only takes notes.
public sealed class LandmarkPathTests : BoardPlay
{
    /// <summary>
    /// Index of the path's first stone among the board's positions: stone 3 is position 35.
    /// </summary>
    const int Start = 32;

    readonly Guide _guide = new();

    [Fact]
    public void Checkpoints_pay_in_turn_and_the_tenth_answer_completes_the_landmark()
    {
        Enter();
        // Stones count from 0, so 3, 6 and 9 belong to the fourth, seventh and tenth answers.
        foreach (var tile in new[] { 3, 6, 9 })
        {
            var playing = Play(tile);
            AnswerRight();
            Finish(playing);
        }
        Assert.Equal("point on checkpoint point on checkpoint point on complete", string.Join(' ', _guide.Notes));
        // She starts with 100 cash. Only the first two rewards are paid here, as the third step is
        // handed to the guide as a completion.
        Assert.Equal(Controller.CurrentCityConfig.LandmarkCheckpointRewards.Take(2).Sum(it => it.Amount), Owned("Cash") - 100);
        Assert.Equal(2, Journey.CompletedBoards[0].LandmarkCheckpoint);
    }

    [Theory]
    [InlineData(5, 3)]
    [InlineData(2, 0)]
    public void A_bought_try_asks_again_and_a_failure_leads_back_to_the_last_checkpoint(int failed, int back)
    {
        Enter();
        _guide.Tries = 1;
        LetTimeRunOut(Play(failed));
        // The single bought try uses up the first failure, and the second one leads back: from
        // stone 5 to position 35, from stone 2 to 32.
        Assert.Equal("failed failed back", string.Join(' ', _guide.Notes));
        Assert.Equal((Start + back, 0), (Piece.PosIndex, Journey.CompletedBoards[0].PlayerTileIndex));
    }

    [Fact]
    public void Without_questions_the_run_ends()
    {
        // Enter is not used here, because it would request the questions whose absence is tested.
        Sit();
        Controller.LandmarkViewController = _guide;
        Finish(Play(1));
        Assert.True(_guide.IsClosing);
    }

    void Enter()
    {
        Sit();
        Controller.LandmarkViewController = _guide;
        _ = Controller.PreloadLandmarkQuestions();
    }

    Task Play(int tile)
    {
        Piece.PosIndex = Start + tile;
        return Controller.PlayTileEffects(1, _guide, default);
    }

    sealed class Guide : ILandmarkRun
    {
        public List<string> Notes { get; } = [];
        public int Tries { get; set; }
        public bool PlayOnBought { get; set; }
        public bool IsClosing { get; private set; }

        public void Close() => IsClosing = true;
        public string GetLandmarkName() => "Tower";
        public void ShowLandmarkInfo(bool show) { }
        public void AddEventCurrencyAmount(int amount) => Notes.Add("point");
        public void UpdateProgress(bool success) => Notes.Add(success ? "on" : "back");
        public void Complete() => Notes.Add("complete");

        public Task ShowCheckpointAnimation(CancellationToken token)
        {
            Notes.Add("checkpoint");
            return Task.CompletedTask;
        }

        public Task FailedQuestion(CancellationToken token)
        {
            Notes.Add("failed");
            // Compares before counting down: with Tries at 1 the first failure is bought, and the
            // second finds 0 and leads back.
            PlayOnBought = Tries-- > 0;
            return PlayOnBought ? Task.CompletedTask : Controller.MovePlayerBackToCheckpoint(token);
        }
    }
}
