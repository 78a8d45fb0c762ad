/*
 * Builds the shipped sceneries in full and checks that they consist of printed models, then that
 * the thing flying over the roofs yields to the shape of the window. Scenery is built
 * asynchronously, so it goes through the loop's `Run` before anything is looked up in it.
 */
using Wendlow;
using Wendlow.Content;

namespace Tests.Board;

public sealed class CitySceneryTests
{
    [Fact]
    public void Every_city_and_far_place_and_the_map_are_cut_out_and_printed()
    {
        using var loop = new GameLoop();
        // Where nobody draws, as in most tests, the tables stay bare.
        loop.Drawing = () => { };
        foreach (var look in GameContent.Shipped.Looks)
            Check(look.Name, async () => await CityScenery.Build(look, look.Aurora == null ? null : GameContent.Shipped.Boards.Destination.Count));
        Check("the map", async () => await MapScenery.Build(GameContent.Shipped.World));

        void Check(string place, Func<Task<Node3D>> build)
        {
            Node3D scenery = null!;
            loop.Run(async () => scenery = await build());
            // Models without a texture are left out, so the bounds of 6 and 100 count printed
            // ones.
            var models = scenery.FindAll<Model>().Where(model => model.Texture != null).ToArray();
            Assert.InRange(models.Length, 6, 100);
            Assert.All(models, model => Assert.True(model is { Mesh.Triangles: > 0, Texture.Pixels: not null }, place));
            scenery.DestroyNow();
        }
    }

    [Theory]
    [InlineData(540, 960, true)]
    [InlineData(540, 1170, true)]
    [InlineData(800, 960, false)]
    [InlineData(1280, 960, false)]
    [InlineData(1422, 800, false)]
    public void What_flies_over_the_roofs_is_seen_only_where_the_window_has_room_for_it(int width, int height, bool seen)
    {
        using var loop = new GameLoop();
        CityScenery scenery = null!;
        loop.Run(async () => scenery = Scene.Current.Add(await CityScenery.Build(GameContent.Shipped.Looks[0], null)));
        // The resize comes after the building, so the flyer has to react to the window and not
        // just to its shape at the start. `Single` also fails if there are two flyers.
        loop.Resize(new(width, height));
        loop.Step();
        Assert.Equal(seen, scenery.FindAll<Model>().Single(model => model.Name == "Flyer").Shown);
    }
}
