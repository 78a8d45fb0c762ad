namespace Wendlow;

/// Films may interrupt the game, be it in one place only. Where they never do, nobody needs to buy time without them.
public sealed class InterstitialsCondition : ICondition
{
    static readonly string[] Places =
    [
        "post_question_interstitial_enabled", "post_vs_interstitial_enabled", "post_job_interstitial_enabled", "landmark_failed_interstitial_enabled",
    ];

    public bool Evaluate() => RewardedInterstitialsController.Enabled || Places.Any(FirebaseManager.GetRemoteConfigBoolValue);
}
