/*
 * Plays whole landmark runs as she meets them: by bus from the landmark's tile, over the ten
 * stones and back. Enter puts the piece on the tile and starts the run, SetOut presses the start
 * button and Answer walks the stones. BeginTour joins the first two for a later visit. Tests
 * restart the game in between and compare Saved, the first board's save data, with where the piece
 * stands.
 */
using Tallymar;
using Wendlow;

namespace Tests.Board;

/// From the landmark's tile by bus to its path, and back.
public sealed class LandmarkRunTests : BoardPlay
{
    /// <summary>
    /// The run leaves from tile 9 and returns there. Stone n of the path is board position 32 + n.
    /// </summary>
    const int LandmarkTile = 9, Start = 32;

    /// <summary>
    /// Looked up at each use, so after a restart it shows the data as loaded and not the object
    /// from before.
    /// </summary>
    static BoardSaveData Saved => Journey.CompletedBoards[0];

    [Fact]
    public void A_failed_run_goes_on_at_its_checkpoint_and_the_guide_talks_only_once()
    {
        Sit();
        var run = Enter();
        Player.WaitFor($"Our next stop: {Controller.GetSightsItemConfig()!.Visuals.GetName(0)}!");
        // The guide's talk on a first visit has three cards, each closed by a click after a short
        // wait.
        for (var card = 0; card < 3; card++)
        {
            Player.Wait(0.7f);
            Player.Tap(default(Vector2));
        }
        SetOut("0/10");
        Answer(4);
        LetTimeRunOut(run);
        // Four answers reach the first checkpoint. The failed run keeps it, leaves the landmark
        // open and brings the piece back to its tile.
        Assert.Equal((1, 0, LandmarkTile), (Saved.LandmarkCheckpoint, Saved.LandmarkIndex, Piece.PosIndex));

        SaveAndBegin();
        Player.WaitFor("Roll");
        _ = Enter();
        // The second visit goes straight to the button without the guide's cards, and at 4/10
        // instead of the beginning.
        SetOut("4/10", "Continue the tour");
        Loop.StepUntil(() => SeesQuestion);
        Assert.Equal(Start + 4, Piece.PosIndex);
    }

    [Fact]
    public void Points_are_hers_at_each_checkpoint_and_a_closed_game_goes_on_with_the_tour()
    {
        Sit();
        Saved.LandmarkVisited = true;
        Give("ShieldItemConfig", 2);
        // Puts a running event with its own points in the place of the board's event contents, so
        // that the points earned on the tour can be counted.
        Controller.Assets.Board.PlayOnMoment.EventContentLists =
            [Running(Controller.Assets.Events.EventFeatureController, new Points { TypeName = "Points", Enabled = true })];
        Enter().Forget();
        foreach (var points in new[] { 4, 7 })
        {
            // Only the missing answers are given: 4 - 0 = 4 to the first checkpoint, then 7 - 4 =
            // 3 to the second.
            Answer(points - Owned("Points"));
            Assert.Equal(points, Owned("Points"));
        }

        SaveAndBegin();
        Player.WaitFor("Continue the tour");
        Player.Wait(3);
        // The resumed tour must wait for her click, since a question that opened by itself would
        // already be running against her.
        Assert.False(SeesQuestion);
        Player.Tap("Continue the tour");
        Loop.StepUntil(() => SeesQuestion, what: "the way back to the tour");
        Assert.Equal(Start + 7, Piece.PosIndex);
        // Three more answers make ten and complete the landmark. Afterwards the tour must not
        // resume again.
        Answer(3);
        Assert.Equal(1, Saved.LandmarkIndex);
        Player.WaitFor("Roll");
        Player.Wait(3);
        Assert.False(SeesQuestion);
    }

    [Fact]
    public void A_level_that_she_reaches_on_a_resumed_tour_is_celebrated_at_its_end()
    {
        BeginTour().Forget();
        Answer(4);
        SaveAndBegin();
        Player.Tap("Continue the tour");
        // The experience comes in the middle of the tour, but the level is announced only after
        // the six remaining answers.
        Give("ThousandExperience", 1);
        Answer(6);
        Player.WaitFor("Level 1!");
    }

    [Fact]
    public void Closing_the_game_after_a_wrong_answer_ends_the_tour()
    {
        BeginTour().Forget();
        // Sets the shields to none, so the first question that runs out leads to the offer of a
        // second chance.
        Wallet.Economy.UpdateItem("ShieldItemConfig".GetEconomyItem(0)!);
        Loop.StepUntil(() => Player.Sees("Second chance"), limit: 120);

        SaveAndBegin();
        Player.WaitFor("Roll");
        // The tour is over although she never replied to the offer: the piece is on the landmark's
        // tile and not on a stone.
        Assert.Equal(LandmarkTile, Piece.PosIndex);
    }

    [Fact]
    public void A_completed_landmark_is_paid_before_the_ride_back_and_the_next_one_takes_the_stand()
    {
        Sit();
        var city = Controller.CurrentCityConfig;
        Saved.LandmarkVisited = true;
        // Two checkpoints mean seven answers given, so three more complete the landmark.
        Saved.LandmarkCheckpoint = 2;
        Give("ShieldItemConfig", 2);
        var cash = Owned("Cash");

        var run = Enter();
        Answer(3);
        Loop.StepUntil(() => Saved.LandmarkIndex == 1);
        // Checked as soon as the index moves and before the run is finished: cash and landmark
        // must already be hers while the ride back is still to come.
        Assert.Equal((cash + city.LandmarkCheckpointRewards[^1].Amount, 1), (Owned("Cash"), Owned(city.SightItems[0].TypeName)));
        Finish(run);
        // The checkpoint and the visit are cleared for the next landmark, whose guide has yet to
        // talk.
        Assert.Equal((0, false, LandmarkTile), (Saved.LandmarkCheckpoint, Saved.LandmarkVisited, Piece.PosIndex));
        Assert.Equal(city.SightItems[1].TypeName, Table.LandmarkItemOnStand.GetItem()!.TypeName);
        Assert.Contains(Reported(), it => it.Name == "Landmark_Completed");

        // The next run begins clean: failing it completes nothing.
        Saved.LandmarkVisited = true;
        run = Enter();
        Loop.StepUntil(() => SeesQuestion);
        LetTimeRunOut(run);
        Assert.Equal(1, Saved.LandmarkIndex);
    }

    [Fact]
    public void A_crash_while_the_last_right_answer_is_cheered_takes_no_landmark_away()
    {
        Sit();
        Saved.LandmarkVisited = true;
        Saved.LandmarkCheckpoint = 2;
        Give("ShieldItemConfig", 2);
        Enter().Forget();
        Answer(3);
        Player.Wait(0.1f);
        // Begins again without saving first, unlike SaveAndBegin. The completion must therefore
        // have been stored within the tenth of a second after the answer.
        Begin();
        Player.WaitFor("Roll");
        Assert.Equal(1, Saved.LandmarkIndex);
    }

    [Fact]
    public void Films_bring_shields_until_she_has_three_and_the_run_still_waits_for_her()
    {
        Sit();
        Saved.LandmarkVisited = true;
        Give("ShieldItemConfig", 1);
        _ = Enter();
        Player.WaitFor("Start the tour");
        Player.Wait(0.5f);
        // The back key must not call off the run that waits for its start.
        Player.Strike(Key.Escape);
        Player.Tap("Watch");
        Loop.StepUntil(() => Owned("ShieldItemConfig") == 3);
        // The shields are in the wallet before the counter shows them, so at this moment the old
        // number is still on display.
        Assert.False(Player.Sees("3/3"));
        Player.WaitFor("3/3");
        Player.Wait(3);
        Assert.False(Player.Sees("Watch"));
        Assert.True(Player.Sees("Start the tour"));
    }

    [Fact]
    public void A_second_chance_asks_the_same_stone_again_and_closing_twice_loses_the_run()
    {
        var run = BeginTour();
        // Enough for one second chance at 100, but not for two.
        Wallet.Economy.UpdateItem("Cash".GetEconomyItem(150)!);
        Wallet.Economy.UpdateItem("ShieldItemConfig".GetEconomyItem(0)!);
        // No stone is answered yet and the first checkpoint lies at 4, so four answers are
        // missing. The same number after the bought try shows that the stone was not skipped.
        Loop.StepUntil(() => Player.Sees("Answers to the next checkpoint: 4"), limit: 120);
        Player.Wait(0.5f);
        Player.Tap("100");
        Loop.StepUntil(() => SeesQuestion);
        Assert.Equal(50, Owned("Cash"));

        // A second chance costs 100 again, and she has 50 left.
        Loop.StepUntil(() => Player.Sees("Answers to the next checkpoint: 4"), limit: 120);
        Player.Wait(0.5f);
        Player.Tap("100");
        Player.Tap("OK");
        Player.Wait(1);

        // The way to more cash does not lead away from the tour.
        Running(Controller.Assets.Offers.OfferFeatureController, Controller.Assets.Offers.CashOffer);
        Player.Tap("50");
        Player.Wait(1);
        var ways = Scene.First<OutOfCurrencyView>()!;
        Assert.False(ways.Offers.Active);
        Player.Tap(ways.CloseButton);
        var offer = Scene.First<PlayOnView>()!;
        Assert.False(offer.LoadingContent.Active);
        Player.Tap(offer.CloseButton);
        // The first click on the close button only warns, and the second gives up the run.
        Player.WaitFor("Close once more to give up.");
        Player.Wait(0.5f);
        Player.Tap(offer.CloseButton);
        Loop.StepUntil(() => run.IsCompleted, limit: 120);
        // The refused purchase took nothing, and no shop was left open behind the tour.
        Assert.Equal((50, LandmarkTile, false), (Owned("Cash"), Piece.PosIndex, ShopViewController.ShopActive));
    }

    [Fact]
    public void A_guide_with_too_little_to_tell_is_skipped_and_the_run_goes_on()
    {
        Sit();
        var landmark = Controller.GetSightsItemConfig()!;
        // The guide's view refuses these four texts. The run below has to get past a guide that
        // cannot be shown.
        Assert.ThrowsAny<ArgumentException>(() => Controller.Assets.Landmarks.LandmarkIntro.Init(["One", "Two", "Three", "Four"], landmark));

        // The service has nothing to tell about a landmark that it doesn't know.
        var unknown = new SightsItemConfig(new() { Id = -1, Name = "Folly" }, 0, landmark.CityId, []);
        ((IList<SightsItemConfig>)Controller.CurrentCityConfig.SightItems)[0] = unknown;
        _ = Enter();
        Player.WaitFor("Start the tour");
        // The visit counts although the guide said nothing, so she is not tried again next time.
        Assert.True(Saved.LandmarkVisited);
    }

    /// As on a later visit: the guide talks only on the first.
    Task BeginTour()
    {
        Sit();
        Saved.LandmarkVisited = true;
        var run = Enter();
        SetOut("0/10");
        return run;
    }

    /// <summary>
    /// Sets both the saved tile and the piece, as the way back relies on the landmark's tile. The
    /// returned task ends only when the run is over.
    /// </summary>
    Task Enter()
    {
        Saved.PlayerTileIndex = LandmarkTile;
        Table.PlacePiece(LandmarkTile);
        return Controller.PlayTileEffects(1, Controller.Home, default);
    }

    void SetOut(string progress, string button = "Start the tour")
    {
        Player.WaitFor(button);
        Player.Wait(0.5f);
        // The progress is read before the click, because the button takes its view away.
        Assert.True(Player.Sees(progress));
        Player.Tap(button);
    }

    void Answer(int questions)
    {
        for (var i = 0; i < questions; i++)
        {
            AnswerRight();
            // Waits until the answered question is gone, or the next round could answer the same
            // one again.
            Loop.StepUntil(() => !SeesQuestion);
        }
    }
}
