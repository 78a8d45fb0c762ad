namespace Wendlow;

/// A list in a popup: as high as its rows, until there are so many that it scrolls.
public sealed class ShortList : ScrollView
{
    const float Lowest = 170, Highest = 1050;

    public ShortList()
    {
        Content = Rows;
        Height = Lowest;
    }

    public Column Rows { get; } = new(Gaps.S);

    /// Call it after the rows have changed.
    public void Fit()
    {
        Height = Math.Clamp(Rows.Measure(Sizes.Popup).Y, Lowest, Highest);
        ScrollTo(Vector2.Zero).Forget();
    }
}
