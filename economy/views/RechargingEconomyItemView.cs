namespace Tallymar;

/// A balance that grows back, with the time until there is more. The bar moves on between two steps.
public sealed class RechargingEconomyItemView : CappedEconomyItemView
{
    const float UpdateInterval = 1;

    public TextSetRemainingTime? SetRemainingTime { get; init; }

    /// Not above zero when nothing is on its way.
    public TimeSpan TimeUntilNext => Growing is var (config, item) && !config.IsFull(item) ? config.TimeNext(item) - Economy!.Now : TimeSpan.Zero;

    (IRechargingItemConfig Config, RechargingItem Item)? Growing =>
        Factory is IRechargingItemConfig config && Economy!.GetItem(config) is RechargingItem item ? (config, item) : null;

    public override void Init(Economy economy, IItemFactory itemFactory)
    {
        base.Init(economy, itemFactory);
        ShowTime();
    }

    protected override void OnItemUpdated(IEconomyItem item, IItemFactory itemFactory)
    {
        base.OnItemUpdated(item, itemFactory);
        ShowTime();
    }

    protected override void Appeared()
    {
        base.Appeared();
        ShowTime();
        Every(UpdateInterval, ShowTime);
    }

    void ShowTime()
    {
        if (Growing is not var (config, item))
            return;
        SetRemainingTime?.Show(TimeUntilNext, config);
        if (!IsCounting)
            SetProgress?.SetProgress(config.Progress(item, Economy!.Now));
    }
}
