/*
 * Shows a city as a card with picture, difficulty, passenger details and either a fly button or a
 * price, and passes clicks to the registered callbacks. The constructor builds the parts and a
 * state changer for each condition; Init sets the changers and the texts for a city, also when the
 * view is used again for another one. SetTravelActivated is apart from that: it stamps the card,
 * raises its layer and writes the passenger details letter by letter, or takes all this back. The
 * tweens that write are shared through _writing and stopped before new ones begin.
 */
using System.Globalization;

namespace Wendlow;

/// The boarding card to a city. It is made out to the player when she takes it.
public sealed class ChooseDestinationItemView : Node2D, IClickableItemView, IItemView<DestinationViewData>, IViewportItemView<DestinationViewData>
{
    public const float CardWidth = 600, CardHeight = 800;
    const string Seats = "ABCDEF";

    /// An easy city is marked as recommended only on one of the first cards, and only if it is one of the first cities of the world.
    const int FirstCards = 5, FirstCities = 15;

    readonly Label _cityName = new() { Style = Fonts.Title }, _countryName = new() { Style = Fonts.Small };
    readonly Label _playerName = Entry(), _boardingTime = Entry(), _seatNumber = Entry();
    readonly LoadingBackgroundImage _picture = new() { Solid = false, Fit = Fit.Cover }, _flag = new() { Solid = false, Size = new(84) };
    readonly RoundedImage _band = new() { Height = 14, CornerRadius = 7 };
    readonly PriceButtonItemView _price;
    readonly BoolStateChanger _selected, _travelling, _purchase, _closed;
    readonly StateChanger<DestinationDifficultyState> _difficulty;
    /// <summary>
    /// The letter tweens of the three entries. Two of them on the same label would overwrite each
    /// other's text, so both showing and hiding go through StopWriting first.
    /// </summary>
    readonly List<Tween> _writing = [];
    Action<IClickableItemView>? _onClick;
    DestinationViewData? _data;
    CityConfig _cityConfig = null!;

    public ChooseDestinationItemView(ItemVisualsHandle prices)
    {
        // It covers the cloud that hangs there in every city's picture.
        var level = new Chip { Anchor = Anchor.TopLeft, Offset = new(Gaps.XS, -40), Size = new(242, 50) };
        var fly = new PushButton(Terms.Get("Airport/Fly")) { Spends = true, Note = Terms.Get("Airport/Fare") };
        var stamp = new CheckMark { Anchor = Anchor.TopRight, Offset = new(-Gaps.S), Size = new(110) };
        _price = new(prices, Sizes.Button);
        var card = new Card
        {
            Children =
            [
                new RoundedImage { Grow = 1, Children = [_picture, level, stamp] },
                new Row(Gaps.S) { Align = Align.Center, Children = [new Column { Grow = 1, Children = [_cityName, _countryName] }, _flag] },
                _band,
                new Row(Gaps.XS)
                {
                    Children = [Field("Airport/Passenger", _playerName, 5), Field("Airport/Boarding", _boardingTime, 3.6f),
                        Field("Airport/Seat", _seatNumber, 2.5f)],
                },
                fly,
                _price,
            ],
        };
        var button = ScaleOnInput.ButtonFor(card);
        ContentRectTransform = new() { Children = [button, card] };
        Anchor = Anchor.Center;
        Size = new(CardWidth, CardHeight);
        Children = [ContentRectTransform];
        // The card, the fly button and the price button all end in the same callbacks with the
        // same argument; IsPurchase tells the receiver whether the card is for sale or for flying.
        foreach (var way in new[] { button, fly, _price.Button! })
            way.Clicked += () => Guard.CallAll(_onClick, this);

        _selected = new(new SetColorStateSwitcher(() => fly.Tone, tone => fly.Tone = tone, Hues.Info, Hues.Play) { Duration = 0 });
        _travelling = new(new SetScaleStateSwitcher(stamp, Vector2.Zero, Vector2.One) { AnimationCurve = Ease.OutBack });
        // The first value is for false, the second for true: a purchase takes the fly button away
        // and puts the price in its place.
        _purchase = new(new SetEnabledStateSwitcher(fly, true, false), new SetEnabledStateSwitcher(_price, false, true));
        // A closed card loses the difficulty chip along with the use of the button, and the note
        // names the closed gate instead of the fare. Init still sets the difficulty afterwards,
        // unseen.
        _closed = new(new InstantStateSwitcher<bool>(closed =>
        {
            fly.Enabled = level.Active = !closed;
            fly.Note = Terms.Get(closed ? "Airport/GateClosed" : "Airport/Fare");
        }, [false, true]));
        _difficulty = new(
            new SetI2TermStateSwitcher(level.Find<Label>()!, "Airport/Recommended", "Airport/Easy", "Airport/Hard", "Airport/SuperHard"),
            new SetColorStateSwitcher(() => level.Tone, tone => level.Tone = tone, Hues.Go, Hues.Info, Hues.Epic, Hues.Mythic));
        _travelling.SetState(false);
    }

    /// What the carousel makes larger and smaller.
    public Node2D ContentRectTransform { get; }

    public bool IsPurchase { get; private set; }

    public void Init(DestinationViewData item)
    {
        // The carousel finds a card's place through GetItem, so cards in it have to be filled by
        // this overload; the longer one leaves _data as it was.
        _data = item;
        _closed.SetState(item.IsClosed);
        Init(item.CityConfig, item.BackgroundImageCache, item.IsPurchase, item.Index, item.CityIndex, item.Purchase);
    }

    public void Init(CityConfig cityConfig, BackgroundImageCache backgroundImageCache, bool isPurchase, int index, int cityIndex,
        IProductItemFactory purchase)
    {
        _cityConfig = cityConfig;
        // Both places count from 0, index among the cards shown and cityIndex among all cities. An
        // easy city at index 4 and cityIndex 14 is recommended; at index 5, or at cityIndex 15, it
        // stays merely easy.
        var recommended = cityConfig.Difficulty == DestinationDifficultyState.Easy && index < FirstCards && cityIndex < FirstCities;
        _difficulty.SetState(recommended ? DestinationDifficultyState.Recommended : cityConfig.Difficulty);
        _countryName.Text = cityConfig.CountryName;
        _cityName.Text = cityConfig.CityName;
        _flag.Init(backgroundImageCache, cityConfig.FlagImageURL);
        _picture.Init(backgroundImageCache, cityConfig.ListImageReference);
        _band.Color = cityConfig.CityColorScheme;
        IsPurchase = isPurchase;
        _purchase.SetState(isPurchase);
        // The product is created only for a card that is for sale; otherwise the price is hidden
        // and keeps its old content.
        if (isPurchase)
            _price.Show(Wallet.Economy, purchase.Create().Price);

        // It may have left the window while it was growing.
        this.StopMoves();
        // This holds only because the move was stopped before; a running one would overwrite it.
        // The carousel scales ContentRectTransform instead, so dealing and scrolling do not
        // disturb each other.
        Scale = Vector2.One;
    }

    /// Its data has told the place already.
    public void Init(int index) { }

    public CityConfig GetCityConfig() => _cityConfig;

    /// <summary>
    /// Null until the first Init with data, whatever the type says.
    /// </summary>
    public DestinationViewData GetItem() => _data!;

    /// The cards lie side by side, so this is their width.
    public float GetHeight(DestinationViewData item, int index) => CardWidth;

    /// <summary>
    /// Callbacks add up here, and UnregisterCallback drops all of them together.
    /// </summary>
    public void RegisterCallback(Action<IClickableItemView> action) => _onClick += action;

    public void UnregisterCallback() => _onClick = null;

    public void SetSelected(bool selected) => _selected.SetStateAnimated(selected, this);

    public void SetTravelActivated(bool travel)
    {
        if (travel)
            ShowBoardingCardInfo();
        else
            HideBoardingCardInfo();
        Layer = travel ? 1 : 0;
        _travelling.SetStateAnimated(travel, this);
    }

    public void ShowBoardingCardInfo()
    {
        StopWriting();
        Write(_playerName, WendlowUserDataManager.UserName ?? "", 1.35f);
        // Time and seat are drawn anew at each call, so taking the same card twice may show
        // others. The invariant culture keeps the colon, which some cultures replace with another
        // separator.
        Write(_boardingTime, DeviceClock.Local.AddMinutes(Game.Chance.Int(10, 30)).ToString("HH:mm", CultureInfo.InvariantCulture), 0.625f);
        Write(_seatNumber, $"{Game.Chance.Int(1, 38)}{Seats[Game.Chance.Int(Seats.Length)]}", 0.625f);
    }

    public void HideBoardingCardInfo()
    {
        StopWriting();
        // Starts from the letters that are there: if writing was stopped at 3 of 5, the tween runs
        // from 3 to 0. An entry without text gets no tween.
        foreach (var entry in new[] { _playerName, _boardingTime, _seatNumber })
            if (entry.Text is { Length: > 0 } text)
                _writing.Add(new(this, text.Length, 0, 0.6f, letters => entry.Text = text[..(int)letters], Ease.Linear));
    }

    static Label Entry() => new() { Style = Fonts.Body, Height = 44 };

    /// <summary>
    /// The share becomes Grow, so the passenger with 5 grows twice as much as the seat with 2.5.
    /// </summary>
    static Hollow Field(string term, Label entry, float share) => new(0)
    {
        Grow = share,
        Radius = 20,
        Padding = new(Gaps.S, Gaps.XS),
        Children = [new Label { Text = Terms.Get(term), Style = Fonts.Small.At(29) }, entry],
    };

    void Write(Label entry, string text, float seconds)
    {
        // The tween waits 0.3 seconds, and without this the old text would stand until then.
        entry.Text = "";
        // The cast cuts off the fraction: at 2.9 letters two are shown, and the last one appears
        // only when the tween reaches the full length.
        _writing.Add(new(this, 0, text.Length, seconds, letters => entry.Text = text[..(int)letters], Ease.Linear, delay: 0.3f));
    }

    void StopWriting()
    {
        _writing.ForEach(tween => tween.Stop());
        _writing.Clear();
    }
}
