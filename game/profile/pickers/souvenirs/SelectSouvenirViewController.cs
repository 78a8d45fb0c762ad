using static Wendlow.SouvenirItemConfig;

namespace Wendlow;

/// Leads to every souvenir's own screen, where she puts it on her profile. Nothing is chosen here, so the answer is what `Init` was given.
public sealed class SelectSouvenirViewController : ManagedResultViewController<int, SelectSouvenirView>, IDependentViewController<int>
{
    /// In the order of the view's lists.
    static readonly SouvenirType[] SpecialTypes = [SouvenirType.StarDestination, SouvenirType.MileStone, SouvenirType.Event, SouvenirType.Seasonal];

    List<SouvenirRow> _souvenirConfigs = [];
    int _answer;

    public SelectSouvenirViewController() => ViewLoader = ViewLoader.Template(() => new SelectSouvenirView());

    public CityConfigBuilder Cities { get; set; } = null!;
    public SouvenirInfoViewController SouvenirInfoViewController { get; set; } = null!;
    public ExperienceLevelUpViewController ExperienceLevelUpViewController { get; set; } = null!;
    public SpecialSouvenirList? SpecialSouvenirs { get; set; }

    /// First the cities of which she shows something, in the order of the journey, since `ToFront` reverses them twice.
    /// Then those of which she has something, the newest first, then the others.
    public void Init(int selectedIndex)
    {
        _answer = selectedIndex;
        var byOwned = ToFront(Cities.CityConfigs, souvenir => Wallet.Economy.AmountOf(souvenir) > 0);
        _souvenirConfigs = ToFront(byOwned, souvenir => WendlowUserDataManager.IsSouvenirEquipped(souvenir.TypeName)).ConvertAll(RowOf);
    }

    public override void InitView(SelectSouvenirView view) => ShowCount();

    public async Task OnSouvenirClicked(SouvenirItemView itemView)
    {
        await SouvenirInfoViewController.ShowOver(View.CloseButton, Stack, itemView.Config!);
        if (IsClosing)
            return;
        itemView.SetEquipped(itemView.Config!.IsEquipped);
        CheckAllFavourites();
        ShowCount();
        // A souvenir that she has bought brings points.
        await ExperienceLevelUpViewController.TryLevelUp(Task.CompletedTask, Stack, Wallet.Economy, Token);
    }

    /// There is only one favourite, so another souvenir may have lost the mark.
    public void CheckAllFavourites()
    {
        foreach (var item in View.SouvenirItems)
            item.SetFavourite(item.Config?.IsFavourite == true);
    }

    /// Ends when rows have come or gone, whose buttons the next pass has to listen to.
    public Task TriggerWhenCellsDirty(CancellationToken token)
    {
        var view = View;
        var known = view.SouvenirItems.ToList();
        return Game.Until(() => !view.SouvenirItems.SequenceEqual(known), token).Quiet();
    }

    protected override async Task<int> InternalPush(FlowStack stack, SelectSouvenirView view, CancellationToken token)
    {
        var special = (SpecialSouvenirs?.GetSouvenirItems() ?? []).OrderByDescending(Wallet.Economy.AmountOf).ToLookup(it => it.ItemSouvenirType);
        view.ScrollerViewPool.Configs = _souvenirConfigs;
        foreach (var (list, type) in view.SpecialLists.Zip(SpecialTypes))
            list.DataList = [.. special[type]];
        view.OfferLists();
        await view.ScrollerViewPool.Init(token);
        foreach (var list in view.SpecialLists)
            await list.Init(token);

        while (!IsClosing)
        {
            using var actions = new FlowActions(token, customBackButtonAction: Close);
            actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close));
            actions.Add(new FlowAction(view.ConfirmButton.OnClickAsync, Close));
            foreach (var item in view.SouvenirItems)
                actions.Add(new FlowAction(item.Button!.OnClickAsync, () => OnSouvenirClicked(item)));
            actions.Add(new FlowAction(TriggerWhenCellsDirty, () => { }));
            await actions.OnInvokeAsync();
        }
        return _answer;
    }

    /// The cities that have such a souvenir come first, in reverse order.
    static List<CityConfig> ToFront(IEnumerable<CityConfig> cities, Func<SouvenirItemConfig, bool> counts)
    {
        var has = cities.ToLookup(city => city.SouvenirItemConfigs.Any(counts));
        return [.. has[true].Reverse(), .. has[false]];
    }

    static SouvenirRow RowOf(CityConfig city)
    {
        return new(At(0), At(1), At(2), At(3), At(4));

        SouvenirItemConfig? At(int place) => city.SouvenirItemConfigs.ElementAtOrDefault(place);
    }

    void ShowCount() => View.AmountText.Text = $"{WendlowUserDataManager.SouvenirsEquipped()}/{Showcase.Places}";
}
