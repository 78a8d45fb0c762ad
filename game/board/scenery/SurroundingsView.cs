namespace Wendlow;

/// The table with the board's plate on it, and the paper city behind: the look of one city.
public sealed class SurroundingsView : Node3D
{
    const string LastLookKey = "LastCityLook";

    CityScenery? _scenery;
    (Content.CityLook Look, Task<CityScenery> Scenery)? _prepared;
    int _requests;

    /// Guesses which look will be asked for: players mostly come back to where they left.
    public void Prepare(IReadOnlyList<Content.CityLook> looks)
    {
        var look = looks.FirstOrDefault(look => look.Name == Preferences.Device.Text(LastLookKey)) ?? looks[0];
        _prepared ??= (look, CityScenery.Build(look));
    }

    /// Dresses the table anew, with the backdrops that the cache holds. The old look stays until the new one is ready; the last request holds.
    public async Task Init(CityConfig city, IReadOnlyList<Content.CityLook> looks, BackgroundImageCache imageCache)
    {
        var request = ++_requests;
        var cutting = Task.WhenAll(
            from backdrop in city.Backdrops ?? []
            let picture = imageCache.GetSprite(backdrop.ImageUrl)
            where picture != null
            select StandingBackdrop.Build(backdrop, picture));
        var scenery = await Build(LookOf(city, looks));
        var dressing = new Node3D { Children = [scenery, .. await cutting] };
        if (request != _requests || !Alive)
        {
            dressing.DestroyNow();
            return;
        }
        _scenery?.Parent?.Destroy();
        _scenery = scenery;
        Add(dressing);
    }

    /// The one that the city names. A city whose look the game does not have stands in the daylight that is closest to its own colour.
    internal static Content.CityLook LookOf(CityConfig city, IReadOnlyList<Content.CityLook> looks) =>
        looks.FirstOrDefault(look => look.Name == city.SceneName)
        ?? looks.OrderBy(look => look.Aurora != null).ThenBy(look => HueDistance(SKColor.Parse(look.Cloth), city.CityColorScheme)).First();

    /// Has all cards rise from lying flat, the near ones first.
    public void Rise(float seconds = 1.4f)
    {
        if (_scenery is { } scenery)
            _ = new Tween(this, 0, 1, seconds, rise => scenery.Rise = rise, Ease.Linear);
    }

    static async Task Discard(Task<CityScenery> scenery) => (await scenery).DestroyNow();

    Task<CityScenery> Build(Content.CityLook look)
    {
        Preferences.Device.Set(LastLookKey, look.Name);
        var prepared = _prepared;
        _prepared = null;
        if (prepared?.Look == look)
            return prepared.Value.Scenery;
        if (prepared is { } wrongGuess)
            Discard(wrongGuess.Scenery).Forget();
        return CityScenery.Build(look);
    }

    static float HueDistance(SKColor one, SKColor other) => 180 - Math.Abs(Math.Abs(one.Hue - other.Hue) - 180);
}
