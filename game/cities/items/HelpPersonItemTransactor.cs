namespace Wendlow;

/// Counts the help that each local has had. A city behind the player in which all is done needs no entries: that she was there says enough.
public sealed class HelpPersonItemTransactor : CappedItemTransactor<CurrencyItem>
{
    static JourneyData Journey => WendlowUserDataManager.CurrentJourney;

    public override IEconomyItem GetItem(IItemFactory itemFactory) =>
        itemFactory is HelpCityPersonItemConfig local && !IsNewest(local) && Data.Find(local.TypeName) == null
            ? local.Create(Journey.SaveDataForCity(local.CityId) == null ? 0 : local.MaxAmount)
            : base.GetItem(itemFactory);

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
