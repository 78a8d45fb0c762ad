namespace Vistrel;

/// A leaf of the tree: its name and its mark, dimmed while it is locked.
public sealed class ProgressionPathDevMenuItemView : DevMenuLabelItemView
{
    const float LockedAlpha = 0.5f;

    readonly CheckMark _completedContent = new() { Anchor = Anchor.Right };

    public ProgressionPathDevMenuItemView()
    {
        Add(_completedContent);
        Add(new Button { Free = true }).Clicked += () => (Item as IProgressionPathDevMenuItem)?.OnClickAction?.Invoke();
    }

    public override void Init(DevMenuItem item)
    {
        base.Init(item);
        if (item is not ProgressionPathDevMenuItem leaf)
            return;
        _completedContent.Active = leaf.CurrentPath;
        Alpha = leaf.IsUnlocked ? 1 : LockedAlpha;
    }
}
