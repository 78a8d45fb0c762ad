namespace Wendlow;

/// A title over a row of entries.
public sealed class OfferwallSectionView : View
{
    readonly Label _title;

    /// `onPaper` is for popups.
    public OfferwallSectionView(bool onPaper = false)
    {
        var entries = new Row(Gaps.M) { Grow = 1, Align = Align.Stretch };
        _title = new() { Style = onPaper ? Fonts.Label : Fonts.Heading.In(SKColors.White, Hues.Ink) };
        ItemViewPool = new(entries);
        Children = [new Column(Gaps.XS) { Children = [_title, entries] }];
    }

    public ClickableMultiTypeItemViewPool<OfferwallSectionProductItemView, OfferwallProduct> ItemViewPool { get; }

    public void SetSectionTitle(string title)
    {
        _title.Text = Terms.OrText(title);
        _title.Active = title != "";
    }

    public void SetProducts(IEnumerable<OfferwallProduct> products, Func<Node> visualsPrefab)
    {
        ItemViewPool.SetPrefabProvider(_ => visualsPrefab);
        ItemViewPool.GetItemViews(products);
    }
}
