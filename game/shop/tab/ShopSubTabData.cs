namespace Wendlow;

/// One page of the shop's tab.
public sealed class ShopSubTabData(string tabName, BaseContainerFragmentViewController? viewController) : ITypedItem
{
    /// The key of the text on its button.
    public string TabName { get; set; } = tabName;

    public BaseContainerFragmentViewController? ViewController => viewController;

    public string TypeName => TabName;

    public void SetTypeName(string typeName) => TabName = typeName;
}
