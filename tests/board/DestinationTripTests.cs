/*
 * Plays trips from the city to a team destination and back, with the points earned there. Most
 * tests call `Sit`, then `FoundTeam`, then `Open`, because a trip without a team ends at a notice.
 * `Open` also stores the place in `_place`, from which `TeamScore` later reads the event. Calls
 * that wait for the player are kept as tasks while the test presses keys or buttons, and `Finish`
 * then steps the loop until they end.
 */
using LiveOps;
using Wendlow;

namespace Tests.Board;

/// To a far place with the team, and home again.
public sealed class DestinationTripTests : BoardPlay
{
    /// <summary>
    /// Set by `Open`, so a trip has to be opened before `TeamScore` or the pending score can be
    /// asked for.
    /// </summary>
    SpecialDestinationBackendData _place = null!;

    [Fact]
    public void Without_a_team_she_stays_in_the_city()
    {
        Sit();
        // The task ends only when the notice is closed, so it is kept here and finished after the
        // key is struck.
        var trip = Open();
        Player.WaitFor("No team yet");
        Player.Strike(Key.Escape);
        Finish(trip);
        Assert.False(HomeScreen.TravelledToStarDestination || Table.IsStarDestinationEnabled());
    }

    [Fact]
    public void Hops_and_answers_count_for_the_team_and_the_city_keeps_her_tile()
    {
        Sit();
        // These three hops put the piece on tile 3 of the city. The same tile is expected after
        // the trip, although the piece has moved on another board in between.
        Roll(3);
        RoundOver();
        FoundTeam();
        Finish(Open());
        Assert.True(Table.DestinationItemOnStand.Height > 0);
        Multiply(2);

        // The piece begins at the first tile of the destination, so the index found in the layout
        // is also the number of hops. The search starts at 2, which rules out a roll of 0 or 1.
        var steps = Wendlow.Content.GameContent.Shipped.Boards.Destination.ToList().IndexOf("StarDestinationQuestion", 2);
        Roll(steps);
        AnswerRight();
        RoundOver();
        // A point for each hop and three for the answer, times her multiplier.
        Assert.Equal((steps + 3) * 2, TeamScore());

        Player.Tap(HomeScreen.GetView().SDTravelBackButton);
        Loop.StepUntil(() => HomeScreen.GetCurrentSpecialDestination() == null);
        Assert.Equal((3, false), (Piece.PosIndex, Table.IsStarDestinationEnabled()));
        // Travelling to the same place again must not join its event a second time.
        Finish(Open());
        Assert.Single(WendlowUserDataManager.GetJoinedStarDestinationEvents());
    }

    [Fact]
    public void A_place_that_is_closed_leaves_the_city_on_the_table()
    {
        Sit();
        FoundTeam();
        SpecialDestinationBackendData closed = null!;
        // A place without an event of its own is one that is closed at present.
        Loop.Run(async () => closed = (await WendlowManager.DataManager.GetSpecialDestinations())!.First(place => place.OccurrenceGameEvent == null));
        var trip = HomeScreen.OpenStarDestination(closed, Stack, default);
        Player.WaitFor("Nobody can travel there right now.");
        Player.Tap("All right");
        Finish(trip);
        Assert.False(HomeScreen.TravelledToStarDestination || Table.IsStarDestinationEnabled());
    }

    [Fact]
    public void Points_that_were_not_taken_go_with_the_next_ones()
    {
        Sit();
        // The line asks for this variable through the lambda, so changing it cuts or restores the
        // line in the middle of the game. The game is begun anew on that line, which is why the
        // test waits for the home screen before it founds the team.
        var isLost = false;
        using var line = BeginOnBadLine(() => isLost, "pvp-increase-dev");
        Loop.StepUntil(() => Scene.First<HomeView>() is { Shown: true }, what: "the home screen");
        Player.Wait(1);
        FoundTeam();
        Finish(Open());

        isLost = true;
        Score(3);
        // The 3 points stay with the event as pending when the call fails. The next call carries
        // them along with its own 2, which makes 5.
        Assert.True(EventsManager.EventsUserData!.GetEventData(_place.OccurrenceGameEvent!.Id)!.HasPendingScore);
        isLost = false;
        Score(2);
        Assert.Equal(5, TeamScore());

        void Score(int points)
        {
            Controller.AccumulatedScore = points;
            Finish(Controller.AddStarDestinationScore(default));
        }
    }

    /// <summary>
    /// The game is closed at two moments after the answer, half a second and four seconds. The
    /// exact sum shows that points are neither lost nor sent twice.
    /// </summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(4)]
    public void What_she_has_earned_reaches_the_team_though_the_game_closes_in_the_middle(float after)
    {
        Sit();
        FoundTeam();
        Finish(Open());
        Multiply(5);
        var steps = Wendlow.Content.GameContent.Shipped.Boards.Destination.ToList().IndexOf("StarDestinationQuestion", 2);
        Roll(steps);
        AnswerRight();
        Player.Wait(after);
        SaveAndBegin();
        // The score is read only after the new start has reached the board and had a second to
        // hand in what was left over.
        Player.WaitFor("Roll");
        Player.Wait(1);
        // A point for each hop and three for the answer, times her multiplier.
        Assert.Equal((steps + 3) * 5, TeamScore());
    }

    /// <summary>
    /// Without a ticket she can only look, so the map waits to be closed and she is back in Paris
    /// on the tile she left. With one ticket she flies to Rome without a further key, and begins
    /// there on tile 0.
    /// </summary>
    [Theory]
    [InlineData(0, "Paris", 3)]
    [InlineData(1, "Rome", 0)]
    public void The_map_of_the_world_ends_the_trip_whether_she_flies_on_or_only_looks(int tickets, string city, int tile)
    {
        Sit();
        Roll(3);
        RoundOver();
        FoundTeam();
        Finish(Open());
        Give("TravelTicket", tickets);
        HomeScreen.SetShouldOpenWorldMap();
        if (tickets == 0)
        {
            Player.WaitFor("Where to next?");
            Player.Wait(1);
            Player.Strike(Key.Escape);
        }
        Player.WaitFor("Roll");
        Player.Wait(1);
        Assert.Equal((city, tile, false), (HomeScreen.GetCurrentCity()!.CityName, Piece.PosIndex, HomeScreen.TravelledToStarDestination));
        Assert.Equal((true, false, false), (Player.Sees("Board"), Player.Sees("Back to the city"), Player.Sees("Gulls")));

        // Rolling on shows that the piece writes to the city's own save data again: in Paris the
        // saved tile is 3 plus the steps, in Rome the steps alone.
        var steps = Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Empty);
        Roll(steps);
        RoundOver();
        Assert.Equal(tile + steps, Journey.SaveDataForCity(WendlowUserDataManager.CurrentCityId)!.PlayerTileIndex);
    }

    [Fact]
    public void From_every_page_to_which_she_is_led_there_a_button_leads_back_to_the_board()
    {
        Sit();
        FoundTeam();
        Finish(Open());
        foreach (var page in new TabController[] { HomeScreen.CollectiblesTab, HomeScreen.TeamsTab })
        {
            Finish(HomeScreen.ChangeTab(page, animated: true));
            Player.Wait(1);
            // The button to the city belongs to the destination's board, so its return after the
            // tap proves that the board is in view again.
            Assert.False(Player.Sees("Back to the city"));
            Player.Tap("Back to the board");
            Player.WaitFor("Back to the city");
        }
    }

    [Fact]
    public void Wherever_her_piece_stands_it_and_all_tiles_are_seen_between_the_bar_and_the_buttons()
    {
        Sit();
        FoundTeam();
        Finish(Open());
        // Destination tiles do not begin at index 0. Right after arrival the piece stands on the
        // first of them, so its index gives the start of the range; this must be read before the
        // piece is placed elsewhere.
        var tiles = Enumerable.Range(Piece.PosIndex, Wendlow.Content.GameContent.Shipped.Boards.Destination.Count).ToArray();
        foreach (var size in new Vector2[] { new(1422, 800), new(540, 960), new(1024, 768), new(800, 1280), new(900, 1000) })
        {
            Loop.Resize(size);
            // The seating differs between wide and tall windows, so it is asked for after each
            // change of size. `nearEdge` leads from a tile's centre 0.4 of its width towards the
            // viewer, to the part that the buttons would cover first.
            var ahead = BoardSeating.Of(destination: true, BoardCamera.IsWide).Ahead;
            var nearEdge = new Vector3(-ahead.X, 0, -ahead.Y) * 0.4f * BoardGameTileView.TileWidth;
            for (var quarter = 0; quarter < 4; quarter++)
            {
                // Puts the piece at the start of each quarter of the loop; with 20 tiles these
                // would be 0, 5, 10 and 15.
                Table.PlacePiece(tiles[quarter * tiles.Length / 4]);
                Controller.ShowPiece();
                Player.Wait(2);
                var head = Height(Table.PlayerItem!.WorldPosition + new Vector3(0, Pawn.Height, 0));
                var nearest = tiles.Min(tile => Height(Table.TileView(tile)!.WorldPosition + nearEdge));
                // Heights on the canvas grow upwards: the head must stay under the lower edge of
                // the top bar, and the nearest tile above the upper edge of the roll button.
                Assert.True(head < Scene.First<StarDestinationTopView>()!.Box.Y && nearest > HomeScreen.GetView().RollDiceButton.Box.Top, $"{size}");
            }
        }

        static float Height(Vector3 place) => BoardCamera.Instance!.MainCamera.ToCanvas(place)!.Value.Y;
    }

    [Fact]
    public void The_music_of_the_place_goes_on_after_a_flag_game()
    {
        Sit();
        FoundTeam();
        Finish(Open());
        // The task is not awaited yet, because it runs until the flag game has been left, and that
        // takes the taps below.
        var game = BoardController.Assets.PinGame.Screen.Push(Stack, default);
        Player.Wait(1);
        Player.Tap(Scene.First<HowToPlayView>()!.CloseButton);
        Player.Wait(5);
        Player.Tap(Scene.First<PinGameView>()!.CloseButton);
        Player.WaitFor("Some flags are still looking for their home.");
        Player.Tap(Vector2.Zero);
        Finish(game);
        // `Assert.Single` also demands that the place has exactly one clip, so there is no doubt
        // which music should be heard.
        Assert.True(AudioManager.Instance.AudioIsPlaying(Assert.Single(HomeScreen.GetCurrentSpecialDestination()!.MusicClips)));
    }

    static FlowStack Stack => Scene.First<FlowMain>()!.FlowStackHandle.FlowStack!;

    void FoundTeam() => Loop.Run(() => WendlowManager.TeamsManager.CreateTeam(new() { Name = "Gulls", Description = "We fly.", CreatorCountryCode = "SE" }));

    long TeamScore()
    {
        // The standings are fetched afresh on each call and summed over the players of the group,
        // so the result is what the service has taken in, not what the game still holds back.
        List<GameEventPlayer>? standings = null;
        Loop.Run(async () => { standings = await EventsManager.GetGroupPlayers<GameEventPlayer>(_place.OccurrenceGameEvent); });
        return standings!.Sum(entrant => entrant.Score);
    }

    async Task Open()
    {
        _place = (await WendlowManager.DataManager.GetSpecialDestinations())!.First(place => place.OccurrenceGameEvent != null);
        await HomeScreen.OpenStarDestination(_place, Stack, default);
    }
}
