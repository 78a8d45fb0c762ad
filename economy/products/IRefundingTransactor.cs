namespace Tallymar;

/// A transactor to which nothing can be added, so that it has to give a price back by itself.
public interface IRefundingTransactor : IItemTransactor
{
    /// The action that it returns gives back all that has been spent since.
    Action PrepareRefund();
}
