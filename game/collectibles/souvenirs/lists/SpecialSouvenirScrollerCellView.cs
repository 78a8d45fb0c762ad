/*
 * Shows one souvenir in a single reused slot; for null the slot is hidden and the board turns gold
 * with an empty name.
 */
namespace Wendlow;

/// A souvenir with a row to itself.
public sealed class SpecialSouvenirScrollerCellView : BaseSouvenirCellView<SouvenirItemConfig?>
{
    public SpecialSouvenirScrollerCellView() => SouvenirItemView = AddSlot();

    public SouvenirItemView SouvenirItemView { get; }

    public override void Init(SouvenirItemConfig? data, int index)
    {
        Fill(SouvenirItemView, data);
        ShowHeader(data);
    }
}
