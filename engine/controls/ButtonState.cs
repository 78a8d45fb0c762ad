namespace Engine;

/// How a button stands to the pointer; the numbers are used by looks that list their states.
public enum ButtonState
{
    Normal = 0,
    Highlighted = 1,
    Pressed = 2,
    Selected = 3,
    Disabled = 4,
}
