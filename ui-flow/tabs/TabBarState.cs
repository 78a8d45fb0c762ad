namespace Vistrel;

public enum TabBarState
{
    Normal = 0,
    Selected = 1,
    Disabled = 2,
}
