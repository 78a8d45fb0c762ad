namespace LiveOps;

/// Points that are kept on a page of the player's and begin at 0 whenever their event becomes available, also after a restart.
/// No event has such points yet: theirs are kept by the `PVPEventCurrencyTransactor`.
public class LocalEventCurrencyTransactor : UserDataItemTransactor<CurrencyItem>, IEventTransactor
{
    readonly HashSet<string> _available = [];

    public override string DevMenuCategory { get; set; } = "Events";

    public virtual void SetFeatureAvailable(IFeature feature, IFeatureContent featureContent, bool available)
    {
        if (!available)
            _available.Remove(featureContent.TypeName);
        else if (_available.Add(featureContent.TypeName))
            Data.Find(featureContent.TypeName)?.Amount = 0;
    }
}
