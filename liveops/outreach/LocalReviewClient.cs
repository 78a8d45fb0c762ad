namespace LiveOps;

/// A store decides for itself whether it shows its prompt. Without a store the answer is always that it does not.
public sealed class LocalReviewClient : IReviewClient
{
    public Task<(ReviewErrorCode Error, string? Ticket)> RequestReviewFlow() => Task.FromResult<(ReviewErrorCode, string?)>((ReviewErrorCode.NoError, "local"));

    public Task<ReviewErrorCode> LaunchReviewFlow(string? ticket) =>
        Task.FromResult(ticket == null ? ReviewErrorCode.ErrorLaunchingFlow : ReviewErrorCode.NoError);
}
