namespace Wendlow;

/// The pin of a city: a flag on a needle, with a rim that says how far the player has come there, and its name before it.
public sealed class WorldMapLocation : Node3D
{
    const float Swing = 0.3f;

    /// Every pin leans a little in its own way, in degrees.
    const float Lean = 6;

    readonly Model _flag = new(), _rim = new(), _ring = new();
    readonly Node3D _needle = new();
    readonly Chip _name = new() { Height = 54 };
    readonly Label _country = new() { Style = Fonts.Label.At(34).In(SKColors.White, Hues.Ink), Align = Align.Center };
    readonly Node2D _plate;
    PinBodies _bodies = null!;
    PinDetailState _details;
    CityProgressState _progress;

    public WorldMapLocation()
    {
        _needle.Add(_flag);
        _needle.Add(_rim);
        _plate = new Column(0) { Anchor = Anchor.Top, Pivot = new(0.5f, 1), Align = Align.Center, Children = [_name, _country] };
        Children = [_needle, _ring, new Panel3D(new Node2D { Size = new(600, 0), Children = [_plate] }) { Grows = false, Position = new(0, 0, -0.45f) }];
        // From the name before the pin to the top of the flag.
        Hit = new(new(-0.75f, 0, -1.2f), new(0.75f, 1.6f, 0.9f));
    }

    public CityConfig CityConfig { get; private set; } = null!;

    internal void Init(CityConfig city, PinBodies bodies)
    {
        CityConfig = city;
        _bodies = bodies;
        _name.Text = city.CityName;
        _country.Text = city.CountryName;
        _rim.Mesh = bodies.RimBody;
        _ring.Mesh = bodies.Ring;
        Position = MapPlan.Pin(city.WorldMapPosition);
        _needle.Angles = new(0, 0, Game.Chance.Float(-Lean, Lean));
        _details = PinDetailState.Hidden;
        Show(city.MapState, 0);
    }

    /// What the city is to the player may have changed.
    public void Refresh() => Show(CityConfig.MapState, Swing);

    public void ShowLocationDetails(PinDetailState state)
    {
        if (state == _details)
            return;
        _details = state;
        Show(_progress, Swing);
    }

    /// The player has left for another city.
    public void DepartFromLocation()
    {
        _details = PinDetailState.Hidden;
        Show(CityProgressState.InProgress, Swing);
    }

    /// The player has come here.
    public async Task ArriveToLocation()
    {
        _details = PinDetailState.TravelLocation;
        Show(CityProgressState.Current, Swing);
        _needle.Punch(new Vector3(0.3f), 0.5f);
        await Game.Delay(1000);
    }

    void Show(CityProgressState progress, float seconds)
    {
        _progress = progress;
        var tone = ToneOf(progress);
        _flag.Mesh = _bodies[CityConfig.CountryCode.ToLowerInvariant(), inColor: progress != CityProgressState.Locked];
        _flag.Texture = _bodies.Texture;
        _rim.Tint = _ring.Tint = tone;
        _name.Tone = progress == CityProgressState.Locked ? Hues.Night : tone;

        var (plate, pin) = _details switch
        {
            PinDetailState.Hidden => (0.8f, 1f),
            PinDetailState.Highlighted => (1, 1.12f),
            PinDetailState.TravelLocation => (1.2f, 1.2f),
            _ => (0, 0.7f),
        };
        _country.Active = _details is PinDetailState.Highlighted or PinDetailState.TravelLocation;
        _plate.ScaleTo(plate, seconds, Ease.OutBack);
        this.ScaleTo(pin * SizeOf(progress), seconds, Ease.OutBack);
    }

    static float SizeOf(CityProgressState progress) => progress switch
    {
        CityProgressState.Current or CityProgressState.Next => 0.68f,
        CityProgressState.Locked => 0.46f,
        _ => 0.58f,
    };

    static SKColor ToneOf(CityProgressState progress) => progress switch
    {
        CityProgressState.Locked => Hues.Off,
        CityProgressState.Current => Hues.Gold,
        CityProgressState.Completed => Hues.Go,
        _ => Hues.Play,
    };
}
