namespace Tallymar;

/// The place of whatever item a view shows, such as its counter. Looked up anew each time; the middle of the screen while there is none.
public sealed class ItemMoveTarget(IItemView<IEconomyItem>? itemSource = null, ItemVisualsHandle? visualsHandle = null) : IMoveTarget
{
    public MoveTargetHandle? Handle => visualsHandle?.GetVisualConfig(itemSource?.GetItem())?.MoveTargetHandle;

    public Vector3 Position => Handle?.Position ?? Vector3.Zero;
    public Quaternion Rotation => Handle?.Rotation ?? Quaternion.Identity;
    public Vector3 Scale => Handle?.Scale ?? Vector3.One;
}
