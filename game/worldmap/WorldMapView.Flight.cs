/*
 * Moves the aeroplane along _route by a timeline of tweens and hides it again at the destination.
 * Both flights clear the map with MakeRoom, place the plane with RollOut, let CruiseAndLand add
 * the part they have in common, and finish through Arrive, which ends in Park. They share the
 * plane, _route, _flight and _turbulence, so one flight must be over before the next begins. The
 * scale of _airplaneShadowFollower changes along with the plane's, and Update takes from it how
 * strongly the shade and the pins respond.
 */
namespace Wendlow;

/// The aeroplane's way from one pin to another, and into a newcomer's first city.
partial class WorldMapView
{
    const float Popping = 0.2f, NoseUp = -10, ShadeRadius = 0.35f;

    /// Nearer than this to a pin's foot the wings would touch its flag.
    const float Clearance = 1.6f;

    /// Seconds before the touchdown at which the landing is heard.
    const float LandingSound = 4;

    readonly MapRoute _route = new() { Active = false };
    readonly Airplane _airplane = new() { Active = false };
    readonly ViewPoint _airplaneCamera = WorldMapCamera.MakeViewPoint(distance: 15, tilt: 52);
    readonly Shade _shade = new() { Radius = 0 };
    readonly IReadOnlyList<VaporTrail> _airplaneTrails;
    readonly TransformFollower _airplaneShadowFollower;
    Timeline? _flight;
    Tween? _turbulence;

    /// Whether one of the two waits below has heard a press since the flight began. The flight itself does without them.
    public bool AnimationSkipped { get; private set; }

    /// A tap speeds up the time in the air; `ui` gets the sign for that.
    public async Task AirPlaneFlightAnimation(
        WorldmapViewUI ui, WorldMapLocation fromLocation, WorldMapLocation toLocation, bool animatePin, CancellationToken token)
    {
        AnimationSkipped = false;
        MakeRoom(toLocation, fromLocation);
        RollOut(fromLocation.Position, toLocation.Position, size: 0);
        await Game.Seconds(1, token);
        WorldMapCamera.SetDepthOfFieldFocalLength(1);
        await Resize(1);
        AudioManager.Instance.PlayAudioClip(LiftOff);
        await Game.Seconds(0.3f, token);
        fromLocation.DepartFromLocation();

        var plan = new FlightPlan(_route.Length);
        // On a hop shorter than the take-off run, the run must end at the destination and not
        // beyond it.
        var takeOff = Math.Min(plan.TakeOff, plan.Distance);
        AudioManager.Instance.PlayAudioClip(Flight, fadeTime: 0.5f);
        // The take-off run ends at 1.5 s, where CruiseAndLand goes on from the same point. The
        // climb ends at 1.6 s and the nose is level at 1.7 s, so trails and swaying wait until
        // 1.75 s.
        var timeline = new Timeline(this)
            .At(0, Way(0, takeOff, 1.5f))
            .At(0, Pitch(0, NoseUp, 0.4f))
            .At(0.1f, Height(Airplane.Parked, plan.CruiseHeight, 1.5f))
            .At(1.3f, Pitch(NoseUp, 0, 0.4f))
            .At(1.75f, BeginCruise)
            .At(plan.Seconds / 2, () => ChangeMusic(toLocation))
            .At(plan.Seconds - LandingSound, () => AudioManager.Instance.PlayAudioClip(Landing));
        _flight = CruiseAndLand(timeline, plan, takeOff, plan.CruiseHeight);
        await FastForward.Play(ui, token, () => timeline.Ended, speed: 10, afterHurry: () =>
        {
            AudioManager.Instance.StopAudioClip(Flight, fadeTime: 0.5f);
            AudioManager.Instance.StopAudioClip(Landing, fadeTime: 0.5f);
        });
        await Arrive(() => toLocation.ArriveToLocation(animatePin), token);
    }

    /// The player comes from the west, in the air from the beginning, and is greeted.
    public async Task GameStartAnimation(WorldMapLocation toLocation)
    {
        var plan = new FlightPlan(FlightPlan.Leg, LongestSeconds: 15);
        // She comes from far away, so as high as on the longest flight.
        var height = new FlightPlan(float.MaxValue).CruiseHeight;
        MakeRoom(toLocation);
        RollOut(toLocation.Position - new Vector3(plan.Distance, 0, 0), toLocation.Position, size: 1);
        // Has to follow RollOut, which puts the plane at its parked height.
        _airplane.Height = height;
        Announce(landingAfter: plan.Seconds - LandingSound);
        _flight = CruiseAndLand(new Timeline(this).At(1.6f, BeginCruise), plan, 0, height);
        await _flight.Ended;
        await Arrive(toLocation.ArriveStartOfGame, default);
    }

    public Task DetectMouseDownAsync(CancellationToken token) => Detect(() => Pointer.WentDown, token);

    public Task DetectTouchAsync(CancellationToken token) => Detect(() => Pointer.Touches.Count > 0, token);

    protected override void Update()
    {
        var size = _airplaneShadowFollower.Scale.X;
        var plane = _airplane.Position + new Vector3(0, _airplane.Height, 0);
        _shade.Radius = ShadeRadius * size;
        // With the plane at full size, a pin 1.6 units away does not move, one at 1.35 makes way
        // by half, and from 1.1 inwards it does so fully. While the plane is parked the size is 0,
        // and so is this value.
        foreach (var pin in LocationViewPool.GetItemViews())
            pin.MakeWay(size * Math.Clamp((Clearance - Vector3.Distance(plane, pin.Position)) * 2, 0, 1));
        _scenery?.MakeWay(LocationViewPool.GetItemViews());
    }

    /// <summary>
    /// The flag stays set, so a press heard by one wait ends the other too, and a later wait ends
    /// at its first check until AirPlaneFlightAnimation clears the flag.
    /// </summary>
    Task Detect(Func<bool> pressed, CancellationToken token) => Game.Until(() => AnimationSkipped |= pressed(), token).Quiet();

    void MakeRoom(WorldMapLocation to, WorldMapLocation? from = null)
    {
        foreach (var pin in LocationViewPool.GetItemViews().Where(pin => pin != from && pin != to))
            pin.ShowCityDetailsStateChanger.SetStateAnimated(PinDetailState.Minimal, this);
        to.SelectLocation(false);
        to.HideNameBehind(null);
    }

    void RollOut(Vector3 from, Vector3 to, float size)
    {
        _route.Show(from, to);
        _airplane.Fly(_route, 0);
        _airplane.Height = Airplane.Parked;
        _airplane.Pitch = 0;
        _airplane.Scale = new(size);
        _airplaneShadowFollower.Scale = new(size);
        _airplane.Active = true;
        _airplaneCamera.Active = true;
        EndCruise();
        WorldMapCamera.SetDepthOfFieldFocalLength(1);
    }

    /// The landing takes over half a second before the cruise would end.
    Timeline CruiseAndLand(Timeline timeline, FlightPlan plan, float from, float height)
    {
        var end = plan.Seconds;
        // The cruise lasts from 1.5 s to end - 0.75, and the last stretch starts at end - 1.25, so
        // it must begin where the cruise is by then. With an end of 10 s the cruise takes 7.75 s,
        // of which 7.25 have passed: 0.935 of the way. The end must lie beyond 2.75 s, or that
        // share is not above zero.
        var cruise = end - 2.25f;
        // Keeps a short flight from going backwards: from 2, with a distance of 3 and an approach
        // of 2, the result is 2 and not 1, and the plane stays there until the landing.
        var to = Math.Max(from, plan.Distance - plan.Approach);
        return timeline
            .At(1.5f, Way(from, to, cruise))
            .At(end - 1.5f, Pitch(0, NoseUp, 0.4f))
            .At(end - 1.3f, EndCruise)
            .At(end - 1.25f, Way(Calc.Mix(from, to, (cruise - 0.5f) / cruise), plan.Distance, 1.25f))
            .At(end - 1.25f, Height(height, Airplane.Parked, 1))
            .At(end - 0.3f, Pitch(NoseUp, 0, 0.2f));
    }

    Tween Way(float from, float to, float seconds) => new(this, from, to, seconds, way => _airplane.Fly(_route, way), Ease.Linear);

    Tween Height(float from, float to, float seconds) => new(this, from, to, seconds, height => _airplane.Height = height, Ease.Linear);

    Tween Pitch(float from, float to, float seconds) => new(this, from, to, seconds, pitch => _airplane.Pitch = pitch);

    Tween Roll(float from, float to) => new(this, from, to, 0.5f, roll => _airplane.Roll = roll);

    void BeginCruise()
    {
        foreach (var trail in _airplaneTrails)
            trail.Emitting = true;
        // One swing to the side leads into an endless sway between -1 and 1. The field is set
        // again when the sway begins, so that EndCruise stops the tween that is running.
        _turbulence = Roll(0, -1).Then(() => _turbulence = Roll(-1, 1).Loop(back: true));
    }

    void EndCruise()
    {
        foreach (var trail in _airplaneTrails)
            trail.Emitting = false;
        // Stopped before the roll is cleared, or the tween would write its own value over the 0.
        _turbulence?.Stop();
        _airplane.Roll = 0;
    }

    Task Resize(float size, float delay = 0)
    {
        _airplaneShadowFollower.ScaleTo(size, Popping, delay: delay);
        return _airplane.ScaleTo(size, Popping, delay: delay).Ended;
    }

    async Task Arrive(Func<Task> atPin, CancellationToken token)
    {
        await Resize(0, delay: 0.1f);
        await atPin();
        await Game.Seconds(1, token);
        Park();
    }

    void Park()
    {
        // Disappeared calls this too, perhaps before any flight or in the middle of one, hence the
        // null check and the full reset.
        _flight?.Stop();
        EndCruise();
        _airplaneCamera.Active = false;
        _airplane.Active = false;
        _airplaneShadowFollower.Scale = Vector3.Zero;
        _subtitleStateChanger.SetState(false);
    }
}
