namespace Vistrel;

/// How something stands that can be chosen; idle until the first choice.
public enum SelectableState
{
    Idle = 0,
    Deselected = 1,
    Selected = 2,
}
