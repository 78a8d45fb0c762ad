namespace Wendlow;

/// The map of the world with its pins and the aeroplane, and over it the cards of the cities.
public sealed partial class WorldMapView : Node3D, IDisplayableView
{
    const string Ambience = "MapAmbiance";

    readonly ItemViewPool<WorldMapLocation> _pins;
    PinBodies? _bodies;

    public WorldMapView()
    {
        Active = false;
        var pins = new Node3D { Name = "Pins" };
        _pins = new(pins, () => new());
        Children = [WorldMapCamera, pins, _route, _airplane, UI];
    }

    public WorldMapCamera WorldMapCamera { get; } = new();
    public WorldmapViewUI UI { get; } = new();
    public IReadOnlyList<WorldMapLocation> Locations => _pins.GetItemViews();

    /// Builds the map once, beside the game.
    public async Task Load(Content.WorldLook look, IReadOnlyList<CityConfig> cities)
    {
        if (_bodies != null)
            return;
        var flags = cities.Select(city => city.CountryCode.ToLowerInvariant()).ToArray();
        var scenery = MapScenery.Build(look);
        _bodies = await Game.Outside(Task.Run(() => new PinBodies(flags)));
        Add(await scenery);
    }

    public Task Show(CancellationToken token)
    {
        Active = true;
        AudioManager.Instance.PlayAudioClip(Ambience, fadeTime: 1);
        return Task.CompletedTask;
    }

    public Task Hide(CancellationToken token)
    {
        Active = false;
        return Task.CompletedTask;
    }

    public void Init(IReadOnlyList<CityConfig> cities)
    {
        _pins.SetForEach(cities, (city, pin) => pin.Init(city, _bodies!));
        _airplane.Active = false;
        _route.Active = false;
        WorldMapCamera.Follow(null);
    }

    public WorldMapLocation GetWorldMapLocation(CityConfig city) => Locations.First(pin => pin.CityConfig == city);

    protected override void Destroyed() => _bodies?.Dispose();
}
