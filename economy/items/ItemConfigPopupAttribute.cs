namespace Tallymar;

/// Marks a text that holds the name of an item type.
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ItemConfigPopupAttribute : Attribute;
