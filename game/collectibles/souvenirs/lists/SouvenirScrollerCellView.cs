namespace Wendlow;

/// The souvenirs of a city, from the most common to the rarest. A place may be empty.
public readonly record struct SouvenirRow(
    SouvenirItemConfig? Item1, SouvenirItemConfig? Item2, SouvenirItemConfig? Item3, SouvenirItemConfig? Item4, SouvenirItemConfig? Item5)
{
    public IReadOnlyList<SouvenirItemConfig?> Slots => [Item1, Item2, Item3, Item4, Item5];
}

/// One city's souvenirs side by side.
public sealed class SouvenirScrollerCellView : BaseSouvenirCellView<SouvenirRow>
{
    readonly SouvenirItemView[] _slots;

    public SouvenirScrollerCellView() => _slots = [.. default(SouvenirRow).Slots.Select(_ => AddSlot())];

    public List<SouvenirItemView> SouvenirItems => [.. _slots.Where(slot => slot.Active)];

    public override void Init(SouvenirRow data, int index)
    {
        foreach (var (slot, souvenir) in _slots.Zip(data.Slots))
            Fill(slot, souvenir);
        ShowHeader(data.Item1);
    }
}
