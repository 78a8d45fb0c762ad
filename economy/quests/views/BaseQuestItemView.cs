namespace Tallymar;

/// What a list of quests needs of its rows.
public abstract class BaseQuestItemView : Node2D, IItemView<IEconomyItem>, ITypedItemView<IEconomyItem>
{
    /// The placement of its quest; null without one.
    public abstract string? TypeName { get; }

    string ITypedItemView<IEconomyItem>.TypeName => TypeName ?? "";

    /// Binds the row to a quest, or to none, and fills it. The other two are its steps.
    public void Init(IEconomyItem? quest, QuestSystem questSystem, Economy economy)
    {
        Init(quest!);
        Init(questSystem, economy);
    }

    public abstract void Init(IEconomyItem item);
    public abstract void Init(QuestSystem questSystem, Economy economy);
    public abstract IEconomyItem? GetItem();
    public abstract Button? GetClaimButton();
    public abstract IEconomyItem? GetReward(Economy economy);
}
