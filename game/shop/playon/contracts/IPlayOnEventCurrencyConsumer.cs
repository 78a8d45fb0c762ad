namespace Wendlow;

/// A section that fills the popup's own list of the points at stake.
public interface IPlayOnEventCurrencyConsumer
{
    void BindEventCurrencyView(PlayOnEventCurrencyView? currencyView);
}
