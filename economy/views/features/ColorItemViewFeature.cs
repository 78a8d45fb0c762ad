/*
 * Paints the given elements in the single colour of the look's graphic section; without that
 * section they keep the colour they have.
 */
namespace Tallymar;

/// Colours pictures, texts, cards and buttons as the look's further settings say.
public sealed class ColorItemViewFeature(params IReadOnlyList<Node2D?> graphic) : IItemViewFeature
{
    public IReadOnlyList<Node2D?> Graphic => graphic;

    public void Init(IEconomyItem newItem, Economy economy, IItemVisualConfig visuals)
    {
        if (VisualsJsonData.Of(visuals)?.Graphic is not { } section)
            return;
        foreach (var element in graphic)
            Paint(element, (SKColor)section.Color);
    }

    /// <summary>
    /// A cast that does not fit yields null and its assignment is skipped, so null entries and
    /// other node types pass through untouched.
    /// </summary>
    static void Paint(Node2D? element, SKColor color)
    {
        (element as Image)?.Tint = color;
        (element as Label)?.Color = color;
        (element as Card)?.Tone = color;
        (element as Hollow)?.Tone = color;
        (element as Chip)?.Tone = color;
        (element as SlabButton)?.Tone = color;
    }
}
