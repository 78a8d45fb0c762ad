namespace LiveOps;

/// A store's own prompt for a review.
public interface IReviewClient
{
    /// The ticket is good for one launch.
    Task<(ReviewErrorCode Error, string? Ticket)> RequestReviewFlow();

    Task<ReviewErrorCode> LaunchReviewFlow(string? ticket);
}

public enum ReviewErrorCode
{
    NoError,
    StoreNotFound,
    ErrorRequestingFlow,
    ErrorLaunchingFlow,
}
