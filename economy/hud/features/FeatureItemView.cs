namespace Tallymar.Hud;

/// A running feature that is only looked at. Its template gives it its look.
public class FeatureItemView : BaseFeatureHUDItemView
{
    FeatureContentTuple _item;

    public override string TypeName => _item.TypeName ?? "";

    public override void Init(FeatureContentTuple item) => _item = item;

    public override FeatureContentTuple GetItem() => _item;

    public override void RegisterCallback(Action<IClickableItemView> action) { }

    public override void UnregisterCallback() { }
}
