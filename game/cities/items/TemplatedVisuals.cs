namespace Wendlow;

/// A look of something that the service tells of. Its place, its view and where it flies are the same for all of its kind, and come from a template.
public abstract class TemplatedVisuals(IItemVisualConfig template) : IItemVisualConfig
{
    public string SingularName { get; protected set; } = "";
    public string Description { get; protected set; } = "";

    public string? ContextName => template.ContextName;
    public virtual Picture? Icon => template.Icon;
    public Func<Node>? ItemViewPrefab => template.ItemViewPrefab;
    public MoveTargetHandle? MoveTargetHandle => template.MoveTargetHandle;
    public BaseViewController? OnClickViewController => template.OnClickViewController;
    public int MinVisibleAmount => 0;

    public string GetName(int amount) => SingularName;

    public virtual Task<Picture?> GetIconAsync(CancellationToken token) => IItemVisualConfig.NothingToLoad;
}
