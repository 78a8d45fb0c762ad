namespace LiveOps;

/// Lets the store ask the player for a review.
public static class ReviewHandler
{
    static readonly PerRun<IReviewClient> Own = new(() => new LocalReviewClient());

    public static IReviewClient Client { get => Own.Value; set => Own.Value = value; }

    /// True when the store has done its part. Nobody learns whether she has written one.
    public static async Task<bool> RequestReview()
    {
        var (error, ticket) = await Client.RequestReviewFlow();
        if (error != ReviewErrorCode.NoError)
        {
            Log.Error("Error requesting review flow: " + error);
            return false;
        }
        error = await Client.LaunchReviewFlow(ticket);
        if (error != ReviewErrorCode.NoError)
            Log.Error("Error launching review flow: " + error);
        return error == ReviewErrorCode.NoError;
    }
}
