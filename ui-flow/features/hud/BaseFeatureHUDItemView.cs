namespace Vistrel;

/// What a `FeaturesHUDView` needs of its items. `Tallymar.Hud` has another class of this name, for its own plain list.
public abstract class BaseFeatureHUDItemView : Node2D, IItemView<FeatureContentTuple>, ITypedItemView<FeatureContentTuple>, IClickableItemView
{
    /// None without a content.
    public abstract string? TypeName { get; }

    string ITypedItemView<FeatureContentTuple>.TypeName => TypeName ?? "";

    public abstract void Init(FeatureContentTuple item);
    public abstract FeatureContentTuple GetItem();
    public abstract void RegisterCallback(Action<IClickableItemView> action);
    public abstract void UnregisterCallback();
    public abstract void SetVisibleState(bool visible);
    public abstract void SetVisibleState(bool visible, float delay);
    public abstract void SetRemoveState(bool removed);
}
