namespace Wendlow;

/// Opens offers, from wherever the player comes upon them.
public static class OfferExtensions
{
    /// Nothing happens for one without a screen.
    public static Task PushOffer(this FlowStack stack, FeatureContentTuple offer)
    {
        var screen = (offer.FeatureContent as IOfferFeatureContent)?.GetViewController();
        (screen as IDependentViewController<Economy, FeatureContentTuple>)?.Init(Wallet.Economy, offer);
        return screen is IViewController plain ? stack.Push(plain) : Task.CompletedTask;
    }
}
