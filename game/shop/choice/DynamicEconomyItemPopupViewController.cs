/*
 * Runs the popup for picking a reward and returns the marked item. Init has to come before the
 * push, since InitView hands the stored items to the view. InternalPush then ties the save button
 * to the selection until save or close ends it.
 */
namespace Wendlow;

/// Lets the player pick one of several rewards. However she leaves, the answer is the one that is marked then.
public sealed class DynamicEconomyItemPopupViewController : ManagedResultViewController<IEconomyItem?, DynamicEconomyItemPopupView>
{
    public List<IEconomyItem> Items { get; private set; } = [];
    public IEconomyItem? PreSelectedItem { get; private set; }

    public void Init(IEnumerable<IEconomyItem> items, IEconomyItem? preSelectedItem)
    {
        Items = [.. items];
        PreSelectedItem = preSelectedItem;
    }

    public override void InitView(DynamicEconomyItemPopupView view) => view.Init(Items, PreSelectedItem);

    public void ClickedOnView(EconomyItemViewClickable view, CancellationToken token) => (view.Button as ISelectableItemView)?.SetSelected(true);

    protected override async Task<IEconomyItem?> InternalPush(FlowStack stack, DynamicEconomyItemPopupView view, CancellationToken token)
    {
        var group = view.SelectableItemViewGroup;
        void UpdateSaveButton() => view.SaveButton.Enabled = group.SelectedView != null;

        // Needed once up front, as the action below runs only when the selection changes.
        UpdateSaveButton();
        await RunActions(actions =>
        {
            actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close));
            actions.Add(new FlowAction(view.SaveButton.OnClickAsync, Close));
            // Has no Close, unlike the two above: a new mark only updates the save button.
            actions.Add(new FlowAction(
                end => Tasks.Next<Button>(heard => group.OnSelectedChanged += heard, heard => group.OnSelectedChanged -= heard, end), UpdateSaveButton));
        }, backEnabled: false);
        // The group knows buttons, so the item is found through the cell above the marked one;
        // without a mark the answer is null.
        return group.SelectedView?.FindAbove<EconomyItemViewClickable>()?.Item;
    }
}
