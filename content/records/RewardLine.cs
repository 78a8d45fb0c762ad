namespace Wendlow.Content;

/// So many items of one type, given or taken.
public sealed class RewardLine(Row row, int least = 1)
{
    public string ItemTypeName { get; } = row.ItemType("ItemTypeName");
    public int Amount { get; } = row.Whole("Amount", least);
}
