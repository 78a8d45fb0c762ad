namespace LiveOps;

/// For a game without a store: nothing is shown, and yet it reports success, since a store need not show its prompt either.
public sealed class LocalReviewClient : IReviewClient
{
    public Task<(ReviewErrorCode Error, string? Ticket)> RequestReviewFlow() => Task.FromResult<(ReviewErrorCode, string?)>((ReviewErrorCode.NoError, "local"));

    public Task<ReviewErrorCode> LaunchReviewFlow(string? ticket) =>
        Task.FromResult(ticket == null ? ReviewErrorCode.ErrorLaunchingFlow : ReviewErrorCode.NoError);
}
