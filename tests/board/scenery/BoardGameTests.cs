/*
 * Plays moves, payments, unlocking, locals, the daily question, tokens and the arrival on a real
 * board and checks what is left once the animations have run. The base class has already laid the
 * first city's board, so a test changes the shared user data or `Data` and, where the board takes
 * it in at set-up, calls `InitBoard` or `InitLocals` again. Whatever takes time goes through
 * `Loop.Run` or `Wait`, which advance the loop's own clock, and the views are compared with the
 * data afterwards.
 */
using Wendlow;

namespace Tests.Board;

public sealed class BoardGameTests : OnBoard
{
    [Theory]
    [InlineData(BoardGameTileType.Newspaper, 0.25f)]
    [InlineData(BoardGameTileType.Landmark, 0.6f)]
    public void A_hop_onto_an_open_landmark_takes_its_time(BoardGameTileType kind, float seconds)
    {
        var tile = Data.MainSection!.Tiles.First(it => it.Is(kind));
        var start = Loop.Time;

        Loop.Run(() => Board.Move(Data.PlayerData!, [tile], Data.NextTileForIndex(tile.PosIndex), default));

        // The range is lopsided because a hop may end a little late but not early: 0.25 s passes
        // from 0.249 to 0.32, and 0.6 s from 0.599 to 0.67.
        Assert.InRange(Loop.Time - start, seconds - 0.001f, seconds + 0.07f);
        Assert.Equal(tile.PosIndex, Data.PlayerData!.PosIndex);
        var place = Board.TileView(tile)!.SurfaceTransform(true).WorldPosition;
        Assert.InRange(Vector3.Distance(place, Board.PlayerItem!.WorldPosition), 0, 0.01f);
    }

    /// <summary>
    /// `PayWay` settles the whole path at once, three tiles at 10 each, and the hops that follow
    /// must then add nothing. Without it the hops pay as they go, so both cases end at 30.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_hop_in_the_city_pays_once_and_hops_elsewhere_do_not(bool paidAhead)
    {
        var reward = Assets.Items.Cash.Create(10);
        TileData[] path = [.. Data.MainSection!.Tiles.Skip(1).Take(3)];
        Board.InitReward(reward);
        if (paidAhead)
            Board.PayWay(path);
        Assert.Equal(paidAhead ? 30 : 0, Wallet.Economy.AmountOf(Assets.Items.Cash));

        Loop.Run(() => Board.Move(Data.PlayerData!, path, Data.MainSection.Tiles[4], default));
        Board.EndWay();
        Assert.Contains("+10", Board.FindAll<Label>().Select(label => label.Text));
        Loop.Run(() => Board.Move(Data.PlayerData!, [.. Data.LandmarkSection!.Tiles.Take(2)], null, default));
        Wait(0.5f);

        // The reward still says 10 because it is the price of one hop, which paying must not use
        // up. Paying both ahead and on the way would give 60.
        Assert.Equal((30, 10), (Wallet.Economy.AmountOf(Assets.Items.Cash), reward.Amount));
        var body = Board.PlayerItem!.JumpTransform;
        Assert.Equal((Vector3.One, Vector3.Zero, Quaternion.Identity), (body.Scale, body.Position, body.Rotation));
    }

    [Fact]
    public void The_path_shows_passed_checkpoints_and_is_laid_anew_for_the_next_landmark()
    {
        var path = Data.LandmarkSection!.Tiles.Select(Board.TileView).Cast<BoardGameTileView>().ToArray();
        var checkpoint = (BoardGameCheckpointTileView)First(BoardGameTileType.LandmarkCheckpoint);
        var question = (BoardGameLandmarkQuestionTileView)First(BoardGameTileType.LandmarkQuestion);
        // The fixture starts with checkpoint 1 reached, so tiles up to and including it are
        // flipped: were it at index 4, tiles 0 to 4 would be and 5 would not.
        Assert.All(path.Index(), it => Assert.Equal(it.Index <= Array.IndexOf(path, checkpoint), it.Item.Flipped));
        Assert.True(checkpoint.CheckpointEnabled && question.LooksFinished);

        Loop.Run(() => Board.SwapToLandmark(City.SightItems[0], default));
        Wait(0.5f);
        Assert.DoesNotContain(path, tile => tile.Flipped);
        Assert.False(checkpoint.CheckpointEnabled || question.LooksFinished || First(BoardGameTileType.Landmark).Flipped);

        Loop.Run(() => Board.SwapToLandmark(null, default));
        Assert.All([First(BoardGameTileType.Landmark), .. path], tile => Assert.True(tile.Flipped));
    }

    [Fact]
    public void Newspapers_open_with_the_second_city_where_there_are_jobs_and_chance_with_its_item()
    {
        var paper = First(BoardGameTileType.Newspaper);
        paper.SetTileFlipped(true, animated: false);
        Assert.Equal((TileState.Locked, false, TileState.Locked), (paper.CurrentState, paper.Flipped, First(BoardGameTileType.Chance).CurrentState));

        Gallery.Journey.GoTo(WendlowManager.Cities[1]);
        // The city, the requirement and the one Cash that meets it have to be in place before
        // `OnBoardUpdate`, which brings the tile states up to date.
        Board.TileUnlockRequirements.Insert(0, new(BoardGameTileType.Chance, Assets.Items.Cash));
        Wallet.Economy.AddItem(Assets.Items.Cash.Create(1));
        Board.OnBoardUpdate();
        Board.UpdateJobCardStacksVisible();
        Assert.Equal((TileState.Unlocked, TileState.Unlocked), (paper.CurrentState, First(BoardGameTileType.Chance).CurrentState));
        Assert.True(paper.Find<CardStack>()!.Shown);

        // The journey is still in the second city, so it is the lack of jobs that keeps the
        // newspaper shut.
        InitBoard(jobs: 0);
        Assert.False(Board.IsBrickUnlocked(BoardGameTileType.Newspaper));
    }

    [Fact]
    public void A_stand_that_is_used_again_forgets_who_fell()
    {
        var stands = Board.LocalsItemPool.GetItemViews();
        WendlowUserDataManager.Data.AttackedLocals = [City.HelpCityPersonItemConfigs[2].TypeName];
        InitLocals();
        // The height of a unit vector is the cosine of its tilt, so less than 0.5 means tipped by
        // more than 60 degrees.
        Assert.True(stands[2].Content.Up.Y < 0.5f);

        WendlowUserDataManager.Data.AttackedLocals = [];
        InitLocals();
        // Index 5 belongs to no tile, as the null below shows, and raiding it must neither fail
        // nor tip a stand.
        Board.SetLocalRaided(true, 5, animated: false);
        Assert.All(stands, stand => Assert.Equal(1, stand.Content.Up.Y, 3));
        Assert.Null(Board.TileOfLocalIndex(5));
    }

    [Fact]
    public void The_question_of_the_day_does_not_come_where_her_piece_hides_it()
    {
        Data.PlayerData!.PosIndex = First(BoardGameTileType.Question).GetItem()!.PosIndex;
        // The piece stands on a tile of a kind the question can choose. One round might miss it by
        // luck, hence the hundred.
        for (var i = 0; i < 100; i++)
        {
            Loop.Run(() => Board.UpdateDailyQuestion(null));
            Assert.NotEqual(Data.PlayerData.PosIndex, Board.DailyQuestion.CurrentTileData.PosIndex);
        }
    }

    [Fact]
    public void The_question_of_the_day_hops_on_to_a_free_tile_near_the_piece()
    {
        Loop.Run(() => Board.UpdateDailyQuestion(null));
        var marker = Board.DailyQuestion.CurrentTileData;
        for (var i = 0; i < 10; i++)
        {
            var landed = Data.MainSection!.Tiles[i * 3];
            Loop.Run(() => Board.UpdateDailyQuestion(landed));
            // Adding 32 before the remainder keeps the distance right across the end of the ring:
            // from 27 on to 0 is (0 - 27 + 32) % 32 = 5, just allowed, while one tile behind the
            // piece would give 31.
            Assert.InRange((marker.PosIndex - landed.PosIndex + 32) % 32, 0, 5);
            Assert.Contains(Data.TileWithIndex(marker.PosIndex)!.TileType, new[] { "Empty", "Question", "Shield" });
        }

        var streak = WendlowUserDataManager.Data.DailyStreakData = new();
        streak.AddCompletedDay(DeviceClock.Local, DeviceClock.Local, frozen: false, isRetro: false);
        Loop.Run(() => Board.UpdateDailyQuestion(null));
        Assert.False(Board.DailyQuestion.Active);
    }

    /// <summary>
    /// A question from yesterday gives way on return, which `NewDay` reports, unless `IsRetro`
    /// marks it as a past day being played.
    /// </summary>
    [Theory]
    [InlineData(0, false, true)]
    [InlineData(1, false, false)]
    [InlineData(1, true, true)]
    public void Coming_back_on_another_day_brings_its_question_unless_a_past_one_is_played(int daysAgo, bool retro, bool kept)
    {
        Board.DailyDate = DeviceClock.Local.AddDays(-daysAgo);
        Board.IsRetro = retro;
        var isNew = false;
        Board.NewDay = () => isNew = true;
        Board.OnApplicationFocus(false);
        Board.OnApplicationFocus(true);

        Assert.Equal(!kept, isNew);
    }

    [Fact]
    public void Tokens_pile_up_beside_their_local_and_melt_away()
    {
        // There is one amount per local, so the last entry belongs to local 4. `InitBoard` takes
        // them in, so they are set before it.
        WendlowUserDataManager.CurrentJourney.LocalsEventTokens = [3, 0, 0, 0, 5];
        InitBoard();
        var tokens = Board.TokensOfLocal(4)!;
        Assert.Equal((3, 5), (Board.TokensOfLocal(0)!.Count, tokens.Count));

        Loop.Run(async () =>
        {
            await tokens.AnimateToAmount(2);
            await Game.Seconds(1.5f);
        });
        Assert.Equal(2, tokens.Count);

        // Others are laid down while the old ones are still melting.
        Loop.Run(async () =>
        {
            tokens.AnimateToAmount(0).Forget();
            await Game.Seconds(0.15f);
            await tokens.AnimateToAmount(3);
            await Game.Seconds(1.5f);
        });
        // The count alone could be right while the table is not, so visible cards are counted too:
        // an old one left over or a new one melted with the rest would show.
        Assert.Equal((3, 3), (tokens.Count, tokens.FindAll<CardItemView>(hidden: false).Count()));
    }

    [Fact]
    public void Things_thrown_onto_the_board_land_on_plain_tiles_and_can_be_taken_away()
    {
        Loop.Run(() => Board.SpawnItemOnBoard(new Tallymar.CurrencyItem(3, "JobToken")));
        Wait(2);
        var things = Board.TilePool.GetItemViews().OfType<JobBoardGameTileView>().ToArray();
        Assert.Equal(3, things.Length);
        foreach (var thing in things)
        {
            var tile = (BoardGameTileView)Board.TileView(thing.GetItem()!.PosIndex)!;
            Assert.True(tile.TileType is BoardGameTileType.Empty or BoardGameTileType.Question);
            Assert.InRange(Vector3.Distance(thing.WorldPosition, tile.SurfaceTransform(false).WorldPosition), 0, 0.01f);
        }

        // The icon follows the item's data when `Init` is called again, and on this view alone;
        // its neighbour must stay without one.
        things[0].GetItem()!.Data = "Cash";
        things[0].Init(Wallet.Economy);
        Assert.Equal((Icons.Cash, null), (things[0].Icon, things[1].Icon));
        Board.RemoveTile(things[0].GetItem()!);
        Assert.False(things[0].Shown);
    }

    [Fact]
    public void The_piece_leaves_the_plane_between_the_two_welcomes()
    {
        Scene.Current.Add(new BoardCamera());
        var seen = new List<bool>();
        // Serves as both welcomes and notes whether the piece is in sight, so the list proves the
        // order and that there were exactly two calls.
        Task Look()
        {
            seen.Add(Board.PlayerItem!.Shown);
            return Task.CompletedTask;
        }

        Loop.Run(() => Board.PlayerArriveAnimation(default, firstTime: true, Look, Look));
        Assert.Equal([false, true], seen);
        Assert.True(Board.PlayerItem!.Find<Pawn>()!.Shown);
        Assert.False(Board.Find<ArrivalPlane>()!.Shown);
    }
}
