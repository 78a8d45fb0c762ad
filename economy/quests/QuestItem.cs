using Newtonsoft.Json;

namespace Tallymar;

/// A goal with a reward. Its amount is the progress, which may pass the goal; its type is the placement in which it stands.
public class QuestItem : CurrencyItem, IIdentifiableItem, ISelfCappedItem
{
    [JsonProperty("target")] int _targetAmount;

    public QuestItem()
    {
    }

    public QuestItem(int amount, string typeName, int id = -1, int targetAmount = 0) : base(amount, typeName)
    {
        ID = id;
        _targetAmount = targetAmount;
    }

    /// −1 until it is stored.
    [JsonProperty("id")] public int ID { get; private set; } = -1;

    [JsonProperty("claimed")] public bool Claimed { get; private set; }

    [JsonProperty("conditionConfig", NullValueHandling = NullValueHandling.Ignore), JsonConverter(typeof(MultitypeConverter<IQuestConditionConfig>))]
    public IQuestConditionConfig? Condition { get; set; }

    /// The condition's target, unless the quest has one of its own. Without either it cannot be reached.
    public int MaxAmount
    {
        get => _targetAmount >= 1 ? _targetAmount : Condition?.TargetAmount ?? int.MaxValue;
        set => _targetAmount = value;
    }

    /// The goal is reached, whether the reward has been claimed or not. `QuestCompleted` says the same.
    public bool Completed => QuestCompletedAfterProgress(0);
    public bool QuestCompleted => Completed;

    /// The share of the way that is done; more than 1 beyond the goal.
    public float AmountNormalized => (float)Amount / MaxAmount;

    public void SetID(int id) => ID = id;

    public bool QuestCompletedAfterProgress(int amount) => (long)Amount + amount >= MaxAmount;

    public int GetClampedAmount() => Math.Max(0, Math.Min(Amount, MaxAmount));

    public T? GetCondition<T>() where T : class, IQuestConditionConfig => (T?)Condition;

    /// Without the system this saves nothing and tells nobody.
    public void SetClaimed(QuestSystem? questSystem, bool claimed)
    {
        Claimed = claimed;
        questSystem?.UpdateQuest(this);
    }
}
