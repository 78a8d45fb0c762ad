namespace Tallymar;

/// What something costs: items, a film or nothing. What cannot be had yet counts down until it can.
/// Tell it the economy and the price's type first, then the price. It does not follow the balance.
public class PriceItemView : EconomyItemView, IEconomyDependentItemView
{
    Economy? _economy;
    IItemFactory? _factory;
    Routine? _countdown;
    bool _waiting;

    /// Seconds between two looks at the clock.
    public float UpdateInterval { get; init; } = 0.2f;
    public ISetRemainingTime? SetRemainingTime { get; init; }

    public Node? RemainingTimeContent { get; init; }

    /// The films that are left, of those that a day has.
    public Label? RewardedVideoAmountText { get; init; }

    public BoolStateChanger AvailableStateChanger { get; init; } = new();
    public BoolStateChanger CanAffordStateChanger { get; init; } = new();
    public StateChanger<PriceType> PriceTypeStateChanger { get; init; } = new();

    /// A price in something that grows back usually stands for a daily gift. Off, it is shown as what it costs.
    public bool RefillIsGift { get; set; } = true;

    // When no film is left, the last of these stands beside the countdown to the next one.
    public string CollectTerm { get; set; } = "Collect";
    public string FreeTerm { get; set; } = "Free";
    public string UnavailableTerm { get; set; } = "Free";

    public virtual void Init(Economy economy, IItemFactory itemFactory)
    {
        _economy = economy;
        _factory = itemFactory;
    }

    /// For those who have a rule of their own. Call it after the price is set.
    public void SetAvailable(bool available) => AvailableStateChanger.SetState(available);

    protected override void SetAmountText(int amount)
    {
        _waiting = false;
        _countdown?.Stop();
        RemainingTimeContent?.Active = false;
        RewardedVideoAmountText?.Active = false;
        AmountText?.Active = true;
        var (type, available) = Item is RewardedAdPlacementItem ? (PriceType.RewardedAdPlacementItem, ShowFilm())
            : _factory is RechargableItemConfig && RefillIsGift ? (PriceType.FreeItemConfig, ShowRefill())
            : _factory is FreeItemConfig ? (PriceType.FreeItemConfig, ShowFree())
            : (PriceType.Default, ShowItems(amount));
        CanAffordStateChanger.SetState(type != PriceType.Default || _economy?.CanRemove(Item!) == true);
        PriceTypeStateChanger.SetState(type);
        AvailableStateChanger.SetStateAnimated(available, this);
        if (!available)
            BeginCountdown();
    }

    protected override void Appeared()
    {
        if (_waiting)
            _countdown = Run(CountDown);
    }

    bool ShowFilm()
    {
        if (_factory is not RewardedAdPlacement placement || placement.MaxAmount >= 1 && !HasOne)
        {
            Say(UnavailableTerm);
            return false;
        }
        return ShowFree();
    }

    bool ShowRefill()
    {
        var ready = HasOne;
        AmountText?.Active = ready;
        if (ready)
            Say(CollectTerm);
        return ready;
    }

    bool ShowFree()
    {
        if (_factory is RewardedAdPlacement placement)
        {
            RewardedVideoAmountText?.Text = $"{_economy!.AmountOf(placement)}/{placement.MaxAmount}";
            RewardedVideoAmountText?.Active = placement.MaxAmount >= 1;
        }
        Say(FreeTerm);
        return true;
    }

    bool ShowItems(int amount)
    {
        base.SetAmountText(amount);
        return true;
    }

    bool HasOne => _economy!.CanRemove(_factory!.Create(1));

    void Say(string term) => AmountText?.Text = Terms.OrText(term);

    void BeginCountdown()
    {
        RemainingTimeContent?.Active = true;
        _waiting = true;
        if (Shown)
            _countdown = Run(CountDown);
    }

    async Task CountDown(CancellationToken token)
    {
        if (_factory is not IRechargingItemConfig config)
            return;
        while (_economy!.GetItem(config) is RechargingItem { Amount: < 1 } item)
        {
            var next = config.TimeNext(item);
            if (config is RewardedAdPlacement { RenewedAt: { } renewed } && renewed > _economy.Now && renewed < next)
                next = renewed;
            SetRemainingTime?.SetRemainingTime(next - _economy.Now, config);
            await Game.Seconds(Math.Max(0.001f, UpdateInterval), token);
        }
        _waiting = false;
        RemainingTimeContent?.Active = false;
        if (config is RechargableItemConfig)
            ShowRefill();
        else
            ShowFree();
        SetAvailable(true);
    }
}
