namespace Tallymar;

/// A transactor that keeps balances within caps that follow a level.
public interface ICappedByLevelItemTransactor : IItemTransactor
{
    /// The economy knows no types yet.
    void Init(Economy economy, IEnumerable<ICappedByLevelItemConfig> cappedItemConfigs);
}
