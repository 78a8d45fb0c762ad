/*
 * Follows a race that opens on Friday and is over by Monday. Unlock prepares a player who may join
 * and Join accepts the invitation; a test then adds stars, moves the clock with GoTo and begins
 * again to get the result. While a result is unpaid, a timestamp stays stored under Queue, and
 * from it a later start can show the result again. Some tests put a faulty line between game and
 * service to fail or delay chosen calls.
 */
using Tests.Backend;
using Wendlow;
using Line = Tests.Backend.Line;

namespace Tests.Events;

/// The race to the gate, from the invitation to the reward.
public sealed class RaceToTheGateTests : EventGame<GameEventRaceToTheGate>
{
    /// <summary>
    /// Key of the stored time of a result that still waits. Null means that nothing is owed.
    /// </summary>
    const string Queue = "RaceToTheGateEventToClaim";
    /// <summary>
    /// Dice paid for the first place.
    /// </summary>
    const int FirstPrize = 60;

    static readonly DateTimeOffset Friday = new(2027, 3, 5, 10, 0, 0, TimeSpan.Zero), Monday = Friday.AddDays(3);

    static GameEventRaceToTheGate Gate => BoardController.Assets.Gate.GateEventContent;

    [Fact]
    public void She_joins_scores_on_the_board_and_is_paid_once_though_the_game_closes_while_the_dice_fly()
    {
        Join();
        // Throws just the distance to the next question, so that the round offers an answer worth
        // a star.
        Roll(BoardController.GetAmountToMoveForTileWithType(BoardGameTileType.Question));
        AnswerRight();
        Loop.StepUntil(() => Owned(Gate.TypeName) == 1 && !Loop.WorksOutside);

        GoTo(Monday);
        SaveAndBegin();
        Player.WaitFor("You made it on board!");
        var dice = Owned("Dice");
        // Closing with Escape instead of tapping Collect must pay as well.
        Player.Strike(Key.Escape);
        Loop.StepUntil(() => Owned("Dice") == dice + FirstPrize && !Loop.WorksOutside);
        Begin();
        Loop.Step();

        Player.WaitFor("Roll");
        Player.Wait(2);
        // Neither a second payment nor a second popup may follow the restart, and the stored time
        // is gone.
        Assert.Equal((dice + FirstPrize, false, true), (Owned("Dice"), new StoredTimestamp(Queue).Value != null, Player.Sees("Roll")));
    }

    /// <summary>
    /// Does without Unlock, which would open the gate beforehand.
    /// </summary>
    [Fact]
    public void The_level_that_opens_the_race_brings_its_button_to_the_board()
    {
        BeginAtHome();
        GoTo(Friday);
        Wallet.Economy.AddItem(Items.Experience.Create(1200));
        // Claims only up to the last tier reached with 1199 points. Whatever the 1200th point
        // opens stays unclaimed for LookAgain to find.
        Items.Experience.ClaimTier(Items.Experience.TiersReached(1199) - 1);
        HomeScreen.LookAgain();
        Loop.StepUntil(() => View.FindAll<HUDButton>().Any(button => button.GetItem().FeatureContent == Gate));
    }

    [Fact]
    public void A_game_that_is_killed_before_the_prize_is_saved_hands_it_over_again()
    {
        Join();
        // Three stars, because a first place without points wins nothing.
        Wallet.Economy.AddItem(Gate.Create(3));
        Loop.StepUntil(() => !Loop.WorksOutside);
        GoTo(Monday);
        // While false, saves of player-data get through. Once true they are lost, so the 60 dice
        // exist only in the running game.
        var isAway = false;
        using var line = BeginOnBadLine(() => isAway, "player-data");
        Player.WaitFor("Collect");
        var dice = Owned("Dice");
        isAway = true;
        Player.Tap("Collect");
        Loop.StepUntil(() => Owned("Dice") == dice + FirstPrize);

        Begin();
        Loop.Step();
        Player.WaitFor("Collect");
        // The unsaved dice are gone after the restart, yet the result is offered again, so she
        // ends with one prize.
        Assert.Equal(dice, Owned("Dice"));
        Player.Tap("Collect");
        Loop.StepUntil(() => Owned("Dice") == dice + FirstPrize);
    }

    [Fact]
    public void A_result_without_standings_pays_nothing_and_comes_again()
    {
        Join();
        Wallet.Economy.AddItem(Gate.Create(3));
        Loop.StepUntil(() => !Loop.WorksOutside);
        GoTo(Monday);
        using var line = BeginOnBadLine(() => true, "pvp-get-group");
        Player.WaitFor(text => text.StartsWith("The standings did not arrive"), "the notice");
        var dice = Owned("Dice");
        Player.Tap("Continue");
        Player.WaitFor("Roll");
        // In this run nothing is queued any more, but the stored time remains and brings the
        // result back at the next start.
        Assert.False(Gate.IsCollectQueued());
        Assert.Equal((dice, true), (Owned("Dice"), new StoredTimestamp(Queue).Value != null));

        // The line must work again before SaveAndBegin, which needs the standings.
        line.Faults = _ => Fault.None;
        SaveAndBegin();
        Player.Tap("Collect");
        Loop.StepUntil(() => Owned("Dice") == dice + FirstPrize);
    }

    [Fact]
    public void The_popup_closes_with_the_gate_and_a_first_place_without_points_wins_nothing()
    {
        Join();
        TapAtEdge(View.FindAll<GameEventButtonItemView>().Single(it => it.TypeName == Gate.TypeName));
        Player.WaitFor("You");

        GoTo(Monday);
        // Nothing is tapped: the popup has to leave when the time runs out.
        Loop.StepUntil(() => Top is not RaceToTheGateViewController);
        SaveAndBegin();
        Player.WaitFor(text => text.StartsWith("No gift this time"), "the consolation");
        Player.Tap("Continue");
        Loop.StepUntil(() => new StoredTimestamp(Queue).Value == null);
    }

    [Fact]
    public void She_can_leave_while_the_service_is_slow_to_let_her_join()
    {
        Unlock();
        // Declared before the line, hence disposed after it, so a call still held never waits on a
        // disposed event.
        using var answer = new ManualResetEventSlim();
        var asked = false;
        Line line = null!;
        WaitFor(world => Task.FromResult(line = new(world) { Faults = Hold }));
        using var _ = line;
        SaveAndBegin(async () => await Connect() with { Address = line.Address });
        Player.Tap("Join the race");
        Loop.StepUntil(() => asked, what: "the call to join");

        Player.Strike(Key.Escape);
        // Gives her 120 frames to get out while the call is still held.
        for (var frame = 0; frame < 120 && Top is RaceToTheGateViewController; frame++)
            Loop.Step();
        var hasLeft = Top is not RaceToTheGateViewController;
        // Releases the call before the assertion, so that a failure leaves no work hanging
        // outside.
        answer.Set();
        Loop.StepUntil(() => !Loop.WorksOutside);
        Assert.True(hasLeft);

        // Blocks only the call to join, and for ten seconds at most, so a failing test still ends.
        // The game's loop keeps running meanwhile.
        Fault Hold(string call)
        {
            if (!call.Contains("pvp-join"))
                return Fault.None;
            asked = true;
            answer.Wait(TimeSpan.FromSeconds(10));
            return Fault.None;
        }
    }

    /// <summary>
    /// Leaves the gate open to her but not joined.
    /// </summary>
    void Unlock()
    {
        BeginAtHome();
        GoTo(Friday);
        ClaimLevels();
        EarnPoints(2000);
        Items.GateUnlock.AddUpgradeItemConfig(Wallet.Economy, 1);
    }

    /// <summary>
    /// Starts from nothing, since Unlock begins the game itself. Afterwards she stands in the race
    /// without a star.
    /// </summary>
    void Join()
    {
        Unlock();
        Accept("Join the race", "Every right answer on the board wins you a star, in tours and jobs once you are through.", "You");
    }
}
