namespace Vistrel;

/// Gives an effect to the click of a plain button: the one named, or its parent.
public sealed class ButtonTriggerEffects(ITriggerEffect multiTriggerEffect, Button? button = null) : Node
{
    protected override void Awake() => (button ?? (Button)Parent!).Clicked += multiTriggerEffect.Trigger;
}
