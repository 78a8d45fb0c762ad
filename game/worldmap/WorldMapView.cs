/*
 * Puts together the map's scene and governs its showing, hiding and ambience. The constructor
 * links plane, trails, shade and camera, while the scenery comes later through Load, so the view
 * must work without it for a time. Show starts the ambience at whatever volume it has, 0 at first,
 * and FadeAmbience makes it heard. Disappeared brings sounds and flight to rest.
 */
namespace Wendlow;

/// The map of the world with its pins and the aeroplane.
public sealed partial class WorldMapView : Node3D, IDisplayableView
{
    readonly PinBodies _bodies = new();
    MapScenery? _scenery;
    Task? _loading;
    Tween? _ambienceFade;

    public WorldMapView()
    {
        Active = false;
        var pins = new Node3D { Name = "Pins" };
        LocationViewPool = new(pins, () => new(_bodies));
        _airplaneTrails = [.. _airplane.WingTips.Select(tip => new VaporTrail(tip))];
        // Takes only the place of the plane, so the shade neither tilts nor rolls with it. Its own
        // scale starts at zero, which keeps the shade hidden until a flight.
        _airplaneShadowFollower = new() { Target = _airplane, FollowRotation = false, FollowScale = false, Scale = Vector3.Zero, Children = [_shade] };
        _subtitleStateChanger = new(new SetCanvasGroupAlphaStateSwitcher(_subtitleText, 0, 1));
        _subtitlePositionStateChanger = new(new SetAnchoredPositionStateSwitcher(_subtitleText, new Vector2(0, 520), new Vector2(0, 380)));
        // The camera follows the plane's place alone, or it would sway with the roll and shrink
        // with the plane.
        var chase = new TransformFollower { Target = _airplane, FollowRotation = false, FollowScale = false, Children = [_airplaneCamera] };
        Children = [WorldMapCamera, pins, _route, _airplane, .. _airplaneTrails, _airplaneShadowFollower, chase, _subtitleText, AmbienceAudioSource];
    }

    public WorldMapCamera WorldMapCamera { get; } = new();
    public ItemViewPool<WorldMapLocation> LocationViewPool { get; }
    public Voice AmbienceAudioSource { get; } = new() { Group = AudioConfigList.Effects, Loop = true, Volume = 0 };

    /// Plays the music of the city to which the aeroplane flies.
    public BoardViewController? BoardViewController { get; init; }

    /// Builds the map once, beside the game. All who ask wait for the same work; after a failure it is tried again.
    public Task Load(Content.WorldLook look) => _loading = _loading is { IsFaulted: false, IsCanceled: false } ? _loading : Build(look);

    public Task Show(CancellationToken token)
    {
        Active = true;
        AmbienceAudioSource.Sound ??= Sound.Shipped("MapAmbiance");
        AmbienceAudioSource.Play();
        return Task.CompletedTask;
    }

    public Task Hide(CancellationToken token)
    {
        Active = false;
        return Task.CompletedTask;
    }

    public void ShowRoute(WorldMapLocation? from, WorldMapLocation to)
    {
        // The flight steers by this same _route, so it must not be changed while the plane is
        // under way.
        if (from == null || from == to)
            _route.Active = false;
        else
            _route.Show(from.Position, to.Position);
    }

    public Tween FadeAmbience(float volume, float duration)
    {
        // Two fades would both write the volume. The new one starts from the level reached, so a
        // fade broken off at 0.4 goes on from 0.4.
        _ambienceFade?.Stop();
        return _ambienceFade = new(this, AmbienceAudioSource.Volume, volume, duration, level => AmbienceAudioSource.Volume = level);
    }

    public void StopAmbience(float fadeDuration) => FadeAmbience(0, fadeDuration).Then(AmbienceAudioSource.Stop);

    protected override void Disappeared()
    {
        StopAmbience(0);
        StopWorldMapSfx();
        // Also stops the timeline, which could otherwise still play the landing sound.
        Park();
    }

    /// <summary>
    /// All pins share these bodies, so they are released with the view and not with a pin.
    /// </summary>
    protected override void Destroyed() => _bodies.Dispose();

    async Task Build(Content.WorldLook look) => _scenery = Add(await MapScenery.Build(look));
}
