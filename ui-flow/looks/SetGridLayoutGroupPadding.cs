namespace Vistrel;

/// Changes the free space around the cells of a grid.
public sealed class SetGridLayoutGroupPadding(Grid target, params IReadOnlyList<Edges> values) : StateSwitcherFeatureT<Edges>(values)
{
    protected override void SetState(Edges fromValue, Edges value) => target.Padding = value;
}
