namespace Olvix;

/// Lets a strip that has too little room show its children one after the other.
public static class ScrollRectAutoScrollExtensions
{
    public static void StartAutoScroll(this ScrollView? scrollRect, float intervalSeconds, float animationDuration)
    {
        if (scrollRect.IsAlive())
            (ScrollerOf(scrollRect) ?? scrollRect.Add(new ScrollRectAutoScroller(scrollRect))).Begin(intervalSeconds, animationDuration);
    }

    public static void StopAutoScroll(this ScrollView? scrollRect) => ScrollerOf(scrollRect)?.ManualStop();

    static ScrollRectAutoScroller? ScrollerOf(ScrollView? scrollRect) => scrollRect?.Children.OfType<ScrollRectAutoScroller>().FirstOrDefault();
}
