namespace Olvix;

/// Brings a whole group of things in or out. What is out, or on its way out, cannot be touched.
public static class CanvasGroupExtension
{
    public static void SetCanvasGroupEnabled(this Node2D group, bool enabled) => group.DOFadeCanvasGroupEnabled(enabled, 0);

    public static void DOFadeCanvasGroupEnabled(this Node2D group, bool enabled, float duration)
    {
        group.Interactive = group.Touchable = enabled;
        new CanvasGroupTriggerEffect(group, enabled ? 1 : 0, duration).Trigger();
    }
}
