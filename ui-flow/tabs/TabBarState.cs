namespace Vistrel;

/// The looks of a button in the tab bar.
public enum TabBarState
{
    Normal = 0,
    Selected = 1,
    Disabled = 2,
}
