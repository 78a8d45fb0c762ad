/*
 * Fills a pool of views from the items, remembers the index of the selected one and hands out the
 * carousel's places around that index. Init comes first; NextItem and PreviousItem then step the
 * index, wrap it at the ends and have UpdateCarousel lay the views out again. Views that get no
 * place are hidden and stay in the pool.
 */
namespace Vistrel;

/// One place in a carousel, seen from its middle.
public sealed record SelectionCarouselIndexData(Vector2 Position = default, float Scale = 1, float Alpha = 1);

/// Shows the chosen item between its neighbours, in a ring. With fewer items than places, each stands in the last place that it reaches.
public class SelectionCarousel<TItemView, TItemData> : Node2D where TItemView : Node2D, IItemView<TItemData>, ISelectionCarouselItemView
{
    IReadOnlyList<TItemData> _itemsData = [];
    int _currentSelectedIndex;

    public SelectionCarousel(Func<TItemView> prefab) => ItemViewPool = new(this, prefab);

    public ItemViewPool<TItemView> ItemViewPool { get; }

    /// From one side to the other. Of an even number the last stays empty.
    public IReadOnlyList<SelectionCarouselIndexData> CarouselItemViewPositions { get; init; } = [];

    public int MaxVisibleItems => CarouselItemViewPositions.Count;

    public virtual void Init(IReadOnlyList<TItemData> itemsData, int selectedIndex)
    {
        _itemsData = itemsData;
        _currentSelectedIndex = selectedIndex;
        ItemViewPool.SetForEach(itemsData, (item, view) => InitItem(view, item));
        UpdateCarousel();
    }

    public virtual void InitItem(TItemView itemView, TItemData itemData) => itemView.Init(itemData);

    public virtual void UpdateCarousel()
    {
        var views = ItemViewPool.GetItemViews();
        if (views.Count == 0)
            return;
        var places = new SelectionCarouselIndexData?[views.Count];
        var half = (MaxVisibleItems - 1) / 2;
        // With 5 places half is 2, so slots 0 to 4 go to the indices from two before the selection
        // to two after it; with 7 views and index 0 these are 5, 6, 0, 1 and 2. With 4 places half
        // is 1, and slot 3 is not used.
        for (var slot = 0; slot <= 2 * half && slot < MaxVisibleItems; slot++)
            places[Wrapped(_currentSelectedIndex - half + slot)] = CarouselItemViewPositions[slot];
        foreach (var (view, place) in views.Zip(places))
        {
            view.Active = place != null;
            if (place == null)
                continue;
            view.Anchor = Anchor.Center;
            view.Offset = place.Position;
            view.Scale = new(place.Scale);
            view.GetCanvasGroup().Alpha = place.Alpha;
        }
    }

    /// Below 1 it goes back.
    public virtual void Pagination(int direction)
    {
        if (direction < 1)
            PreviousItem();
        else
            NextItem();
    }

    public virtual void NextItem() => Turn(1);

    public virtual void PreviousItem() => Turn(-1);

    public virtual int GetCurrentSelectedIndex() => _currentSelectedIndex;

    /// <summary>
    /// An index outside the items gives the default value instead of throwing.
    /// </summary>
    public virtual TItemData? GetCurrentItemData() => _itemsData.ElementAtOrDefault(_currentSelectedIndex);

    void Turn(int by)
    {
        if (ItemViewPool.GetItemViews().Count == 0)
            return;
        _currentSelectedIndex = Wrapped(_currentSelectedIndex + by);
        UpdateCarousel();
    }

    /// <summary>
    /// Adding the count lifts negative remainders, since % keeps the sign: -1 of 5 gives 4. The
    /// count must not be 0, so callers return early when the pool is empty.
    /// </summary>
    int Wrapped(int index)
    {
        var count = ItemViewPool.GetItemViews().Count;
        return (index % count + count) % count;
    }
}
