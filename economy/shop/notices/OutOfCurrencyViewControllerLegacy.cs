namespace Tallymar;

/// Only says that a currency has run out; in play `OutOfCurrencyViewController` comes instead. True when the player wants to go to the shop.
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
