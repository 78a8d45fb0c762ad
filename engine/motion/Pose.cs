namespace Engine;

/// How a node looks apart from its layout: what one clip can take over smoothly from another.
readonly record struct Pose(Vector2 Shift, Vector2 Scale, float Angle, float Alpha)
{
    public static Pose Of(Node2D node) => new(node.Shift, node.Scale, node.Angle, node.Alpha);

    /// Puts the node on the way from this pose to the one it has.
    public void LeadOver(Node2D node, float way)
    {
        node.Shift = Vector2.Lerp(Shift, node.Shift, way);
        node.Scale = Vector2.Lerp(Scale, node.Scale, way);
        node.Angle = Calc.Mix(Angle, node.Angle, way);
        node.Alpha = Calc.Mix(Alpha, node.Alpha, way);
    }
}
