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
        Assert.Empty(pins.Where(pin => !land.Contains(new(pin.Place.X, pin.Place.Z))).Select(pin => pin.Name));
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
        paris.SetOptions([new() { OptionKey = "world_map_position", OptionValue = "0.04,0,0.81" },
            new() { OptionKey = "world_map_position", OptionValue = told }], allOptions: false);
        Assert.Equal(new Vector3(x, y, z), paris.WorldMapPosition);
    }
}
