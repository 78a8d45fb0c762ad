namespace Wendlow;

/// Says how many spare cards the player has, and what she can get for them.
public sealed class DuplicatesOfferView : PopupShopView
{
    readonly Label _spares = new() { Style = Fonts.Title };
    readonly IItemFactory _spareCards;

    public DuplicatesOfferView(ItemVisualsHandle cells, IItemFactory spareCards) : this(new Column(Gaps.S), cells, spareCards)
    {
    }

    DuplicatesOfferView(Column rows, ItemVisualsHandle cells, IItemFactory spareCards) : base(rows, cells)
    {
        Popup = new(Terms.Get("SpareCards/Title"))
        {
            Children =
            [
                new Row(Gaps.S) { Justify = Align.Center, Children = [new Image(Icons.SpareCards) { DieCut = true, Solid = false, Size = new(110) }, _spares] },
                new Label { Text = Terms.Get("SpareCards/Message"), Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Align = Align.Center },
                rows,
            ],
        };
        _spareCards = spareCards;
    }

    public override void Init(IEnumerable<IEconomyItem> items, Economy economy)
    {
        base.Init(items, economy);
        _spares.Text = economy.AmountOf(_spareCards).GetPrettyNumber();
    }
}
