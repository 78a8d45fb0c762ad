/*
 * Gives a kind of event its defaults, and ties its points to the `PVPEventCurrencyTransactor`.
 * `Create` makes them under `TypeName`, by which the transactor finds the running event. A derived
 * content has to override `EventIdPrefix` and `GetViewController` before either is called, since
 * both throw here; the rest does without.
 */
namespace LiveOps;

/// One kind of event, and at the same time the item type of its points. It bears the name of the schedule that runs it.
public class EventContent : ScriptableObjectItemConfig, IEventContent
{
    public ISegmentationProvider? SegmentationProvider { get; set; }

    public override Type ItemTransactorType => typeof(PVPEventCurrencyTransactor);
    /// <summary>
    /// The transactor's `GetItem` looks up the score by this, but points are booked under
    /// `TypeName`: an override that differs would show 0.
    /// </summary>
    public virtual string ContentId => TypeName;
    public virtual bool IsUnlocked => true;

    public override IEconomyItem Create(int amount) => new CurrencyItem(amount, TypeName);

    public override void OverrideConfig(IReadOnlyDictionary<string, IItemFactory> items, string json) => throw Lacks("settings to override");

    /// <summary>
    /// Without a provider everyone is in segment 0.
    /// </summary>
    public virtual int GetSegment() => SegmentationProvider?.GetSegment() ?? 0;

    public virtual string EventIdPrefix() => throw Lacks("prefix");

    public virtual BaseViewController GetViewController() => throw Lacks("screen");

    public virtual bool Completed(FeatureContentTuple tuple) => false;

    public virtual List<BundleItem>? GetEventRewards() => [];

    public virtual bool GetPushOnStart() => false;

    public virtual string? GetPushStartTerm() => null;

    public virtual bool GetPushOnEnd() => false;

    public virtual string? GetPushEndTerm() => null;

    public virtual int GetPushEndInterval() => 0;

    NotImplementedException Lacks(string what) => new($"{TypeName} has no {what}.");
}
