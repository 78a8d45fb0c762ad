/*
 * Plays the race event from invitation to prize through the game's own screens. Enter has to run
 * first: it begins the game, sets the date, unlocks the race and joins it through Start. Leave
 * then closes the popup, Score hands out points, and a throw, a tap on the event's button or a
 * restart brings the outcome. Several tests replace Rewards[0] with 777 cash, so that a payment
 * made twice or not at all shows in the sum.
 */
using Wendlow;

namespace Tests.Events;

/// Against four rivals whom the service plays.
public sealed class RaceTests() : EventGame<GameEventTrailmoorRace>(new(Seed: 7))
{
    /// <summary>
    /// Text on the button that joins a race. Its return after an outcome also tells the tests that
    /// the old race is settled.
    /// </summary>
    const string Join = "Start your engine";

    static readonly DateTimeOffset Wednesday = new(2027, 3, 3, 10, 0, 0, TimeSpan.Zero);

    static GameEventTrailmoorRace Race => BoardController.Assets.Races.RaceEventContent;
    static TrailmoorRaceViewController Popup => BoardController.Assets.Races.RaceScreen;

    /// <summary>
    /// Eight of the ten points lie beyond the goal and must be dropped. The second pass plays the
    /// race that Start joined at the end of the first.
    /// </summary>
    [Fact]
    public void Ten_points_just_short_of_the_goal_stop_there_and_win_once_and_the_next_race_has_new_faces()
    {
        Enter();
        Race.Rewards[0] = new(1, "Prize", [Items.Cash.Create(777)]);
        // Holds the first race's rivals throughout, so both later races are compared with the
        // first one and not with each other.
        var rivals = Rivals();
        for (var race = 0; race < 2; race++)
        {
            Leave();
            Score(Race.RaceScoreGoal - 2);
            Score(10);
            Assert.Equal(Race.RaceScoreGoal, Owned(Race.TypeName));

            Roll(QuietThrow);
            Player.WaitFor("You came 1st!");
            // Read while the outcome shows and before the prize is paid. A double payment would
            // give 1554 more instead of 777.
            var cash = Owned("Cash");
            Player.WaitFor(Join);
            Assert.Equal((cash + 777, 0), (Owned("Cash"), Owned(Race.TypeName)));
            Start();
            Assert.NotEqual(rivals, Rivals());
        }
    }

    [Fact]
    public void Beside_the_podium_all_lanes_are_in_sight_and_below_it_those_of_the_winners()
    {
        Enter();
        Leave();
        Loop.Resize(new(1422, 800));
        Score(Race.RaceScoreGoal);
        Roll(QuietThrow);
        var outcome = Player.WaitFor("You came 1st!");
        var view = Scene.First<TrailmoorRaceView>()!;
        var lanes = view.PlayerItemViewPool.GetItemViews();
        var card = view.FindAll<Popup>().Single().Card;
        // Five lanes are hers and those of four rivals. Each must begin to the right of the podium
        // and have its centre inside the card.
        Assert.Equal(5, lanes.Count(lane => lane.Box.X > view.PodiumImageRectTransform.Box.Right && card.Box.Contains(lane.Box.Center)));

        Loop.Resize(new(540, 960));
        // The boxes are read only after a frame at the new size.
        Loop.Step();
        Assert.True(card.Box.Contains(outcome.Box.Center) && outcome.Box.Y > lanes[0].Box.Top && card.Box.Contains(lanes[2].Box.Center));
    }

    [Fact]
    public void Who_has_closed_the_invitation_to_the_next_race_is_not_asked_again()
    {
        Enter();
        Leave();
        // As if she had joined by the button, before any popup told her of the race.
        AutoPopupManager.SaveSeenActiveEventIds([]);
        Race.Rewards[0] = new(1, "Prize", [Items.Cash.Create(777)]);
        Score(Race.RaceScoreGoal);
        Roll(QuietThrow);
        Player.WaitFor(Join);
        Leave();
        // Eight quiet rounds give the invitation eight chances to come back uncalled.
        for (var round = 0; round < 8; round++)
        {
            Roll(QuietThrow);
            RoundOver();
        }
        Assert.False(Player.Sees(Join));
    }

    [Fact]
    public void A_prize_is_paid_once_though_the_game_closes_while_it_flies()
    {
        Enter();
        Race.Rewards[0] = new(1, "Prize", [Items.Cash.Create(777)]);
        Leave();
        Score(Race.RaceScoreGoal);
        var cash = Owned("Cash");
        TapAtEdge(View.FindAll<GameEventButtonItemView>().Single(it => it.TypeName == Race.TypeName));
        // Waits for the service as well as for the cash, because the restart below must find the
        // payment already saved.
        Loop.StepUntil(() => Owned("Cash") == cash + 777 && !Loop.WorksOutside);

        Begin();
        Loop.Step();
        Player.WaitFor("You");
        Player.WaitFor(Join);
        Assert.Equal((false, cash + 777, 0), (Popup.GameEvent!.IsJoined(), Owned("Cash"), Owned("LootCrate")));
    }

    [Fact]
    public void A_prize_whose_claim_is_lost_says_that_it_waits_and_is_paid_the_next_time()
    {
        Enter();
        Leave();
        Score(Race.RaceScoreGoal);
        // Calls to pvp-claimed fail as long as this is true. The rest of the line works, so the
        // outcome itself still arrives.
        var lost = true;
        using var line = BeginOnBadLine(() => lost, "pvp-claimed");
        Player.WaitFor("You came 1st!");
        Race.Rewards[0] = new(1, "Prize", [Items.Cash.Create(777)]);
        var cash = Owned("Cash");
        Loop.StepUntil(() => Scene.First<TrailmoorRaceView>()!.FindAll<Label>().Any(label => label.Text.StartsWith("Your prize waits")));
        // She stays joined and unpaid, which lets a later visit to the popup claim again.
        Assert.Equal((cash, true), (Owned("Cash"), Popup.GameEvent!.IsJoined()));

        lost = false;
        Leave();
        TapAtEdge(View.FindAll<GameEventButtonItemView>().Single(it => it.TypeName == Race.TypeName));
        Player.WaitFor(Join);
        Assert.Equal(cash + 777, Owned("Cash"));
    }

    [Fact]
    public void Each_answer_of_a_tour_counts_once_and_a_prize_that_she_had_no_time_to_take_is_paid_after_the_end()
    {
        Enter();
        Leave();
        // With times at 5 the six points still count as 6 and not as 30.
        using (new PaidRewards(BoardController.Assets.Board.PlayOnMoment.GetItems(6), "Landmark Questions", times: 5))
            Assert.Equal(6, Owned(Race.TypeName));
        Score(Race.RaceScoreGoal);
        GoTo(Wednesday.AddDays(2));
        SaveAndBegin();
        Player.WaitFor("You came 1st!");
        Race.Rewards[0] = new(1, "Prize", [Items.Cash.Create(777)]);
        var cash = Owned("Cash");
        // The popup must close by itself here, since nothing is tapped.
        Loop.StepUntil(() => Top is not TrailmoorRaceViewController);
        Assert.Equal(cash + 777, Owned("Cash"));
    }

    [Fact]
    public void When_three_others_have_finished_the_popup_tells_her_by_itself()
    {
        // She scores nothing, so after 33 hours the podium belongs to the rivals.
        Enter();
        Leave();
        GoTo(Wednesday.AddHours(33));
        SaveAndBegin();
        Player.WaitFor(text => text.StartsWith("The podium is taken"), "the bad news");
        Player.WaitFor(Join);
        Assert.False(Popup.GameEvent!.IsJoined());
    }

    /// <summary>
    /// Skips the first entry, taken to be her own. Needs a popup that has its racers, so call it
    /// after Start.
    /// </summary>
    static HashSet<string?> Rivals() => [.. Popup.EventPlayers!.Skip(1).Select(racer => racer.PlayerId)];

    /// <summary>
    /// The date and the unlock are set before SaveAndBegin, so that the new start finds the race
    /// open and shows the invitation Start waits for.
    /// </summary>
    void Enter()
    {
        BeginAtHome();
        GoTo(Wednesday);
        Unlock(Items.RaceUnlock);
        SaveAndBegin();
        Start();
    }

    void Start()
    {
        var invitation = Player.WaitFor(Join);
        Player.Tap(invitation);
        Loop.StepUntil(() => Scene.First<TrailmoorRaceView>()!.Standings.Shown);
        Assert.False(invitation.Shown, "The invitation stands above the lanes.");
        Player.WaitFor("You");
        Player.Wait(1.5f);
    }

    void Leave()
    {
        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Player.Wait(2);
    }

    /// <summary>
    /// Pays with the items of a right answer and returns only when the service is done, so a
    /// restart afterwards does not lose the points.
    /// </summary>
    void Score(int points)
    {
        Wallet.Economy.AddItems([.. BoardController.Assets.Board.QuestionCorrectMoment.GetItems(points)]);
        Loop.StepUntil(() => !Loop.WorksOutside);
    }
}
