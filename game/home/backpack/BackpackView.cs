namespace Wendlow;

public sealed class BackpackView : AnimationView
{
    const int Columns = 3;

    readonly ItemViewPool<EconomyItemView> _backpackItemViewPool;
    readonly Popup _popup;
    readonly Label _empty = new() { Text = Terms.Get("Backpack/Empty"), Style = Fonts.Body.In(Hues.Quiet), Align = Align.Center, Wrap = true };

    public BackpackView(ItemVisualsHandle visuals)
    {
        var grid = new Grid { Columns = Columns, Least = 260, Gap = new(Gaps.S) };
        _backpackItemViewPool = new(grid, () => Cell(visuals));
        _popup = AddPopup(new(Terms.Get("Backpack/Title")) { Children = [grid, _empty] });
    }

    public Button BackButton => _popup.Close;

    public void Init(IReadOnlyList<IEconomyItem> items)
    {
        _backpackItemViewPool.SetForEach(items, (item, view) => view.Init(item));
        _empty.Active = items.Count == 0;
        // A few things would be lost on a broad card.
        _popup.Broad = items.Count > Columns ? Sizes.BroadPopup : 0;
    }

    static EconomyItemView Cell(ItemVisualsHandle visuals)
    {
        var cell = new RewardCell { Bare = true };
        var title = new Label { Style = Fonts.Small, Align = Align.Center };
        return new()
        {
            VisualsHandle = visuals,
            IconImage = cell.IconImage,
            AmountText = cell.AmountText,
            TitleText = title,
            Children = [new Hollow(0) { Align = Align.Center, Children = [cell, title] }],
        };
    }
}
