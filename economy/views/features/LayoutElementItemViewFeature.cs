/*
 * Copies the sizes in the look's settings onto one node, and changes nothing if either is missing.
 */
namespace Tallymar;

/// Sizes a cell as the look's further settings say. A size that they leave out becomes 0.
public sealed class LayoutElementItemViewFeature(Node2D? layoutElement) : IItemViewFeature
{
    public Node2D? LayoutElement => layoutElement;

    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals)
    {
        if (layoutElement == null || VisualsJsonData.Of(visuals)?.LayoutElement is not { } sizes)
            return;
        layoutElement.MinWidth = sizes.MinWidth;
        layoutElement.MinHeight = sizes.MinHeight;
        layoutElement.Width = sizes.PreferredWidth;
        layoutElement.Height = sizes.PreferredHeight;
        // The parent sets the main axis, so the node must already be in it: in a Column height
        // grows along, width across. Across is only on or off, so 0.5 means on.
        var inColumn = layoutElement.Parent is Column;
        layoutElement.Grow = inColumn ? sizes.FlexibleHeight : sizes.FlexibleWidth;
        layoutElement.GrowAcross = (inColumn ? sizes.FlexibleWidth : sizes.FlexibleHeight) > 0;
    }
}
