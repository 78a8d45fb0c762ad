namespace Vistrel;

/// A column that keeps its features in the order of their priority. Equals keep their order, and what is no feature comes last.
public sealed class FeatureHUDItemPrioritySorter(float gap) : Column(gap)
{
    bool _sorting;

    protected override void ChildrenChanged()
    {
        if (_sorting)
            return;
        _sorting = true;
        foreach (var (place, child) in Children.OrderByDescending(child => (child as FeatureHUDItemView)?.Priority ?? int.MinValue).ToArray().Index())
            child.MoveToIndex(place);
        _sorting = false;
    }
}
