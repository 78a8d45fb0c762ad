namespace Tallymar;

public interface ICappedByLevelItemTransactor : IItemTransactor
{
    /// Called before the economy knows any types, so those that this transactor keeps come along.
    void Init(Economy economy, IEnumerable<ICappedByLevelItemConfig> cappedItemConfigs);
}
