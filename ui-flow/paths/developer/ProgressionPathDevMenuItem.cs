namespace Vistrel;

/// A leaf in the tree of the developer menu.
public sealed class ProgressionPathDevMenuItem(Action? onClickAction, string title, bool currentPath)
    : DevMenuLabelItem(() => title), IProgressionPathDevMenuItem
{
    public Action? OnClickAction => onClickAction;
    public bool CurrentPath { get; set; } = currentPath;
    public bool IsUnlocked { get; private set; }

    public void SetUnlocked(bool unlocked) => IsUnlocked = unlocked;
}
