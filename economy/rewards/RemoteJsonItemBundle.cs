namespace Tallymar;

/// A reward as services and settings write it.
public sealed class RemoteJsonItemBundle(List<RemoteJsonBundleLineItem>? items = null)
{
    public List<RemoteJsonBundleLineItem>? Items { get; set; } = items;

    public RemoteJsonItemBundle Clone() => new(Items?.ConvertAll(line => new RemoteJsonBundleLineItem(line.ItemTypeName, line.Amount)));

    /// New items, and more of them the farther the player has come, rounded up. What this game does not know is left out.
    public List<IEconomyItem> GetEconomyItems(Economy economy) =>
        ItemsOf(economy, line => (int)MathF.Ceiling(economy.GetProgressItemFactoryScale(line.ItemTypeName) * line.Amount));

    /// The same for every player, however far she has come.
    public List<IEconomyItem> GetItemsAsWritten(Economy economy) => ItemsOf(economy, line => line.Amount);

    List<IEconomyItem> ItemsOf(Economy economy, Func<RemoteJsonBundleLineItem, int> amount)
    {
        var rewards = new List<IEconomyItem>();
        foreach (var line in Items ?? [])
            if (economy.GetFactory(line.ItemTypeName) is { } factory)
                rewards.Add(factory.Create(amount(line)));
            else if (!string.IsNullOrEmpty(line.ItemTypeName) && line.ItemTypeName != RemoteJsonBundleLineItem.Empty)
                Log.Error($"ItemTypeName {line.ItemTypeName} not found in Economy.");
        return rewards;
    }
}
