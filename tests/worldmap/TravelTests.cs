/*
 * Plays journeys between cities as a player makes them: from home over the map and through the
 * flight to the landing. With a ticket in the wallet, opening the map takes off by itself; without
 * one it stays open, and cards and pins can be browsed. The tests know each stage by its words, so
 * they must wait for them in the order in which they appear, such as "Off we go!", "Welcome to"
 * and "Roll". Then they compare what the player is left with: the city, the tickets, the boards
 * and the reported events.
 */
using Tallymar;
using Wendlow;

namespace Tests.Worldmap;

public sealed class TravelTests : OnTheMap
{
    static string Here => WendlowUserDataManager.GetCurrentCityConfig().CityName;
    static int Tickets => "TravelTicket".GetEconomyItem()!.Amount;
    static WorldMapView Map => Scene.First<WorldMapView>()!;

    [Fact]
    public void A_newcomer_flies_in_over_the_map_and_does_so_again_if_the_game_closes_on_the_way()
    {
        Begin();
        Player.WaitFor("One world.");
        SaveAndBegin();
        Player.WaitFor("One world.");
        // Two starts, yet the player owns what one gives: the repeated intro must not hand it out
        // again.
        Assert.Equal((100, 60), (Owned("Cash"), Owned("Dice")));
        Player.WaitFor("Countless questions.");
        Player.WaitFor("Welcome to");
        Player.WaitFor("Roll");
        SaveAndBegin();
        Player.WaitFor("Roll");
        // Once the player has reached the board, a new start leads there directly, without the
        // map.
        Assert.Null(Scene.First<WorldMapView>());
    }

    [Fact]
    public void One_ticket_leads_to_the_next_city_and_from_there_the_player_can_go_back()
    {
        BeginAtHome();
        Give("TravelTicket", 2);
        OpenMap();
        Player.WaitFor("Off we go!");
        // The ticket is spent at take-off: of the two given, one is left before the landing.
        Assert.Equal((1, 2), (Tickets, Boards));
        Player.WaitFor("Welcome to");
        Player.WaitFor("Roll");
        Assert.Equal(("Rome", 1, 2, 0), (Here, Tickets, Boards, WendlowManager.Progression.GetIndexOfStep<CityConfig>()));

        // With the other ticket still there, the map could take off again instead of staying open.
        Wallet.Economy.RemoveItem("TravelTicket".GetEconomyItem()!);
        Browse();
        Player.Tap(Overlay.LeftButton);
        Player.Wait(1.5f);
        Player.Tap(Card("Paris").VisitButton1);
        // Whoever is in a hurry taps.
        Loop.StepUntil(() => Scene.First<FastForward>() != null);
        Player.Tap(Vector2.Zero);
        // The hurry applies to the speed of the whole game, so the check after the landing also
        // asks whether it is back to 1.
        Assert.Equal(10, Game.Speed);
        Player.WaitFor("Roll");
        Assert.Equal(("Paris", 1, 2), (Here, Game.Speed, Boards));
        var events = Reported();
        Assert.Equal((1, 1), (events.Count(it => it.Name == "Visit"), events.Count(it => it.Name == "Travel")));
    }

    [Fact]
    public void Beside_the_card_in_the_middle_of_a_wide_window_the_others_can_be_read_too()
    {
        BeginAtHome();
        Loop.Resize(new(1422, 800));
        Browse();
        var words = Overlay.LocationsUIViewPool.GetItemViews().SelectMany(card => card.FindAll<Label>()).Where(label => label.Shown && label.Text != "");
        // Box over Area tells how far the card shrinks its label, and the canvas scale turns that
        // into pixels. Size 40 at half scale on a canvas scaled by 0.8 gives 16, which passes.
        Assert.All(words, label => Assert.InRange(label.Style.Size * label.Box.Height / label.Area.Height * Canvas.Scale, 14, 100));
    }

    [Theory]
    [InlineData(0, false, true)]
    [InlineData(1, true, true)]
    [InlineData(int.MaxValue, true, false)]
    public void Each_arrow_waits_for_a_click_where_there_is_a_city_on_its_side(int city, bool back, bool on)
    {
        BeginAtHome();
        Browse();
        // int.MaxValue becomes the index of the last city, however many there are.
        Overlay.ScrollSnap.GoTo(Math.Min(city, WendlowManager.Cities.Count - 1));
        Player.Wait(1);
        Assert.Equal((back, on), (Overlay.LeftButton.Enabled, Overlay.RightButton.Enabled));
    }

    [Fact]
    public void Each_landing_in_the_second_city_tells_of_its_jobs_and_counts_as_a_visit()
    {
        BeginAtHome();
        var home = BoardController.Home;
        var told = 0;
        // Counts how often the jobs are told of, instead of doing what normally follows.
        BoardController.Assets.Tutorials.JobsAvailableTrigger.OnComplete = _ => Task.FromResult(++told);
        Give("TravelTicket", 1);
        Loop.Run(() => home.UnlockNewCityWithConfig(WendlowManager.Cities[1]));
        Loop.Run(() => home.OpenWorldMap(WendlowManager.Cities[0]));
        // The flight to Paris must not add to the count: it is still 1 from the landing in Rome,
        // and only the way back makes it 2.
        Assert.Equal(("Paris", 1), (Here, told));
        Loop.Run(home.FlyBack);
        Assert.Equal(("Rome", 2, 3), (Here, told, Reported().Count(it => it.Name == "Visit")));
    }

    [Fact]
    public void A_firework_announces_the_journey_and_takes_its_words_away_again()
    {
        BeginAtHome();
        var firework = new FireworkOnboardingStep().Run(default);
        var words = Player.WaitFor(Terms.Get("Intro/JourneyStarts"));
        Loop.StepUntil(() => firework.IsCompleted);
        // The step can be over while its words are still on the screen, so they get a wait of
        // their own.
        Loop.StepUntil(() => !words.Shown);
    }

    [Theory]
    [InlineData("Off we go!")]
    [InlineData("Welcome to")]
    public void Whoever_has_paid_is_in_the_new_city_even_if_the_game_closes_on_the_way(string words)
    {
        BeginAtHome();
        Give("TravelTicket", 1);
        OpenMap();
        Player.WaitFor(words);
        SaveAndBegin();
        Player.WaitFor("Welcome to");
        Player.WaitFor("Roll");
        // Wherever the journey broke off, it is paid for once and counted once: no ticket is left,
        // and the tracker stands at 1, not 2.
        Assert.Equal(("Rome", 0, 2, 1), (Here, Tickets, Boards, Owned(BoardController.Assets.Quests.CitiesTravelledToTracker.TypeName)));
    }

    [Fact]
    public void Cards_pins_and_camera_follow_each_other_and_the_music_is_as_loud_as_before_afterwards()
    {
        BeginAtHome();
        var music = Mixer.Level(AudioConfigList.Music);
        Browse();
        Assert.Equal(["Paris"], OpenPins());

        // The pin stands in the world but taps are given on the canvas, so its place goes through
        // the camera first.
        Player.Tap(Camera.Main!.ToCanvas(Pin("Rome").WorldPosition)!.Value);
        Player.Wait(1);
        Assert.Equal(["Rome"], OpenPins());
        Assert.Equal(1, Overlay.ScrollSnap.Page);
        Player.WaitFor("Help all in Paris first");
        // Full scale marks the card in the middle, so the tap on the pin has moved the cards
        // along.
        Assert.Equal(1, Card("Rome").ContentRectTransform.Scale.X);

        // A tap beside all pins closes the open one.
        Player.Tap(new Vector2(-300, -100));
        Assert.Empty(OpenPins());

        // The second turn comes while the camera is still on its way to London.
        Player.Tap(Overlay.RightButton);
        Player.Wait(0.6f);
        Player.Tap(Overlay.RightButton);
        Player.Wait(2.5f);
        // Two turns from Rome pass London and end at Istanbul; the pin passed on the way must not
        // stay open.
        Assert.Equal(["Istanbul"], OpenPins());

        Player.Drag(new(400, 300), new(-400, 0), frames: 40);
        Assert.Empty(OpenPins());
        Player.Tap(Overlay.HomeButton);
        Player.Wait(1);
        Assert.Equal(["Paris"], OpenPins());

        Player.Strike(Key.Escape);
        Player.WaitFor("Roll");
        Player.Wait(1);
        Assert.Equal(("Paris", music), (Here, Mixer.Level(AudioConfigList.Music)));
    }

    [Fact]
    public void Beside_the_first_card_the_map_takes_clicks()
    {
        BeginAtHome();
        Loop.Resize(new(1422, 800));
        Browse();
        var card = Card("Paris").ContentRectTransform.Box;
        // One card's width left of the centre is half a width beyond the card's edge. No card lies
        // before the first, so the tap reaches the map and closes the pin of Paris.
        Player.Tap(card.Center - new Vector2(card.Width, 0));
        Assert.Empty(OpenPins());
    }

    [Fact]
    public void The_clouds_only_pass_when_the_map_opens()
    {
        BeginAtHome();
        // A game with a window has done this while it started.
        Loop.Run(() => BoardController.Assets.WorldMap.WorldMapScreen.Preload(WendlowManager.Cities));
        OpenMap();
        var began = Game.Time;
        var clouds = BoardController.Assets.Home.HomeScreen.LoadingViewLoader.GetView<View>()!;
        // Hidden clouds alone prove nothing, as they may not have come up yet; the map must be
        // there too.
        Loop.StepUntil(() => Scene.First<WorldmapViewUI>() != null && !clouds.Shown);
        Assert.InRange(Game.Time - began, 0, 1);
    }

    [Fact]
    public void A_board_that_fails_to_load_is_tried_again()
    {
        BeginAtHome();
        ExpectError("WorldMapViewController failed");
        // Wrapped only now, after the start, so that the failure hits the journey and not the way
        // home.
        BoardController.ViewLoader = new FailsOnce(BoardController.ViewLoader);
        Give("TravelTicket", 1);
        OpenMap();
        Player.WaitFor("Welcome to");
        Player.WaitFor("Roll");
        // The second try must not cost a second ticket or leave the player in Paris.
        Assert.Equal(("Rome", 0, 2), (BoardController.CurrentCityConfig.CityName, Tickets, Boards));
    }

    static WorldMapLocation Pin(string city) => Map.LocationViewPool.GetItemViews().First(it => it.CityConfig.CityName == city);

    static IEnumerable<string> OpenPins() => Map.LocationViewPool.GetItemViews()
        .Where(pin => pin.ShowCityDetailsStateChanger.CurrentState == PinDetailState.Highlighted).Select(pin => pin.CityConfig.CityName);

    sealed class FailsOnce(ViewLoader loader) : ViewLoader
    {
        bool _failed;

        public override T? GetView<T>() where T : class => loader.GetView<T>();

        public override Task<T?> GetViewAsync<T>(CancellationToken token) where T : class
        {
            if (_failed)
                return loader.GetViewAsync<T>(token);
            // Set before the throw, so that the next call goes through to the real loader. The
            // method is not async, so the exception comes out of the call itself and not out of a
            // task.
            _failed = true;
            throw new IOException("The board is torn.");
        }
    }
}
