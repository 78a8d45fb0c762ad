namespace Tallymar;

/// Only says that a currency has run out. True when the player wants to go to the shop.
/// In play `OutOfCurrencyViewController` comes instead, which offers more at once.
public class OutOfCurrencyViewControllerLegacy : ManagedResultViewController<bool, OutOfCurrencyViewLegacy>
{
    IItemFactory _itemType = null!;

    public void Init(IItemFactory itemType) => _itemType = itemType;

    public override void InitView(OutOfCurrencyViewLegacy view) => view.Init(_itemType.Create(1));

    protected override async Task<bool> InternalPush(FlowStack stack, OutOfCurrencyViewLegacy view, CancellationToken token)
    {
        var toStore = false;
        await RunActions(actions =>
        {
            actions.Add(ActionNames.Close, view.CloseButton.OnClickAsync, Close);
            actions.Add("GoToStore", view.GoToStoreButton.OnClickAsync, () =>
            {
                toStore = true;
                Close();
            });
        });
        return toStore;
    }
}
