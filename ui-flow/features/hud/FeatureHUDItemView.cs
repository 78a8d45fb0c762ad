namespace Vistrel;

/// One running feature at the edge of the screen. It cannot be pressed; those that can, derive from it.
public class FeatureHUDItemView : BaseFeatureHUDItemView, IOnboardingHideable
{
    FeatureContentTuple _item;

    /// The higher, the earlier it stands among its neighbours.
    public int Priority { get; set; }

    public BoolStateChanger? VisibleStateChanger { get; init; }
    public BoolStateChanger? RemovedStateChanger { get; init; }

    public override string? TypeName => _item.TypeName;

    public override void Init(FeatureContentTuple item) => _item = item;

    public override FeatureContentTuple GetItem() => _item;

    public override void RegisterCallback(Action<IClickableItemView> action) { }

    public override void UnregisterCallback() { }

    public override void SetVisibleState(bool visible) => VisibleStateChanger?.SetStateAnimated(visible, this);

    public override void SetVisibleState(bool visible, float delay)
    {
        if (Shown)
            VisibleStateChanger?.SetStateAnimated(visible, this, delay);
        else
            VisibleStateChanger?.SetState(visible);
    }

    public override void SetRemoveState(bool removed) => RemovedStateChanger?.SetStateAnimated(removed, this);
}
