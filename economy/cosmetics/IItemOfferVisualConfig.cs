namespace Tallymar;

/// A look that can put a label on an offer.
public interface IItemOfferVisualConfig
{
    /// A text or its key; empty for no label.
    string OfferDiscountText { get; }
}
