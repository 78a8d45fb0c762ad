namespace Tallymar;

/// Advances the quests whose condition names it, and says how they look and read.
public interface IQuestTracker : ITypedObject
{
    /// Hears of the progress before and after a count.
    Action<IQuestTracker, int, int>? QuestProgressAction { get; set; }

    /// The progress of quests is kept in an economy of its own; `mainEconomy` has what the player owns.
    void Init(Economy questEconomy, Economy mainEconomy);

    void RegisterQuest(QuestItem questItem);
    void UnregisterQuest(QuestItem questItem);

    Picture? GetQuestIcon(QuestItem questItem);
    Picture? GetCollectionIcon(QuestItem questItem);
    Picture? GetRewardIcon(QuestItem questItem, Economy economy);

    string GetQuestTitle(QuestItem questItem);
    string GetQuestDescription(QuestItem questItem);
}
