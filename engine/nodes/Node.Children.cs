namespace Engine;

partial class Node
{
    /// Takes the child over from its former parent. A child that was shown and stays shown notices nothing.
    public T Add<T>(T child, int at = -1) where T : Node
    {
        if (IsWithin(child))
            throw new InvalidOperationException($"{child} cannot be its own parent.");
        if (child._destroyed)
            throw new InvalidOperationException($"{child} is destroyed.");
        var before = child.Parent;
        if (before != null)
            before.Release(child);
        child.Parent = this;
        _children.Insert(at < 0 || at > _children.Count ? _children.Count : at, child);
        CountBusy(child.Busy);
        child.Attached();
        child.FollowParent();
        if (before != null && before != this)
            before.TellChildrenChanged();
        TellChildrenChanged();
        return child;
    }

    /// For a node that exists already, whose `Children` can no longer be set.
    public void AddAll(params ReadOnlySpan<Node> children)
    {
        foreach (var child in children)
            Add(child);
    }

    public virtual void MoveTo(Node parent, bool keepPlace = false)
    {
        var place = WorldPosition;
        var turn = WorldRotation;
        parent.Add(this);
        if (keepPlace)
            KeepPlace(place, turn);
    }

    private protected virtual void KeepPlace(Vector3 place, Quaternion turn) => WorldPosition = place;

    public void MoveToIndex(int index)
    {
        if (Parent == null || Index == index)
            return;
        Parent._children.Remove(this);
        Parent._children.Insert(Math.Clamp(index, 0, Parent._children.Count), this);
        Parent._childrenVersion++;
        Attached();
        Parent.TellChildrenChanged();
    }

    /// Takes the node out of the tree without destroying it.
    public void Remove()
    {
        if (Parent is not { } parent)
            return;
        parent.Release(this);
        Parent = null;
        FollowParent();
        parent.TellChildrenChanged();
    }

    void Release(Node child)
    {
        _children.Remove(child);
        CountBusy(-child.Busy);
        ChildReleased(child);
    }

    private protected virtual void ChildReleased(Node child) { }

    void CountBusy(int change)
    {
        _childrenVersion++;
        if (change != 0)
            for (var above = this; above != null; above = above.Parent)
                above.Busy += change;
    }

    void TellChildrenChanged()
    {
        // A node that sorts its children in this hook changes them again.
        if (_tellingChildren || _destroyed)
            return;
        _tellingChildren = true;
        Call(static node => node.ChildrenChanged());
        Guard.CallAll(ChildListChanged);
        _tellingChildren = false;
    }
}
