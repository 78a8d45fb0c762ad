/*
 * Shows one destination as a row of flag, city, country, gate and status, and plays its reveal.
 * Init stores the two cities, fills the texts and hides the row; SpinDestination then runs a
 * routine that takes _look through the states one after the other and ends with the gate open or
 * closed. The routine is kept in _reveal, so that a later hide or spin can stop it. Init must come
 * first, since the gate and the final name are read from the stored cities.
 */
namespace Wendlow;

/// A line of the departure board. It may flicker through other cities before it settles on its own, then names the gate and opens it.
public sealed class ChooseDestinationDisplayItemView : Node2D
{
    const string Gates = "ABCDE", NoGate = "--";
    const float Flicker = 0.1f;

    readonly Label _cityName = new() { Style = Fonts.Label.In(Hues.Gold), Width = 280 };
    readonly Label _countryName = new() { Style = Fonts.Small.In(Hues.Off), Grow = 1 };
    readonly Label _gateNumber = new() { Style = Fonts.Number.In(Hues.Paper), Width = 90 };
    readonly LoadingBackgroundImage _flag = new() { Solid = false, Size = new(56) };
    readonly StateChanger<AnimationState> _look;
    CityConfig _cityConfig = null!, _currentCity = null!;
    Routine? _reveal;

    public ChooseDestinationDisplayItemView()
    {
        var light = new RoundedImage { CornerRadius = 20 };
        var status = new Label { Style = Fonts.Small, Width = 150, Align = Align.End };
        Height = 84;
        ContentRectTransform = new Row(Gaps.S)
        {
            Align = Align.Center,
            Margins = new(Gaps.M, 0),
            Children = [_flag, _cityName, _countryName, _gateNumber, status],
        };
        Children = [light, ContentRectTransform];
        SelectedStateChanger = new(new SetColorStateSwitcher(light, Hues.Paper.Fade(0.06f), Hues.Info.Fade(0.4f)));
        SelectedStateChanger.SetState(false);
        // Each switcher holds one value per state. While spinning, the row is visible but flag,
        // country and gate still have alpha 0, as they would give the city away; from NoGate on,
        // all have 1. The status has a text only in the last two states.
        _look = new(
            new SetCanvasGroupAlphaStateSwitcher(ContentRectTransform, 0, 1, 1, 1, 1, 1),
            new SetCanvasGroupAlphaStateSwitcher(_flag, 0, 0, 1, 1, 1, 1),
            new SetCanvasGroupAlphaStateSwitcher(_countryName, 0, 0, 1, 1, 1, 1),
            new SetCanvasGroupAlphaStateSwitcher(_gateNumber, 0, 0, 1, 1, 1, 1),
            new SetI2TermStateSwitcher(status, "", "", "", "", "Airport/GateOpen", "Airport/GateClosed") { Duration = 0 },
            new SetColorStateSwitcher(status, Hues.Off, Hues.Off, Hues.Off, Hues.Off, Hues.Go.Pale(), Hues.Alert.Pale(0.4f)));
    }

    /// <summary>
    /// The order is that of the value lists in _look, so a state that is added or moved needs the
    /// same change in each of them.
    /// </summary>
    public enum AnimationState
    {
        NoDestination,
        SpinDestination,
        NoGate,
        Gate,
        GateOpen,
        GateClosed,
    }

    public Node2D ContentRectTransform { get; }
    public BoolStateChanger SelectedStateChanger { get; }
    public ITriggerEffect? SpinDoneTriggerEffect { get; init; }
    public ITriggerEffect? GateTriggerEffect { get; init; }

    string Gate => GetGateNumber(_cityConfig.CityId, _currentCity.CityId);

    /// The same trip always leaves from the same gate.
    public static string GetGateNumber(long cityId, long currentCityId)
    {
        const long Multiplier = 0x5DEECE66D, Increment = 0xB, Mask = (1L << 48) - 1;
        // The factor 31 makes the direction count: from city 1 to city 2 the seed is 2 ^ 31 = 29,
        // on the way back it is 1 ^ 62 = 63.
        var seed = cityId ^ (currentCityId * 31);
        // The product may overflow and wrap. The mask then keeps the low 48 bits, so the result is
        // not negative and can serve as an index.
        var drawn = unchecked(seed * Multiplier + Increment) & Mask;
        // City 1 seen from city 0 has seed 1 and draws 25214903928: remainder 3 by 5 gives D,
        // remainder 8 by 40 gives 9, so the gate is D9.
        return $"{Gates[(int)(drawn % Gates.Length)]}{drawn % 40 + 1}";
    }

    public void Init(CityConfig cityConfig, CityConfig currentCity, BackgroundImageCache backgroundImageCache)
    {
        _cityConfig = cityConfig;
        _currentCity = currentCity;
        _gateNumber.Text = Gate;
        _countryName.Text = cityConfig.CountryName;
        _cityName.Text = cityConfig.CityName;
        _flag.Init(backgroundImageCache, cityConfig.FlagImageURL);
        HideDestination();
    }

    public CityConfig GetCityConfig() => _cityConfig;

    public void HideDestination()
    {
        // A reveal left running would set its next state over the hidden one.
        _reveal?.Stop();
        _look.SetStateAnimated(AnimationState.NoDestination, this);
    }

    /// The times are seconds. With `isPurchase` the gate stays closed: a ticket does not lead there, since the city has to be bought or was not drawn.
    public void SpinDestination(IReadOnlyList<CityConfig> cityConfigs, float spinDuration, float gateDuration, float gateOpenDuration, float delay,
        bool isPurchase)
    {
        HideDestination();
        _reveal = Run(async token =>
        {
            await Game.Seconds(delay, token);
            _look.SetStateAnimated(AnimationState.SpinDestination, this);
            // A duration of 2 gives about 20 names, 0.1 seconds apart; with 0 no other city is
            // shown.
            for (var t = 0f; t < spinDuration; t += Flicker)
            {
                _cityName.Text = Game.Chance.Pick(cityConfigs).CityName;
                await Game.Seconds(Flicker, token);
            }

            _look.SetStateAnimated(AnimationState.NoGate, this);
            _cityName.Text = _cityConfig.CityName;
            // Init has already written the real gate, unseen at alpha 0. The dashes replace it as
            // the column becomes visible.
            _gateNumber.Text = NoGate;
            // A step without length stays silent, so lines that settle at once do not set off the
            // effect.
            if (spinDuration > 0)
                SpinDoneTriggerEffect?.Trigger();
            await Game.Seconds(gateDuration, token);

            _look.SetStateAnimated(AnimationState.Gate, this);
            _gateNumber.Text = Gate;
            if (gateDuration > 0)
                GateTriggerEffect?.Trigger();
            await Game.Seconds(gateOpenDuration, token);
            _look.SetStateAnimated(isPurchase ? AnimationState.GateClosed : AnimationState.GateOpen, this);
        });
    }
}
