namespace Tallymar;

/// What a quest asks for and what it gives. It is stored with the quest.
public interface IQuestConditionConfig
{
    /// The name of the tracker that advances the quest.
    string ConditionTypeName { get; }

    int TargetAmount { get; }

    /// A new item; null when the economy does not know its type.
    IEconomyItem? GetReward(Economy economy);

    /// The same for all conditions of one tracker and target.
    string GetId();
}
