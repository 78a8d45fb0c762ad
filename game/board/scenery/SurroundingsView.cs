namespace Wendlow;

/// The table with the board's plate on it, and the paper city behind: the look of one city.
public sealed class SurroundingsView : Node3D
{
    CityScenery? _scenery;
    int _requests;

    /// Dresses the table anew. The old look stays until the new one is ready; of several requests the last one holds.
    public async Task Init(CityConfig city, IReadOnlyList<Content.CityLook> looks, BackgroundImageCache imageCache)
    {
        var backdrops = Task.WhenAll(
            from backdrop in city.Backdrops ?? []
            let picture = imageCache.GetSprite(backdrop.ImageUrl)
            where picture != null
            select StandingBackdrop.Build(backdrop, picture));
        var scenery = await Dress(LookOf(city, looks));
        foreach (var backdrop in await backdrops)
            if (scenery is { Alive: true })
                scenery.Add(backdrop);
            else
                backdrop.DestroyNow();
    }

    /// The same with a look alone.
    public Task Init(Content.CityLook look) => Dress(look);

    /// The one that the city names. One that the game does not have stands in the daylight whose colour is closest to its own.
    internal static Content.CityLook LookOf(CityConfig city, IReadOnlyList<Content.CityLook> looks) =>
        looks.FirstOrDefault(look => look.Name == city.SceneName)
        ?? looks.OrderBy(look => look.Aurora != null).ThenBy(look => HueDistance(SKColor.Parse(look.Cloth), city.CityColorScheme)).First();

    static float HueDistance(SKColor one, SKColor other) => 180 - Math.Abs(Math.Abs(one.Hue - other.Hue) - 180);

    /// Null when another request has overtaken it.
    async Task<CityScenery?> Dress(Content.CityLook look)
    {
        var request = ++_requests;
        var scenery = await CityScenery.Build(look);
        if (request != _requests || !Alive)
        {
            scenery.DestroyNow();
            return null;
        }
        _scenery?.Destroy();
        return _scenery = Add(scenery);
    }

    /// Has all cards rise from lying flat, the near ones first.
    public void Rise(float seconds = 1.4f)
    {
        if (_scenery is { } scenery)
            _ = new Tween(this, 0, 1, seconds, rise => scenery.Rise = rise, Ease.Linear);
    }
}
