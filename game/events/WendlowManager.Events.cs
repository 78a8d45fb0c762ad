/*
 * Keeps the events' setting and the offers' controller within static reach. `AddEvents` sets the
 * first and `StartOffers` the second; reading either before that throws.
 */
namespace Wendlow;

partial class WendlowManager
{
    static readonly PerRun<EventConfigScriptableObject?> OwnEventConfig = new(() => null);
    static readonly PerRun<EventFeatureController?> OwnOffers = new(() => null);

    public static EventConfigScriptableObject EventConfig
    {
        get => OwnEventConfig.Value ?? throw NotYet();
        set => OwnEventConfig.Value = value;
    }

    public static EventFeatureController OfferFeatureController
    {
        get => OwnOffers.Value ?? throw NotYet();
        set => OwnOffers.Value = value;
    }
}
