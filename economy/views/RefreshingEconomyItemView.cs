namespace Tallymar;

/// A counter: follows the player's balance of one type, and can count its way there.
public class RefreshingEconomyItemView : EconomyItemView, IEconomyDependentItemView
{
    Tween? _counting;
    int _target;
    bool _changedMeanwhile;

    /// Whether changes are counted through instead of shown at once.
    public bool AnimateUpdate { get; init; }
    public float AnimateAmountDuration { get; init; } = 0.3f;

    /// When the number begins to rise.
    public ITriggerEffect? OnAddTriggerEffect { get; init; }

    /// Where collected items fly; it takes over the name that their look gives.
    public MoveTargetScript? MoveTargetScript { get; init; }
    public BoolStateChanger? VisibleStateChanger { get; init; }

    /// What the view shows now, which may lag behind the balance.
    public int LastAmount { get; private set; }

    public override int Amount => Economy?.AmountOf(Factory) ?? 0;

    protected bool IsCounting => _counting is { Running: true };
    protected Economy? Economy { get; private set; }
    protected IItemFactory? Factory { get; private set; }

    /// After each change that the view has heard of.
    public event Action? OnItemUpdate;

    /// From now on the view follows this type.
    public virtual void Init(Economy economy, IItemFactory itemFactory)
    {
        StopFollowing();
        Economy = economy;
        Factory = itemFactory;
        economy.RegisterTypedItemUpdatedCallback(itemFactory, OnItemUpdated);
        Init(economy.GetItem(itemFactory) ?? itemFactory.Create(0));
        MoveTargetScript?.Init(VisualConfig?.MoveTargetHandle);
    }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        StopCounting();
        LastAmount = _target = Amount;
    }

    /// Counts to the balance, also while it is held back.
    public void TriggerAnimateToActualValue(float duration = 0) => CountTo(Amount, duration);

    /// Counts on by a part of what has been added.
    public void TriggerAnimateValueIncrease(int increaseAmount, float duration = 0) => CountTo(Math.Min(_target + increaseAmount, Amount), duration);

    public void SetVisibleState(bool visible, float delay = 0)
    {
        if (delay > 0 && Shown)
            VisibleStateChanger?.SetStateAnimated(visible, this, delay);
        else
            VisibleStateChanger?.SetStateAnimated(visible, this);
    }

    protected virtual void OnItemUpdated(IEconomyItem item, IItemFactory itemFactory)
    {
        if (!AnimateUpdate || !Shown)
            ShowBalance();
        else if (IsCounting)
            _changedMeanwhile = true;
        else
            TriggerAnimateToActualValue();
        Guard.CallAll(OnItemUpdate);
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
        LastAmount = _target = Amount;
        SetAmountText(LastAmount);
        SetAmount(LastAmount);
    }

    void CountTo(int target, float duration)
    {
        if (Economy == null)
            return;
        StopCounting();
        var from = LastAmount;
        _target = target;
        if (from == target)
        {
            SetAmountText(target);
            return;
        }
        if (from < target)
            OnAddTriggerEffect?.Trigger();
        _counting = new Tween(this, 0, 1, duration > 0 ? duration : AnimateAmountDuration, part => ShowBetween(from, target, part), Ease.Linear).Then(CountOn);
    }

    void ShowBetween(int from, int to, float part)
    {
        var amount = from + ((double)to - from) * part;
        LastAmount = (int)Math.Round(amount);
        SetAmountText(LastAmount);
        SetAmount((float)amount);
    }

    void CountOn()
    {
        if (_changedMeanwhile)
            TriggerAnimateToActualValue();
    }

    void StopCounting()
    {
        _counting?.Stop();
        _changedMeanwhile = false;
    }

    void StopFollowing()
    {
        if (Factory != null)
            Economy!.UnregisterTypedItemUpdatedCallback(Factory, OnItemUpdated);
    }
}
