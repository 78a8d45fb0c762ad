namespace Wendlow;

/// Says what the start is for, with the wheel of fortune or before she has it.
public sealed class GoTileInfoItemView(SpinWheelItem wheel) : BaseTileInfoItemView(BoardGameTileType.Go)
{
    protected override void SetupForDisplay() => Bubble.Label.Text = Terms.Get(wheel.SpinWheelUnlocked ? "Tile/Go" : "Tile/Go/Later");
}
