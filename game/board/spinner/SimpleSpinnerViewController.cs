namespace Wendlow;

/// Lets a wheel of prizes spin by itself. Which one it stops on is known before.
public sealed class SimpleSpinnerViewController : ManagedViewController<SimpleSpinnerView>
{
    const float IdleSpeed = 400, SpinDuration = 2;

    /// Milliseconds: at full speed, and to enjoy the prize. A tap goes on at once.
    const int DelayBefore = 2000;
    const float Joy = 1.2f;

    IReadOnlyList<IEconomyItem> _items = [];
    int _selectedIndex;

    public SimpleSpinnerViewController() => ViewLoader = ViewLoader.Template(() => new SimpleSpinnerView());

    public void Init(IReadOnlyList<IEconomyItem> items, int selectedIndex)
    {
        _items = items;
        _selectedIndex = selectedIndex;
    }

    public override void InitView(SimpleSpinnerView view)
    {
        view.Init(_items);
        view.Spinner.SetTargetSpeed(IdleSpeed);
    }

    protected override async Task InternalPush(FlowStack stack, SimpleSpinnerView view, CancellationToken token)
    {
        await Game.Delay(DelayBefore, token);
        await view.Spinner.SpinToPosition(_selectedIndex, SpinDuration).WaitAsync(token);
        AudioManager.Instance.PlayAudioClip("CashCollected");
        view.Celebrate(_items[_selectedIndex]);
        await Flow.SkippableDelay(Joy, token);
    }
}
