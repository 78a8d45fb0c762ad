namespace Tallymar;

/// The ways of paying that look different.
public enum PriceType
{
    /// With items.
    Default,

    /// By watching a film.
    RewardedAdPlacementItem,

    /// With nothing, or with what comes back by itself.
    FreeItemConfig,
}
