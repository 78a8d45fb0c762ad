namespace Wendlow;

/// A few cells round the chosen one, out of a list whose ends meet. Whoever uses it keeps count of the choice, and may mark its cell.
public abstract class ItemViewCarousel<TData, TItemView> : Node2D where TItemView : Node2D, new()
{
    IReadOnlyList<TData> _dataList = [];
    int _currentSelectedItem;

    protected ItemViewCarousel()
    {
        Height = 240;
        Solid = true;
        ItemViewPool = new(this, () => new() { Anchor = Anchor.Center });
    }

    /// Raised when she clicks beside the middle: once for each step to what lies there, with the direction.
    public event Action<int>? Turned;

    public ItemViewPool<TItemView> ItemViewPool { get; }

    /// An odd number of places, from left to right: the choice stands in the middle one.
    public IReadOnlyList<CarouselIndexData> CarouselItemViewPositions { get; init; } =
        [new(new(-350, 0), 0.55f, 0.45f), new(new(-205, 0), 0.75f, 0.8f), new(default, 1, 1), new(new(205, 0), 0.75f, 0.8f), new(new(350, 0), 0.55f, 0.45f)];

    public int MaxVisibleItems => CarouselItemViewPositions.Count;

    int Middle => (MaxVisibleItems - 1) / 2;

    public void Init(IReadOnlyList<TData> dataList, int currentSelectedItem)
    {
        _dataList = dataList;
        _currentSelectedItem = currentSelectedItem;
        ItemViewPool.GetItemViews(dataList.Count == 0 ? 0 : MaxVisibleItems);
        UpdateCarousel();
    }

    public void UpdateCarousel()
    {
        foreach (var (place, cell) in ItemViewPool.GetItemViews().Take(2 * Middle + 1).Index())
        {
            var slot = CarouselItemViewPositions[place];
            cell.Offset = slot.Position;
            cell.Scale = new(slot.Scale);
            cell.Alpha = IsShown(place - Middle) ? slot.Alpha : 0;
            Fill(cell, _dataList[Wrap(_currentSelectedItem - Middle + place)]);
        }
    }

    public void NextItem() => Pagination(1);

    public void PreviousItem() => Pagination(-1);

    /// Back for a direction below 1.
    public void Pagination(int direction)
    {
        _currentSelectedItem = Wrap(_currentSelectedItem + (direction < 1 ? -1 : 1));
        UpdateCarousel();
    }

    protected override void PointerDown(PointerEvent e) => e.Take();

    protected override void Click(PointerEvent e)
    {
        var x = FromCanvas(e.At).X - Area.MidX;
        var step = CarouselItemViewPositions.Index().MinBy(slot => Math.Abs(slot.Item.Position.X - x)).Index - Middle;
        var turns = IsShown(step) ? Math.Abs(step) : 0;
        for (var i = 0; i < turns; i++)
            Guard.CallAll(Turned, Math.Sign(step));
    }

    protected abstract void Fill(TItemView cell, TData data);

    /// A short list begins again at the places beyond. What is as far on one way as the other stands at both ends.
    bool IsShown(int step) => 2 * Math.Abs(step) <= _dataList.Count;

    int Wrap(int index) => _dataList.Count == 0 ? 0 : (index % _dataList.Count + _dataList.Count) % _dataList.Count;
}

/// One place of a carousel.
public sealed record CarouselIndexData(Vector2 Position, float Scale, float Alpha);
