/*
 * Builds the popup once in the constructor, still without text or picture; `Init` then fills both
 * from the look of the item. The controller hands it one unit of the currency and waits for either
 * button.
 */
namespace Tallymar;

/// Names what has run out, and shows the way to the shop.
public sealed class OutOfCurrencyViewLegacy : DOTweenViewPopupAnimation
{
    /// Any amount whose name is the plural.
    const int Several = 10;

    readonly Label _descriptionText = new() { Style = Fonts.Body, Wrap = true, Align = Align.Center };
    readonly Image _iconImage = new() { DieCut = true, Solid = false, Size = new(220) };
    readonly ItemVisualsHandle _itemVisualsHandle;

    public OutOfCurrencyViewLegacy(ItemVisualsHandle itemVisualsHandle)
    {
        _itemVisualsHandle = itemVisualsHandle;
        Popup = new(Terms.Get("OutOfCurrency/Title"))
        {
            Children = [new Row { Justify = Align.Center, Children = [_iconImage] }, _descriptionText, GoToStoreButton],
        };
    }

    /// {0} is the currency's name.
    public string DescriptionTerm { get; init; } = "OutOfCurrency/Description";

    public Button GoToStoreButton { get; } = new PushButton(Terms.Get("OutOfCurrency/GoToStore"));
    public Button CloseButton => Popup.Close;

    public void Init(IEconomyItem item)
    {
        // Without a look the popup still opens, with its title and buttons only.
        if (_itemVisualsHandle.GetVisualConfig(item) is not { } look)
            return;
        // The name is asked for with 10, not with the item's own amount of 1, so that the sentence
        // gets the plural.
        _descriptionText.Text = Terms.Format(DescriptionTerm, Terms.OrText(look.GetName(Several)));
        _iconImage.Picture = look.Icon;
    }
}
