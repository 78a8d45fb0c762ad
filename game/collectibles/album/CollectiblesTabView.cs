namespace Wendlow;

/// The album. It opens with its cities; each of them is a page with its cards and a shelf for its souvenirs.
public sealed class CollectiblesTabView : BaseTabView
{
    const float Head = 168, TurnSeconds = 0.25f;

    readonly Ribbon _title = new() { Anchor = Anchor.Top, Offset = new(0, -Gaps.L) };
    readonly Grid _cards = new() { Columns = 4, Gap = new(20) };
    readonly Label _souvenirCount = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink) };
    readonly Shelf _shelf = new();
    readonly ScrollView _page;

    public CollectiblesTabView()
    {
        CollectableItemViewPool = new(_cards, () => new());
        SouvenirItemViews = new(_shelf, () => new() { Height = 156, Grow = 1 });
        _page = new()
        {
            Content = new Column(20)
            {
                Padding = new(Gaps.L, Head, Gaps.L, Sizes.TabBar + Gaps.L),
                Children = [CollectablePackEconomyItemView, _cards, new Column { Children = [_souvenirCount, _shelf] }],
            },
        };
        Children = [new Table { Mask = true }, CollectablePacks, _page, _title, ReturnButton, DuplicatesButton, RemoveNotificationsButton];
        SetPage(null, animated: false);
    }

    /// Back to the cities.
    public MarkButton ReturnButton { get; } = new(Mark.Back) { Anchor = Anchor.TopLeft, Offset = new(32, -32) };

    /// Trades what the player has twice.
    public ToolButton DuplicatesButton { get; } = new(Icons.SpareCards, Hues.Event) { Anchor = Anchor.TopLeft, Offset = new(32, -32), Size = new(84) };

    /// Looks at everything that is new.
    public ToolButton RemoveNotificationsButton { get; } = new(Picture.Shipped("eyes"), Hues.Paper)
    {
        Anchor = Anchor.TopLeft,
        Offset = new(140, -32),
        Size = new(84),
        Active = false,
    };

    public CollectiblePacksScrollerViewPool CollectablePacks { get; } = new() { Padding = new(Gaps.L, Head, Gaps.L, Sizes.TabBar + Gaps.L), Gap = Gaps.M };
    public OpenPackView CollectablePackEconomyItemView { get; } = new();
    public ClickableItemViewPool<CollectibleEconomyItemView> CollectableItemViewPool { get; }
    public ClickableItemViewPool<SouvenirItemView> SouvenirItemViews { get; }

    /// Off while the balances need its place.
    public bool TitleVisible { set => _title.FadeTo(value ? 1 : 0, TurnSeconds); }

    /// Turns to the page of a city, or back to all of them. `isNew` says what is marked there.
    public void SetPage(CityConfig? city, bool animated, Func<IEconomyItem, bool>? isNew = null)
    {
        _page.Active = city != null;
        ReturnButton.Active = city != null;
        CollectablePacks.Active = city == null;
        DuplicatesButton.Active = city == null;
        RemoveNotificationsButton.Active = false;
        _title.Text = city?.CityCollectibles.Name ?? Terms.Get("Album");
        if (city != null)
            Fill(city, isNew!);
        if (animated)
            Arrive(city == null ? CollectablePacks : _page, city == null ? -1 : 1);
    }

    void Fill(CityConfig city, Func<IEconomyItem, bool> isNew)
    {
        var economy = Wallet.Economy;
        CollectablePackEconomyItemView.Init(economy, city.CityCollectibles);
        CollectableItemViewPool.SetForEach(city.CityCollectibles.IncludedItems.OfType<BackendCollectibleItemConfig>(), (card, view) =>
        {
            view.Init(economy.GetItem(card)!);
            view.Setup(card);
            view.SetNotification(isNew(economy.GetItem(card)!));
        });
        SouvenirItemViews.SetForEach(city.SouvenirItemConfigs, (souvenir, view) =>
        {
            view.Init(economy, souvenir);
            view.SetNotification(isNew(economy.GetItem(souvenir)!));
        });
        _souvenirCount.Text = $"{Terms.Get("Souvenirs")}  {city.GetCompletedSouvenirs(Wallet.Economy)}/{city.SouvenirItemConfigs.Count}";
    }

    static void Arrive(Node2D page, int side)
    {
        page.Alpha = 0;
        page.Shift = new(120 * side, 0);
        page.FadeTo(1, TurnSeconds);
        page.ShiftTo(default, TurnSeconds, Ease.OutCubic);
    }
}
