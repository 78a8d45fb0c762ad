/*
 * Lists a city's pictures as pieces: two views of its scene, one per landmark and one per local.
 * Views go through the shared postcard, locals through Room, and both end in Draw, which defers
 * the painting until the piece's function runs.
 */
namespace Workshop;

/// The pictures of each city: postcards of it and its landmarks, and a room for each local.
sealed class Places(Cutouts cutouts)
{
    readonly Postcard _postcard = new(cutouts);

    public IEnumerable<Piece> All(IEnumerable<CityPlan> cities) => cities.SelectMany(Of);

    IEnumerable<Piece> Of(CityPlan city)
    {
        yield return View(city, "list", 720, 432, city.Scene);
        yield return View(city, "banner", 960, 360, city.Scene);
        foreach (var sight in city.Landmarks)
        {
            // Leaving out the sight keeps it from standing there twice: icons a, b, c with sight b
            // become b, a, c.
            var others = city.Scene.Icons.Where(it => it != sight.Picture).Take(2);
            yield return View(city, $"landmark-{sight.No}", 720, 432, city.Scene with { Icons = [sight.Picture, .. others] }, mirrored: sight.No % 2 == 0);
        }
        foreach (var local in city.Locals)
            yield return Draw(city, $"local-{local.No}", 960, 340, local.Color, canvas => Room.Draw(canvas, 960, 340, SKColor.Parse(local.Color)));
    }

    /// <summary>
    /// Whatever changes the picture belongs in the recipe too, so the icons enter by their bytes,
    /// not just their names.
    /// </summary>
    Piece View(CityPlan city, string name, int width, int height, CityPlan.View scene, bool mirrored = false) =>
        Draw(city, name, width, height, $"{scene.Sky} {scene.Ground} {scene.Water} {cutouts.Recipe(scene.Icons)} {mirrored}",
            canvas => _postcard.Draw(canvas, width, height, scene, mirrored));

    static Piece Draw(CityPlan city, string name, int width, int height, string recipe, Action<SKCanvas> draw) =>
        new($"cities/{city.Id}/{name}.png", $"{recipe} {width} {height} {Sources.Of("pictures")} {Sources.Of("places")}", () =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(width, height));
            draw(surface.Canvas);
            return Painter.Png(surface);
        });
}
