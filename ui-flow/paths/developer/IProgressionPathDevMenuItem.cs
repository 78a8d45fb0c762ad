namespace Vistrel;

/// A step in the tree of the developer menu.
public interface IProgressionPathDevMenuItem
{
    Action? OnClickAction { get; }

    /// Whether it is marked: the path leads through it, or it is a completed leaf.
    bool CurrentPath { get; set; }

    bool IsUnlocked { get; }

    void SetUnlocked(bool unlocked);
}
