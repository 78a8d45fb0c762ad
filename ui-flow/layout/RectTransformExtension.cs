namespace Vistrel;

public enum PivotPreset
{
    TopCenter,
    TopLeft,
    TopRight,
    Middle,
    MiddleLeft,
    MiddleRight,
    BottomCenter,
    BottomLeft,
    BottomRight,
}

/// Places and sizes of nodes as others see them. World units are those of the scene.
public static class RectTransformExtension
{
    /// The node turns and grows round another point from now on, and stays where it is on the screen.
    public static void SetPivot(this Node2D node, PivotPreset preset)
    {
        node.LayoutNow();
        var before = node.Corners()[0];
        node.Pivot = PivotOf(preset);
        node.LayoutNow();
        node.WorldPosition += new Vector3((before - node.Corners()[0]) / Canvas.PerWorldUnit, 0);
    }

    public static void SetAndStretchToParentSize(this Node2D node, Node2D parent)
    {
        parent.Add(node);
        node.Anchor = Anchor.Fill;
        node.Pivot = new(0.5f);
        node.Margins = 0;
        node.Offset = Vector2.Zero;
    }

    /// The offset at which `to` would have its pivot on that of `from`.
    public static Vector2 GetAnchoredPositionRelativeTo(this Node2D from, Node2D to)
    {
        Vector2 Seen(Node2D node) => node.WorldPosition.AsVector2() * Canvas.PerWorldUnit;
        if (to.Parent is not Node2D parent)
            return to.Offset + Seen(from) - Seen(to);
        var way = parent.FromCanvas(Seen(from)) - parent.FromCanvas(Seen(to));
        return to.Offset + way with { Y = -way.Y };
    }

    public static float GetWorldSpaceWidth(this Node2D node) => node.GetWorldSpaceSize().X;

    public static float GetWorldSpaceHeight(this Node2D node) => node.GetWorldSpaceSize().Y;

    /// Along the node's own edges, however it is turned.
    public static Vector2 GetWorldSpaceSize(this Node2D node)
    {
        var corners = node.Corners();
        return new Vector2(Vector2.Distance(corners[0], corners[3]), Vector2.Distance(corners[0], corners[1])) / Canvas.PerWorldUnit;
    }

    /// The middle of the node, wherever its pivot is.
    public static Vector3 GetWorldSpaceAnchoredPosition(this Node2D node) => new(node.Box.Center / Canvas.PerWorldUnit, 0);

    /// Counts only those before it that are active; −1 without a parent.
    public static int GetActiveSiblingIndex(this Node? node) => node?.Parent?.Children.Take(node.Index).Count(other => other.Active) ?? -1;

    static Vector2 PivotOf(PivotPreset preset) => (preset switch
    {
        PivotPreset.TopLeft => Anchor.TopLeft,
        PivotPreset.TopRight => Anchor.TopRight,
        PivotPreset.Middle => Anchor.Center,
        PivotPreset.MiddleLeft => Anchor.Left,
        PivotPreset.MiddleRight => Anchor.Right,
        PivotPreset.BottomCenter => Anchor.Bottom,
        PivotPreset.BottomLeft => Anchor.BottomLeft,
        PivotPreset.BottomRight => Anchor.BottomRight,
        _ => Anchor.Top,
    }).Middle;
}
