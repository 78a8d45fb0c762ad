namespace Tallymar;

/// A counter: follows the player's balance of one type, and can count its way there.
public class RefreshingEconomyItemView : EconomyItemView, IEconomyDependentItemView, IOnboardingHideable
{
    Routine? _counting;
    int _target;
    bool _changedMeanwhile;

    /// Whether changes are counted through instead of shown at once.
    public bool AnimateUpdate { get; init; }
    public float AnimateAmountDuration { get; init; } = 0.3f;

    /// Set off when the number begins to rise.
    public ITriggerEffect? OnAddTriggerEffect { get; init; }

    /// Where collected items fly; it takes over the name that their look gives.
    public MoveTargetScript? MoveTargetScript { get; init; }
    public BoolStateChanger? VisibleStateChanger { get; init; }

    /// What the view shows now, which may lag behind the balance.
    public int LastAmount { get; private set; }

    public override int Amount => Economy?.AmountOf(Factory) ?? 0;

    protected bool IsCounting { get; private set; }
    protected Economy? Economy { get; private set; }
    protected IItemFactory? Factory { get; private set; }

    /// Raised after each change that the view has heard of.
    public event Action? OnItemUpdate;

    /// From now on the view follows this type.
    public virtual void Init(Economy economy, IItemFactory itemFactory)
    {
        StopFollowing();
        Economy = economy;
        Factory = itemFactory;
        economy.RegisterTypedItemUpdatedCallback(itemFactory, OnItemUpdated);
        Init(economy.GetItem(itemFactory) ?? itemFactory.Create(0));
        if (VisualConfig is { } look)
            MoveTargetScript?.Init(look.MoveTargetHandle);
    }

    public override void Init(IEconomyItem item)
    {
        StopCounting();
        base.Init(item);
        LastAmount = _target = Amount;
    }

    /// Counts to the balance, also while it is held back. Without a duration above zero it takes its usual time.
    public void TriggerAnimateToActualValue(float duration = -1) => CountTo(Amount, duration);

    /// Counts on by a part of what has been added, but never beyond the balance. Parts are for a counter that is held back: any other shows it all.
    public void TriggerAnimateValueIncrease(int increaseAmount, float duration = -1) =>
        CountTo(Economy?.IsHeldBack(Factory!) == true
            ? (int)Math.Clamp((long)_target + increaseAmount, Math.Min(_target, Amount), Math.Max(_target, Amount))
            : Amount, duration);

    public void SetVisibleState(bool visible) => VisibleStateChanger?.SetStateAnimated(visible, this);

    public void SetVisibleState(bool visible, float delay)
    {
        if (delay > 0 && Shown)
            VisibleStateChanger?.SetStateAnimated(visible, this, delay);
        else
            SetVisibleState(visible);
    }

    protected virtual void OnItemUpdated(IEconomyItem item, IItemFactory itemFactory)
    {
        if (!Alive)
            return;
        if (!AnimateUpdate || !Shown)
            ShowBalance();
        else if (IsCounting)
            _changedMeanwhile = true;
        else
            TriggerAnimateToActualValue();
        Guard.CallAll(OnItemUpdate);
    }

    /// The way from one amount to the other. Its token ends when another count takes over or the view is hidden.
    protected virtual async Task AnimateToAmount(int fromAmount, int toAmount, float duration, CancellationToken token)
    {
        for (var t = 0f; t < 1;)
        {
            t = duration > 0 ? Math.Min(1, t + Game.Delta / duration) : 1;
            Show(fromAmount + ((double)toAmount - fromAmount) * t);
            await Game.NextFrame(token);
        }
    }

    protected override void Appeared()
    {
        // While it was hidden the number did not count on. What is held back waits for what flies here.
        if (Economy?.IsHeldBack(Factory!) == false)
            ShowBalance();
    }

    protected override void Disappeared() => StopCounting();

    protected override void Destroyed() => StopFollowing();

    protected void ShowBalance()
    {
        StopCounting();
        Show(_target = Amount);
    }

    void Show(double amount)
    {
        LastAmount = (int)Math.Round(amount);
        SetAmountText(LastAmount);
        SetAmount((float)amount);
    }

    void CountTo(int target, float duration)
    {
        if (Economy == null)
            return;
        StopCounting();
        var from = LastAmount;
        _target = target;
        if (from == target)
            SetAmountText(target);
        else if (!Shown)
            Show(target);
        else
        {
            _counting = Run(token => Count(from, duration > 0 ? duration : AnimateAmountDuration, token));
            if (from < target)
                OnAddTriggerEffect?.Trigger();
        }
    }

    async Task Count(int from, float duration, CancellationToken token)
    {
        IsCounting = true;
        await AnimateToAmount(from, _target, duration, token);
        token.ThrowIfCancellationRequested();
        IsCounting = false;
        Show(_target);
        if (_changedMeanwhile && !Economy!.IsHeldBack(Factory!))
            TriggerAnimateToActualValue();
    }

    void StopCounting()
    {
        _counting?.Stop();
        IsCounting = false;
        _changedMeanwhile = false;
    }

    void StopFollowing()
    {
        if (Factory != null)
            Economy!.UnregisterTypedItemUpdatedCallback(Factory, OnItemUpdated);
    }
}
