namespace Wendlow;

/// A city in the album: what the player has found there of its cards and souvenirs.
public sealed class CollectiblePackScrollerCellView : ScrollerCellView<CityConfig>, IClickableItemView
{
    readonly Image _picture = new() { Fit = Fit.Cover, Solid = false };
    readonly Label _title = new() { Style = Fonts.Heading };
    readonly Label _city = new() { Style = Fonts.Small };
    readonly Progress _cards = new(Icons.CityCards, Hues.Gold), _souvenirs = new(Icons.Souvenir, Hues.Mythic);
    readonly Image _lock = new(Picture.Shipped("locked")) { DieCut = true, Solid = false, Anchor = Anchor.Center, Size = new(90) };
    readonly Card _card;
    readonly VistrelButton _button;
    Action<IClickableItemView>? _onClickAction;

    public CollectiblePackScrollerCellView()
    {
        _card = new()
        {
            Children =
            [
                new Row(Gaps.M)
                {
                    Children =
                    [
                        new RoundedImage { Size = new(330, 216), Children = [_picture, _lock] },
                        new Column(Gaps.XS) { Grow = 1, Children = [_title, _city, new Node2D { Height = Gaps.XS }, _cards, _souvenirs] },
                    ],
                },
            ],
        };
        _button = ScaleOnInput.ButtonFor(this, 0.97f);
        _button.Clicked += () => Guard.CallAll(_onClickAction, this);
        Children = [_button, _card, Badge];
    }

    public NotificationItem Badge { get; } = new() { Anchor = Anchor.TopRight, Pivot = new(0.7f, 0.6f) };

    public CityConfig City { get; private set; } = null!;

    public override void Init(CityConfig city, int index)
    {
        City = city;
        var isKnown = WendlowUserDataManager.VisitedCities.Contains(city);
        ShowPicture(city).Forget();
        _title.Text = city.CityCollectibles.Name;
        _city.Text = city.CityName;
        _cards.Show(city.GetCollectedCards(Wallet.Economy), city.CityCollectibles.MaxAmount);
        _souvenirs.Show(city.GetCompletedSouvenirs(Wallet.Economy), city.SouvenirItemConfigs.Count);
        _button.Enabled = isKnown;
        _lock.Active = !isKnown;
        _card.Tone = isKnown ? Hues.Paper : Hues.Sand;
        _picture.Alpha = isKnown ? 1 : 0.4f;
    }

    public void RegisterCallback(Action<IClickableItemView> action) => _onClickAction += action;

    public void UnregisterCallback() => _onClickAction = null;

    async Task ShowPicture(CityConfig city)
    {
        _picture.Picture = city.CityCollectibles.Icon;
        if (await city.CityCollectibles.ItemVisualConfigs[0].GetIconAsync(Game.RunToken) is { } loaded && City == city)
            _picture.Picture = loaded;
    }

    sealed class Progress : Row
    {
        readonly Bar _bar = new() { Height = 32, Grow = 1 };
        readonly Label _count = new() { Style = Fonts.Label, Width = 96, Align = Align.End };

        public Progress(Picture icon, SKColor tone) : base(Gaps.S)
        {
            _bar.Tone = tone;
            Children = [new Image(icon) { DieCut = true, Solid = false, Size = new(46) }, _bar, _count];
        }

        public void Show(int found, int all)
        {
            _bar.Value = found / (float)Math.Max(1, all);
            _count.Text = $"{found}/{all}";
        }
    }
}
