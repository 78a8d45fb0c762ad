/*
 * Wraps a `RewardCell` as an item view: the cell's picture and amount label are handed to the base
 * class, and the pack's marks and a help button are laid over it.
 */
namespace Wendlow;

/// A closed pack among other items: how many packs, and what its marks say of each.
public sealed class CardPackEconomyItemView : EconomyItemView
{
    readonly MarkButton _infoButton = new(Mark.Help) { Anchor = Anchor.TopRight, Pivot = new(0.8f, 0.7f), Size = new(56) };
    readonly CardPackMarks _marks = new();

    public CardPackEconomyItemView(ItemVisualsHandle visuals)
    {
        var cell = new RewardCell();
        VisualsHandle = visuals;
        IconImage = cell.IconImage;
        AmountText = cell.AmountText;
        Size = cell.Size;
        _infoButton.Clicked += ShowInfo;
        Children = [cell, _marks, _infoButton];
    }

    public bool AlwaysShowCount { get; init; }

    public override void Init(IEconomyItem item)
    {
        base.Init(item);
        // Follows `base.Init` so that nothing it writes to the label can replace the blank.
        if (item.Amount == 1 && !AlwaysShowCount)
            AmountText!.Text = "";
        _marks.Show(item.TypeName);
    }

    void ShowInfo() => _infoButton.Explain(Terms.OrText(VisualConfig?.Description ?? ""), scale: 1);
}
