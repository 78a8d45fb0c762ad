namespace Wendlow;

/// An offer in the middle of play, which goes by itself, though not while she is buying or looks at another screen.
public sealed class SimpleThemedOfferViewControllerAutoClose : SimpleThemedOfferViewController
{
    bool _buying;

    public float TimerDurationInSeconds { get; set; } = 4;

    public override async Task InternalPush(FlowStack stack, ShopView view, CancellationToken token)
    {
        using var shown = CancellationTokenSource.CreateLinkedTokenSource(token);
        CountDown(shown.Token).Forget();
        try
        {
            await base.InternalPush(stack, view, token);
        }
        finally
        {
            shown.Cancel();
        }
    }

    protected override Task Show(CancellationToken token)
    {
        ShowSeconds(TimerDurationInSeconds);
        return base.Show(token);
    }

    protected override void BeginPurchase(BaseShopItemView cell, IProductItem product)
    {
        _buying = true;
        base.BeginPurchase(cell, product);
    }

    protected override Task EndPurchase(bool success, BaseShopItemView cell, IProductItem product)
    {
        _buying = false;
        return base.EndPurchase(success, cell, product);
    }

    async Task CountDown(CancellationToken token)
    {
        var deadline = Game.RealTime + TimerDurationInSeconds;
        while (_buying || Stack.CurrentViewController != this || Game.RealTime < deadline)
        {
            ShowSeconds(Math.Max(0, deadline - Game.RealTime));
            await Game.NextFrame(token);
        }
        Close();
    }

    /// Rounded twice, since what is a hair above four seconds would read as five.
    void ShowSeconds(double left) => (View as SimpleThemedOfferViewAutoClose)?.AutoCloseTimerText.Text = $"{Math.Ceiling(Math.Round(left, 3))}";
}
