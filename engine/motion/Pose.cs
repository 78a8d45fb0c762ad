namespace Engine;

/// How a node looks apart from its layout: what one clip can take over smoothly from another.
readonly record struct Pose(Vector3 Place, Vector3 Scale, Vector3 Angles, float Alpha)
{
    public static Pose Of(Node node) => node switch
    {
        Node2D flat => new(new(flat.Shift, 0), new(flat.Scale, 1), new(0, 0, flat.Angle), flat.Alpha),
        Node3D solid => new(solid.Position, solid.Scale, solid.Angles, 1),
        _ => default,
    };

    /// Puts the node on the way from this pose to another.
    public void LeadOver(Node node, Pose goal, float way)
    {
        var place = Vector3.Lerp(Place, goal.Place, way);
        var scale = Vector3.Lerp(Scale, goal.Scale, way);
        var angles = Vector3.Lerp(Angles, goal.Angles, way);
        if (node is Node2D flat)
        {
            flat.Shift = new(place.X, place.Y);
            flat.Scale = new(scale.X, scale.Y);
            flat.Angle = angles.Z;
            flat.Alpha = Calc.Mix(Alpha, goal.Alpha, way);
        }
        else if (node is Node3D solid)
        {
            solid.Position = place;
            solid.Scale = scale;
            solid.Angles = angles;
        }
    }
}
