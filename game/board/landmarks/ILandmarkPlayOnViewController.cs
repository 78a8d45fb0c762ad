namespace Wendlow;

/// What a landmark run needs of the offer to try a failed question again.
public interface ILandmarkPlayOnViewController : IViewController
{
    void Init(List<IEconomyItem> products);
    void SetOnPurchaseResult(Action<bool> onPurchaseResult);

    /// `type` is the kind of the next tile that secures her progress, `distance` how far that is.
    void SetText(string type, string distance);

    void SetLandmarkItem(Economy economy, SightsItemConfig landmark, float progress);

    /// What the answers since the last checkpoint are worth in events, and how many they are.
    void SetEventItems(IReadOnlyList<IEconomyItem> eventItems, int amount);
}
