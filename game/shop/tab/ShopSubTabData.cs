namespace Wendlow;

/// One page of the shop's tab.
public sealed class ShopSubTabData(string tabName, BaseContainerFragmentViewController? viewController) : ITypedItem
{
    public const float UsualHeaderPosition = 109.5f;

    /// The key of the text on its button and in the header.
    public string TabName { get; set; } = tabName;

    public float HeaderTextYPosition { get; init; } = UsualHeaderPosition;
    public BaseContainerFragmentViewController? ViewController => viewController;

    public string TypeName => TabName;

    public void SetTypeName(string typeName) => TabName = typeName;
}
