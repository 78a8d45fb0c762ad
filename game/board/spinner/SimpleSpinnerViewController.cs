namespace Wendlow;

/// Lets a wheel of prizes spin by itself, and answers with the one on which it stops. It pays nothing.
public sealed class SimpleSpinnerViewController : ManagedResultViewController<IEconomyItem, SimpleSpinnerView>, IAllCurrenciesHUDFilter
{
    IReadOnlyList<IEconomyItem> _items = [];
    int _selectedIndex;

    public float IdleSpeed { get; set; } = 400;

    // Seconds: until it brakes, and until it stands then.
    public float DelayBefore { get; set; } = 2;
    public float SpinDuration { get; set; } = 2;

    /// Known from `Init` on, so that it can be paid before the show. Her multiplier, which the wheel shows, is not in it.
    public IEconomyItem Prize => _items[_selectedIndex];

    public void Init(IReadOnlyList<IEconomyItem> items)
    {
        _items = items;
        _selectedIndex = Game.Chance.Int(items.Count);
    }

    /// The sectors say what she gets with her multiplier.
    public override void InitView(SimpleSpinnerView view)
    {
        view.Spinner.Init([.. _items.Select(item => item.Times(WendlowUserDataManager.GetDiceMultiplier()))]);
        view.Spinner.SetSpeed(0);
        view.Spinner.SetTargetSpeed(IdleSpeed);
    }

    protected override async Task<IEconomyItem> InternalPush(FlowStack stack, SimpleSpinnerView view, CancellationToken token)
    {
        await Game.Seconds(DelayBefore, token);
        await view.Spinner.SpinToPosition(_selectedIndex, SpinDuration).WaitAsync(token);
        return Prize;
    }
}
