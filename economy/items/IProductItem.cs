namespace Tallymar;

public interface IProductItem : IEconomyItem
{
    IEconomyItem ReceivedItem { get; }
    IEconomyItem Price { get; }

    /// What the statistics call this way of paying; often nothing.
    string? TrackingPaymentType { get; }
}
