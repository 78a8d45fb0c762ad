/*
 * Checks how tiles are numbered and linked, where a saved piece begins, and how far off the next
 * landmark lies for the die. `Board` builds small boards from three tile counts by way of
 * `Layout`, so that the expected indices can be worked out by hand. The game loop is opened for
 * each test and closed after it.
 */
using Wendlow;

namespace Tests.Board;

public sealed class BoardDataTests : IDisposable
{
    readonly GameLoop _loop = new();

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void Tiles_are_linked_round_the_loops_and_along_the_path()
    {
        // Indices run on through the three parts: 0 to 39 on the main loop, 40 to 51 on the path,
        // 52 to 61 on the second loop. The loops close on themselves, while the path has two open
        // ends.
        var board = Board(40, 12, 10, at: 39);

        Assert.Equal(0, board.NextTileForIndex(39)!.PosIndex);
        Assert.Equal(39, board.PreviousTileForIndex(0)!.PosIndex);
        Assert.Null(board.PreviousTileForIndex(40));
        Assert.Null(board.NextTileForIndex(51));
        Assert.Equal(52, board.NextTileForIndex(61)!.PosIndex);
        // Ids begin with 1, and the piece has the one after the 62 tiles.
        Assert.Equal((41, 63, 39), (board.LandmarkSection!.Tiles[0].Id, board.PlayerData!.Id, board.PlayerData.PosIndex));
        Assert.Null(board.TileWithIndex(62));
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(7, 7)]
    [InlineData(8, 0)]
    public void A_piece_that_was_saved_beyond_the_loop_begins_anew(int saved, int found) =>
        Assert.Equal(found, Board(8, 2, 2, saved).PlayerData!.PosIndex);

    /// <summary>
    /// From 6 on a loop of 8 the way to 1 is 7, 0, 1: three steps. A landmark under the piece is 0
    /// steps away. Index 9 lies outside the 8 tiles, so no landmark is laid and the answer is -1.
    /// </summary>
    [Theory]
    [InlineData(6, 1, 3)]
    [InlineData(1, 1, 0)]
    [InlineData(2, 9, -1)]
    public void The_next_open_landmark_is_found_across_the_end_of_the_loop(int piece, int landmark, int steps)
    {
        var board = Board(8, 0, 0, piece, landmark);
        Assert.Equal(steps, board.GetNextSpecialTileOffset(_ => true, piece));
        Assert.Equal(-1, board.GetNextSpecialTileOffset(_ => false, piece));
    }

    /// <summary>
    /// From tile 8 of 10, a distance of 4 puts the landmark on (8 + 4) % 10 = 2. A distance of 7 is
    /// more than a die can show.
    /// </summary>
    [Theory]
    [InlineData(4, true)]
    [InlineData(7, false)]
    public void After_a_long_dry_spell_the_die_leads_onto_the_landmark_if_it_can(int distance, bool led)
    {
        var dice = new DiceManager();
        dice.Init(Board(10, 0, 0, at: 8, landmark: (8 + distance) % 10), _ => true);
        var values = new List<int>();
        for (var game = 0; game < 30; game++)
        {
            for (var roll = 0; roll < 6; roll++)
                dice.RollDice();
            // After six rolls the chance of being led grows by a tenth each time. With this increase the next roll is led for certain.
            dice.LandmarkSpecialTileIncrease = 100;
            values.Add(dice.RollDice());
            dice.LandmarkSpecialTileIncrease = 0.1f;
        }
        Assert.Equal(led, values.TrueForAll(value => value == distance));
        Assert.All(values, value => Assert.InRange(value, 1, 6));
    }

    static BoardData Board(int main, int path, int loop, int at = 0, int landmark = -1) =>
        BoardData.Create(new() { PlayerTileIndex = at }, Layout(main, landmark), Layout(path), Layout(loop));

    static BoardLayout Layout(int count, int landmark = -1) =>
        new([.. Enumerable.Range(0, count).Select(i => i == landmark ? BoardGameTileType.Landmark : BoardGameTileType.Empty)], new Vector2[count]);
}
