/*
 * Checks the pieces of other travellers: where they stand, how they make room for the player,
 * where their name plates go, and how pieces are reused. `Update` sends a traveller through
 * `Board.UpdateOpponentAsync` and returns her piece, which the tests then often place by hand to
 * bring about one exact situation. Names need time to move, so a `Wait` comes between placing a
 * piece and reading its `Storey` or plate.
 */
using Wendlow;

namespace Tests.Board;

public sealed class OpponentPieceTests : OnBoard
{
    BoardGameOpponents Pieces => Board.Opponents;

    [Fact]
    public void Two_of_one_name_have_a_piece_each_and_never_share_a_tile()
    {
        // The ids differ though the names are the same, so pieces have to be told apart by id.
        WendlowEventUserData[] players = [Traveller("a", "Kim"), Traveller("b", "Kim")];
        for (var turn = 0; turn < 40; turn++)
        {
            foreach (var player in players)
                Update(player);
            Assert.Equal(2, Pieces.GetOpponents().DistinctBy(it => it.CurrentTileData!.PosIndex).Count());
        }
        Wait(2);
        Assert.All(Pieces.GetOpponents(), piece =>
        {
            var tile = Board.TileView(piece.CurrentTileData!.PosIndex)!;
            Assert.Contains(tile.TypeName, new[] { "Empty", "Question", "Shield" });
            // A piece may stand 0.4 aside from the middle of its tile to make room for the player;
            // the rest is rounding.
            Assert.InRange(Vector3.Distance(tile.SurfaceTransform(false).WorldPosition, piece.WorldPosition), 0, 0.41f);
        });
    }

    [Fact]
    public void A_piece_makes_room_for_the_player_and_steps_back_when_she_has_gone()
    {
        var piece = Update(Traveller("a", "Kim"))!;
        var place = piece.CurrentTileData!.PosIndex;
        var home = piece.WorldPosition;
        Hop(Data.Tiles[place]);
        Assert.Equal(0.4f, Vector3.Distance(home, piece.WorldPosition), 0.01);
        // Going on to the next tile frees this one, and the piece must return to its exact place,
        // not stay 0.4 aside.
        Hop(Data.NextTileForIndex(place)!);
        Assert.Equal(0, Vector3.Distance(home, piece.WorldPosition), 0.01);
    }

    [Fact]
    public void The_names_of_travellers_side_by_side_are_one_above_the_other_until_they_part()
    {
        var (first, second) = (Update(Traveller("a", "Maximiliane"))!, Update(Traveller("b", "Bartholomew"))!);
        // Side by side on either hand, the second name moves up one storey; at a distance of 5 it
        // comes down again. The first stays at 0 throughout, so the two never swap.
        foreach (var (aside, storey) in new[] { (0.9f, 1), (5f, 0), (-0.9f, 1) })
        {
            second.WorldPosition = first.WorldPosition + aside * first.BoardGameUsername.Right;
            Wait(0.5f);
            Assert.Equal((0, storey), (first.BoardGameUsername.Storey, second.BoardGameUsername.Storey));
        }
    }

    [Theory]
    [InlineData("player")]
    [InlineData("rival")]
    [InlineData("local")]
    [InlineData("calendar")]
    public void A_name_that_would_hide_another_face_goes_beside_her_own(string whose)
    {
        var piece = Update(Traveller("a", "Maximiliane"))!;
        // "local" falls to the last arm, which takes the first stand from the pool.
        Node3D behind = whose switch
        {
            "player" => Board.PlayerItem!,
            "rival" => Update(Traveller("b", "Kim"))!,
            "calendar" => Board.DailyQuestion,
            _ => Board.LocalsItemPool.GetItemViews(1)[0],
        };
        behind.Active = true;
        // The player's face would count too, so the others are moved away from it.
        if (whose != "player")
            behind.WorldPosition = Board.PlayerItem!.WorldPosition + 5 * piece.BoardGameUsername.Right;
        // With the piece 0.8 below the other, the name over its head would cover that face and has
        // to go beside. With the piece above, nothing is in the way and the name keeps storey 0.
        foreach (var (below, storey) in new[] { (0.8f, BoardGameUsername.Beside), (-0.8f, 0) })
        {
            piece.WorldPosition = behind.WorldPosition - below * piece.BoardGameUsername.Up;
            Wait(0.5f);
            Assert.Equal(storey, piece.BoardGameUsername.Storey);
        }
    }

    [Fact]
    public void Behind_the_buttons_a_name_goes_to_the_side_where_the_player_is_not()
    {
        Loop.Interface.Fit(new(1422, 800));
        Scene.Current.Add(new BoardCamera());
        var piece = Update(Traveller("a", "Maximiliane"))!;
        var name = piece.BoardGameUsername;
        Wait(0.5f);
        // Walks the piece up the board in half steps until its name in the usual place would lie
        // behind the buttons, so the test depends on no fixed position.
        while (!name.IsBehindButtons(0))
            piece.WorldPosition += 0.5f * name.Up;
        // Not at their very edge.
        piece.WorldPosition += 0.5f * name.Up;
        foreach (var (aside, storey) in new[] { (0.9f, BoardGameUsername.Inward), (-0.9f, BoardGameUsername.Beside) })
        {
            // Finds which half of the board the piece is on. On the left `outward` is -1, so 0.9
            // puts the player further left and the name must turn inward, while -0.9 puts her
            // towards the middle.
            var outward = Vector3.Dot(piece.WorldPosition, name.Right) < 0 ? -1 : 1;
            Board.PlayerItem!.WorldPosition = piece.WorldPosition + aside * outward * name.Right;
            Wait(0.5f);
            Assert.Equal(storey, name.Storey);
        }
    }

    [Fact]
    public void In_a_tall_window_no_name_lies_under_a_column_of_buttons()
    {
        Loop.Interface.Fit(new(540, 960));
        var camera = Scene.Current.Add(new BoardCamera()).MainCamera;
        var piece = Update(Traveller("a", "Maximiliane F."))!;
        var plate = piece.BoardGameUsername.Find<ProfileMeshGenerator>()!;
        // What is left of half the canvas once the column of buttons is taken off, measured from
        // the middle.
        var free = Canvas.WindowWidth / 2 - HomeTabView.ColumnReach.X;
        foreach (var side in new[] { -1, 1 })
        {
            // Picks the far corner on the given side: for side 1, a tile at x 3, z 3 scores 6 and
            // one at x -3, z 3 scores 0.
            var corner = Data.MainSection!.Tiles.Select(tile => Board.TileView(tile)!.WorldPosition).MaxBy(place => place.Z + side * place.X);
            piece.WorldPosition = corner;
            Wait(0.5f);
            // The outer end of the plate, half its width from its middle, is the first to reach
            // the buttons.
            var end = plate.ToWorld(new(side * plate.Size.X / 2, 0, 0));
            Assert.InRange(Math.Abs(camera.ToCanvas(end)!.Value.X), 0, free);
        }
    }

    [Fact]
    public void At_the_side_of_a_tall_window_no_name_is_cut_off()
    {
        Loop.Interface.Fit(new(540, 960));
        var camera = Scene.Current.Add(new BoardCamera()).MainCamera;
        var (piece, behind) = (Update(Traveller("a", "Maximiliane F."))!, Update(Traveller("b", "Kim"))!);
        var name = piece.BoardGameUsername;
        var plate = name.Find<ProfileMeshGenerator>()!;
        foreach (var side in new[] { -1, 1 })
        {
            // The near corner on the given side, where the smallest z and the largest reach to
            // that side win.
            piece.WorldPosition = Data.MainSection!.Tiles.Select(tile => Board.TileView(tile)!.WorldPosition).MinBy(place => place.Z - side * place.X);
            // A rival just above makes the name go beside the piece, which brings it closest to
            // the edge of the window.
            behind.WorldPosition = piece.WorldPosition + 0.8f * name.Up;
            Wait(0.5f);
            var end = plate.ToWorld(new(side * plate.Size.X / 2, 0, 0));
            Assert.InRange(side * camera.ToCanvas(end)!.Value.X, 0, Canvas.WindowWidth / 2 + 1);
            // The plate must fit at full size; shrinking it would also satisfy the range above.
            Assert.Equal(1, plate.Scale.X);

            // Beyond the side she can't be seen, and neither can her name.
            piece.WorldPosition += 4 * side * name.Right;
            Wait(0.5f);
            Assert.Equal(0, plate.Scale.X);
        }
    }

    [Theory]
    [InlineData(450, 900)]
    [InlineData(540, 960)]
    [InlineData(540, 1170)]
    public void In_a_tall_window_who_makes_room_for_the_player_is_seen_whole_on_every_side(int width, int height)
    {
        Loop.Interface.Fit(new(width, height));
        var camera = Scene.Current.Add(new BoardCamera());
        camera.FocusOn(Board.PlayerItem!, releaseAfterReached: false, focusZoom: false, yOffset: 0);
        var piece = Update(Traveller("a", "Kim"))!;
        var face = piece.ProfileRenderer!;
        foreach (var tile in Data.MainSection!.Tiles.Where(tile => tile.TileType is "Empty" or "Question" or "Shield"))
        {
            // Undoes the step aside from the last round first, or it would be mixed into the place
            // set by hand below.
            piece.StepBack();
            Wait(0.5f);
            piece.CurrentTileData!.PosIndex = tile.PosIndex;
            piece.WorldPosition = Board.TileView(tile)!.SurfaceTransform(false).WorldPosition;
            piece.Rotate(Board.TileView(tile), Board.TileView(Data.NextTileForIndex(tile.PosIndex)), 0)?.Finish();
            // Puts the player on the same tile, which makes the piece step aside; the face is then
            // measured where it ends up, at both its edges.
            Board.PlacePiece(tile.PosIndex);
            Wait(1);
            Assert.All(new[] { -0.5f, 0.5f }, side =>
                Assert.InRange(Canvas.ToScreen(camera.MainCamera.ToCanvas(face.ToWorld(new(side * face.Size.X, 0, 0)))!.Value).X, 0, width));
        }
    }

    [Fact]
    public void At_the_edge_of_an_upright_board_the_landmark_leaves_names_whole()
    {
        Loop.Interface.Fit(new(540, 960));
        var camera = Scene.Current.Add(new BoardCamera()).MainCamera;
        var piece = Update(Traveller("a", "Maximiliane F."))!;
        var plate = piece.BoardGameUsername.Find<ProfileMeshGenerator>()!;
        var places = Data.MainSection!.Tiles.Select(tile => Board.TileView(tile)!.WorldPosition);
        // Takes the tiles level with the landmark or beyond it, where it could stand in front of a
        // name.
        foreach (var place in places.Where(place => place.Z > Board.LandmarkItemOnStand.WorldPosition.Z - 1))
        {
            piece.WorldPosition = place;
            Wait(0.3f);
            Assert.True(Away(plate) < Away(Board.LandmarkItemOnStand));
        }

        // Depth along the camera's view, not plain distance, since depth decides which of two
        // things covers the other.
        float Away(Node3D node) => Vector3.Dot(node.WorldPosition - camera.WorldPosition, camera.Forward);
    }

    [Fact]
    public void The_piece_of_one_who_was_kicked_serves_the_next_with_her_own_face_and_name()
    {
        var first = Update(Traveller("a", "Kim"))!;
        var narrow = first.BoardGameUsername.Size;
        // A kicked traveller has no piece any more, so `Update` finds none and returns null.
        Assert.Null(Update(first.UserData, kicked: true));

        var next = Traveller("b", "Maximiliane");
        // No icon has so high an index, so the first one has to stand in for it.
        next.ProfileData = new() { ProfileAvatarIndex = 9999 };
        Assert.Same(first, Update(next));
        Wait(1);
        // The piece is used again, so the old figure must have gone before the new one came;
        // otherwise there would be two.
        Assert.Single(first.FindAll<Pawn>());
        Assert.Same(ProfileIconItemView.ProfileIconsCosmetics.CosmeticItems[0].IconSprite, first.ProfileRenderer!.SourceSprite);
        Assert.True(first.BoardGameUsername.Size.X > narrow.X);
        Assert.Equal(narrow.Y, first.BoardGameUsername.Size.Y, 0.001);
    }

    [Fact]
    public void A_board_that_is_cleared_while_a_piece_is_dressed_stays_empty()
    {
        Loop.Run(() =>
        {
            // The update is started but not awaited, so `Unload` falls in the middle of it.
            // Returning the task lets it run to its end, where it must not add the piece after
            // all.
            var coming = Board.UpdateOpponentAsync(Traveller("a", "Kim"), kicked: false);
            Pieces.Unload();
            return coming;
        });
        Wait(0.1f);
        Assert.Empty(Pieces.Children);
    }

    [Fact]
    public void A_piece_that_loses_its_audience_in_mid_air_has_landed_when_she_looks_again()
    {
        var piece = Update(Traveller("a", "Kim"))!;
        Wait(2);
        var ground = piece.PlayerModel.WorldPosition;
        piece.Appear().Forget();
        Wait(0.2f);
        Pieces.Active = false;
        Wait(0.1f);
        Pieces.Active = true;
        // Checked without a wait after the pieces are shown again: the jump must have been brought
        // to its end, not frozen 0.2 s in.
        Assert.Equal(0, Vector3.Distance(ground, piece.PlayerModel.WorldPosition), 0.01);
    }

    [Fact]
    public void A_picture_from_the_web_becomes_her_face_and_a_missing_one_leaves_it()
    {
        var piece = Update(Traveller("a", "Kim"))!;
        using var red = Picture.Drawn(16, 16, canvas => canvas.Clear(SKColors.Red)).Face.Encode();
        using var server = new SmallServer("200 OK", red.ToArray());
        Loop.Run(() => piece.LoadImageCoroutine(server.Address));
        var face = piece.ProfileRenderer!.SourceSprite!;
        // The width of 16 shows that the served picture has arrived.
        Assert.Equal(16, face.Width);

        server.Answer("404 Not Found");
        Loop.Run(() => piece.LoadImageCoroutine(server.Address));
        Assert.Same(face, piece.ProfileRenderer.SourceSprite);
    }

    static WendlowEventUserData Traveller(string id, string name) => new() { PlayerId = id, Username = name };

    /// <summary>
    /// Null means that the traveller has no piece after the update.
    /// </summary>
    BoardGameOpponent? Update(WendlowEventUserData player, bool kicked = false)
    {
        Loop.Run(() => Board.UpdateOpponentAsync(player, kicked));
        return Pieces.GetExistingOpponent(player);
    }

    void Hop(TileData tile)
    {
        Loop.Run(() => Board.Move(Data.PlayerData!, [tile], null, default));
        // The move is over by now, but pieces that step aside or back need a moment more.
        Wait(0.5f);
    }
}
