namespace Olvix;

/// Lets a text rise from a point, such as "Soon" from a locked button.
public sealed class TooltipTriggerEffect(Node2D spawnPoint) : ITriggerEffect
{
    public float Duration { get; init; } = 1;
    public float YPosMove { get; init; } = 100;

    /// Shows the text of `I2Term` instead of `Text`.
    public bool UseLocalization { get; init; }
    public string Text { get; init; } = "";
    public string I2Term { get; init; } = "";

    public void Trigger() => ToolTipManager.Instance.ShowTextToolTip(UseLocalization ? Terms.Get(I2Term) : Text, spawnPoint, Duration, YPosMove, 1);
}
