namespace Tallymar;

public interface ICappedItemTransactor : IItemTransactor
{
    /// Called before the economy knows any types, so those that this transactor keeps come along.
    void Init(Economy economy, IEnumerable<ICappedItemConfig> cappedItemConfigs);
}
