namespace Wendlow;

/// An item type that stands for what can be spared of another.
public interface ISurplusCurrencyConfig
{
    /// As of the last `Refresh`.
    int SurplusAmount { get; }

    IItemFactory TrackingFactory { get; }

    void Refresh();
}
