/*
 * Builds a pin from the shared meshes and ties its looks to four state changers: whether it can be
 * clicked, whether the player is here, the city's progress, and how much detail it shows. The
 * switchers list their values in the order of the enum members, so a reordered enum needs
 * reordered lists. The nodes are nested so that changers can scale the same pin without
 * overwriting one another. The meshes belong to `PinBodies`, which disposes of them.
 */
namespace Wendlow;

/// What a pin is made of, and how its states look.
partial class WorldMapLocation
{
    const float FocusDistance = 12, FocusTilt = 50;

    /// <summary>
    /// Red, green and blue each become a weighted sum of all three plus an offset, which takes out
    /// the colour and lifts the darks: black turns into 0.25, 0.26, 0.3, a bluish grey, while white
    /// stays white. Alpha is kept.
    /// </summary>
    static readonly SKColorFilter Faded = SKColorFilter.CreateColorMatrix(
        [0.22f, 0.4f, 0.13f, 0, 0.25f, 0.22f, 0.4f, 0.13f, 0, 0.26f, 0.2f, 0.38f, 0.14f, 0, 0.3f, 0, 0, 0, 1, 0]);

    readonly Node3D _needle;
    readonly ViewPoint _focusCamera = WorldMapCamera.MakeViewPoint(FocusDistance, FocusTilt);
    readonly CityTitle _locationText = new(46) { Width = 330 };
    readonly Chip _countryText = new() { Tone = Hues.Night };
    readonly Column _plate;
    readonly Chip _here = new() { Text = Terms.Get("WorldMap/Here"), Tone = Hues.Gold, Anchor = Anchor.Center };
    readonly LoadingBackgroundMeshRenderer[] _flagLoadingImages;
    readonly BoolStateChanger _canBeClickedStateChanger, _currentLocationStateChanger;
    readonly StateChanger<CityProgressState> _cityProgressStateChanger;

    internal WorldMapLocation(PinBodies bodies)
    {
        var flag = new Model { Mesh = bodies.Flag, Casts = false };
        var fadedFlag = new Model { Mesh = bodies.Flag, Casts = false };
        var rim = new Model { Mesh = bodies.Rim };
        var ring = new Model { Mesh = bodies.Ring };
        _plate = new(0) { Anchor = Anchor.Top, Pivot = new(0.5f, 1), Align = Align.Center, Children = [_locationText, _countryText] };
        _needle = new() { Children = [new Model { Mesh = bodies.Needle }, flag, fadedFlag, rim] };
        // Progress scales `pin` and detail scales `body` around it, so the two multiply: a current
        // city where the plane has landed stands at 0.68 × 1.2 = 0.816. The name plate hangs
        // outside `body` and follows only its own scale.
        var pin = new Node3D { Children = [_needle, ring, Sign(new() { Children = [_here] }, new(0, 1.75f, 0.75f))] };
        var body = new Node3D { Children = [pin] };
        // Both flags load the same picture, one of them through the grey filter, so unlocking a
        // city only swaps which model is enabled.
        _flagLoadingImages = [new(flag), new(fadedFlag) { Filter = Faded }];
        Children = [body, Sign(new() { Children = [_plate] }, new(0, 0, -0.25f)), _focusCamera, .. _flagLoadingImages];
        // A tap hits the pin anywhere from the name before it to the top of the flag.
        Hit = new(new(-0.45f, 0, -0.7f), new(0.45f, 1, 0.5f));

        // By progress: locked, current, in progress, completed. Rim and ring share the list.
        SKColor[] tones = [Hues.Off, Hues.Gold, Hues.Play, Hues.Go];
        _canBeClickedStateChanger = new(new SetEnabledStateSwitcher(ring, false, true));
        _currentLocationStateChanger = new(
            new SetScaleStateSwitcher(_here, Vector2.Zero, Vector2.One) { AnimationCurve = Ease.OutQuad },
            new SetEnabledStateSwitcher(_here, false, true));
        _cityProgressStateChanger = new(
            new SetRendererTintColorStateSwitcher(rim, tones),
            new SetRendererTintColorStateSwitcher(ring, tones),
            new SetEnabledStateSwitcher(flag, false, true, true, true) { Duration = 0 },
            new SetEnabledStateSwitcher(fadedFlag, true, false, false, false) { Duration = 0 },
            new SetScaleStateSwitcher(pin, new(0.46f), new(0.68f), new(0.58f), new(0.58f)) { AnimationCurve = Ease.OutBack });
        // Values run from `Hidden` to `Minimal`. The last shrinks the plate to 0 but leaves the
        // pin itself at 0.6, so it can still be seen during a flight.
        ShowCityDetailsStateChanger = new(
            new SetScaleStateSwitcher(body, new(1), new(1.12f), new(1.2f), new(0.6f)) { AnimationCurve = Ease.OutBack },
            new SetScaleStateSwitcher(_plate, new(0.8f), new(1), new(1.4f), new(0)) { AnimationCurve = Ease.OutQuad },
            new SetScaleStateSwitcher(_countryText, new(0), new(1), new(1), new(0)) { AnimationCurve = Ease.OutQuad });
    }

    public StateChanger<PinDetailState> ShowCityDetailsStateChanger { get; }

    /// The map is not enlarged in a wide window, but its small words are.
    protected override void FitWindow() => _here.Height = _countryText.Height = Canvas.Wide ? 56 : 46;

    static Panel3D Sign(Node2D content, Vector3 place)
    {
        content.Size = new(600, 0);
        return new(content) { Grows = false, Position = place };
    }
}
