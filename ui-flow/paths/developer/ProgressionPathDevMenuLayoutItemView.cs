namespace Vistrel;

/// A branch of the tree, which folds. Its mark stands behind its title.
public sealed class ProgressionPathDevMenuLayoutItemView : DevMenuLayoutItemView
{
    readonly CheckMark _completedContent = new();

    public ProgressionPathDevMenuLayoutItemView() : base(DevMenuLayoutItem.LayoutType.Foldout)
    {
        Head.Add(_completedContent);
        Head.Find<Label>()!.Add(new Button { Free = true }).Clicked += () => (Item as IProgressionPathDevMenuItem)?.OnClickAction?.Invoke();
    }

    public override void Init(DevMenuItem item)
    {
        base.Init(item);
        if (item is IProgressionPathDevMenuItem branch)
            _completedContent.Active = branch.CurrentPath;
    }
}
