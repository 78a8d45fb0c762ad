/*
 * Fills the popup from a loot table, turning each weight into its share of the total. SetLootTable
 * must come before the push, since InitView reads the table.
 */
namespace Wendlow;

/// Tells how likely each prize of a wheel is, the rarest first.
public sealed class OddsViewController : ManagedViewController<OddsPopup>
{
    SpinWheelLootTable _lootTable = null!;

    public void SetLootTable(SpinWheelLootTable lootTable) => _lootTable = lootTable;

    public override void InitView(OddsPopup view)
    {
        // Sorted once into a list that feeds both pools, so each chance lands beside its prize.
        var entries = _lootTable.GetLootItems().OrderBy(entry => entry.DropWeight).ToList();
        var total = entries.Aggregate(0f, (sum, entry) => sum + entry.DropWeight);
        view.RewardsItemViewPool.SetForEach(entries, (entry, row) => row.Init(entry.RewardItem.EconomyItem()));
        // Weights 1 and 399 give 0.25 and 99.75 percent, shown as 1 and 100, so the column need
        // not add up to 100.
        view.OddsItemViewPool.SetForEach(entries, (entry, row) => row.Init(Percent(entry.DropWeight, total)));
    }

    public override Task InternalPush(FlowStack stack, OddsPopup view, CancellationToken token) =>
        RunActions(actions => actions.Add(new FlowAction(view.CloseButton.OnClickAsync, Close)));

    /// Nothing on the wheel is shown as impossible.
    static int Percent(float weight, float total) => total > 0 ? Math.Max(1, (int)Math.Round(weight / total * 100)) : 1;
}
