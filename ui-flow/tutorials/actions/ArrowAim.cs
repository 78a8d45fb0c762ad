namespace Vistrel;

/// How an action wants the arrow to stand. An anchor with a negative X counts as none.
readonly record struct ArrowAim(ArrowDirection Direction, Vector2? Anchor = null)
{
    public void Orient(IOnboardingItem item)
    {
        if (item is not IOnboardingArrowItem arrow)
            return;
        if (Anchor is { X: >= 0 } anchor)
            arrow.SetArrowDirection(Direction, anchor);
        else
            arrow.SetArrowDirection(Direction);
    }
}
