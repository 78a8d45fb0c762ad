/*
 * Tests the throw of the dice: where its value comes from, what is paid and stored for it and
 * when, how long a round takes, and how tutorial steps hold the camera. Some tests call DiceThrow
 * directly through Throw, which yields a value and counts it without moving the piece. Others use
 * Roll and then stop the loop in the middle of a round to catch the state before the piece
 * arrives. Queued values live in the player's preferences as text, which is why they are compared
 * there and survive a restart.
 */
using Wendlow;

namespace Tests.Board;

public sealed class ThrowTests : BoardPlay
{
    [Fact]
    public void Later_sources_of_a_value_outrank_earlier_ones_and_all_are_used_up()
    {
        Sit();
        Finish(new QueueDiceRollSequenceStep { Dependency = Controller, DiceRoll = 4 }.Run(default));
        Finish(new QueueMultipleDiceRollsSequenceStep { Dependency = Controller, DiceRolls = [2, 5] }.Run(default));
        // The value handed over beats the list, and the list beats the single 4. The throw still
        // uses up the 4 and the list's first entry, the 2, which leaves "5". When the list runs
        // empty its preference is gone, not blank.
        Assert.Equal(("6", "5"), (Throw(6), Preferences.Player.Text("QueuedDiceRolls")));
        Assert.Equal(("5", null), (Throw(), Preferences.Player.Text("QueuedDiceRolls")));

        // The piece stands on the only start, so the next one is a whole lap away. No checkpoint lies on the loop, so that wish is passed over.
        Finish(new MoveToTileSequenceStep { Dependency = Controller, TileType = BoardGameTileType.Go }.Run(default));
        Assert.Equal("32", Throw());
        Controller.QueueTileType(BoardGameTileType.LandmarkCheckpoint);
        Controller.QueueDiceRoll(3);
        Assert.Equal("3", Throw());

        // Four throws were counted, 46 pips in sum. The 32 alone led past the start, so that
        // counter stands at one.
        Assert.Equal((1, 4, 6 + 5 + 32 + 3), (Owned("PassGoTracker"), Owned("RollDiceTracker"), Owned("DiceTotalTracker")));
        // Clears one of two counters that ran alike, so the other must still hold the four throws.
        Controller.ResetDiceRollsSinceOpenLocals();
        Assert.Equal((4, 0), (Controller.DiceRollsSinceAffordHelpLocal, Controller.DiceRollsSinceOpenLocals));

        Controller.QueueDiceRoll(99);
        // The given 1 outranks the queued 99 and uses it up, so the next throw cannot bring it.
        Throw(1);
        Assert.NotEqual("99", Throw());
    }

    [Fact]
    public void Queued_throws_outlast_a_restart_also_from_a_damaged_text()
    {
        Sit();
        // Entries that are no number or are empty are skipped, which leaves 2 and 6 in their
        // order.
        Preferences.Player.Set("QueuedDiceRolls", "x,2,,6");
        SaveAndBegin();
        Player.WaitFor("Roll");
        Assert.Equal(("2", "6"), (Throw(), Throw()));
    }

    [Fact]
    public void The_way_is_paid_and_stored_before_the_die_has_fallen()
    {
        Sit();
        Roll(8);
        Loop.StepUntil(() => Owned("Dice") == 59);
        // At this moment the piece still stands on 0, while tile 8 and the cash for eight hops are
        // booked. The same cash after the round shows that the hops themselves pay nothing more.
        Assert.Equal((0, 8, 100 + 8 * HopCash), (Piece.PosIndex, Journey.CompletedBoards[0].PlayerTileIndex, Owned("Cash")));
        RoundOver();
        Assert.Equal((8, 100 + 8 * HopCash), (Piece.PosIndex, Owned("Cash")));
    }

    [Fact]
    public void Pips_laps_answers_and_the_lucky_number_pay_the_events_and_offers_that_run()
    {
        Sit();
        Multiply(2);
        var points = Running(Controller.Assets.Events.EventFeatureController, new Points { TypeName = "Points", Enabled = true });
        var board = Controller.Assets.Board;
        // Five moments pay into the same points. The lucky number is not among them and reaches
        // the points through the piggy bank, whose currency is set to them below.
        foreach (var moment in new[]
            { board.DiceDotsMoment, board.MultipliedDiceDotsMoment, board.PassGoMoment, board.QuestionCorrectMoment, board.MultipliedQuestionCorrectMoment })
            moment.EventContentLists = [points];
        Controller.PiggyBankFeature = Running(Controller.Assets.Offers.OfferFeatureController, new OfferFeatureContent { TypeName = "Bank" });
        Controller.PiggyBankCurrencyConfig = points;
        WendlowUserDataManager.DiceLuckyNumber = 3;
        Piece.PosIndex = 30;

        Roll(3);
        Loop.StepUntil(() => Journey.CompletedBoards[^1].PlayerTileIndex == 1);
        // From 30 three hops lead over the start to tile 1. Paid by then are 3 pips, 6 for pips
        // times multiplier, 6 for the lucky number and 1 for the start. The question's 1 and 2
        // follow after the answer.
        Assert.Equal((30, 3 + 6 + 6 + 1), (Piece.PosIndex, Owned("Points")));
        AnswerRight();
        RoundOver();
        Assert.Equal(3, Table.Dice1.ShownLuckyNumber);
        Assert.Equal(["DiceRoll 3", "DiceRoll 6", "Lucky number 6", "Pass go 1", "Question 1", "Question 2"], Gains("Points").Order());
    }

    [Theory]
    [InlineData(3, 3.5f)]
    [InlineData(4, 7.5f)] // The passport's bar takes a second to fill.
    public void A_round_is_quick_since_rewards_fly_behind_the_next_throw(int value, float seconds)
    {
        Sit();
        Roll(value);
        var begun = Game.Time;
        if (value == 4)
            AnswerRight(after: 0.5f);
        RoundOver();
        Assert.InRange(Game.Time - begun, 1, seconds);
    }

    [Theory]
    [InlineData(3, 0, 1)] // A double click.
    [InlineData(3, 1.2f, 2)]
    [InlineData(4, 1.2f, 1)] // A question comes between.
    public void One_early_click_on_roll_is_remembered(int value, float after, int rounds)
    {
        Sit();
        Roll(value);
        Player.Wait(after);
        // Fixes a second round to two hops, so it does not end on a tile left to chance. Two taps
        // may add one round at most, and the question drops the remembered tap.
        Controller.QueueDiceRolls([2]);
        Player.Tap("Roll");
        Player.Tap("Roll");
        if (value == 4)
            AnswerRight();
        Player.Wait(8);
        Assert.Equal(rounds, Owned("RollDiceTracker"));
    }

    [Fact]
    public void A_tutorial_holds_the_camera_until_it_lets_go()
    {
        Sit();
        Finish(new FocusCameraOnTileSequenceStep { Dependency = Controller, ItemType = BoardGameTileType.GainCamera }.Run(default));
        Assert.False(Controller.BoardCamera.Locked);
        Finish(new FocusCameraOnTileSequenceStep { Dependency = Controller, ItemType = BoardGameTileType.Shield }.Run(default));
        // Focusing the shield locks the camera, unlike the tile before, and the lock stays until
        // its own step removes it.
        Assert.True(Controller.BoardCamera.Locked);
        Finish(new RemoveCameraLock { Dependency = Controller }.Run(default));
        Assert.False(Controller.BoardCamera.Locked);

        Finish(new SetCameraEnabledSequenceStep { Dependency = Controller, Enabled = false }.Run(default));
        Roll(2);
        Player.Wait(5);
        Assert.False(Controller.BoardCamera.Enabled);
    }

    /// <summary>
    /// Without a value the queue decides, and chance if that is empty. The piece stays where it is,
    /// so distances to a tile are counted from the same place in the next throw.
    /// </summary>
    string Throw(int? value = null)
    {
        var thrown = Controller.DiceThrow(default, value);
        Finish(thrown);
        return thrown.Result.ToString();
    }
}
