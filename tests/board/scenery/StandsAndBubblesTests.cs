/*
 * Checks that the stand of a local resets for its next figure, and how the tile bubbles open, take
 * turns and close. The tests sit down at the table first, then open a bubble either directly
 * through ShowInfoForTile or, by AskAboutStart, with a tap on the piece. Bubbles run on game time,
 * so each test lets some pass before it looks at which are active.
 */
using Wendlow;

namespace Tests.Board;

/// The stands of the locals, and the bubbles that say what a tile is for.
public sealed class StandsAndBubblesTests : BoardPlay
{
    [Fact]
    public void The_next_local_stands_upright_where_one_had_fallen()
    {
        Sit();
        var stand = Table.LocalsItemPool.GetItemViews()[0];
        stand.SetFallen(true, animated: false);
        Player.Wait(0.1f);
        // Proves that the fall has really moved the content; without it the zero position after
        // Init would show nothing.
        Assert.NotEqual(Vector3.Zero, stand.Content.Position);

        stand.Init(Table.LocalsItemPool.GetItemViews()[1].GetItem()!);
        Player.Wait(0.1f);
        Assert.Equal((Vector3.Zero, Vector3.Zero), (stand.Content.Position, stand.Content.Angles));
    }

    [Fact]
    public void A_bubble_that_is_asked_twice_shows_twice_and_then_goes()
    {
        Sit();
        var tile = (BoardGameTileView)Table.TileView(5)!;
        var bubble = Scene.First<TileInfoHUDView>()!.Children.OfType<LockedTileInfoItemView>().First(it => it.TileType == tile.TileType);
        var once = SecondsShown(1);
        Assert.InRange(SecondsShown(2), 1.8f * once, 2.2f * once);

        // Asks for the bubble several times within one frame and returns the game seconds until it
        // is inactive again. Two requests must therefore queue up to about double the time: if the
        // second were swallowed, the result would stay near that of one.
        float SecondsShown(int asked)
        {
            var start = Game.Time;
            for (var i = 0; i < asked; i++)
                bubble.ShowInfoForTile(tile);
            Loop.StepUntil(() => !bubble.Active);
            return (float)(Game.Time - start);
        }
    }

    [Fact]
    public void One_tile_at_a_time_says_what_it_is_for()
    {
        Sit();
        var bubbles = Scene.First<TileInfoHUDView>()!;
        var tiles = Table.TilePool.GetItemViews().OfType<BoardGameTileView>().ToLookup(tile => tile.TileType);
        foreach (var kind in new[] { BoardGameTileType.Chance, BoardGameTileType.Question })
        {
            bubbles.ShowInfoForTile(tiles[kind].First(), Wallet.Economy);
            Player.Wait(0.5f);
            // Single throws when no bubble or more than one is active, so in the second round the
            // bubble of the first tile must have gone already.
            Assert.Equal(kind, bubbles.Children.OfType<BaseTileInfoItemView>().Single(it => it.Active).TileType);
        }
    }

    [Theory]
    [InlineData(false, "Stop here to spin the wheel of fortune, once it is yours.")]
    [InlineData(true, "Stop here to spin the wheel of fortune.")]
    public void A_click_on_her_piece_explains_the_tile_on_which_it_stands(bool hasWheel, string text)
    {
        Sit();
        Controller.Assets.Items.SpinWheelUnlock.AlwaysOwned = hasWheel;
        AskAboutStart();
        Assert.Contains(text, Player.VisibleTexts());
    }

    [Fact]
    public void Escape_closes_a_bubble_before_it_leads_out_of_the_game()
    {
        Sit();
        AskAboutStart();
        // The first Escape is used up by the bubble. Only the second, struck when no bubble is
        // active, may bring the question about leaving.
        Player.Strike(Key.Escape);
        Player.Wait(0.5f);
        Assert.DoesNotContain(Scene.First<TileInfoHUDView>()!.Children.OfType<BaseTileInfoItemView>(), it => it.Active);
        Assert.False(Player.Sees("Leaving already?"));

        Player.Strike(Key.Escape);
        Player.WaitFor("Leaving already?");
    }

    [Fact]
    public void Over_the_far_row_a_bubble_leaves_the_passport_and_the_offers_free()
    {
        Sit();
        var camera = BoardCamera.Instance!.MainCamera;
        // The far row is the one drawn highest, as Y grows upwards on the canvas. There a bubble
        // has the least room below the buttons.
        var far = Table.TilePool.GetItemViews().OfType<BoardGameTileView>().MaxBy(tile => camera.ToCanvas(tile.WorldPosition)!.Value.Y);
        var bubbles = Scene.First<TileInfoHUDView>()!;
        bubbles.ShowInfoForTile(far, Wallet.Economy);
        Player.Wait(1);
        Assert.InRange(bubbles.FindAll<Bubble>().Single(it => it.Shown).Box.Top, 0, Scene.First<HomeTabView>()!.WorldButton.Box.Y);
    }

    [Fact]
    public void A_bubble_does_not_follow_her_to_another_page()
    {
        Sit();
        var tile = (BoardGameTileView)Table.TileView(5)!;
        var bubble = Scene.First<TileInfoHUDView>()!.Children.OfType<LockedTileInfoItemView>().First(it => it.TileType == tile.TileType);
        bubble.ShowInfoForTile(tile);
        Player.Wait(0.5f);
        Assert.True(bubble.Active);

        // The change of page is not awaited: the bubble has to be gone a tenth of a second after
        // it begins.
        HomeScreen.ChangeTab(HomeView.LocalsPage, animated: true).Forget();
        Player.Wait(0.1f);
        Assert.False(bubble.Active);
    }

    /// <summary>
    /// Taps the piece near its head, at 0.9 of its height, by projecting that point of the world
    /// onto the canvas. The wait lets the bubble open. The piece must stand where the camera can
    /// see it, or ToCanvas has no value to give.
    /// </summary>
    void AskAboutStart()
    {
        var head = Table.PlayerItem!.WorldPosition + new Vector3(0, Pawn.Height * 0.9f, 0);
        Player.Tap(BoardCamera.Instance!.MainCamera.ToCanvas(head)!.Value);
        Player.Wait(0.5f);
    }
}
