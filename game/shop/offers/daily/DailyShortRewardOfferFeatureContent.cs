namespace Wendlow;

/// Small gifts that are taken in their order, and an extra one as the last product. The count is the steps taken in this period.
/// There must be five products: the popup has places for four steps and the extra one.
public sealed class DailyShortRewardOfferFeatureContent : FilmOfferFeatureContent
{
    public override string OfferTypeTrackingId => "DailyShortReward";
}
