/*
 * Shows rewards as a grid of cells of which one can be marked. Init filters the items, scales
 * their amounts, fills the pool and then hands the buttons of the new cells to
 * SelectableItemViewGroup. That group holds the mark, from which the controller reads the answer.
 */
namespace Wendlow;

/// The rewards of which the player may have one.
public sealed class DynamicEconomyItemPopupView : DOTweenViewPopupAnimation
{
    readonly Grid _cells = new() { Columns = 3, Even = true, Gap = new(Gaps.M), Cell = ItemTemplates.ChoiceSize };

    public DynamicEconomyItemPopupView(ItemVisualsHandle itemVisualsHandle)
    {
        ItemVisualsHandle = itemVisualsHandle;
        Pool = new(_cells, itemVisualsHandle);
        Popup = new(Terms.Get("Choice/Title")) { Children = [new Row { Justify = Align.Center, Children = [_cells] }, SaveButton] };
        CloseButton.Shortcuts = [Key.Escape];
        Add(SelectableItemViewGroup);
    }

    public ItemVisualsHandle ItemVisualsHandle { get; }
    public SelectableItemViewGroup SelectableItemViewGroup { get; } = new();
    public ClickableMultiTypeItemViewPool<EconomyItemViewClickable, IEconomyItem> Pool { get; }
    public Button CloseButton => Popup.Close;
    public PushButton SaveButton { get; } = new(Terms.Get("Choice/Save"));

    /// The items grow with the player's progress, in place: they are what she gets.
    public void Init(List<IEconomyItem> items, IEconomyItem? selectedEconomyItem)
    {
        var economy = EconomyManager.Instance.Economy;
        // Items whose factory is no ScriptableObjectItemConfig drop out silently; those without a
        // look are logged below and get no cell.
        var byLook = items.Where(item => economy.GetFactory(item.TypeName) is ScriptableObjectItemConfig).ToLookup(HasLook);
        if (byLook[false].Any())
            Log.Error($"The following items do not have a visual config for the handle '{ItemVisualsHandle.Name}': "
                + string.Join(", ", byLook[false].Select(item => item.TypeName)));
        // Done before the cells are made, so that they show the scaled amount. Halves go to the
        // even number: 3 at a scale of 1.5 is 4.5 and becomes 4, while 5 gives 7.5 and becomes 8.
        foreach (var item in byLook[true])
            item.Amount = (int)MathF.Round(economy.GetProgressItemFactoryScale(item.TypeName) * item.Amount);
        var views = Pool.SetForEach(byLook[true], (item, view) => view.Init(economy, economy.GetFactory(item.TypeName)!));
        SelectableItemViewGroup.SetSelectables(views.Select(view => view.Button).OfType<Button>());
        // Matched by type and not by amount; without a match nothing is marked.
        SelectableItemViewGroup.SetSelected(views.LastOrDefault(view => view.TypeName == selectedEconomyItem?.TypeName)?.Button);
    }

    bool HasLook(IEconomyItem item) => ItemVisualsHandle.GetVisualConfig(item)?.ContextName == ItemVisualsHandle.Name;
}
