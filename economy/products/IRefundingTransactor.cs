namespace Tallymar;

/// A transactor to which nothing can be added, so that it has to give a price back by itself.
public interface IRefundingTransactor : IItemTransactor
{
    /// What it gives back when called is all that has been spent since.
    Action PrepareRefund();
}
