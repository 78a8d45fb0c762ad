namespace Wendlow;

/// The picture and the names of another look, with the view and the destination that they have in one place.
public sealed class PlacedVisualConfig(IItemVisualConfig usual, ItemVisualsHandle visuals, Func<Node> template, MoveTargetHandle? target) : IItemVisualConfig
{
    public string? ContextName => visuals.Name;
    public Picture? Icon => usual.Icon;
    public Func<Node>? ItemViewPrefab => template;
    public MoveTargetHandle? MoveTargetHandle => target;
    public string Description => usual.Description;
    public BaseViewController? OnClickViewController => usual.OnClickViewController;
    public int MinVisibleAmount => usual.MinVisibleAmount;

    public string GetName(int amount) => usual.GetName(amount);

    public Task<Picture?> GetIconAsync(CancellationToken token) => usual.GetIconAsync(token);
}
