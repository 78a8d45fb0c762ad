/*
 * Lays out question, price and two buttons in the constructor, while `Init` fills in title and
 * price, and `LandmarkEntryViewController` waits for the click that becomes the answer.
 */
namespace Wendlow;

/// A landmark's name and what the visit would cost. In play it is free, and nobody asks.
public sealed class LandmarkEntryView : StockDialogView
{
    readonly CanAffordEconomyItemView _canAffordEconomyItemView;

    public LandmarkEntryView(ItemVisualsHandle priceVisuals)
    {
        _canAffordEconomyItemView = PriceTag.Create(priceVisuals);
        var question = new Label { Text = Terms.Get("Landmark/EntryQuestion"), Style = Fonts.Label, Wrap = true, Align = Align.Center };
        Popup = new() { Children = [question, _canAffordEconomyItemView, new Row(Gaps.M) { Children = [CancelButton, AcceptButton] }] };
        // With the popup's own close button off, it offers nothing but the two answers.
        Popup.Close.Active = false;
    }

    public PushButton AcceptButton { get; } = new(Terms.Get("Landmark/Enter")) { Grow = 1, Spends = true };
    public PushButton CancelButton { get; } = new(Terms.Get("Landmark/NotNow"), Hues.Paper) { Grow = 1 };

    public void Init(string title, IEconomyItem priceItem, Economy economy)
    {
        _canAffordEconomyItemView.ShowPrice(priceItem, economy);
        Popup.Title = title;
    }
}
