namespace Tallymar;

/// What a list of quests needs of its rows. A row gets its quest first, and then the system that describes it.
public abstract class BaseQuestItemView : Node2D, IItemView<IEconomyItem>, ITypedItemView<IEconomyItem>
{
    /// The placement of its quest; null without one.
    public abstract string? TypeName { get; }

    string ITypedItemView<IEconomyItem>.TypeName => TypeName ?? "";

    public abstract void Init(IEconomyItem item);
    public abstract void Init(QuestSystem questSystem, Economy economy);
    public abstract IEconomyItem? GetItem();
    public abstract Button? GetClaimButton();
    public abstract IEconomyItem? GetReward(Economy economy);
}
