namespace Wendlow;

/// The cell of an offer whose goods she picks herself: the gift to open stands where other cells show theirs.
public sealed class ChoiceOfferItemView : ProductRow
{
    public ChoiceOfferItemView(EconomyAssets items) : base(items, onPaper: true)
    {
        ItemView!.Active = false;
        Texts.Parent!.Add(Extras, 0);
    }
}
