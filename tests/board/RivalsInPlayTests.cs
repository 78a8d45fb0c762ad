/*
 * Brings simulated rivals from a seeded group onto the board and plays beside and against them.
 * MeetNeighbours fetches them directly, while the first test lets a throw bring them. Tests then
 * move a rival by setting its tile data, and its world position too where the picture matters.
 * Duels run through PlayTileEffects, except for the sharing of the stake, which is tried on the
 * splash view alone. Several tests change the window's size, because places on the canvas depend
 * on it.
 */
using LiveOps;
using Tallymar;
using Wendlow;

namespace Tests.Board;

/// Other players on the board: their pieces, and the duel.
public sealed class RivalsInPlayTests() : BoardPlay(others: new(Seed: 7))
{
    /// <summary>
    /// Asks the table at each use. Keep a copy to compare with later groups, as the first test
    /// does.
    /// </summary>
    static IReadOnlyList<BoardGameOpponent> Opponents => Table.Opponents.GetOpponents();
    static VSSplashView Splash => Scene.First<VSSplashView>()!;

    [Fact]
    public void With_enough_points_the_next_throw_brings_two_neighbours_and_a_new_group_brings_others()
    {
        Sit();
        // Others exist from the start, but she has too few points to meet them until the limit is
        // set to 0.
        Assert.Empty(Opponents);
        SetRemote("min_opponent_event_xp", "0");
        Roll(Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Local));
        WaitForNeighbours();
        Assert.True(EventsManager.IsEventJoined(WendlowUserDataManager.GetCurrentCityGameEvent()));
        RoundOver();

        // Copied before the event is joined anew, so that the pieces of the old group can still be
        // checked once they have left the table.
        var earlier = Opponents.ToArray();
        Finish(HomeScreen.RejoinCityEvent(force: true));
        WaitForNeighbours();
        Assert.All(earlier, piece => Assert.False(piece.Alive));

        // One of the two is removed at the service, and the refresh has to take the piece off the
        // board as well.
        Finish(WendlowUserDataManager.KickPlayerFromCityEvent(Opponents[0].UserData.PlayerId!));
        Finish(Controller.RefreshEventPlayers());
        Assert.Single(Opponents);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_question_tile_with_a_rival_on_it_is_a_duel(bool right)
    {
        Sit();
        Multiply(2);
        MeetNeighbours();
        Piece.PosIndex += Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Question);
        // The rival must stand on the same tile as she does, or the question would be an ordinary
        // one.
        Opponents[0].CurrentTileData!.PosIndex = Piece.PosIndex;
        Give("QuestionStreak", 3);
        var cash = Owned("Cash");
        // Remembered because the duel may move the camera, which has to be back at this zoom at
        // the end.
        var zoom = Controller.BoardCamera.OrthoSize;
        _ = Controller.PreloadQuestions(null);
        var duel = Controller.PlayTileEffects(1, HomeScreen, default);

        Player.WaitFor("Duel");
        var stake = Splash.VSRewardItemView.GetItem()!.Amount;
        // Twice what an easy question brings, times her multiplier of two.
        Assert.Equal(4 * Controller.CurrentCityConfig.CityQuestionRewards.EasyQuestionReward.GetEconomyItems().Single(it => it.TypeName == "Cash").Amount,
            stake);
        if (right)
        {
            AnswerRight();
            // Only the card shows the stake: what she gets also depends on the rival, so the answer promises nothing.
            Assert.Single(Player.VisibleTexts(), text => text.Contains($"{stake}"));
        }
        // Measured right after the answer and before the duel plays out. The later check of the
        // cash then shows that nothing is paid twice or taken back.
        var atTheAnswer = Owned("Cash") - cash;
        LetTimeRunOut(duel);

        // A right answer brings the whole stake, or half if the rival was right too. The test
        // accepts both, since it does not set the rival's answer.
        Assert.Contains(atTheAnswer, right ? new[] { stake, stake / 2 } : [0]);
        Assert.Equal(cash + atTheAnswer, Owned("Cash"));
        // The streak goes on from 3 to 4 in a duel too, and falls to 0 without a right answer.
        Assert.Equal(right ? 4 : 0, Owned("QuestionStreak"));
        // The question counts among those against rivals and not among the city's own.
        Assert.Equal((0, 1), (WendlowUserDataManager.GetCityQuestionsAnswered(), WendlowProfileUserData.GetLocalPlayer().RivalQuestionsAnswered));
        Assert.Equal(zoom, Controller.BoardCamera.OrthoSize, 0.01);
    }

    [Theory]
    [InlineData(1422, 800)]
    [InlineData(540, 960)]
    public void A_rival_on_her_tile_is_seen_beside_her(int width, int height)
    {
        Loop.Resize(new(width, height));
        Sit();
        MeetNeighbours();
        var rival = Opponents[0];
        // Four places eight tiles apart, so that the pieces are seen from different directions of
        // the board.
        foreach (var place in new[] { 3, 11, 19, 27 })
        {
            rival.StepBack();
            Player.Wait(0.5f);
            // Tile data, position and rotation are set by hand, as the rival does not walk here.
            // Rotate may return nothing, otherwise its movement is finished at once.
            rival.CurrentTileData!.PosIndex = place;
            rival.WorldPosition = Table.TileView(place)!.SurfaceTransform(false).WorldPosition;
            rival.Rotate(Table.TileView(place), Table.TileView(place + 1), 0)?.Finish();
            Table.PlacePiece(place);
            Player.Wait(1);
            // At least 40 apart so that neither hides the other, and at most 200 so that they
            // still seem to share a tile.
            Assert.InRange(Math.Abs(OnCanvas(rival) - OnCanvas(Table.PlayerItem!)), 40, 200);
            // Turning the window must keep them apart as well. The size is put back before the
            // next place.
            Loop.Resize(new(height, width));
            Player.Wait(1);
            Assert.InRange(Math.Abs(OnCanvas(rival) - OnCanvas(Table.PlayerItem!)), 40, 200);
            Loop.Resize(new(width, height));
        }
    }

    [Theory]
    [InlineData(1152, 720)]
    [InlineData(1422, 800)]
    [InlineData(1920, 1080)]
    public void A_rival_on_the_far_row_of_a_wide_window_keeps_her_name(int width, int height)
    {
        const int FarRowMiddle = 21;
        Loop.Resize(new(width, height));
        Sit();
        MeetNeighbours();
        var rival = Opponents[0];
        rival.CurrentTileData!.PosIndex = FarRowMiddle;
        rival.WorldPosition = Table.TileView(FarRowMiddle)!.SurfaceTransform(false).WorldPosition;
        Player.Wait(1);
        // A scale of 1 is the name at full size, so it was neither hidden nor shrunk for lack of
        // room.
        Assert.Equal(1, rival.BoardGameUsername.Find<ProfileMeshGenerator>()!.Scale.X);
    }

    [Fact]
    public void Who_turns_her_window_at_the_end_of_a_duel_sees_both()
    {
        Loop.Resize(new(1422, 800));
        Sit();
        MeetNeighbours();
        Piece.PosIndex += Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Question);
        Table.PlacePiece(Piece.PosIndex);
        Opponents[0].CurrentTileData!.PosIndex = Piece.PosIndex;
        _ = Controller.PreloadQuestions(null);
        Controller.PlayTileEffects(1, HomeScreen, default).Forget();
        AnswerRight();
        // Her answer is right, but the rival's is open, so either outcome may be announced.
        Player.WaitFor(text => text is "You win!" or "Half each", "the outcome");
        Loop.Resize(new(540, 960));
        Player.Wait(0.8f);
        // The window was turned after the two had taken their places, so these must be worked out
        // again for the narrow shape.
        Assert.True(Math.Abs(OnCanvas(Opponents[0].PlayerModel) - OnCanvas(Table.PlayerItem!.PlayerModel)) > 60);
    }

    [Fact]
    public void The_stake_goes_to_who_was_right_and_two_share_it()
    {
        Sit();
        // A bare piece is enough as the rival, since the outcome is passed in and no question is
        // asked.
        var rival = Scene.Current.Add(new BoardGameOpponent());
        (bool Player, bool Opponent, int Paid, string Says)[] outcomes =
            [(true, false, 101, "You win!"), (true, true, 50, "Half each"), (false, true, 0, "Your rival wins"), (false, false, 0, "Nobody gets it")];
        foreach (var (player, opponent, paid, says) in outcomes)
        {
            var cash = Owned("Cash");
            var splash = Scene.Current.Add(new VSSplashView(Controller.Assets.Items.Cash));
            // An odd stake shows the rounding: half of 101 is paid as 50.
            splash.Init(new CurrencyItem(101, "Cash"));
            Finish(splash.Show(default));
            splash.Announce(player, opponent);
            Assert.True(Player.Sees(says));
            var collecting = splash.CollectRewards(player, opponent, Table.PlayerItem!, rival, Wallet.Economy, default);
            // The collecting is left running for a second, because the flights can be counted only
            // while they are in the air.
            Player.Wait(1);
            // A number rises for what is hers only.
            Assert.Equal(player ? [$"+{paid}"] : [], Scene.All<FlightView>().Select(flight => flight.AmountText!.Text).Where(text => text != ""));
            Finish(collecting);
            Player.Wait(1);
            Assert.Equal(cash + paid, Owned("Cash"));
            // The splash lowers its own amount only when the two share. Otherwise it keeps showing
            // the whole stake.
            Assert.Equal(player && opponent ? 50 : 101, splash.VSRewardItemView.GetItem()!.Amount);
        }
    }

    [Fact]
    public void On_a_tour_the_names_of_others_are_away_until_she_is_back()
    {
        Loop.Resize(new(1422, 800));
        Sit();
        MeetNeighbours();
        Player.Wait(1);
        // One name at full size is enough here, and makes sure that the zeros during the tour mean
        // a change.
        Assert.Contains(1, NameSizes());
        // Marks the landmark as visited, so the guide's cards do not stand before the start
        // button.
        Journey.CompletedBoards[0].LandmarkVisited = true;
        Piece.PosIndex += Controller.GetAmountToMoveForTileWithType(BoardGameTileType.Landmark);
        Table.PlacePiece(Piece.PosIndex);
        var tour = Controller.PlayTileEffects(1, HomeScreen, default);
        Player.WaitFor("Start the tour");
        Player.Wait(1);
        Assert.All(NameSizes(), size => Assert.Equal(0, size));

        Player.Tap("Start the tour");
        // She fails the first stone, which is the shortest way back to the board.
        LetTimeRunOut(tour);
        Player.Wait(1);
        Assert.Contains(1, NameSizes());

        static IEnumerable<float> NameSizes() => Opponents.Select(it => it.BoardGameUsername.Find<ProfileMeshGenerator>()!.Scale.X);
    }

    /// Asks up to five times: on a busy machine the service's answer may come too late.
    void MeetNeighbours()
    {
        SetRemote("min_opponent_event_xp", "0");
        for (var i = 0; i < 5 && Opponents.Count == 0; i++)
            Finish(Controller.RefreshEventPlayers());
    }

    /// <summary>
    /// A piece may be in the list before it has a tile, so only those already placed are counted.
    /// </summary>
    void WaitForNeighbours() => Loop.StepUntil(() => Opponents.Count(it => it.CurrentTileData != null) == 2, what: "two neighbours");

    /// <summary>
    /// Only the horizontal place on the canvas, so distances measured with it ignore any difference
    /// in height.
    /// </summary>
    static float OnCanvas(Node3D piece) => Camera.Main!.ToCanvas(piece.WorldPosition)!.Value.X;
}
