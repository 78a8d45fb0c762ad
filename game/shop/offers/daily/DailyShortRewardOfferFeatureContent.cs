namespace Wendlow;

/// Small gifts that are taken in their order, and an extra one as the last product. The count is the steps taken in this period.
public sealed class DailyShortRewardOfferFeatureContent : FilmOfferFeatureContent
{
    public override string OfferTypeTrackingId => "DailyShortReward";
}
