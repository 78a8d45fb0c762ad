namespace Wendlow;

/// The table with the board's plate on it, and the paper city behind: the look of one city or special destination.
public sealed class SurroundingsView : Node3D
{
    const string LastLookKey = "LastCityLook";

    readonly Newest _requests = new();
    (Setting Setting, Task<CityScenery> Scenery)? _wanted;
    CityScenery? _scenery;
    Node3D? _dressing;
    CityKeepsakes? _keepsakes;

    public SurroundingsView()
    {
        BoardMeshGenerator.EdgeProfile = [new(0, 1), new(0.7f, 1), new(1, 0)];
        BoardMeshGenerator.EdgeWidth = 0.03f;
        TableClothRenderer.Active = false;
        Add(new Node3D { Scale = new(BoardGameTileView.TileWidth), Children = [TableClothRenderer, .. Keepsakes] });
        Add(BackdropParent);
    }

    // These show only where the city has a picture for them. `BoardMeshGenerator` is the lid of the game's box.
    public ProfileMeshGenerator BoardMeshGenerator { get; } = CityKeepsakes.Blank("Board", 2.2f, 0.16f, new(6.2f, 0.5f), 84);
    public ProfileMeshGenerator CardMeshGenerator { get; } = CityKeepsakes.Blank("Card", 1.2f, 0.03f, new(2, 7.25f), -12);
    public ProfileMeshGenerator MapMeshGenerator { get; } = CityKeepsakes.Blank("Map", 2.3f, 0.02f, new(-1.3f, 7.3f), 5);
    public ProfileMeshGenerator SketchbookRenderer { get; } = CityKeepsakes.Blank("Sketchbook", 1.4f, 0.09f, new(5.8f, -4.6f), 70);
    public PrintedSheet TableClothRenderer { get; } = PrintedSheet.OverTable("TableCloth", null);

    /// Without it no backdrops are put up.
    public Func<StandingBackdrop>? BackdropPrefab { get; set; } = () => new();
    public Node3D BackdropParent { get; } = new();

    ProfileMeshGenerator[] Keepsakes => [BoardMeshGenerator, CardMeshGenerator, MapMeshGenerator, SketchbookRenderer];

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
        var wanted = _requests.Begin(this);
        var look = LookOf(cityConfig, Content.Looks);
        Preferences.Device.Set(LastLookKey, look.Name);
        var scenery = SceneryFor(new(look, null));
        List<Node3D> things = [];
        var keepsakes = new CityKeepsakes();
        try
        {
            cityConfig.Backdrops ??= await WendlowManager.DataManager.GetLocationBackdrops(cityConfig.LocationId);
            foreach (var backdrop in cityConfig.Backdrops ?? [])
                if (await LoadBackdrop(backdrop, imageCache) is { } standing)
                    things.Add(standing);
            await Task.WhenAll(
                keepsakes.Weave(Option("table_cloth")),
                keepsakes.Print(BoardMeshGenerator, cityConfig.CityRoadmapImage),
                keepsakes.Print(MapMeshGenerator, Option("city_map")),
                keepsakes.Print(CardMeshGenerator, Option("city_card")),
                keepsakes.Print(SketchbookRenderer, Option("city_sketchbook")));
        }
        finally
        {
            // After a failure the table stands all the same, with what has come.
            Dress(wanted, await scenery, [.. things], keepsakes);
        }

        Picture? Option(string key) => imageCache.GetSprite(cityConfig.ImageOptions.GetValueOrDefault(key));
    }

    /// With the pictures that the cache holds already.
    public async Task Init(SpecialDestinationConfig cityConfig, BackgroundImageCache imageCache)
    {
        var wanted = _requests.Begin(this);
        var look = LookOf(cityConfig, Content.Looks);
        var scenery = SceneryFor(new(look, Content.Boards.Destination.Count));
        var backdrops = await Task.WhenAll((cityConfig.Backdrops ?? []).Select(backdrop => Cut(backdrop, imageCache.GetSprite(backdrop.ImageUrl))));
        Dress(wanted, await scenery, [.. backdrops.OfType<Node3D>(), new DestinationDressing(cityConfig, look, imageCache)]);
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

    void Dress(Func<bool> wanted, CityScenery scenery, Node3D[] things, CityKeepsakes? keepsakes = null)
    {
        var dressing = new Node3D { Children = things };
        if (!wanted())
        {
            dressing.DestroyNow();
            keepsakes?.Dispose();
            return;
        }
        _dressing?.Destroy();
        _dressing = BackdropParent.Add(dressing);
        Lay(keepsakes);
        if (scenery == _scenery)
            return;
        _scenery?.Destroy();
        _scenery = Add(scenery);
    }

    protected override void Destroyed() => _keepsakes?.Dispose();

    void Lay(CityKeepsakes? keepsakes)
    {
        foreach (var thing in Keepsakes)
            thing.Unload();
        _keepsakes?.Dispose();
        _keepsakes = keepsakes;
        keepsakes?.Lay();
        TableClothRenderer.Active = keepsakes?.Cloth != null;
        TableClothRenderer.Print(keepsakes?.Cloth);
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
    async Task<StandingBackdrop?> LoadBackdrop(LocationBackdropBackendData backdrop, BackgroundImageCache imageCache)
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

    async Task<StandingBackdrop?> Cut(LocationBackdropBackendData backdrop, Picture? picture)
    {
        if (picture == null || BackdropPrefab?.Invoke() is not { } standing)
            return null;
        await standing.Generate(backdrop, picture);
        return standing;
    }

    static float HueDistance(SKColor one, SKColor other) => 180 - Math.Abs(Math.Abs(one.Hue - other.Hue) - 180);

    sealed record Setting(Content.CityLook Look, int? DestinationTiles);
}
