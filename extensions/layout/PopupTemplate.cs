namespace Olvix;

/// Gives a popup's content one of the usual sizes, for popups that shall not follow what lies on them.
public sealed class PopupTemplate(Node2D popupContent)
{
    public enum PopupSize
    {
        Small = 0,
        Medium = 1,
        Large = 2,
        Custom = 99,
    }

    public PopupSize Size { get; set; }
    public Vector2 CustomSize { get; set; } = new(950, 1150);
    public bool HasCustom => Size == PopupSize.Custom;
    public Node2D PopupContent => popupContent;

    public void SetSize() => popupContent.Size = HasCustom ? CustomSize : Size.GetSize();
}
