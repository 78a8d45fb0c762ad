/*
 * Gives a foldable group of rows the mark and click action that leaves have, so the tab can mark
 * both through one interface.
 */
namespace Vistrel;

/// A branch in the tree of the developer menu. Branches are never locked.
public sealed class ProgressionPathDevMenuLayoutItem(
    DevMenuLayoutItem.LayoutType layoutType, Action? onClickAction, string? title, bool currentPath, params DevMenuItem[] items)
    : DevMenuLayoutItem(layoutType, title, items), IProgressionPathDevMenuItem
{
    public ProgressionPathDevMenuLayoutItem(LayoutType layoutType, Action? onClickAction, bool currentPath, params DevMenuItem[] items)
        : this(layoutType, onClickAction, null, currentPath, items)
    {
    }

    public Action? OnClickAction => onClickAction;
    public bool CurrentPath { get; set; } = currentPath;
    public bool IsUnlocked => true;

    /// <summary>
    /// Does nothing, because the tab passes a lock state to branches and leaves alike, while
    /// `IsUnlocked` stays true here.
    /// </summary>
    public void SetUnlocked(bool unlocked) { }
}
