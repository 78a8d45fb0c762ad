namespace Tallymar;

/// An amount as a row of marks, such as stars.
public sealed class SpriteFillEconomyItemView : BaseEconomyItemView
{
    readonly Row _layout = new(Gaps.XS) { Justify = Align.Center };
    readonly ItemViewPool<SpriteFillImageItemView> _starImages;
    IEconomyItem? _item;

    public SpriteFillEconomyItemView(Func<SpriteFillImageItemView> mark) => _starImages = new(Add(_layout), mark);

    /// For what is counted from zero, which then has one mark.
    public bool ZeroIsVisible { get; init; }

    public override IEconomyItem? GetItem() => _item;

    public override void Init(IEconomyItem item)
    {
        _item = item;
        var marks = Math.Max(0, item.Amount + (ZeroIsVisible ? 1 : 0));
        _starImages.GetItemViews(marks);
        _layout.Active = marks > 0;
        RefreshImmediate(_layout, refreshChildren: true);
    }

    /// Settles a row now instead of at the end of the frame; with its children also those that are hidden.
    public static void RefreshImmediate(Node2D layoutGroup, bool refreshChildren)
    {
        if (refreshChildren)
            foreach (var line in layoutGroup.FindAll<Line>())
                line.LayoutNow();
        layoutGroup.LayoutNow();
    }
}
