namespace Wendlow;

/// A section that tells its host of its purchases.
public interface IPurchaseResult
{
    void SetLoadingContent(Node? loadingContent);

    void SetOnPurchaseStart(Action? callback);

    /// The callback hears only of purchases that have succeeded.
    void SetOnPurchaseResult(Action<IEconomyItem, bool>? callback);
}
