namespace Wendlow;

/// The album. It opens with its cities; each of them is a page with its cards and a shelf for its souvenirs.
public sealed class CollectiblesTabView : BaseTabView
{
    const float Head = 168, TurnSeconds = 0.25f, Tool = 96, MostBesideCards = 1160, WidthForSix = 2820;
    const int ShelfPlaces = 5;

    readonly Ribbon _albumTitle = new(Terms.Get("Album")) { Anchor = Anchor.Top, Offset = new(0, -Gaps.L) };
    readonly Label _souvenirCount = new() { Style = Fonts.Heading.In(SKColors.White, Hues.Ink) };
    readonly Node2D _head;
    readonly Popup _details;
    readonly ScrollView _page;
    readonly LoadingBackgroundImage _city = new() { Fit = Fit.Cover, Solid = false };
    readonly Node2D _window;
    readonly Grid _cards = new() { Gap = new(20) };
    readonly StateChanger<ViewState> _viewStateChanger;
    ViewState _viewState;

    public CollectiblesTabView(ItemVisualsHandle? rewards, ScriptableObjectItemConfig duplicatesItemConfig)
    {
        var shelf = new Shelf();
        var spares = new Label();
        DuplicatesItemConfig = duplicatesItemConfig;
        DuplicatesItemViewSouvenirs = DuplicatesButtonSouvenirs.Add(new RefreshingEconomyItemView
        {
            AmountText = spares,
            Anchor = Anchor.Bottom,
            Pivot = new(0.5f, 0.7f),
            Children = [new Chip(spares) { Tone = Hues.Night, Height = 48 }],
        });
        // The marks of new cards stick out, and stay clear of the title, under which nothing scrolls.
        var (margins, padding) = (new Edges(0, Head - Gaps.M, 0, 0), new Edges(Gaps.L, 2 * Gaps.M, Gaps.L, Sizes.TabBar + Gaps.L));
        CollectablePacksScrollerViewPoolSouvenirs = new(rewards) { Margins = margins, Padding = padding, Gap = Gaps.M, Least = 760 };
        CollectableItemViewPool = new(_cards, () => new());
        SouvenirItemViews = [.. Enumerable.Range(0, ShelfPlaces).Select(_ => shelf.Add(new SouvenirItemView(onShelf: true) { Height = 156, Grow = 1 }))];
        foreach (var slot in SouvenirItemViews)
            slot.OnItemUpdate += CountSouvenirs;
        _window = new RoundedImage { Grow = 1, CornerRadius = Radii.Card, Children = [_city] };
        _page = new()
        {
            Margins = margins,
            Content = new Sides(20, leftShare: 0.48f, mostLeft: MostBesideCards)
            {
                Padding = padding,
                Right = [_cards],
                Children = [CollectablePackEconomyItemView, _cards, new Column(Gaps.XS) { Children = [_souvenirCount, shelf] }, _window],
            },
        };
        var card = new Row { Justify = Align.Center, Padding = new(0, 0, 0, CollectibleEconomyItemView.DetailsHeight), Children = [CollectableInfoView] };
        // The card lies on the table by itself, above the tab bar; a page cannot dim what lies beside it in a wide window.
        _details = new() { Cover = { Active = false }, Card = { Offset = new(0, Gaps.L) }, MostOfHeight = 0.76f, Children = [card] };
        var overList = new Node2D { Children = [_albumTitle, RemoveNotificationsButton] };
        var overPage = new Node2D { Children = [CollectablePackTitle, ReturnButton] };
        _head = new() { Children = [overList, overPage, DuplicatesButtonSouvenirs] };
        Children = [new Table { Children = [ActiveCollectiblePacksScrollerViewPool, _page, _head, _details] }];

        // While the player is on another page, the album already shows its cities, which she will find when she comes back.
        static SetEnabledStateSwitcher In(Node part, params bool[] states) => new(part, states) { Duration = 0 };
        _viewStateChanger = new(
            In(ActiveCollectiblePacksScrollerViewPool, true, false, false, true),
            In(overList, true, false, false, true),
            In(_page, false, true, false, false),
            In(overPage, false, true, true, false),
            new SetEnabledStateSwitcher(_details, false, false, true, false) { Duration = Popup.Seconds });
        SetViewState(ViewState.None, animated: false);
    }

    public enum ViewState
    {
        Packs,
        Pack,
        CollectableInfo,

        /// The player is on another page.
        None,
    }

    public MarkButton ReturnButton { get; } = new(Mark.Back) { Anchor = Anchor.TopLeft, Offset = new(Gaps.L, -44), Size = new(Tool) };

    /// Leads to what spare cards can be traded for. Souvenirs have nothing to do with it.
    public ToolButton DuplicatesButtonSouvenirs { get; } =
        new(Icons.SpareCards, Hues.Event) { Anchor = Anchor.TopRight, Offset = new(-Gaps.L, -32), Size = new(Tool) };

    public ToolButton RemoveNotificationsButton { get; } =
        new(Picture.Shipped("eyes"), Hues.Paper) { Anchor = Anchor.TopLeft, Offset = new(Gaps.L, -44), Size = new(Tool), Active = false };

    public ToolButton DuplicatesButton => DuplicatesButtonSouvenirs;
    public Button CloseInspectButton => _details.Close;
    public NotificationItem NotificationCountItem => RemoveNotificationsButton.Badge;
    public Ribbon CollectablePackTitle { get; } = new() { Anchor = Anchor.Top, Offset = new(0, -Gaps.L) };
    public OpenPackView CollectablePackEconomyItemView { get; } = new();
    public CollectibleEconomyItemView CollectableInfoView { get; } = new(CardLook.Details) { Width = 500, Interactive = false };
    public RefreshingEconomyItemView DuplicatesItemViewSouvenirs { get; }
    public ScriptableObjectItemConfig DuplicatesItemConfig { get; }
    public CollectiblePacksScrollerViewPool CollectablePacksScrollerViewPoolSouvenirs { get; }
    public CollectiblePacksScrollerViewPool ActiveCollectiblePacksScrollerViewPool => CollectablePacksScrollerViewPoolSouvenirs;
    public ClickableItemViewPool<CollectibleEconomyItemView> CollectableItemViewPool { get; }
    public IReadOnlyList<SouvenirItemView> SouvenirItemViews { get; }

    public List<CityConfig> SortedCities { get; set; } = [];

    /// Off while the balances need the place of the title.
    public bool HeadVisible { set => _head.FadeTo(value ? 1 : 0, TurnSeconds); }

    public ViewState GetViewState() => _viewState;

    public void SetViewState(ViewState state, bool animated)
    {
        var before = _viewState;
        _viewState = state;
        FitWindow();
        if (!animated || !Shown)
        {
            _viewStateChanger.SetState(state);
            _details.Sample(_details.Opening, Popup.Seconds);
            return;
        }
        _viewStateChanger.SetStateAnimated(state, this);
        if (state == ViewState.CollectableInfo)
            Pop(_details.Opening, Popup.OpenSound);
        else if (before == ViewState.CollectableInfo)
            Pop(_details.Closing, Popup.CloseSound);
        else if (state == ViewState.Pack)
        {
            _page.Position = Vector2.One;
            Arrive(_page, side: 1);
        }
        else
            Arrive(ActiveCollectiblePacksScrollerViewPool, side: -1);
    }

    /// Only the look: the state itself is set when the controller activates the page.
    public override Task Show(CancellationToken token)
    {
        if (_viewState != ViewState.Packs)
            _viewStateChanger.SetState(ViewState.Packs);
        return base.Show(token);
    }

    public void InitPack(Economy economy, ICollectiblePackItemConfig pack)
    {
        CollectablePackTitle.Text = (pack as IItemVisualConfigProvider)?.ItemVisualConfigs.FirstOrDefault()?.GetName(0) ?? "";
        CollectablePackEconomyItemView.Init(economy, pack);
        var city = WendlowManager.Cities.FirstOrDefault(it => it.CityCollectibles == pack);
        _city.Init(WendlowManager.StoredImageCache, city?.BackgroundImageReference);
        CollectableItemViewPool.SetForEach(pack.ItemsToTrack, (type, view) =>
        {
            if (type is not ICollectibleItemConfig card || economy.GetItem(card) is not { } item)
                return;
            view.Init(item);
            view.Setup(card);
            view.SetPercentOwnedVisible(false, animated: false);
            view.SetNotification(item is CollectibleCurrencyItem { Amount: >= 1 } owned && !owned.IsCollectibleSeen());
        });
    }

    public void InitSouvenirs(IReadOnlyList<SouvenirItemConfig> souvenirs, Economy economy, CancellationToken token)
    {
        foreach (var (i, slot) in SouvenirItemViews.Index())
        {
            slot.Active = i < souvenirs.Count;
            if (!slot.Active)
                continue;
            slot.Follow(souvenirs[i], economy);
            slot.ShowNotification();
            slot.SetEquipped(souvenirs[i].IsEquipped);
            slot.SetFavourite(souvenirs[i].IsFavourite);
            slot.LoadImage(token).Forget();
        }
        CountSouvenirs();
    }

    /// Beside the cards there is room for the city itself. Its name would look out from behind a card that is held up.
    protected override void FitWindow()
    {
        _window.Active = Canvas.Wide;
        // As large as all can be without ending under the tab bar.
        (_cards.Columns, _cards.Most) = Canvas.Wide && !Canvas.Broad ? (3, 300) : Canvas.Page.X < WidthForSix ? (4, 235) : (6, 350);
        CollectablePackTitle.Active = !Canvas.Wide || _viewState != ViewState.CollectableInfo;
        foreach (var slot in SouvenirItemViews)
            slot.Height = Canvas.Wide ? 210 : 156;
    }

    static void Arrive(Node2D page, int side)
    {
        page.Alpha = 0;
        page.Shift = new(120 * side, 0);
        page.FadeTo(1, TurnSeconds);
        page.ShiftTo(default, TurnSeconds, Ease.OutCubic);
    }

    void Pop(Clip clip, ITriggerEffect sound)
    {
        _details.Active = true;
        _details.Play(clip);
        sound.Trigger();
    }

    void CountSouvenirs()
    {
        var slots = SouvenirItemViews.Where(slot => slot.Active).ToArray();
        _souvenirCount.Text = $"{Terms.Get("Souvenirs")}  {slots.Count(slot => slot.Amount > 0)}/{slots.Length}";
    }
}
