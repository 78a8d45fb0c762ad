namespace Olvix;

/// Gives the toggle to which it is added two looks, and an effect for each way of switching.
public sealed class ToggleEffects : Node
{
    public BoolStateChanger? StateSwitcher { get; init; }
    public MultiTriggerEffect? ToggleOnTriggerEffect { get; init; }
    public MultiTriggerEffect? ToggleOffTriggerEffect { get; init; }

    public void OnValueChanged(bool isOn)
    {
        if (Shown)
            (isOn ? ToggleOnTriggerEffect : ToggleOffTriggerEffect)?.Trigger();
        StateSwitcher?.SetStateAnimated(isOn, this);
    }

    protected override void Awake()
    {
        var toggle = (Toggle)Parent!;
        toggle.Updated += OnValueChanged;
        StateSwitcher?.SetState(toggle.On);
    }
}
