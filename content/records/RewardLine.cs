namespace Wendlow.Content;

/// So many items of one type, given or taken.
public sealed class RewardLine(JsonEntry entry, int least = 1)
{
    public string ItemTypeName { get; } = entry.ItemType("ItemTypeName");
    public int Amount { get; } = entry.Whole("Amount", least);
}
