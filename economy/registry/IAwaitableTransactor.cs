namespace Tallymar;

/// A transactor whose transactions last beyond a call, as they would on a server. Purchases wait for them. This game has none.
public interface IAwaitableTransactor
{
    /// Whether the running transaction went well.
    Task<bool> WaitForTransaction(CancellationToken token);

    void RegisterOnTransactionComplete(Action<bool> onComplete);
}
