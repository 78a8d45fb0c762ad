namespace Wendlow;

/// Counts the help that each local has had. A city behind the player in which all is done needs no entries: that she was there says enough.
/// Entries of locals that the service no longer tells of stay as they are.
public sealed class HelpPersonItemTransactor : CappedItemTransactor<CurrencyItem>
{
    /// For somebody who is no longer known.
    const int UsualSteps = 5;

    Action<IEconomyItem, IItemFactory?, int>? _updateAction;

    /// Stored locals who have had all their help, whatever their city.
    public int AmountFullInCity => Data.Items.Count(item => item.Amount >= (ConfigOf(item.TypeName)?.MaxAmount ?? UsualSteps));

    static JourneyData Journey => WendlowUserDataManager.CurrentJourney;

    /// Forgets the types of the locals that it knows. Called before those of the cities are registered.
    public void Init() => ForgetConfigs();

    /// A city may ask for fewer steps than when the page was written.
    public override void Init(Economy economy, IEnumerable<ICappedItemConfig> cappedItemConfigs)
    {
        Init();
        base.Init(economy, cappedItemConfigs);
        Data.Items.ForEach(CapItem);
    }

    /// Hears of every step of help: what was added, to whom, and how many she has had now. Her first entry is told before it is capped.
    public void SetItemUpdatedAction(Action<IEconomyItem, IItemFactory?, int>? updateAction) => _updateAction = updateAction;

    public void CapItem(IEconomyItem item)
    {
        if (ConfigOf(item.TypeName) is { } config)
            item.Amount = Math.Clamp(item.Amount, 0, config.MaxAmount);
    }

    public override IEconomyItem GetItem(IItemFactory itemFactory) =>
        itemFactory is not HelpCityPersonItemConfig local ? itemFactory.Create(0)
        : IsNewest(local) || Data.Find(local.TypeName) != null ? base.GetItem(local)
        : local.Create(Journey.SaveDataForCity((int)local.CityId) == null ? 0 : local.MaxAmount);

    public override void Add(IEconomyItem item)
    {
        if (ConfigOf(item.TypeName) is not { } config)
            return;
        var stored = Data.Find(item.TypeName);
        base.Add(item);
        _updateAction?.Invoke(item, config, (stored ?? item).Amount);
    }

    public override void EndTransaction()
    {
        var behind = Data.Items
            .Select(item => (Item: item, Local: ConfigOf(item.TypeName) as HelpCityPersonItemConfig))
            .Where(entry => entry.Local != null && !IsNewest(entry.Local))
            .GroupBy(entry => entry.Local!.CityId);
        foreach (var city in behind.Where(city => city.All(entry => entry.Item.Amount >= entry.Local!.MaxAmount)).ToArray())
            foreach (var (item, _) in city)
                Data.Remove(item);
        base.EndTransaction();
    }

    /// Before the journey has begun, every city may be the first.
    static bool IsNewest(HelpCityPersonItemConfig local) => Journey.CompletedBoards is not [.., var newest] || newest.BoardId == local.CityId;
}
