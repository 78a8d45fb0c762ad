namespace Wendlow;

/// Marks the place of a gift in a view.
public sealed class GiftItemView : Node2D;
