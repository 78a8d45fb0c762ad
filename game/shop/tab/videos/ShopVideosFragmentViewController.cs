/*
 * Ties the two film offers and the offerwall sections to the economy. Initialize notes which
 * offers run and builds the rows from them; IsStale compares that note with what runs now.
 * AddActions registers a purchase for each cell and rebuilds the rows once the note is stale. A
 * purchase ends in TakeDailyGift, TakeLadderStep or CountFilm, which record the progress where
 * needed and then update the cells. Activate stores the current seed as seen, which silences the
 * badge until the seed changes.
 */
namespace Wendlow;

/// The shop's page of what films can buy. Its badge comes back each day, until she has looked.
public sealed class ShopVideosFragmentViewController : SectionsViewController<ShopVideosFragmentView>, INotificationProvider
{
    public const string SeenSeedKey = "CurrentVideoOfferSeed";

    /// <summary>
    /// The offers for which the rows were built, not necessarily those that run now. Initialize
    /// alone sets them.
    /// </summary>
    Offer _daily, _adLadder;

    /// <summary>
    /// Without a stored seed -1 is compared, so a player who has not opened the page yet counts as
    /// not having seen it.
    /// </summary>
    bool IsSeen => Preferences.Player.Int(SeenSeedKey, -1) == CurrentSeed;

    /// What she has watched may come back later than the new day.
    bool Calls => !IsSeen && Films.Any(film => Wallet.Economy.AmountOf(film) > 0);

    /// <summary>
    /// The items a film is paid with: those of both offers and the prices of the top-up sections.
    /// Calls needs just one of them in stock.
    /// </summary>
    IEnumerable<IItemFactory> Films =>
    [
        .. new[] { Running<DailyShortRewardOfferFeatureContent>(), Running<AdLadderOfferFeatureContent>() }
            .SelectMany(it => (it.Content as FilmOfferFeatureContent)?.Films ?? []),
        .. OfferwallSections.OfType<TopUpShopSectionFragmentViewController>().SelectMany(it => it.Products).Select(it => it.Price.ItemType),
    ];

    /// A period has ended or begun since the rows were built.
    bool IsStale => _daily != Running<DailyShortRewardOfferFeatureContent>() || _adLadder != Running<AdLadderOfferFeatureContent>();

    public override async Task Load(FlowStack stack, CancellationToken token)
    {
        await base.Load(stack, token);
        // The seed is set before the load. The section's name is mixed in, so that sections with
        // the same seed need not choose alike.
        foreach (var section in OfferwallSections)
        {
            (section as IOfferwallSectionFragmentViewController)?.SetSeed(DaySeed.Mix(CurrentSeed, section.Name));
            section.SetContainer(View.ViewContainer);
            await section.Load(stack, token);
        }
    }

    /// <summary>
    /// The rows are filled by Activate, which runs with each visit and so finds the offers of the
    /// moment.
    /// </summary>
    public override void InitView(ShopVideosFragmentView view) { }

    public override async Task Activate(CancellationToken token)
    {
        if (!View.IsAlive())
            return;
        View.Active = true;
        Initialize();
        Preferences.Player.Set(SeenSeedKey, CurrentSeed);
        foreach (var section in OfferwallSections)
            await section.Activate(token);
    }

    public void Initialize()
    {
        _daily = Running<DailyShortRewardOfferFeatureContent>();
        _adLadder = Running<AdLadderOfferFeatureContent>();
        // The daily part goes first, because it hands the view the economy that the ladder needs.
        View.InitDaily(_daily.Content, _daily.Feature, Wallet.Economy);
        View.InitAdLadder(_adLadder.Content as AdLadderOfferFeatureContent, _adLadder.Feature);
    }

    public override void AddActions(FlowStack stack, IClosableViewController containingController, ForceableFlowActions actions, CancellationToken token)
    {
        if (View is not { Alive: true, Active: true })
            return;
        foreach (var section in OfferwallSections)
            section.AddActions(stack, containingController, actions, token);
        foreach (var cell in View.FragmentDailyItems)
            AddPurchase(actions, cell, () => TakeDailyGift(cell, token), _daily, token);
        // The index starts at 0 and is the tier that TakeLadderStep marks as claimed.
        foreach (var (step, cell) in View.FragmentAdLadderItems.Index())
            AddPurchase(actions, cell, () => TakeLadderStep(step, cell, token), _adLadder, token);
        AddPurchase(actions, View.AdWatchItemView, CountFilm, _adLadder, token);
        actions.Add(NowAndThen.Look(() => IsStale, Initialize));
    }

    /// <summary>
    /// The text is given even when nothing calls; the second value decides whether it is shown.
    /// </summary>
    public (string? Text, bool Shown) GetNotificationAlert() => (Terms.Get("Shop/FreeBadge"), Calls);

    public int GetNotificationCount() => Calls ? OfferwallSections.OfType<OfferwallSectionFragmentViewController>().Sum(section => section.ProductCount) : 0;

    /// None between two periods, when the count is cleared and every gift could be taken again.
    static Offer Running<T>() where T : OfferFeatureContent
    {
        // If several offers of the kind are active, the last one counts. If there is none, all
        // parts of the result are null.
        var (feature, content) = WendlowManager.OfferFeatureController.GetActiveFeatures().LastOrDefault(offer => offer.FeatureContent is T);
        // The start belongs to the comparison: the same offer in its next period has the same
        // content but another start, and so makes the rows stale.
        return new(feature, content as T, (feature as IPeriodConfig)?.StartTime(OlvixApi.AssumedBackendTime));
    }

    static async Task Fly(ShopItemView cell, CancellationToken token)
    {
        // The parts fly one after another, each from the cell that was bought.
        foreach (var item in ((IProductItem)cell.GetItem()!).ReceivedItem.Parts())
            await EconomyManager.Instance.AnimateCollection(item, Scene.Tagged(WendlowManager.RewardView), cell.WorldPosition, token);
    }

    /// <summary>
    /// The conditions are checked at the click, not when the action is added: a closed step, a
    /// stale row or a cell without a product does nothing.
    /// </summary>
    void AddPurchase(ForceableFlowActions actions, ShopItemView cell, Func<Task> onPurchased, Offer offer, CancellationToken token) =>
        actions.Add(new FlowAction(cell.PurchaseButton!.OnClickAsync, () => cell is StepRow { IsOpen: false } || IsStale || cell.GetItem() is not { } product
            ? Task.CompletedTask
            : ShopTabView.Busy(cell, () => WendlowManager.PurchaseProduct(onPurchased, product, token, reason: offer.Content?.OfferTypeTrackingId))));

    async Task TakeDailyGift(VideosFragmentDailyItem cell, CancellationToken token)
    {
        // Kept in a local, since Initialize may replace _daily while the reward flies.
        var offer = _daily.Content!;
        // The last gift is an extra one, and no step.
        if (cell.TypeName != View.FragmentDailyItems[^1].TypeName && !IsStale)
            Wallet.Economy.AddItem(offer.Create(1));
        // The gift flies first, and then the cells move on to the next step.
        await Fly(cell, token);
        View.UpdateDailyCellStates(animate: true);
    }

    async Task TakeLadderStep(int step, AdLadderShopItemView cell, CancellationToken token)
    {
        var offer = _adLadder.Content!;
        // The period may have turned during the film. The reward is still shown, but the new
        // period's ladder must not begin with a claimed tier.
        if (!IsStale && Wallet.Economy.GetItem(offer) is TieredCurrencyItem watched)
            watched.SetTierClaimed(step, Wallet.Economy, offer);
        await Fly(cell, token);
        View.UpdateAdLadderCellStates();
    }

    /// The film's product has counted it already.
    Task CountFilm()
    {
        View.UpdateAdLadderCellStates();
        return Task.CompletedTask;
    }

    /// <summary>
    /// A record struct, so IsStale can compare all three values with one operator.
    /// </summary>
    readonly record struct Offer(IFeature? Feature, OfferFeatureContent? Content, DateTime? PeriodStart);
}
