// `Vistrel` has a class of the same name, so this namespace is not known everywhere.
namespace Tallymar.Hud;

/// What a plain list of running features needs of its items.
public abstract class BaseFeatureHUDItemView : Node2D, IItemView<FeatureContentTuple>, ITypedItemView<FeatureContentTuple>, IClickableItemView
{
    public abstract string TypeName { get; }

    public abstract void Init(FeatureContentTuple item);

    public abstract FeatureContentTuple GetItem();

    public abstract void RegisterCallback(Action<IClickableItemView> action);

    public abstract void UnregisterCallback();
}
