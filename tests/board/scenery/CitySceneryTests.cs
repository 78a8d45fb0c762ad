using Wendlow;
using Wendlow.Content;

namespace Tests;

/// Most tests play on a bare table, since nobody looks at it.
[Collection(ScreenFactAttribute.OneWindow)]
public sealed class CitySceneryTests
{
    [ScreenFact]
    public void Every_city_and_far_place_is_cut_out_and_printed()
    {
        using var loop = new GameLoop();
        using var display = new Display("Cities", 270, 480);
        foreach (var look in GameContent.Shipped.Looks)
        {
            CityScenery scenery = null!;
            loop.Run(async () => scenery = await CityScenery.Build(look, look.Aurora == null ? null : GameContent.Shipped.Boards.Destination.Count));
            Assert.All(scenery.FindAll<Model>(), model => Assert.True(model is { Mesh.Triangles: > 0, Texture.Id: > 0 }, look.Name));
            Assert.Equal(6, scenery.FindAll<Model>().Count());
            scenery.DestroyNow();
        }
    }
}
