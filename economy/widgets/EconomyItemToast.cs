namespace Tallymar;

/// A toast that shows what is inside a gift or a chest.
public sealed class EconomyItemToast : Toast
{
    readonly Label _titleText = new() { Style = Fonts.Label.In(Hues.Gold), Align = Align.Center };
    readonly Grid _cells = new() { Gap = new(0, Gaps.XS) };
    readonly EconomyItemQuantityViewPool _itemViews;

    /// Shows each item as its icon over its amount.
    public EconomyItemToast(ItemVisualsHandle visualsHandle) : this(() => Cell(visualsHandle))
    {
    }

    public EconomyItemToast(Func<EconomyItemQuantityView> template)
    {
        ContentTransform.Padding = new(0, Gaps.S);
        ContentTransform.Add(_titleText);
        ContentTransform.Add(_cells);
        _itemViews = new(_cells, template);
    }

    public float ItemWidth { get; init; } = 180;

    /// `up` is where the arrow points. With `mergeRewards` items of one type share a cell.
    public void Init(IEnumerable<IEconomyItem> items, Vector3 fromPosition, bool up, string? titleTextTerm = null, bool mergeRewards = false)
    {
        _titleText.Active = !string.IsNullOrEmpty(titleTextTerm);
        _titleText.Text = Terms.Get(titleTextTerm ?? "");
        IEconomyItem[] shown = [.. mergeRewards ? items.MergedByType() : items];
        _itemViews.Init(shown, initDirectly: true);
        // What does not fit across the window goes on in a second line.
        _cells.Columns = Math.Min(shown.Length, (int)((Canvas.Width - Gaps.L) / ItemWidth));
        var titleWidth = _titleText.Active ? MathF.Ceiling(_titleText.Measure(Canvas.Width - 3 * Gaps.L).X) + 2 * Gaps.M : 0;
        ContentTransform.Width = Math.Max(ItemWidth * _cells.Columns, titleWidth);
        InitPosition(ContentTransform.Width, fromPosition, up);
    }

    static EconomyItemQuantityView Cell(ItemVisualsHandle visualsHandle)
    {
        var icon = new Image { Anchor = Anchor.Top, Size = new(104), Fit = Fit.Inside, DieCut = true, Solid = false };
        var amount = new Label { Anchor = Anchor.FillBottom, Height = 48, Style = Fonts.Number.In(SKColors.White), Align = Align.Center };
        return new() { Height = 156, IconImage = icon, AmountText = amount, VisualsHandle = visualsHandle, FormatThousands = true, Children = [icon, amount] };
    }
}
