/*
 * Shows one country's flag on a disc of paper, with a ring that grows from behind when it is
 * chosen. Init swaps the flag and leaves the ring alone.
 */
namespace Wendlow;

/// A flag to choose, with a border of paper.
public sealed class CountryItemView : Node2D
{
    const float Across = 200, Border = 14;

    readonly ChoiceRing _ring = new();

    public CountryItemView()
    {
        Size = new(Across);
        var paper = new Sketch((canvas, area) => canvas.Disc(area.MidX, area.MidY, area.MidX, Hues.Sand));
        Children = [_ring, paper, FlagIconParent];
    }

    /// <summary>
    /// The scale is (200 - 2 * 14) / 50 = 3.44, so a flag of 50 comes out 172 across and leaves 14
    /// of paper on each side.
    /// </summary>
    public Node2D FlagIconParent { get; } =
        new() { Anchor = Anchor.Center, Size = new(FlagIconUtils.UsualSize), Scale = new((Across - 2 * Border) / FlagIconUtils.UsualSize) };

    public BoolStateChanger SelectedStateChanger => _ring.StateChanger;

    public void Init(CountryData data) => FlagIconUtils.CreateOrUpdateFlagIcon(FlagIconParent, data.Code?.ToLowerInvariant());

    public void SetSelected(bool selected) => SelectedStateChanger.SetStateAnimated(selected, this);
}
