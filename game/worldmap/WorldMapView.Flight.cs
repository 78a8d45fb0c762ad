namespace Wendlow;

/// The aeroplane's way from one pin to another.
partial class WorldMapView
{
    const string LiftOff = "AirPlaneLiftOff", Flight = "AirPlaneFlight", Landing = "AirPlaneLanding";

    /// Seconds: for a unit of the map, at least and at most; and how long the landing is heard.
    const float SecondsAUnit = 0.6f, ShortestFlight = 4, LongestFlight = 10, LandingSound = 4;

    const float Popping = 0.2f;

    /// From farther away on long flights.
    static readonly Vector2 FlightZoom = new(12, 17);

    readonly MapRoute _route = new() { Active = false };
    readonly Airplane _airplane = new() { Active = false };

    /// Shows the way to a city that the player may choose.
    public void ShowRoute(WorldMapLocation from, WorldMapLocation? to)
    {
        if (to == null || to == from)
            _route.Active = false;
        else
            _route.Show(from.Position, to.Position);
    }

    public async Task AirPlaneFlightAnimation(WorldMapLocation from, WorldMapLocation to)
    {
        foreach (var pin in Locations)
            pin.ShowLocationDetails(pin == from || pin == to ? PinDetailState.Hidden : PinDetailState.Minimal);
        _route.Show(from.Position, to.Position);
        _airplane.Scale = Vector3.Zero;
        _airplane.Active = true;
        _airplane.Fly(_route, 0);
        WorldMapCamera.SetZoomLevel(Math.Clamp(_route.Length * 1.6f, FlightZoom.X, FlightZoom.Y), 1.2f, Ease.InOutSine).Forget();
        await WorldMapCamera.SetCameraPosition(from.Position, 1);
        WorldMapCamera.Follow(_airplane);
        await _airplane.ScaleTo(1, Popping, Ease.OutBack).Ended;

        AudioManager.Instance.PlayAudioClip(LiftOff);
        await Game.Delay(300);
        from.DepartFromLocation();
        AudioManager.Instance.PlayAudioClip(Flight, fadeTime: 0.5f);
        var seconds = Math.Clamp(_route.Length * SecondsAUnit, ShortestFlight, LongestFlight);
        await FastForward.Play(UI, default, () => Fly(0, seconds, Ease.InOutSine), speed: 10);
        await Land(to);
    }

    /// The player comes from far away, in the air from the beginning, and is greeted.
    public async Task GameStartAnimation(WorldMapLocation to)
    {
        const float Distance = 14, Seconds = 6, Begun = 0.3f;
        foreach (var pin in Locations)
            pin.ShowLocationDetails(pin == to ? PinDetailState.Hidden : PinDetailState.Minimal);
        _route.Show(to.Position - new Vector3(Distance, 0, 0), to.Position);
        _airplane.Fly(_route, Begun);
        _airplane.Scale = Vector3.One;
        _airplane.Active = true;
        WorldMapCamera.SetZoomLevel(FlightZoom.Y, 0).Forget();
        WorldMapCamera.SetCameraPosition(_airplane.Position, 0).Forget();
        WorldMapCamera.Follow(_airplane);
        AudioManager.Instance.PlayAudioClip(Terms.Get("WelcomeAnnouncementAudioName"));
        AudioManager.Instance.PlayAudioClip(Flight, fadeTime: 0.5f);
        UI.PlaySubtitles(Terms.Get("IntroSubtitle").Split('|'));
        await FastForward.Play(UI, default, () => Fly(Begun, Seconds, Ease.OutSine), speed: 10);
        await Land(to);
    }

    async Task Fly(float from, float seconds, Ease ease)
    {
        var flight = new Tween(this, from, 1, seconds, way =>
        {
            _airplane.Fly(_route, way);
            _route.SetFlown(way);
        }, ease);
        await Game.Seconds(seconds - LandingSound);
        AudioManager.Instance.PlayAudioClip(Landing);
        await flight.Ended;
    }

    async Task Land(WorldMapLocation to)
    {
        foreach (var sound in (string[])[Flight, Landing])
            AudioManager.Instance.StopAudioClip(sound, fadeTime: 0.5f);
        _airplane.ScaleTo(0, Popping, Ease.InBack, delay: 0.1f);
        WorldMapCamera.SetZoomLevel(FlightZoom.X, 1.2f, Ease.InOutSine).Forget();
        await to.ArriveToLocation();
        await Game.Delay(600);
        WorldMapCamera.Follow(null);
    }

    protected override void Disappeared()
    {
        if (!AudioManager.IsCreated)
            return;
        foreach (var sound in (string[])[LiftOff, Flight, Landing, Ambience])
            AudioManager.Instance.StopAudioClip(sound, fadeTime: 0.5f);
    }
}
