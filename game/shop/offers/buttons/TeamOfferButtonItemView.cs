namespace Wendlow;

/// The button of an offer for the team, which wears its badge.
public sealed class TeamOfferButtonItemView : OfferButtonItemView
{
    protected override Picture IconOf(OfferFeatureContent offer, ItemVisualsHandle visuals) => OfferExtensions.TeamAvatar() ?? Icons.Team;
}
