namespace Tallymar;

/// A transactor whose transactions last beyond a call. Purchases wait for them.
public interface IAwaitableTransactor
{
    /// Whether the running transaction went well.
    Task<bool> WaitForTransaction(CancellationToken token);

    void RegisterOnTransactionComplete(Action<bool> onComplete);
}
