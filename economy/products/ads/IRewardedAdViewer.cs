namespace Tallymar;

/// Shows the advertisements that are watched for a reward.
public interface IRewardedAdViewer
{
    bool PlacementAvailable(string placement);

    /// True when the player has earned the reward.
    Task<bool> ViewAd(string productName, string placement, CancellationToken token);
}
