namespace Vistrel;

/// A long list whose rows can be tapped; the taps come from its `ItemViewPool`.
public class ClickableViewportItemViewPool<TItemView, TItemData>(Node container, Func<TItemView> prefab)
    : ViewportItemViewPool<TItemView, TItemData, ClickableItemViewPool<TItemView>>(new(container, prefab))
    where TItemView : Node2D, IItemView<TItemData>, IViewportItemView<TItemData>, IClickableItemView;
