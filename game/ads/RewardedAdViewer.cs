namespace Wendlow;

/// Lets the economy take advertisements as a price.
public sealed class RewardedAdViewer : IRewardedAdViewer
{
    public bool PlacementAvailable(string placement) => AdsManager.PlacementAvailable(placement);

    public Task<bool> ViewAd(string productName, string placement, CancellationToken token) => AdsManager.ViewAd(placement, token);
}
