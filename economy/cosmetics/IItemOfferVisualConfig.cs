namespace Tallymar;

/// A look that can put a label on an offer.
public interface IItemOfferVisualConfig
{
    /// Empty for no label.
    string OfferDiscountText { get; }
}
