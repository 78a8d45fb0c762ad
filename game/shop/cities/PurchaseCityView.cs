/*
 * Draws the popup for choosing a city, but does not search or sort by itself. It raises
 * OnSearchChanged and the two sort events, and takes the outcome back through RefreshList,
 * SetSortingStatus and DisplayNoResults. Init gives the pool its products, without which the rows
 * cannot be bought. Typing and clearing both pass through SearchChanged, which keeps the clear
 * button in step with the text.
 */
namespace Wendlow;

/// The next city with its button, and below it all that are left, to search and sort.
public sealed class PurchaseCityView : DOTweenViewFadeAnimation
{
    const int MostLines = 5;
    const float Line = Sizes.Button + Gaps.XS;

    readonly PurchaseCityScrollerItem _nextCityItem;
    readonly Field _searchField = new(Terms.Get("PurchaseCity/Search")) { Grow = 1, MaxLength = 40 };
    readonly MarkButton _searchClearButton = new(Mark.Close) { Active = false };
    readonly PushButton _sortModeButton = new(tone: Hues.Info) { Size = new(280, Sizes.SmallButton) };
    readonly Emptiness _noResultsContent = new(Picture.Shipped("thinking-face"),
        Terms.Get("PurchaseCity/NoResults"), Terms.Get("PurchaseCity/NoResultsHint"), Terms.Get("PurchaseCity/ShowAll"));
    readonly Pane _list = new(860, lowHeight: MostLines * Line);
    readonly LoadingCover _loadingContent = new();
    readonly BoolStateChanger _listDirectionStateChanger;
    readonly StateChanger<PurchaseCityViewController.SortMode> _sortModeStateChanger;

    public PurchaseCityView(ItemVisualsHandle visuals)
    {
        var down = new MarkButton(Mark.On) { Anchor = Anchor.Center, Angle = -90 };
        var up = new MarkButton(Mark.On) { Anchor = Anchor.Center, Angle = 90, Active = false };
        var flag = new Image(Picture.Shipped("globe-showing-europe-africa")) { Solid = false, Size = new(64), Active = false };
        var star = new Image(Icons.EventScore) { Solid = false, Size = new(64) };
        _nextCityItem = new(visuals, showsPrice: false) { Grow = 1 };
        _noResultsContent.Active = false;
        // The first value holds for false and the second for true, so down is shown while
        // isDescending is false and up while it is true.
        _listDirectionStateChanger = new(new SetEnabledStateSwitcher(down, true, false), new SetEnabledStateSwitcher(up, false, true));
        _sortModeStateChanger = new(new SetEnabledStateSwitcher(star, true, false), new SetEnabledStateSwitcher(flag, false, true));
        ScrollerPool = new(() => new(visuals)) { Gap = Gaps.XS, Least = 760 };

        _searchField.Changed += SearchChanged;
        _searchClearButton.Clicked += ClearSearch;
        _noResultsContent.Action.Clicked += ClearSearch;
        _sortModeButton.Clicked += () => SortModeButtonClicked?.Invoke();
        // Both arrows raise the same event, as they are two faces of one toggle; the new direction
        // comes back through SetSortingStatus.
        down.Clicked += () => SortDirectionButtonClicked?.Invoke();
        up.Clicked += () => SortDirectionButtonClicked?.Invoke();

        _list.AddAll(ScrollerPool, _noResultsContent);
        var popup = new Popup(Terms.Get("HelpCityPerson/ChooseCity"))
        {
            Broad = Sizes.BroadPopup,
            Children =
            [
                new Row(Gaps.S) { Children = [_nextCityItem, TravelButton] },
                new Row(Gaps.XS)
                {
                    Children = [_searchField, _searchClearButton, star, flag, _sortModeButton, new Node2D { Size = new(84), Children = [down, up] }],
                },
                _list,
            ],
        };
        CloseButton = popup.Close;
        Children = [popup, _loadingContent];
    }

    /// <summary>
    /// Carries the whole text of the field, and an empty one after ClearSearch.
    /// </summary>
    public event Action<string>? OnSearchChanged;
    public event Action? SortModeButtonClicked;
    public event Action? SortDirectionButtonClicked;

    public PurchaseCityScrollerPool ScrollerPool { get; }
    public VistrelButton TravelButton { get; } = new PushButton(Terms.Get("Roadmap/Travel"), Hues.Play) { Width = 300, Spends = true };
    public VistrelButton CloseButton { get; }
    public string CurrentSearchText => _searchField.Text;
    public override bool IsPopup => true;

    public void Init(IReadOnlyList<CityConfig> freeItems, ProductBundleItemConfig price, ProductBundleItemConfig free)
    {
        ScrollerPool.Configure(freeItems, price, free);
        // The field can still hold text when Init runs again, so the button goes by what is there.
        UpdateSearchClearVisibility(CurrentSearchText);
        DisplayNoResults(false);
    }

    /// In a wide window, where two cities stand side by side, the list is no longer than all of them. A search leaves it as it is.
    public void RefreshList(CityConfig nextCity, IReadOnlyList<CityConfig>? otherCities)
    {
        // Half the number of cities, rounded up and kept between 2 and 5 lines: 7 cities give (7 +
        // 1) / 2 = 4, 12 give 6 and are cut to 5, and none or null give 2.
        if (CurrentSearchText == "")
            _list.LowHeight = Math.Clamp(((otherCities?.Count ?? 0) + 1) / 2, 2, MostLines) * Line;
        ScrollerPool.SetData(otherCities);
        // This row gets no product, so its own hidden button stays disabled and TravelButton
        // stands in for it.
        _nextCityItem.Init(nextCity, 0);
    }

    public void ClearSearch()
    {
        // Emptied before the listeners are told, so that one who answers with RefreshList finds no
        // search and the height of the list is set again.
        _searchField.Text = "";
        DisplayNoResults(false);
        SearchChanged("");
    }

    public void SetSortingStatus(bool isDescending, PurchaseCityViewController.SortMode sortMode, string? statusText)
    {
        _sortModeButton.Text = statusText ?? "";
        _listDirectionStateChanger.SetState(isDescending);
        _sortModeStateChanger.SetState(sortMode);
    }

    /// <summary>
    /// Switches only the hint; the rows in the same pane go by the data last given to RefreshList.
    /// </summary>
    public void DisplayNoResults(bool show) => _noResultsContent.Active = show;

    public void DisplayLoading(bool show) => _loadingContent.Active = show;

    public void UpdateSearchClearVisibility(string? text) => _searchClearButton.Active = !string.IsNullOrEmpty(text);

    /// So the hint of a search without results fits a short list.
    protected override void FitWindow() => _noResultsContent.Width = Canvas.Wide ? 1200 : Emptiness.UsualWidth;

    void SearchChanged(string text)
    {
        UpdateSearchClearVisibility(text);
        OnSearchChanged?.Invoke(text);
    }
}
