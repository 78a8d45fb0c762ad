namespace Tallymar;

/// A transactor that keeps balances within fixed caps.
public interface ICappedItemTransactor : IItemTransactor
{
    /// The economy knows no types yet.
    void Init(Economy economy, IEnumerable<ICappedItemConfig> cappedItemConfigs);
}
