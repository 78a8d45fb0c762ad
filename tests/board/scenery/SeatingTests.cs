/*
 * Checks where cards, locals and landmarks sit around the board in upright and wide windows. The
 * two theories lay the board out in the opposite shape first and then turn the window, so a seat
 * that is computed once and kept would fail. The last test stays in a wide window and looks at the
 * width and scale of a broad landmark.
 */
using Wendlow;

namespace Tests.Board;

public sealed class SeatingTests : OnBoard
{
    /// How far a tile's sign reaches from its middle, in widths of a tile.
    const float Sign = 0.3f;

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1600, 900)]
    public void No_card_local_or_landmark_reaches_the_sign_of_a_tile_also_after_the_window_has_changed_its_shape(int width, int height)
    {
        Loop.Interface.Fit(new(height, width));
        Loop.Step();
        Board.InitLandmark(City.SightItems[0]);
        Board.LandmarkItemOnStand.Init(Picture.Shipped("classical-building"));
        InitLocals();
        Loop.Interface.Fit(new(width, height));
        var camera = Scene.Current.Add(new BoardCamera()).MainCamera;
        Loop.Step();
        Loop.Step();

        var seating = BoardSeating.Of(destination: false, width > height);
        var ahead = new Vector3(seating.Ahead.X, 0, seating.Ahead.Y);
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(camera.Lean));
        // Dividing by the width of a tile brings the camera and the figures into the unit of
        // BoardSeating and BoardPlan, in which Sign is given too.
        var eye = camera.WorldPosition / BoardGameTileView.TileWidth;
        var cards = seating.Cards.Select(card => (Foot: new Vector3(card.X, BoardPlan.Lawn, card.Z), card.Height));
        var figures = Board.LocalsItemPool.GetItemViews().Append(Board.LandmarkItemOnStand)
            .Select(stand => (Foot: stand.WorldPosition / BoardGameTileView.TileWidth, stand.Height));
        foreach (var (foot, high) in cards.Concat(figures))
            for (var share = 0.2f; share < 1.01f; share += 0.1f)
            {
                var point = foot + (ahead * sin + Vector3.UnitY * cos) * high * share;
                // Follows the sight line from the eye through the point to the height of the
                // board's top. With the eye at 10, the point at 1 and the top at 0 the factor is
                // 10/9; Lerp does not clamp, so it lands behind the figure.
                var hidden = Vector3.Lerp(eye, point, (eye.Y - BoardPlan.Top) / (eye.Y - point.Y));
                Assert.All(BoardPlan.CityTiles, tile => Assert.True(Vector2.Distance(tile, new(hidden.X, hidden.Z)) > Sign, $"{foot} hides {tile}"));
            }
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1600, 900)]
    public void Piles_of_cards_lie_towards_the_player_also_after_the_window_has_changed_its_shape(int width, int height)
    {
        First(BoardGameTileType.Newspaper).Find<CardStack>()!.Active = true;
        Loop.Interface.Fit(new(height, width));
        Loop.Step();
        Loop.Interface.Fit(new(width, height));
        Loop.Step();

        var ahead = BoardSeating.Of(destination: false, width > height).Ahead;
        // A dot product above 0.99 leaves about 8 degrees between the front of a pile and the
        // direction of the seating.
        Assert.All(Board.FindAll<CardStack>().Where(cards => cards.Shown),
            cards => Assert.True(Vector3.Dot(Vector3.Transform(Vector3.UnitZ, cards.WorldRotation), new(ahead.X, 0, ahead.Y)) > 0.99f));
    }

    [Fact]
    public void In_a_wide_window_a_broad_landmark_leaves_the_end_of_its_path_in_sight_and_hardly_shrinks_for_who_stands_there()
    {
        Loop.Interface.Fit(new(1600, 900));
        Loop.Step();
        Board.LandmarkItemOnStand.Init(Picture.Shipped("art:hagia-sophia"));
        var figure = Board.LandmarkItemOnStand.Find<ProfileMeshGenerator>()!;
        var edge = Board.LandmarkItemOnStand.WorldPosition.Z - figure.Size.X * figure.Scale.X / 2;
        var end = BoardPlan.LandmarkWay().Place(1);
        Assert.True(edge > end.Z);

        // Taken before the piece arrives, so the range below measures the shrinking alone: at most
        // 30 percent, and no growth.
        var size = figure.Scale.X;
        Scene.Current.Add(new BoardCamera());
        Board.PlayerItem!.WorldPosition = end;
        Loop.Step(60);
        Assert.InRange(figure.Scale.X, 0.7f * size, size);
    }
}
