namespace Tallymar;

/// One purchase as the player goes through it, whichever screen sells and however she pays. The seller says what happens at each stage;
/// whatever fails, what was begun is ended. Without a stack no screen is opened.
public sealed class PurchaseFlow(Economy economy, FlowStack? stack, IProductItem product)
{
    /// Taps that come so soon after a purchase were meant for the screen before.
    const float PauseSeconds = 0.2f;

    /// What the statistics call it.
    public string? Reason { get; init; }

    public BaseViewController? CannotAffordViewController { get; init; }
    public BaseViewController? PurchaseFailedViewController { get; init; }

    /// Called once it is known that she can pay.
    public Action? Begin { get; init; }

    public Action? ShowLoading { get; init; }
    public Action? HideLoading { get; init; }

    /// Hears of the goods, and whether she got them, in the moment of paying.
    public Action<IEconomyItem, bool>? OnPurchaseResult { get; init; }

    /// Shows the new balances, before any screen tells her the outcome.
    public Action<bool>? Redraw { get; init; }

    public Func<Task>? Collect { get; init; }
    public Func<bool, Task>? End { get; init; }

    /// Opens a screen that tells of an item, or of what a bundle holds. Screens that answer something are not for this, and are passed over.
    public static Task Tell(FlowStack? stack, BaseViewController? screen, IEconomyItem item, IBundleItem? bundle = null)
    {
        if (stack == null || screen is not IViewController plain)
            return Task.CompletedTask;
        (screen as IDependentViewController<IEconomyItem>)?.Init(item);
        if (bundle != null)
            (screen as IDependentViewController<IBundleItem>)?.Init(bundle);
        return stack.Push(plain);
    }

    public async Task Run(CancellationToken token)
    {
        if (!await CanPay())
            return;
        await RunStages(() => Pay(token));
        await Game.Seconds(PauseSeconds, Game.RunToken);
        await UntilSeen();
    }

    /// For sellers whose next price stands where this one did: waits until she has stopped clicking, but not for long.
    /// Whoever clicks on has not seen yet that it is hers, and would pay again.
    public static Task UntilSeen()
    {
        var over = Game.SeenTime;
        return Game.Until(() => Pointer.Means(over), Game.RunToken);
    }

    /// For a seller that tells the outcome itself: no pause follows, and an error reaches the caller. True when it was bought.
    public async Task<bool> Buy(CancellationToken token) => await CanPay() && await RunStages(() => economy.Purchase(product, token, Reason));

    async Task<bool> CanPay()
    {
        if (economy.CanPurchase(product))
            return true;
        // Some sellers have covered their page already.
        HideLoading?.Invoke();
        await Tell(stack, CannotAffordViewController, product);
        return false;
    }

    async Task<bool> RunStages(Func<Task<bool>> pay)
    {
        var success = false;
        try
        {
            Begin?.Invoke();
            try
            {
                ShowLoading?.Invoke();
                success = await pay();
                Guard.CallAll(OnPurchaseResult, product.ReceivedItem, success);
            }
            finally
            {
                HideLoading?.Invoke();
            }
            Redraw?.Invoke(success);
            await (success ? Collect?.Invoke() ?? Task.CompletedTask : Tell(stack, PurchaseFailedViewController, product));
        }
        finally
        {
            await (End?.Invoke(success) ?? Task.CompletedTask);
        }
        return success;
    }

    async Task<bool> Pay(CancellationToken token)
    {
        try
        {
            return await economy.Purchase(product, token, Reason);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error($"The purchase of {product.TypeName} failed.", e);
            return false;
        }
    }
}
