namespace Vistrel;

/// Changes the free space around the cells of a grid, in whole units.
public sealed class SetGridLayoutGroupPadding(Grid target, params IReadOnlyList<Edges> values) : StateSwitcherFeatureT<Edges>(values)
{
    protected override void SetState(Edges fromValue, Edges value) =>
        target.Padding = new((int)value.Left, (int)value.Top, (int)value.Right, (int)value.Bottom);
}
