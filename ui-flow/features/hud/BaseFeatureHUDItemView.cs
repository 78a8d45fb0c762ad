namespace Vistrel;

/// What a list of running features needs of its items.
public abstract class BaseFeatureHUDItemView : Node2D, IItemView<FeatureContentTuple>, ITypedItemView<FeatureContentTuple>, IClickableItemView
{
    public abstract string TypeName { get; }

    public abstract void Init(FeatureContentTuple item);
    public abstract FeatureContentTuple GetItem();
    public abstract void RegisterCallback(Action<IClickableItemView> action);
    public abstract void UnregisterCallback();
    public abstract void SetVisibleState(bool visible);
    public abstract void SetVisibleState(bool visible, float delay);
    public abstract void SetRemoveState(bool removed);
}
