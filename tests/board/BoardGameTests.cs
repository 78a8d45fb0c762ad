/*
 * Plays the board with its views: die, hops, tiles, stands, tokens, camera and the marker of the
 * daily question. The constructor builds the data from the shipped layouts, creates the board
 * inside the game loop and only then joins the two with `Init`. Tests change `_data` through
 * `_board` and read the outcome from either. Time passes only as `_loop` is stepped or runs a
 * task, so durations can be measured exactly. xUnit makes a new instance for each test, so no
 * board is shared.
 */
using Wendlow;
using Wendlow.Content;

namespace Tests;

public sealed class BoardGameTests : IDisposable
{
    readonly GameLoop _loop = new();
    readonly BoardData _data;
    BoardGame _board = null!;

    public BoardGameTests()
    {
        var layouts = BoardLayouts.Of(GameContent.Shipped.Boards);
        _data = BoardData.Create(new() { LandmarkCheckpoint = 1 }, layouts.Main, layouts.Landmark, layouts.SpecialDestination);
        _loop.Run(async () => _board = Engine.Scene.Current.Add(await BoardGame.Create(GameContent.Shipped.Boards)));
        _board.Init(_data, jobCount: 1, firstCity: true);
    }

    public void Dispose() => _loop.Dispose();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void The_die_comes_to_rest_with_the_wanted_number_up(int value)
    {
        // The simulator has to be in the scene before a simulation can be awaited from it. Sides
        // are counted from 0, so a 6 is side 5, and a die that lies flat has its centre half its
        // size above the table.
        var simulator = Engine.Scene.Current.Add(new DiceSimulator());
        _loop.Run(async () => await _board.Dice1.Roll(new(1, 0, 1), value, 2, await simulator.WaitForSimulation(), default));

        var body = _board.Dice1.Find<Model>()!;
        Assert.Equal(value - 1, DiceSimulator.GetLandingSide(body.WorldRotation));
        Assert.Equal(BoardGameDice.Size / 2, body.WorldPosition.Y, 0.01f);
    }

    [Theory]
    [InlineData(BoardGameTileType.Newspaper, 0.25f)]
    [InlineData(BoardGameTileType.Landmark, 0.6f)]
    public void A_hop_onto_an_open_landmark_takes_its_time(BoardGameTileType kind, float seconds)
    {
        // The move consists of this one tile, so the time that passes is that of a single hop. The
        // margin is wider upwards because a hop can end only on a frame.
        var tile = _data.MainSection!.Tiles.First(it => it.Is(kind));
        var start = _loop.Time;

        _loop.Run(() => _board.Move(_data.PlayerData!, [tile], _data.NextTileForIndex(tile.PosIndex), default));

        Assert.InRange(_loop.Time - start, seconds - 0.001f, seconds + 0.07f);
        Assert.Equal(tile.PosIndex, _data.PlayerData!.PosIndex);
        var place = _board.TileView(tile)!.SurfaceTransform(true).WorldPosition;
        Assert.InRange(Vector3.Distance(place, _board.PlayerItem!.WorldPosition), 0, 0.01f);
    }

    [Fact]
    public void Every_hop_in_the_city_pays_once_and_hops_elsewhere_do_not()
    {
        // The hops go to 1, 2 and 3, and tile 4 is only named as the next one, so it must not pay.
        // The two hops on the path must add nothing, and the pause leaves time for a late payment
        // to show itself.
        var paid = new List<BoardGameTileView>();
        _board.InitReward(paid.Add);

        _loop.Run(async () =>
        {
            await _board.Move(_data.PlayerData!, [.. _data.MainSection!.Tiles.Skip(1).Take(3)], _data.MainSection.Tiles[4], default);
            await _board.Move(_data.PlayerData!, [.. _data.LandmarkSection!.Tiles.Take(2)], null, default);
            await Game.Delay(500);
        });

        Assert.Equal([1, 2, 3], paid.Select(view => view.GetItem()!.PosIndex));
    }

    [Fact]
    public void The_path_shows_passed_checkpoints_and_newspapers_are_closed_in_the_first_city()
    {
        var path = _data.LandmarkSection!.Tiles.Select(_board.TileView).Cast<BoardGameTileView>().ToArray();
        var checkpoint = Array.FindIndex(path, view => view.TileType == BoardGameTileType.LandmarkCheckpoint);
        // The constructor set `LandmarkCheckpoint` to 1, so the tiles up to and including the
        // first checkpoint are turned over and those behind it are not.
        Assert.All(path.Index(), it => Assert.Equal(it.Index <= checkpoint, it.Item.Flipped));

        var paper = (BoardGameTileView)_board.TileView(_data.MainSection!.Tiles.First(it => it.Is(BoardGameTileType.Newspaper)))!;
        Assert.Equal(TileState.Locked, paper.CurrentState);
        // A locked tile ignores the wish to be turned, even when it is asked directly.
        paper.SetTileFlipped(true, animated: false);
        Assert.False(paper.Flipped);
    }

    [Fact]
    public void A_stand_that_is_used_again_forgets_who_fell()
    {
        var locals = GameContent.Shipped.Cities[0].Locals.Select(local => Picture.Shipped(local.Picture)).ToArray();
        // The stand at index 2 is tilted by more than 45 degrees. The second call gives no
        // condition, and must set the angle back on stands that are already there.
        _board.InitLocals(locals, index => index == 2);
        Assert.True(_board.LocalsItems[2].Content.Angles.X > 45);

        _board.InitLocals(locals);
        Assert.All(_board.LocalsItems, stand => Assert.Equal(0, stand.Content.Angles.X, 3));
        Assert.Null(_board.TileOfLocalIndex(5));
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1900, 500)]
    public void The_board_follows_the_finger_and_comes_back_from_beyond_its_edge(int width, int height)
    {
        _loop.Interface.Fit(new(width, height));
        var camera = Engine.Scene.Current.Add(new BoardCamera { Enabled = true, OrthoSize = 4 });
        _loop.Step();
        // The drag goes to the left, which takes the camera to the right. While it is being pulled
        // it may hang over the bound by up to 1; once it has had time to swing back, only 0.01 is
        // allowed.
        var (_, most) = camera.GetBounds();

        new Player(_loop).Drag(new(300, 0), new(-300, 0));
        Assert.True(camera.Position.X >= 0);
        Assert.InRange(camera.Position.X, 0, most.X + 1);
        _loop.StepUntil(() => _loop.Time > 5);

        Assert.InRange(camera.Position.X, 0, most.X + 0.01f);
    }

    [Fact]
    public void The_question_of_the_day_hops_on_to_a_free_tile_near_the_piece()
    {
        _loop.Run(() => _board.UpdateDailyQuestion(null, answeredToday: false));
        // The marker's data is fetched once and read again after each move, so the board must
        // change this same object instead of putting another in its place.
        var marker = _board.DailyQuestion.CurrentTileData!;
        for (var i = 0; i < 10; i++)
        {
            var landed = _data.MainSection!.Tiles[i * 3];
            _loop.Run(() => _board.UpdateDailyQuestion(landed, answeredToday: false));
            // Adding 32 before the remainder keeps the distance positive across the end of the
            // loop: from tile 27 to a marker on 0 it is (0 - 27 + 32) % 32 = 5, the most that is
            // allowed.
            Assert.InRange((marker.PosIndex - landed.PosIndex + 32) % 32, 0, 5);
            Assert.Contains(_data.TileWithIndex(marker.PosIndex)!.TileType, new[] { "Empty", "Question", "Shield" });
        }

        _loop.Run(() => _board.UpdateDailyQuestion(null, answeredToday: true));
        Assert.False(_board.DailyQuestion.Active);
    }

    [Fact]
    public void Tokens_pile_up_beside_their_local_and_melt_away()
    {
        // One amount for each local, in order: the first gets 3 tokens and the last 5. Taking the
        // last pile down to 2 is animated, so the count is read after a pause.
        _board.InitTokens([3, 0, 0, 0, 5]);
        var tokens = _board.TokensOfLocal(4)!;
        Assert.Equal((3, 5), (_board.TokensOfLocal(0)!.Count, tokens.Count));

        _loop.Run(async () =>
        {
            await tokens.AnimateToAmount(2);
            await Game.Delay(1500);
        });
        Assert.Equal(2, tokens.Count);
    }

    [Fact]
    public void The_camera_comes_to_rest_on_a_piece_at_the_edge_though_frames_differ_in_length()
    {
        var camera = Engine.Scene.Current.Add(new BoardCamera());
        camera.FocusOn(Engine.Scene.Current.Add(new Node3D { Position = new(-9, 0, -9) }), releaseAfterReached: false, focusZoom: false, yOffset: 0);
        for (var frame = 0; frame < 200; frame++)
        {
            // The flag is cleared before each step, so the check at the end speaks of the last
            // frame alone. By then 67 long and 133 short frames have passed, nearly nine seconds;
            // a camera that still crept or trembled would mark the stage as changed.
            _loop.Stage.Changed = false;
            _loop.Step(frame % 3 == 0 ? 0.1f : 0.016f);
        }
        Assert.False(_loop.Stage.Changed);
    }
}
