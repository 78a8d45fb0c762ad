namespace Wendlow;

/// The table with the board's plate on it, and the paper city behind: the look of one city or special destination.
public sealed class SurroundingsView : Node3D
{
    const string LastLookKey = "LastCityLook";

    (Setting Setting, Task<CityScenery> Scenery)? _wanted;
    CityScenery? _scenery;
    Node3D? _dressing;
    int _requests;

    /// The looks that ship with the game, and the boards that stand in them.
    public Content.GameContent Content { get; init; } = Wendlow.Content.GameContent.Shipped;

    /// Guesses which look will be asked for: players mostly come back to where they left.
    public void Prepare() =>
        SceneryFor(new(Content.Looks.FirstOrDefault(look => look.Name == Preferences.Device.Text(LastLookKey)) ?? Content.Looks[0], null));

    /// Dresses the table anew. The old look stays until the new one is ready; the last request holds.
    public async Task Init(CityConfig cityConfig, BackgroundImageCache imageCache)
    {
        if (cityConfig is SpecialDestinationConfig destination)
        {
            await Init(destination, imageCache);
            return;
        }
        var request = ++_requests;
        var look = LookOf(cityConfig, Content.Looks);
        Preferences.Device.Set(LastLookKey, look.Name);
        var scenery = SceneryFor(new(look, null));
        List<Node3D> things = [];
        try
        {
            cityConfig.Backdrops ??= await WendlowManager.DataManager.GetLocationBackdrops(cityConfig.LocationId);
            foreach (var backdrop in cityConfig.Backdrops ?? [])
                if (await LoadBackdrop(backdrop, imageCache) is { } standing)
                    things.Add(standing);
            things.Add(await CityKeepsakes.Build(cityConfig, imageCache));
        }
        finally
        {
            // After a failure the table stands all the same, with what has come.
            Dress(request, await scenery, [.. things]);
        }
    }

    /// With the pictures that the cache holds already.
    public async Task Init(SpecialDestinationConfig cityConfig, BackgroundImageCache imageCache)
    {
        var request = ++_requests;
        var scenery = SceneryFor(new(LookOf(cityConfig, Content.Looks), Content.Boards.Destination.Count));
        var backdrops = await Task.WhenAll((cityConfig.Backdrops ?? []).Select(backdrop => Cut(backdrop, imageCache.GetSprite(backdrop.ImageUrl))));
        Dress(request, await scenery, [.. backdrops.OfType<Node3D>(), new DestinationDressing(cityConfig, imageCache)]);
    }

    /// The one that the place names. Failing that, a far place lies under the night sky, and a city in the daylight closest to its own colour.
    internal static Content.CityLook LookOf(CityConfig city, IReadOnlyList<Content.CityLook> looks) =>
        looks.FirstOrDefault(look => look.Name == city.SceneName)
        ?? looks.OrderBy(look => (look.Aurora != null) != city is SpecialDestinationConfig)
            .ThenBy(look => HueDistance(SKColor.Parse(look.Cloth), city.CityColorScheme)).First();

    /// Has all cards rise from lying flat, the near ones first.
    public void Rise(float seconds = 1.4f)
    {
        if (_scenery is { } scenery)
            _ = new Tween(scenery, 0, 1, seconds, rise => scenery.Rise = rise, Ease.Linear);
    }

    void Dress(int request, CityScenery scenery, Node3D[] things)
    {
        var dressing = new Node3D { Children = things };
        if (request != _requests || !Alive)
        {
            dressing.DestroyNow();
            return;
        }
        _dressing?.Destroy();
        _dressing = Add(dressing);
        if (scenery == _scenery)
            return;
        _scenery?.Destroy();
        _scenery = Add(scenery);
    }

    /// What is on the table already, or on its way there, is not built again.
    Task<CityScenery> SceneryFor(Setting setting)
    {
        if (_wanted is { } earlier && earlier.Setting == setting && !earlier.Scenery.IsFaulted)
            return earlier.Scenery;
        if (_wanted is { } other)
            DiscardUnlessShown(other.Scenery).Forget();
        _wanted = (setting, CityScenery.Build(setting.Look, setting.DestinationTiles));
        return _wanted.Value.Scenery;
    }

    async Task DiscardUnlessShown(Task<CityScenery> building)
    {
        if (await building is var scenery && scenery != _scenery)
            scenery.DestroyNow();
    }

    /// The body has a print of its own, so the picture is only held while it is cut out.
    static async Task<StandingBackdrop?> LoadBackdrop(LocationBackdropBackendData backdrop, BackgroundImageCache imageCache)
    {
        try
        {
            return await Cut(backdrop, await imageCache.LoadImage(backdrop.ImageUrl));
        }
        finally
        {
            imageCache.UnloadImage(backdrop.ImageUrl);
        }
    }

    static async Task<StandingBackdrop?> Cut(LocationBackdropBackendData backdrop, Picture? picture) =>
        picture == null ? null : await StandingBackdrop.Build(backdrop, picture);

    static float HueDistance(SKColor one, SKColor other) => 180 - Math.Abs(Math.Abs(one.Hue - other.Hue) - 180);

    sealed record Setting(Content.CityLook Look, int? DestinationTiles);
}
