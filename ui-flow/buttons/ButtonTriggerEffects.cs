namespace Vistrel;

/// Sets off an effect at each click of a plain button: of `button` or, if none is given, of its own parent.
public sealed class ButtonTriggerEffects(ITriggerEffect multiTriggerEffect, Button? button = null) : Node
{
    protected override void Awake() => (button ?? (Button)Parent!).Clicked += multiTriggerEffect.Trigger;
}
