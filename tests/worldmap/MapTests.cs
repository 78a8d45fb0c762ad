/*
 * Checks the plan of the map and the things that move over it, without playing a whole game. Pins
 * and flights are only calculated, from the shipped content or from plain numbers. The other tests
 * make a GameLoop of their own and dispose of it at the end, and where time has to pass, a Player
 * on that loop waits.
 */
using Wendlow;
using Wendlow.Content;

namespace Tests.Worldmap;

public sealed class MapTests
{
    /// The outlines are drawn by the build, the pins are placed by the game.
    [Fact]
    public void Every_pin_stands_on_land()
    {
        var land = MapOutlines.Shape(MapOutlines.Shipped().Land);
        var pins = GameContent.Shipped.Cities.Select(city => (city.Name, Place: MapPlan.Pin(new(city.Map[0], city.Map[1], city.Map[2]))));
        // The outline is flat, so only X and Z count. A failure lists the names of the cities that
        // stand in the water.
        Assert.Empty(pins.Where(pin => !land.Contains(new(pin.Place.X, pin.Place.Z))).Select(pin => pin.Name));
        // Without a point at sea, a shape that contains everything would pass too.
        Assert.False(land.Contains(new(MapPlan.At(-30, 45).X, MapPlan.At(-30, 45).Z)), "The ocean is land.");
    }

    [Theory]
    [InlineData("1.5, -2, 3e1", 1.5f, -2, 30)]
    [InlineData("1,2", 0.04f, 0, 0.81f)]
    [InlineData("1,2,x", 0.04f, 0, 0.81f)]
    [InlineData(null, 0.04f, 0, 0.81f)]
    public void A_pin_may_be_moved_by_the_service(string? told, float x, float y, float z)
    {
        using var loop = new GameLoop();
        var paris = Gallery.Journey.Begin(GameContent.Shipped.Cities[0]);
        // Both options have the same key, and the later one wins only if it can be read as three
        // numbers. "1.5, -2, 3e1" becomes 1.5, -2, 30, while "1,2" and "1,2,x" leave the first
        // position, 0.04, 0, 0.81, as it was.
        paris.SetOptions([new() { OptionKey = "world_map_position", OptionValue = "0.04,0,0.81" },
            new() { OptionKey = "world_map_position", OptionValue = told }], allOptions: false);
        Assert.Equal(new Vector3(x, y, z), paris.WorldMapPosition);
    }

    /// <summary>
    /// Distances of 0 and 1.5 both get the shortest flight, 4 seconds with 0.5 for the take-off. A
    /// distance of 10 takes 6 seconds and 40 takes 10, both with a take-off of 1.5.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 0.5f)]
    [InlineData(1.5f, 4, 0.5f)]
    [InlineData(10, 6, 1.5f)]
    [InlineData(40, 10, 1.5f)]
    public void A_flight_takes_between_four_and_ten_seconds(float distance, float seconds, float takeOff) =>
        Assert.Equal((seconds, takeOff), (new FlightPlan(distance).Seconds, new FlightPlan(distance).TakeOff));

    [Fact]
    public void Geese_stay_together_and_balloons_stay_in_sight()
    {
        using var loop = new GameLoop();
        var geese = Scene.Current.Add(new GeeseFlockController());
        var balloons = Scene.Current.Add(new BalloonController { TargetHeight = 0 });
        var player = new Player(loop);
        // Sixty looks, five seconds apart, cover five minutes of flying.
        for (var look = 0; look < 60; look++)
        {
            player.Wait(5);
            var flock = geese.FindAll<Model>().Select(goose => goose.Position).ToArray();
            // Now and then one falls behind, and comes back.
            Assert.All(flock, goose => Assert.InRange(Vector3.Distance(goose, flock[0]), 0, 4.5f));
            // The first goose stands for the flock: it keeps within 8 of the middle of the map,
            // and the others are measured from it above.
            Assert.InRange(flock[0].Length(), 0, 8);
            Assert.All(balloons.Children.OfType<Model>(), balloon => Assert.True(balloon.Position is { X: > -6 and < 6, Y: > -0.6f and < 0.6f }));
        }
    }

    [Fact]
    public void A_balloon_before_a_pin_is_gone_until_the_player_sees_them_apart()
    {
        using var loop = new GameLoop();
        Scene.Current.Add(new WorldMapCamera());
        // A box without size leaves a single balloon no room to appear anywhere but round its
        // centre.
        var balloons = Scene.Current.Add(new BalloonController { Amount = 1, BoundingBoxCenter = new(0, 1.6f, 0), BoundingBoxSize = default });
        var player = new Player(loop);
        player.Wait(0.1f);
        var balloon = balloons.Children.OfType<Model>().Single();
        // The spot on the map that the balloon hides from the camera: its place goes to the
        // canvas, from there to the screen, and along the line of sight down to the plane of the
        // map.
        var behind = Camera.Main!.Through(Canvas.ToScreen(Camera.Main.ToCanvas(balloon.Position)!.Value)).OnPlane(MapPlan.Top)!.Value;
        // The order matters, as one balloon goes through all three: a pin right behind it makes it
        // vanish, one 2 further east brings it back, and one only 0.3 away is near enough to make
        // it vanish again.
        foreach (var (east, size) in new[] { (0, 0), (2, 1), (0.3f, 0) })
        {
            balloons.MakeWay([new Node3D { Position = behind + new Vector3(east, 0, 0) }]);
            player.Wait(0.5f);
            Assert.Equal(new Vector3(size), balloon.Scale);
        }
    }

    [Theory]
    [InlineData("Rio de Janeiro and its beaches", "#00FF00", false, true)]
    [InlineData("Rio de Janeiro and its beaches", "#00FF00", true, false)]
    [InlineData("Rio de Janeiro and its beaches", null, false, false)]
    [InlineData("Rio", "#00FF00", false, false)]
    public void Only_what_runs_over_takes_the_accent_colour(string name, string? accent, bool completed, bool split)
    {
        using var loop = new GameLoop();
        var city = new NamedCity(name);
        city.SetOptions(accent == null ? [] : [new() { OptionKey = "accent_color", OptionValue = accent }], allOptions: false);
        // One colour ending where the next begins shows that the title changes colour midway. That
        // takes a name too long for the width of 330, an accent and a city not yet completed;
        // "Rio" fits and stays whole.
        Assert.Equal(split, new CityTitle(46) { Width = 330 }.Dress(city, completed).Contains("</color><color=#00FF00>"));
    }

    sealed class NamedCity : CityConfig
    {
        public NamedCity(string name) => CityName = name;
    }
}
