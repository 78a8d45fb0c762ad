/*
 * Shows one city as a pressable card and reports each press to whoever has registered. The
 * constructor builds the tree of parts once, and Init only fills it, so the same card can be given
 * another city. The city's state is read in Init and not watched, so a change shows after the next
 * Init. A press goes from the button through _onClickAction to the callbacks, which get the card
 * and can read its CityConfig.
 */
namespace Wendlow;

/// The card of a city: how it looks there, how it is called, and how far the player has come. It is smaller the farther it lies from the middle.
public sealed class WorldMapUILocationItemView : Node2D, IClickableItemView
{
    const float CardWidth = 560;

    /// Canvas units from the middle at which a card has half its size.
    const float Falloff = 1000;

    readonly LoadableImage _view = new() { Solid = false, Fit = Fit.Cover };
    readonly Image _flag = new() { Solid = false, Size = new(76) };
    readonly Label _name = new() { Style = Fonts.Title.At(58) };
    readonly Label _country = new() { Style = Fonts.Small };
    readonly Chip _locals = new() { Free = true, Anchor = Anchor.TopLeft, Offset = new(32, -32), Height = 54, Tone = Hues.Night };
    readonly StateSign _sign = new() { Free = true, Anchor = Anchor.TopRight, Offset = new(-32, -32), Size = new(60) };
    readonly VistrelButton _content;
    Action<IClickableItemView>? _onClickAction;

    public WorldMapUILocationItemView()
    {
        Children = [_content = new() { Anchor = Anchor.Center, Width = CardWidth }];
        _content.Clicked += () => Guard.CallAll(_onClickAction, this);
        _content.Add(new Card(Gaps.XS)
        {
            Padding = new(Gaps.S, Gaps.S, Gaps.S, Gaps.M),
            Children =
            [
                new RoundedImage { Height = 286, Children = [_view] },
                new Row(Gaps.S) { Padding = new(Gaps.XS, Gaps.XS), Children = [_flag, new Column(0) { Grow = 1, Children = [_name, _country] }] },
                _locals, _sign,
            ],
        });
    }

    public CityConfig CityConfig { get; private set; } = null!;

    public void Init(CityConfig city)
    {
        CityConfig = city;
        _view.SetImagePath(city.ListImageReference);
        _flag.Picture = FlagIconUtils.GetFlagSpriteForCountry(city.CountryCode.ToLowerInvariant());
        _name.Text = city.CityName;
        _country.Text = city.CountryName;
        var state = city.MapState;
        _view.Alpha = state == CityProgressState.Locked ? 0.45f : 1;
        _locals.Text = Terms.Format(city.IsUnlocked ? "WorldMap/Happy" : "WorldMap/Locals", city.HelpCityPersonItemConfigs.Count,
            city.GetHappyLocals());
        _sign.State = state;
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    /// <summary>
    /// Drops all callbacks together, since RegisterCallback adds to those already there.
    /// </summary>
    public void UnregisterCallback() => _onClickAction = null;

    /// <summary>
    /// At 0 units from the middle the scale is 1, at 500 it is 0.75, and from 1000 on the clamp
    /// holds it at 0.5. Only the content is scaled, not the card whose box is measured here.
    /// </summary>
    protected override void Arranged() => _content.Scale = new(1 - 0.5f * Math.Clamp(Math.Abs(Box.Center.X) / Falloff, 0, 1));

    /// A check where everybody is happy, a lock where nobody has been.
    sealed class StateSign : Node2D
    {
        CityProgressState _state;

        public CityProgressState State { get => _state; set => Paint(ref _state, value); }

        protected override void Draw(SKCanvas canvas)
        {
            if (_state == CityProgressState.Completed)
                canvas.Check(Area.MidX, Area.MidY, Area.Width);
            else if (_state == CityProgressState.Locked)
            {
                // The disc comes first, or it would cover the lock.
                canvas.Disc(Area.MidX, Area.MidY, Area.Width / 2, SKColors.White);
                canvas.Lock(Area.MidX, Area.MidY, Area.Width * 0.62f, Hues.Quiet);
            }
        }
    }
}
