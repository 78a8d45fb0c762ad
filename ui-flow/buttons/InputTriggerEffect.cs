namespace Vistrel;

/// Sets off effects for what the pointer does to its parent, be that a button or anything else that is solid.
public sealed class InputTriggerEffect : Node, IPointerListener
{
    /// While this button is switched off, nothing happens.
    public Button? Selectable { get; set; }

    public ITriggerEffect? PointerDownTriggerEffect { get; set; }
    public ITriggerEffect? PointerUpTriggerEffect { get; set; }

    /// At every crossing, with or without a press.
    public ITriggerEffect? PointerEnterTriggerEffect { get; set; }
    public ITriggerEffect? PointerExitTriggerEffect { get; set; }

    public bool HasSelectable => Selectable != null;

    public bool IsInteractable => Selectable is { Enabled: true };

    void IPointerListener.Hear(PointerSignal signal)
    {
        if (HasSelectable && !IsInteractable)
            return;
        var effect = signal switch
        {
            PointerSignal.Down => PointerDownTriggerEffect,
            PointerSignal.Up => PointerUpTriggerEffect,
            PointerSignal.Enter => PointerEnterTriggerEffect,
            _ => PointerExitTriggerEffect,
        };
        effect?.Trigger();
    }
}
