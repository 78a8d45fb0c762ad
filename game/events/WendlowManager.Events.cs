namespace Wendlow;

partial class WendlowManager
{
    static readonly PerRun<EventConfigScriptableObject?> OwnEventConfig = new(() => null);
    static readonly PerRun<EventFeatureController?> OwnOffers = new(() => null);

    public static EventConfigScriptableObject EventConfig
    {
        get => OwnEventConfig.Value ?? throw new InvalidOperationException("Nobody has told of the events yet.");
        set => OwnEventConfig.Value = value;
    }

    /// Knows which offers run.
    public static EventFeatureController OfferFeatureController
    {
        get => OwnOffers.Value ?? throw new InvalidOperationException("Nobody has started the offers yet.");
        set => OwnOffers.Value = value;
    }
}
