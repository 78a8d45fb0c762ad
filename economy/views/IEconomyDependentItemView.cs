namespace Tallymar;

/// A view that has to know whose balance it shows.
public interface IEconomyDependentItemView
{
    void Init(Economy economy, IItemFactory itemFactory);
}
