namespace Wendlow;

/// What the question screen needs of the offer to go on with a job that was lost.
public interface IJobPlayOnViewController : IViewController
{
    void Init(List<IEconomyItem> products);

    void SetOnPurchaseResult(Action<bool> onPurchaseResult);

    /// `question` is the one that would come next.
    void SetJobItem(Economy economy, JobItemConfig jobItemConfig, WendlowQuestion question, IEconomyItem? questionReward, IQuestionTypeData typeData,
        int progress, Picture? image);

    /// What the steps since the last checkpoint are worth in events, and how many they are.
    void SetEventItems(IReadOnlyList<IEconomyItem> eventItems, int amount);
}
