namespace Olvix;

/// Where a purchase was begun. Shops may name kinds of their own besides these.
/// The statistics get the kind as the purchase's reason; no event carries the offer yet.
public class PaymentExtraData(string paymentType, string? offerId = null, string? offerType = null)
{
    public const string NormalPaymentType = "Normal";
    public const string ShopFirstPagePaymentType = "ShopFirstPage";
    public const string OfferPaymentType = "Offer";
    public const string PiggyBankPaymentType = "PiggyBank";
    public const string RewardLadderPaymentType = "RewardLadder";
    public const string PassPaymentType = "Pass";

    public string PaymentType => paymentType;
    public string? OfferId { get; set; } = offerId;
    public string? OfferType { get; set; } = offerType;

    public static PaymentExtraData Custom(string paymentType) => new(paymentType);

    public static PaymentExtraData Pass() => new(PassPaymentType);

    public static PaymentExtraData Offer(string offerId, string offerType) => new(OfferPaymentType, offerId, offerType);

    public virtual Dictionary<string, string?> ToDictionary() => new() { ["Type"] = PaymentType, ["Offer_id"] = OfferId, ["Offer_Name"] = OfferType };
}
