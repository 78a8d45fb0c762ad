namespace Wendlow;

/// A section whose host chooses what it sells.
public interface IOverridableProducts
{
    /// Holds until the section is loaded again.
    void OverrideProducts(IReadOnlyList<ProductBundleItemConfig> products);
}
