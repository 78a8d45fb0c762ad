namespace Wendlow;

/// Says how many spare cards the player has, and what she can get for them.
public sealed class DuplicatesOfferView : DOTweenViewPopupAnimation
{
    readonly Label _spares = new() { Style = Fonts.Title };
    readonly Column _rows = new(Gaps.S);

    public DuplicatesOfferView()
    {
        Rows = new(_rows, () => new());
        Popup = new(Terms.Get("SpareCards/Title"))
        {
            Children =
            [
                new Row(Gaps.S) { Justify = Align.Center, Children = [new Image(Icons.SpareCards) { DieCut = true, Solid = false, Size = new(110) }, _spares] },
                new Label { Text = Terms.Get("SpareCards/Message"), Style = Fonts.Body.In(Hues.Quiet), Wrap = true, Align = Align.Center },
                _rows,
            ],
        };
    }

    public ClickableItemViewPool<DuplicatesOfferRow> Rows { get; }
    public Button CloseButton => Popup.Close;

    public void Init(IReadOnlyList<DuplicatesOffer> offers, int spares)
    {
        _spares.Text = spares.GetPrettyNumber();
        Rows.SetForEach(offers, (offer, row) => row.Init(offer, spares));
    }
}
