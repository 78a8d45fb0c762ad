namespace Wendlow;

/// Products that are bought one after the other. The count is the next step, so the cap has to be the number of steps.
public sealed class RewardLadderOfferFeatureContent : OfferFeatureContent
{
    public override string OfferTypeTrackingId => "RewardLadder";

    /// Also with `IsLifetimeCap` each period begins with the first step.
    public override void Activate(IFeature feature) => Economy?.UpdateItem(Create(0));
}
