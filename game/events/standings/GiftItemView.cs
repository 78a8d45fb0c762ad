namespace Wendlow;

/// Holds the prize on a step of the podium. The wrapped gift in a row of standings is a `GiftView`.
public sealed class GiftItemView : Node2D;
