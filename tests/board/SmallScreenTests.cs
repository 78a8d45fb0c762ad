/*
 * Tests the small screens around the board one at a time: chance card, digging field, reward
 * choice, map button, shop and commerce quest, and also the blob layers drawn on tiles. A screen
 * is pushed or opened as a task that stays pending while the player looks at it. The test taps or
 * strikes a key, then Finish or Answer steps the game until the task ends and its result can be
 * compared. The blob tests need no seated player and read pixels of the mask or picture instead.
 */
using Tallymar;
using Wendlow;
using Wendlow.Content;

namespace Tests.Board;

public sealed class SmallScreenTests : BoardPlay
{
    /// <summary>
    /// Evaluated at each use and not kept in a field, so that code after SaveAndBegin asks the
    /// Controller of that moment.
    /// </summary>
    static Assets All => Controller.Assets;
    static FlowStack Screens => All.Startup.Screens.FlowStack!;

    [Fact]
    public void A_chance_card_pays_what_it_says()
    {
        Sit();
        Multiply(3);
        var screen = All.Board.ChanceCard;
        // The card shows the amounts times her multiplier of three, and the screen gives them back without it.
        foreach (var (card, says, result) in new (CityCardBackendData, string, string)[]
        {
            (new() { CardText = "Luck", RewardAmount = 25, RewardType = "Cash" }, "+112", "37 Cash"),
            (new() { CardText = "Rain", RewardAmount = -40, RewardType = "Cash" }, "-180", "-60 Cash"),
            (new(), "+3", "1 Dice"),
        })
        {
            // With the factor 1.5, 25 becomes 37.5. The result drops the fraction and gives 37,
            // while the card shows 37.5 times 3, cut to 112, and not 37 times 3, which is 111. The
            // card without values gives one die, untouched by the 1.5.
            screen.Init(Wallet.Economy, new BackendChanceActionCard(card), 1.5f);
            screen.Init(Table.ChanceCards.CurrentCard);
            var shown = Screens.Push(screen);
            // The amount may be written with the typographic minus sign, which is turned into a
            // hyphen before the comparison.
            Player.WaitFor(text => text.Replace('\u2212', '-') == says);
            Player.Tap("Continue");
            Assert.Equal([result], Answer(shown).Select(item => $"{item.Amount} {item.TypeName}"));
        }
    }

    [Fact]
    public void What_she_chooses_on_a_chance_card_is_paid_on_top()
    {
        Sit();
        Give("ThousandExperience", 1);
        Piece.PosIndex = GameContent.Shipped.Boards.Main.ToList().IndexOf("Chance");
        // The effects are played without a throw or a hop. The task is kept and not finished here,
        // since it waits for the tap on the card.
        var play = Controller.PlayTileEffects(1, Controller.Home, default);
        Player.WaitFor("Continue");
        // Set while the card is already open: the choice is read when she taps Continue, not when
        // the card is drawn.
        All.Board.ChanceCard.ChoiceActionConfig = new JSONChoiceActionConfig { AttributeEffects = "2 StreakFreeze" };
        var before = Owned("StreakFreeze");
        Player.Tap("Continue");
        Finish(play);
        Assert.Equal(before + 2, Owned("StreakFreeze"));
    }

    [Fact]
    public void Digging_goes_on_after_a_new_start_and_finds_the_souvenir()
    {
        Sit();
        var digging = All.BreakTile.BreakTileDoor.Open(Screens);
        var hidden = WendlowManager.UserDataManager.GetData<BreakTileConfig>("BreakTileData").HiddenItems.Single();
        // The field is six tiles wide, and the souvenir lies under two by two of them.
        var corner = hidden.X + 6 * hidden.Y;
        var dice = Owned("Dice");
        // Tiles are numbered row by row. With the souvenir at X 2 and Y 1 the corner is 8, and it
        // covers 8, 9, 14 and 15. The second tap on the corner costs nothing, so four taps take
        // three dice, and the fourth tile is left for after the restart.
        Dig(corner, corner, corner + 1, corner + 6);
        Assert.Equal((dice - 3, 0), (Owned("Dice"), Owned(hidden.Item)));

        SaveAndBegin();
        Player.WaitFor("Roll");
        // The earlier task belongs to the session that was closed, so the door is opened again.
        // This task ends by itself once the souvenir is found.
        digging = All.BreakTile.BreakTileDoor.Open(Screens);
        Dig(corner + 7);
        Assert.Equal(1, Owned(hidden.Item));
        Finish(digging);
    }

    [Fact]
    public void A_blob_tells_the_neighbours_of_a_tile_and_goes_with_its_last_one()
    {
        var layer = Scene.Current.Add(new BlobTileLayer("Moss") { Image = new(), AlwaysVisible = true });
        layer.Init(2, 2);
        // The one effect fills tile (0, 0), which takes up the mask's pixels 1 and 2 in both
        // directions, behind a border one pixel wide. Hence pixel (1, 1) knows only itself, (2, 2)
        // has filled pixels on the three sides, and (3, 3) just touches the tile diagonally.
        layer.Add(new Node3D { Children = [new BlobTileEffect("Moss")] });
        Player.Wait(0.5f);
        // A pixel says in alpha whether it is filled itself, in blue, green and red whether those to its left, below it, and left of that are.
        Assert.Equal([new(0, 0, 0, 255), new(255, 255, 255, 255), new(255, 0, 0, 0), new SKColor(0, 0, 255, 0)],
            [layer.Mask[1, 1], layer.Mask[2, 2], layer.Mask[3, 3], layer.Mask[3, 1]]);
        Assert.True(layer.Image!.Active);

        // This was the last filled tile, so the image is switched off with the next step. The icon
        // below is still drawn, as it does not depend on the tiles.
        layer.SetTileAlpha(0, 0, 0);
        Loop.Step();
        Assert.False(layer.Image.Active);

        using var icon = SKBitmap.Decode(layer.CreateIconSprite());
        Assert.Equal((256, 255, 0), (icon.Width, icon.GetPixel(128, 128).Alpha, icon.GetPixel(2, 2).Alpha));
    }

    [Fact]
    public void A_blob_in_the_scene_lies_at_its_grid_fades_in_and_keeps_to_its_geometry()
    {
        var renderer = Scene.Current.Add(new BlobRenderer());
        var layer = Scene.Current.Add(new BlobTileLayer("Moss") { Renderer = renderer });
        layer.Init(3, 1);
        layer.SetToTransform(Scene.Current.Add(new Node3D { Position = new(4, 2, 1), Scale = new(2) }));
        // The layer is shifted by half a unit times the scale of 2: X goes from 4 to 3, Y from 2
        // to 3. Nothing is filled yet, so the renderer is off.
        Assert.Equal((new Vector3(3, 3, 1), new Vector3(2), false), (renderer.WorldPosition, renderer.Scale, renderer.Active));

        layer.SetTileAlpha(0, 0, 1);
        layer.FadeIn(duration: 1, delay: 0.5f);
        // After 0.4 seconds the delay still runs: the renderer is on but clear. At 1.0 half of the
        // fade is done, about 127 of 255, and at 1.6 it is over.
        Player.Wait(0.4f);
        Assert.Equal((true, 0), (renderer.Active, renderer.Image.Tint.Alpha));
        Player.Wait(0.6f);
        Assert.InRange(renderer.Image.Tint.Alpha, 100, 155);
        Player.Wait(0.6f);
        Assert.Equal((255, 255, 0), (renderer.Image.Tint.Alpha, Cover(0), Cover(2)));

        // Fixes the drawn shape to the tiles filled by now. Tile 2 is filled afterwards and
        // therefore stays invisible.
        layer.UpdateSpriteGeometry();
        layer.SetTileAlpha(2, 0, 1);
        Loop.Step();
        Assert.Equal((255, 0), (Cover(0), Cover(2)));

        layer.SetFrameAlpha(1);
        SKColor red = new(255, 0, 0, 0), alpha = new(0, 0, 0, 255);
        Assert.Equal([red, alpha, alpha, red], [layer.Mask[3, 0], layer.Mask[3, 3], layer.Mask[0, 0], layer.Mask[7, 3]]);

        int Cover(int tile)
        {
            using var pixels = SKBitmap.FromImage(renderer.Image.Picture!.Face);
            // Samples at tile + 1 in units of the extent, which is the middle of a tile when the
            // picture begins half a tile before the first one.
            return pixels.GetPixel((int)((tile + 1) / layer.Extent.X * pixels.Width), pixels.Height / 2).Alpha;
        }
    }

    [Fact]
    public void The_reward_that_is_marked_is_hers_however_she_leaves()
    {
        Sit();
        var popup = All.Shop.ChoiceScreen;
        popup.Init([All.Items.Cash.Create(500), All.Items.Dice.Create(17)], All.Items.StreakFreeze.Create(1));
        var choice = Screens.Push(popup);
        Player.WaitFor("Pick one");
        var view = Scene.First<DynamicEconomyItemPopupView>()!;
        Player.Wait(0.5f);
        Assert.False(view.SaveButton.Enabled);

        // Views are counted from zero, so this marks the dice. Before a reward is marked the save
        // button is off, and Escape afterwards hands over the marked one instead of dropping it.
        Player.Tap(view.Pool.GetItemViews()[1].Button!);
        Assert.True(view.SaveButton.Enabled);
        Player.Strike(Key.Escape);
        Assert.Equal("Dice", Answer(choice)?.TypeName);
    }

    [Fact]
    public void The_button_of_the_map_comes_to_the_middle_and_goes_back()
    {
        Sit();
        Player.Wait(1);
        var button = Scene.First<HomeTabView>()!.WorldButton;
        var place = button.Box.Center;
        Finish(new ShowWorldmapButtonOnboardingStep().Run(new(true)));
        // Canvas positions are measured from the middle, so the length of the centre is its
        // distance from there.
        Assert.InRange(button.Box.Center.Length(), 0, 2);

        Finish(new MoveBackWorldmapButtonOnboardingStep().Run(new(true)));
        Loop.Step();
        Assert.InRange(Vector2.Distance(place, button.Box.Center), 0, 1);
    }

    [Fact]
    public void The_shop_and_the_commerce_quest_open_and_close()
    {
        Sit();
        foreach (var open in new[] { HomeScreen.OpenShop, () => All.Commerce.CommerceQuestDoor.Open(Screens) })
        {
            var shown = open();
            Player.Wait(1);
            // A task still pending after a second shows that the screen did open and waits for
            // her.
            Assert.False(shown.IsCompleted);
            Player.Strike(Key.Escape);
            Finish(shown);
        }
        Assert.False(ShopViewController.ShopActive);
    }

    T Answer<T>(Task<T> screen)
    {
        // The loop is stepped on this very thread, so reading Result of a pending task would block
        // it for good.
        Finish(screen);
        return screen.Result;
    }

    void Dig(params int[] tiles)
    {
        Player.WaitFor("Dig it up");
        Player.Wait(0.5f);
        foreach (var tile in tiles)
            Player.Tap(Scene.First<BreakTileView>()!.ItemViewPool.GetItemViews()[tile]);
    }
}
